import { vi } from 'vitest';
import type { InId } from '#net/messages/catalogue';
import { Session } from '../../practice/game/Session';

/** What the practice server does the next time in place of sending one of its messages; `send` sends it after all. */
export function insteadOf(message: InId, does: (session: Session, send: () => void) => void): void {
    const { send } = Session.prototype;
    const spy = vi.spyOn(Session.prototype, 'send').mockImplementation(function (this: Session, id, ...value) {
        const plainly = (): void => Reflect.apply(send, this, [id, ...value]);
        if (id !== message) return plainly();
        spy.mockRestore();
        does(this, plainly);
    });
}

/** The server's word to the player, by whichever of its four messages. */
export function say(session: Session, id: 7001 | 7002 | 7003 | 7004, text: string): void {
    if (id === 7001) session.send(id, [text]);
    else session.send(id, text);
}
