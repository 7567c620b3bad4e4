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

    /** Connects anew to the server of the running game; until `gd.serv` knows its address, to the connection's own. */
    reconnect(): void {
        const { host, port } = gd.serv;
        this.disconnect();
        if (host) this.connect(host, port);
        else this.connection?.reconnect();
    }

    sendMessage(id: number, bytes?: Uint8Array): void {
        this.connection?.sendData(id, bytes);
    }

    registerHandler(id: number, model: ICMDHandler): void {
        wire.registerHandler(id, model);
    }
}
