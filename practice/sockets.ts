import type { Sockets } from '#platform/socket';
import type { GameServer } from './game/GameServer';

/** Sockets that lead straight to a practice server in the same process, at whatever address. */
export const practiceSockets = (game: GameServer): Sockets => ({
    open(_address, handlers) {
        let isOpen = true;
        const session = game.connect({
            deliver: frame => handlers.received(frame),
            cut() {
                if (isOpen) game.clock.after(0, () => handlers.closed());
                isOpen = false;
            },
        });
        game.clock.after(0, () => {
            if (isOpen) handlers.opened();
        });
        return {
            send: bytes => {
                if (isOpen) session.received(bytes);
            },
            close() {
                if (!isOpen) return;
                isOpen = false;
                session.close();
            },
        };
    },
});
