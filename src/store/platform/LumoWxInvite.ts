import { skinned } from '#kit/skins/skinned';
import { InvitePage } from './InvitePage';

/** Goals for invited friends. */
export class LumoWxInvite extends skinned(InvitePage, 'LumoWxInviteSkin') {}
