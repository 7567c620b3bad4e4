import { clock } from './clock';
import { log } from './log';

/** What a socket tells its owner. A failed attempt gives `failed`, and most hosts add `closed`. */
export interface SocketHandlers {
    opened(): void;
    received(bytes: Uint8Array): void;
    failed(): void;
    closed(): void;
}

export interface Socket {
    send(bytes: Uint8Array<ArrayBuffer>): void;
    close(): void;
}

/** Opens sockets that carry bytes; tests and the practice world bring their own. No event comes before `open` has returned. */
export interface Sockets {
    open(address: string, handlers: SocketHandlers): Socket;
}

/** The browser's web sockets. */
export const webSockets: Sockets = {
    open(address, handlers) {
        try {
            const socket = new WebSocket(address);
            socket.binaryType = 'arraybuffer';
            socket.onopen = () => handlers.opened();
            socket.onmessage = ({ data }) => {
                if (data instanceof ArrayBuffer) handlers.received(new Uint8Array(data));
            };
            socket.onerror = () => handlers.failed();
            socket.onclose = () => handlers.closed();
            return { send: bytes => socket.send(bytes), close: () => socket.close() };
        } catch (error) {
            log.error(error); // an address that is none, or one that the page's rules forbid
            clock.after(0, () => handlers.failed());
            return { send() {}, close() {} };
        }
    },
};
