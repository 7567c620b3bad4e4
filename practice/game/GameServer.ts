import type { Clock } from '#platform/clock';
import type { PracticeData } from './data';
import type { Monster } from './field/Monster';
import type { Player } from './field/Player';
import { handlers } from './handlers';
import { newRole } from './newRole';
import type { Role } from './Role';
import { answerBlank } from './requests/blanks';
import { fightRequests } from './requests/fight';
import { loginRequests } from './requests/login';
import { walkRequests } from './requests/walk';
import { rules } from './rules';
import type { SaveFile } from './SaveFile';
import { Session } from './Session';
import { World } from './World';
import { welcome } from './welcome';

const TABLE = handlers({
    ...loginRequests,
    ...walkRequests,
    ...fightRequests,
});

export interface GameServerOptions {
    clock: Clock;
    data: PracticeData;
    saves: SaveFile;
    /** How late each message leaves, in ms. */
    latency?: () => number;
    random?: () => number;
    onError?: (error: unknown) => void;
}

/** The practice world's game server. It knows nothing of sockets: whoever connects hands in bytes and gets frames. */
export class GameServer {
    readonly clock: Clock;
    readonly data: PracticeData;
    readonly saves: SaveFile;
    readonly latency: () => number;
    readonly random: () => number;
    readonly world: World;
    readonly sessions = new Set<Session>();
    private readonly onError: (error: unknown) => void;

    constructor({ clock, data, saves, latency, random, onError }: GameServerOptions) {
        this.clock = clock;
        this.data = data;
        this.saves = saves;
        this.latency = latency ?? (() => rules.latency);
        this.random = random ?? Math.random;
        this.onError = onError ?? (error => console.error(error));
        this.world = new World(this);
        clock.every(rules.tick, () => this.world.tick());
        clock.every(rules.saveEvery, () => saves.write());
    }

    /** The server's date in ms since 1970. */
    get date(): number {
        return this.clock.date;
    }

    /** The same in whole seconds, as most messages want it. */
    get seconds(): number {
        return Math.floor(this.clock.date / 1000);
    }

    connect(deliver: (frame: Uint8Array<ArrayBuffer>) => void): Session {
        const session = new Session(this, TABLE, deliver);
        this.sessions.add(session);
        return session;
    }

    left(session: Session): void {
        this.leave(session);
        this.sessions.delete(session);
    }

    newRole(name: string, sex: number, career: number): Role {
        return newRole(this, name, sex, career);
    }

    enter(session: Session, role: Role): void {
        for (const other of this.sessions) {
            if (other !== session && other.player?.lid === role.uid) this.leave(other); // the same role comes back on a new line
        }
        session.stage = 'inGame';
        session.player = this.world.enter(role);
        welcome(session, session.player);
    }

    leave(session: Session): void {
        const { player } = session;
        session.player = null;
        if (player) this.world.leave(player);
        this.saves.changed();
    }

    sessionOf(player: Player): Session | undefined {
        for (const session of this.sessions) if (session.player === player) return session;
        return undefined;
    }

    /** The player's blow felled the monster: experience, and whoever counts kills. */
    killed(_player: Player, _monster: Monster): void {}

    /** The player stands on another map now. */
    mapChanged(_player: Player): void {
        this.saves.changed();
    }

    /** A request that no rule takes: whoever waits for an answer gets the one that says "nothing". */
    unanswered(session: Session, id: number): void {
        answerBlank(session, id);
    }

    report(id: number, error: unknown): void {
        this.onError(error instanceof Error ? Object.assign(error, { request: id }) : error);
    }
}
