import path from 'node:path';
import { type WebSocket, WebSocketServer } from 'ws';
import { runningClock } from './clock';
import { features } from './game/features';
import { GameServer } from './game/GameServer';
import { SaveFile } from './game/SaveFile';
import { sampleData } from './sample';
import { LOOPBACK, WebServer } from './web/WebServer';

interface PracticeOptions {
    /** Port of pages, files and web service; 0 takes a free one. */
    port: number;
    /** The address that both listen on; without it, this machine alone can reach them. */
    host?: string;
    /** Port of the game's socket; 0 takes a free one, and without a `host` so does a port that is taken. */
    socketPort: number;
    version: string;
    /** Folders whose files are served, searched in this order. */
    folders: readonly string[];
    /** Where the roles are kept; without it they end with the run. */
    saves?: string;
    /** How many hours the world is to be ahead of where it was. */
    ahead?: number;
    /** Resolves once what `path` needs has been built. */
    ready?(path: string): Promise<void>;
}

export interface Practice {
    readonly port: number;
    readonly socketPort: number;
    readonly game: GameServer;
    /** Cuts every line, as a lost network does; the servers go on. */
    cutLines(): void;
    close(): Promise<void>;
}

const AN_HOUR = 3_600_000;

/** Opens the practice world: pages, web service and game server. */
export async function startPractice({ ready, saves, ahead = 0, ...options }: PracticeOptions): Promise<Practice> {
    const file = saves ? new SaveFile(path.join(saves, 'roles.json')) : new SaveFile(null);
    const { clock, stop } = runningClock(file.moveAhead(Math.trunc(ahead) * AN_HOUR));
    const game = new GameServer({ clock, data: await sampleData(), saves: file, hasNeighbours: true });
    const sockets = await openSockets(options.socketPort, options.host).catch(error => {
        if (options.host) throw error; // a container or a firewall may let no other one through
        return openSockets(0); // pages are told which it is
    });
    sockets.on('connection', socket => join(game, socket));
    const socketPort = portOf(sockets);
    const web = new WebServer({
        ...options,
        socketPort,
        ready: ready ?? (async () => {}),
        payments: game.payments,
        more: (name, query) => features().flatMap(one => one.pages?.[name] ?? [])[0]?.(game, query),
        hasRoles: user => file.account(user).roles.length > 0,
    });
    const port = await web.listen();
    return {
        port,
        socketPort,
        game,
        cutLines() {
            for (const client of sockets.clients) client.terminate();
        },
        async close() {
            stop();
            game.close();
            for (const client of sockets.clients) client.terminate();
            await Promise.all([web.close(), new Promise(done => sockets.close(done))]);
        },
    };
}

function openSockets(port: number, host = LOOPBACK): Promise<WebSocketServer> {
    return new Promise((done, fail) => {
        const server = new WebSocketServer({ host, port, maxPayload: 1 << 20 });
        server.once('listening', () => done(server));
        server.once('error', fail);
    });
}

function portOf(server: WebSocketServer): number {
    const address = server.address();
    if (!address || typeof address !== 'object') throw new Error('The game server has no port.');
    return address.port;
}

/** One socket's bytes go to one session. A client that sends what are no frames is cut off. */
function join(game: GameServer, socket: WebSocket): void {
    const session = game.connect({ deliver: frame => socket.send(frame), cut: () => socket.terminate() });
    socket.on('message', (data, isBinary) => {
        if (!isBinary || !(data instanceof Buffer)) return;
        try {
            session.received(data);
        } catch (error) {
            game.report(0, error);
            socket.close();
        }
    });
    socket.on('close', () => session.close());
    socket.on('error', error => game.report(0, error));
}
