import {
    type AnswerArgs,
    decodeRequest,
    type InId,
    isRequest,
    type OutId,
    type Request,
} from '#net/messages/catalogue';
import { FrameCutter } from '#net/messages/frames';
import type { Player } from './field/Player';
import type { GameServer } from './GameServer';
import type { Handlers } from './handlers';
import { inGreen } from './inGreen';
import type { Line } from './Line';
import type { Account, Role } from './Role';

export type Stage = 'open' | 'roles' | 'accepted' | 'inGame';

/** What each stage of a connection accepts; whatever else comes is passed over in silence. */
const ACCEPTED: Record<Exclude<Stage, 'inGame'>, readonly OutId[]> = {
    open: [1001, 1105, 1106],
    roles: [1003, 1004, 1028, 1034],
    accepted: [1008, 44030],
};
const HEARTBEAT = 1009;

/** One client's connection, from the login to the game. A neighbour has a session without a line. */
export class Session {
    stage: Stage = 'open';
    /** What message 1106 said of who logs in. */
    readonly params = new Map<string, string>();
    /** Whether the operator's page says so; others may play only for a while. */
    isAdult = true;
    account: Account | null = null;
    /** The role that is to enter; on another page of the account it may be the other one. */
    chosen: Role | null = null;
    /** Set while the role is in the game. */
    player: Player | null = null;
    private readonly frames = new FrameCutter();

    constructor(
        readonly server: GameServer,
        private readonly table: Handlers,
        private readonly line: Line | null,
    ) {}

    /** Whether somebody sits at the other end. */
    get isPerson(): boolean {
        return this.line !== null;
    }

    send<Id extends InId>(id: Id, ...value: AnswerArgs<Id>): void {
        this.line?.send(id, ...value);
    }

    /** Tells the player why something can't be done. */
    refuse(why: string): void {
        this.send(7002, why);
    }

    /** Tells the player, in the same place, that something has worked. */
    confirm(what: string): void {
        this.send(7002, inGreen(what));
    }

    /** For arguments of few meanings: a request in which one has no meaning is refused. */
    understands(isMeant: boolean): boolean {
        if (!isMeant) this.refuse('请求参数有误');
        return isMeant;
    }

    /** Takes bytes as they come from the socket; a damaged request is dropped. */
    received(bytes: Uint8Array): void {
        this.frames.push(bytes, (id, body) => {
            if (!isRequest(id) || !this.accepts(id)) return;
            try {
                this.request(id, ...decodeRequest(id, body));
            } catch (error) {
                this.server.report(id, error);
            }
        });
    }

    /** Does what the client asks for. */
    request<Id extends OutId>(id: Id, ...args: Request<Id>): void {
        const handle = this.table[id] as ((session: Session, ...args: Request<Id>) => void) | undefined;
        if (handle) handle(this, ...args);
    }

    /** The client has gone. */
    close(): void {
        this.line?.close();
        this.server.left(this);
    }

    /** The server ends the connection, as a lost network does. */
    cut(): void {
        this.close();
        this.line?.cut();
    }

    private accepts(id: OutId): boolean {
        return id === HEARTBEAT || this.stage === 'inGame' || ACCEPTED[this.stage].includes(id);
    }
}
