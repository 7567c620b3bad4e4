import type { Socket, SocketHandlers, Sockets } from '#platform/socket';

/** One end of a socket that a test holds: it calls the handlers and reads what was sent. */
interface TestSocket extends SocketHandlers {
    readonly address: string;
    readonly sent: Uint8Array[];
    isClosed: boolean;
}

/** Sockets for tests; nothing happens on them by itself. */
export class TestSockets implements Sockets {
    readonly opened: TestSocket[] = [];

    /** The socket that was opened last. */
    get last(): TestSocket {
        const socket = this.opened.at(-1);
        if (!socket) throw new Error('No socket was opened');
        return socket;
    }

    open(address: string, handlers: SocketHandlers): Socket {
        const socket: TestSocket = { ...handlers, address, sent: [], isClosed: false };
        this.opened.push(socket);
        return {
            send: bytes => socket.sent.push(bytes),
            close: () => {
                socket.isClosed = true;
            },
        };
    }
}
