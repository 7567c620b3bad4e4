import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import type { Run } from '../../game/instances/Run';

/** One kind of battles for which opponents are looked for. */
interface MatchKind {
    search(server: GameServer, player: Player): void;
    cancel(server: GameServer, player: Player): void;
    /** One more battle today, for a price. */
    buy?(server: GameServer, player: Player): void;
    /** What its page shows. */
    show?(server: GameServer, player: Player): void;
}
/** By their match type; each feature adds its own. */
export const matches: Record<number, MatchKind> = {};

const SEARCHES = 5000;
/** From the moment at which opponents are found until the battle. */
export const READY = 10_000;

export interface Match {
    /** The instance in which they fight. */
    readonly instance: number;
    /** Tells whether somebody is searching. */
    tell(player: Player, isSearching: boolean): void;
    /** Opponents are found; the battle begins in ten seconds. */
    found(run: Run, player: Player): void;
    /** The battle begins. */
    begins(player: Player): void;
}

const all = new WeakMap<GameServer, Matching[]>();

/** Finds opponents: whoever searches at the same time meets, a team stays together, and champions take what is free. */
export class Matching {
    private teams: Player[][] = [];
    /** Who has found opponents, and waits for the battle. */
    private readonly matched = new Set<number>();

    constructor(
        private readonly server: GameServer,
        private readonly match: Match,
    ) {
        all.set(server, [...(all.get(server) ?? []), this]);
    }

    isSearching(player: Player): boolean {
        return this.teams.some(team => team.includes(player));
    }

    search(team: Player[]): void {
        if (team.some(player => this.isSearching(player))) return;
        const others = all.get(this.server) ?? [];
        if (team.some(({ lid }) => others.some(({ matched }) => matched.has(lid))))
            return team[0]?.session.refuse('匹配成功，战斗即将开始');
        if (team.some(player => others.some(other => other.isSearching(player))))
            return team[0]?.session.refuse('正在匹配其他战场');
        this.teams.push(team);
        for (const player of team) this.match.tell(player, true);
        if (this.teams.length === 1) this.server.clock.after(SEARCHES, () => this.gather());
    }

    /** One of a team gives up: nobody of it goes on. */
    cancel(player: Player): void {
        const team = this.teams.find(one => one.includes(player));
        if (!team) return;
        this.teams = this.teams.filter(one => one !== team);
        for (const member of team) this.match.tell(member, false);
    }

    private gather(): void {
        const isHere = (player: Player): boolean => this.server.find(player.lid) === player;
        const waiting = this.teams.map(team => team.filter(isHere)).filter(team => team.length > 0);
        this.teams = [];
        const run = waiting.length ? this.server.instances.start(this.match.instance) : undefined;
        if (!run) return;
        const chosen: Player[] = [];
        for (const team of waiting) {
            const side = this.sideFor(run, team.length);
            if (!side) {
                this.teams.push(team);
                continue;
            }
            for (const player of team) run.take(player.lid, player.name, side);
            chosen.push(...team);
        }
        if (this.teams.length) this.server.clock.after(SEARCHES, () => this.gather());
        const [first] = chosen;
        if (first) run.fill(first);
        for (const player of chosen) {
            this.matched.add(player.lid);
            this.match.tell(player, false);
            this.match.found(run, player);
        }
        this.server.clock.after(READY, () => this.begin(run, chosen));
    }

    /** The side with most room, if it is enough. */
    private sideFor(run: Run, size: number): number {
        const taken = (side: number): number => [...run.seats.values()].filter(seat => seat.side === side).length;
        const sides = run.sides.map(({ seats }, at) => ({ side: at + 1, left: seats - taken(at + 1) }));
        const best = sides.sort((a, b) => b.left - a.left)[0];
        return best && best.left >= size ? best.side : 0;
    }

    /** Nobody is asked again: who has gone by then has deserted. */
    private begin(run: Run, players: readonly Player[]): void {
        for (const { lid } of players) {
            this.matched.delete(lid);
            const side = run.seats.get(lid)?.side;
            const player = this.server.find(lid); // another one after a lost line
            if (!side || !player) {
                run.cut({ lid });
                continue;
            }
            if (player.hp <= 0) this.server.world.fights.deaths.rise(player);
            this.match.begins(player);
            this.server.instances.join(player, run, side);
        }
    }
}
