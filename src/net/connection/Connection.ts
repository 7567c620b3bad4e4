import { clock, type Timer } from '#platform/clock';
import { log } from '#platform/log';
import { type Socket, type Sockets, webSockets } from '#platform/socket';
import { FrameCutter, frameOf } from '../messages/frames';
import type { InBuffer } from '../messages/InBuffer';

/** Hears what happens on a connection. */
export interface IReceiveHandler {
    connected(): void;
    /** The connection was lost; not called after `disconnect`. */
    disConnect(): void;
    connectError(): void;
    received(id: number, body: InBuffer): void;
}

export interface IConnection {
    /** Where the server is, as last given to `connect`. */
    readonly host: string;
    readonly port: number;
    setHandler(handler: IReceiveHandler): void;
    connect(host: string, port: number, direct?: boolean): void;
    reconnect(): void;
    disconnect(): void;
    connected(): boolean;
    sendData(id: number, body?: Uint8Array): void;
}

/** What the page's settings say about connections. */
export interface ConnectionSettings {
    /** Use secure sockets. */
    ssl?: unknown;
    /** Secure sockets go through the forwarder. */
    forwardWs?: unknown;
    /** Log the ids of the messages. */
    mylog?: unknown;
}

const HEARTBEAT = 1009;
/** So many beats in a row, with not a byte from the server, mean a dead line: phones often hear nothing of its end. */
const MOST_UNHEARD = 4;
/** Ms that a new socket may take to open: in a dead network nobody ever says that it fails. */
const PATIENCE = 15_000;

/** Pages write switches as numbers, texts or truth values. */
const isOn = (flag: unknown): boolean => Boolean(flag) && flag !== '0' && flag !== 'false';

/**
 * The one connection to the game server, first the front's and then the client's.
 * It never connects again by itself: that is its handler's decision.
 */
export class Connection implements IConnection {
    host = '';
    port = 0;
    private direct = true;
    private socket: Socket | null = null;
    private isOpen = false;
    /** Heartbeats since the server was last heard. */
    private unheard = 0;
    /** Runs while a socket opens. */
    private patience: Timer | null = null;
    private handler: IReceiveHandler | null = null;

    /** `forwarder`: address of the relay that secure sockets may have to take. */
    constructor(
        private readonly settings: ConnectionSettings,
        private readonly forwarder: () => string = () => '',
        private readonly sockets: Sockets = webSockets,
    ) {}

    setHandler(handler: IReceiveHandler): void {
        this.handler = handler;
    }

    connected(): boolean {
        return this.isOpen;
    }

    connect(host: string, port: number, direct = true): void {
        if (this.isOpen) {
            log.info('已有连接,勿重复...');
            return;
        }
        this.host = host;
        this.port = port;
        this.direct = direct;
        this.drop(); // it may be connecting still, and would make a second login
        this.doConnect();
    }

    reconnect(): void {
        this.connect(this.host, this.port, !isOn(this.settings.forwardWs));
    }

    /** Closes the socket for good: its events reach nobody any more. */
    disconnect(): void {
        log.info('主动断开链接.....');
        this.drop();
    }

    /** Sends one message. Without an open socket it is lost. */
    sendData(id: number, body?: Uint8Array): void {
        if (!this.isOpen) return;
        if (id === HEARTBEAT && this.unheard++ >= MOST_UNHEARD) {
            log.info('服务器无响应....');
            this.drop();
            this.handler?.disConnect();
            return;
        }
        this.socket?.send(frameOf(id, body));
        if (isOn(this.settings.mylog) && id !== HEARTBEAT) log.info(`send msg to server...${id}`);
    }

    private get address(): string {
        if (!isOn(this.settings.ssl)) return `ws://${this.host}:${this.port}`;
        if (this.direct) return `wss://${this.host}:${this.port}`;
        return `${this.forwarder()}?ip=${this.host}&port=${this.port}`;
    }

    private doConnect(): void {
        log.info('开始链接...');
        const frames = new FrameCutter();
        const socket = this.sockets.open(this.address, {
            opened: () => this.tell(socket, '连接成功.....', true, handler => handler.connected()),
            failed: () => this.tell(socket, '连接错误....', false, handler => handler.connectError()),
            closed: () => this.tell(socket, '连接断开....', false, handler => handler.disConnect()),
            received: bytes => {
                if (socket === this.socket) this.unheard = 0;
                try {
                    frames.push(bytes, (id, body) => this.hand(socket, id, body));
                } catch (error) {
                    log.error(error);
                }
            },
        });
        this.socket = socket;
        this.patience = clock.after(PATIENCE, () => {
            log.info('连接超时....');
            this.drop();
            this.handler?.connectError();
        });
    }

    private tell(socket: Socket, text: string, isOpen: boolean, event: (handler: IReceiveHandler) => void): void {
        if (socket !== this.socket) return;
        clock.cancel(this.patience);
        log.info(text);
        this.isOpen = isOpen;
        if (this.handler) event(this.handler);
    }

    /** A message that its taker can't bear must not cost the ones behind it. */
    private hand(socket: Socket, id: number, body: InBuffer): void {
        if (socket !== this.socket) return;
        try {
            this.handler?.received(id, body);
        } catch (error) {
            log.error(error);
        }
    }

    private drop(): void {
        const { socket } = this;
        this.socket = null;
        this.isOpen = false;
        this.unheard = 0;
        clock.cancel(this.patience);
        socket?.close();
    }
}
