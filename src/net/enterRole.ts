import { js_gameVars } from '#core/settings';
import { VekGame } from '#core/VekGame';
import { UserModel } from './messages/groups/UserModel';
import type { Long } from './messages/Long';

/** Asks to play a role of the account; who loses the line from now on comes back as this one. */
export function enterRole(uid: Long): void {
    js_gameVars.acceptedUid = uid;
    VekGame.Instance.reconnecting.answer.expect();
    UserModel.ins().send28(uid);
}

/** The server has let the role in: into the game. */
export function enterGame(): void {
    VekGame.Instance.reconnecting.answer.expect();
    UserModel.ins().send8();
}
