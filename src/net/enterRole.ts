import { js_gameVars } from '#core/settings';
import { UserModel } from './messages/groups/UserModel';
import type { Long } from './messages/Long';

/** Asks to play a role of the account; who loses the line from now on comes back as this one. */
export function enterRole(uid: Long): void {
    js_gameVars.acceptedUid = uid;
    UserModel.ins().send28(uid);
}
