import { skinned } from '#kit/skins/skinned';
import { InvitePage } from './InvitePage';

/** Goals for relatives who play, too. */
export class LumoWxRelatives extends skinned(InvitePage, 'LumoWxRelativesSkin') {}
