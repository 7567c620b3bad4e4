import { gd } from '#core/gd';
import { js_gameVars, qufu } from '#core/settings';
import { Connection, type IConnection } from './connection/Connection';
import { MessageHandler } from './MessageHandler';
import { type ICMDHandler, wire } from './messages/wire';

/** Holds the client's connection to the game server. */
export class NetManager {
    static readonly Instance = new NetManager();
    readonly handler = new MessageHandler();
    private connection: IConnection | null = null;

    /** Takes over an open connection, as the front hands it to the client. */
    adopt(connection: IConnection): void {
        this.connection = connection;
        connection.setHandler(this.handler);
        wire.send = (id, bytes) => this.sendMessage(id, bytes);
    }

    /** Keeps where the connection leads, and for whom: whoever connects again needs it. */
    rememberServer(): void {
        const { host = '', port = 0 } = this.connection ?? {};
        Object.assign(gd.serv, { host, port, loginName: String(js_gameVars.username ?? '') });
    }

    connect(host: string, port: number): void {
        if (!this.connection) this.adopt(new Connection(js_gameVars, () => String(qufu.wxSocketConnect ?? '')));
        this.connection?.connect(host, port, !js_gameVars.forwardWs);
    }

    connected(): boolean {
        return this.connection?.connected() ?? false;
    }

    disconnect(): void {
        this.connection?.disconnect();
    }

    /** Connects anew to the server of the running game. */
    reconnect(): void {
        this.disconnect();
        this.connect(gd.serv.host, gd.serv.port);
    }

    sendMessage(id: number, bytes?: Uint8Array): void {
        this.connection?.sendData(id, bytes);
    }

    registerHandler(id: number, model: ICMDHandler): void {
        wire.registerHandler(id, model);
    }
}
