import { skinned } from '#kit/skins/skinned';
import { MapButton } from './MapButton';

/** A realm map. */
export class LingBaoJingJieMapBtn extends skinned(MapButton, 'ButtonJJBossSkin') {}
