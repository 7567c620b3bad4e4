import { skinned } from '#kit/skins/skinned';
import { EarnedDialPage } from './EarnedDialPage';

/** Talismans that are bought earn turns of this wheel. */
export class ActivityLuckDial extends skinned(EarnedDialPage, 'ActivityLuckDialSkin') {}
