import { type AnswerArgs, decodeRequest, type InId, isRequest, type OutId } from '#net/messages/catalogue';
import { FrameCutter } from '#net/messages/frames';
import type { Player } from './field/Player';
import type { GameServer } from './GameServer';
import type { Handlers } from './handlers';
import { Line } from './Line';
import type { Account } from './Role';

export type Stage = 'open' | 'roles' | 'accepted' | 'inGame';

/** What each stage of a connection accepts; whatever else comes is passed over in silence. */
const ACCEPTED: Record<Exclude<Stage, 'inGame'>, readonly OutId[]> = {
    open: [1001, 1105, 1106],
    roles: [1003, 1004, 1028, 1034],
    accepted: [1008, 44030],
};
const HEARTBEAT = 1009;

/** One client's connection, from the login to the game. */
export class Session {
    stage: Stage = 'open';
    /** What message 1106 said of who logs in. */
    readonly params = new Map<string, string>();
    account: Account | null = null;
    /** Set while the role is in the game. */
    player: Player | null = null;
    private readonly frames = new FrameCutter();
    private readonly line: Line;

    constructor(
        readonly server: GameServer,
        private readonly table: Handlers,
        deliver: (frame: Uint8Array<ArrayBuffer>) => void,
    ) {
        this.line = new Line(server.clock, server.latency, deliver);
    }

    send<Id extends InId>(id: Id, ...value: AnswerArgs<Id>): void {
        this.line.send(id, ...value);
    }

    /** Takes bytes as they come from the socket; a damaged request is dropped. */
    received(bytes: Uint8Array): void {
        this.frames.push(bytes, (id, body) => {
            if (!isRequest(id) || !this.accepts(id)) return;
            try {
                const handle = this.table[id] as ((session: Session, ...args: unknown[]) => void) | undefined;
                if (handle) handle(this, ...(decodeRequest(id, body) as unknown[]));
                else this.server.unanswered(this, id);
            } catch (error) {
                this.server.report(id, error);
            }
        });
    }

    close(): void {
        this.line.close();
        this.server.left(this);
    }

    private accepts(id: OutId): boolean {
        return id === HEARTBEAT || this.stage === 'inGame' || ACCEPTED[this.stage].includes(id);
    }
}
