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
export const matchingsOf = (server: GameServer): readonly Matching[] => all.get(server) ?? [];

/** Finds opponents: whoever searches at the same time meets, a team stays together, and champions take what is free. */
export class Matching {
    private teams: Player[][] = [];
    /** Who has found opponents, and the battle for which he waits. */
    private readonly matched = new Map<number, Run>();

    constructor(
        private readonly server: GameServer,
        private readonly match: Match,
    ) {
        all.set(server, [...matchingsOf(server), this]);
    }

    isSearching(player: Player): boolean {
        return this.teamOf(player) !== undefined;
    }

    search(team: Player[]): void {
        if (team.some(player => this.isSearching(player))) return;
        const others = matchingsOf(this.server);
        if (team.some(({ lid }) => others.some(({ matched }) => matched.has(lid))))
            return team[0]?.session.confirm('匹配成功，战斗即将开始');
        if (team.some(player => others.some(other => other.isSearching(player))))
            return team[0]?.session.refuse('正在匹配其他战场');
        this.teams.push(team);
        for (const player of team) this.match.tell(player, true);
        if (this.teams.length === 1) this.server.clock.after(SEARCHES, () => this.gather());
    }

    /** One of a team gives up: nobody of it goes on. */
    cancel(player: Player): void {
        const team = this.teamOf(player);
        if (!team) return;
        this.teams = this.teams.filter(one => one !== team);
        for (const member of this.present(team)) this.match.tell(member, false);
    }

    /** Somebody has entered an instance meanwhile, and stays there: a champion takes his seat. */
    giveUp(player: Player): void {
        this.cancel(player);
        const run = this.matched.get(player.lid);
        if (!run) return;
        this.matched.delete(player.lid);
        run.seats.delete(player.lid);
        run.fill(player);
        player.session.refuse('您已进入副本，放弃了即将开始的战斗');
    }

    /** Since it began to search, somebody may have lost his line and come back. */
    private teamOf({ lid }: Player): Player[] | undefined {
        return this.teams.find(team => team.some(member => member.lid === lid));
    }

    private present(team: readonly Player[]): Player[] {
        return team.filter(one => !this.server.hasLeft(one)).map(one => this.server.find(one.lid) ?? one);
    }

    /** Those who are still there fight each other; a team of whom nobody is there just now goes on waiting. */
    private gather(): void {
        const teams = this.teams.map(team => this.present(team)).filter(team => team.length > 0);
        const isHere = (team: readonly Player[]): boolean => team.some(({ lid }) => this.server.find(lid));
        this.teams = teams.filter(team => !isHere(team));
        const run = teams.some(isHere) ? this.server.instances.start(this.match.instance) : undefined;
        if (run) this.seat(run, teams.filter(isHere));
        if (this.teams.length) this.server.clock.after(SEARCHES, () => this.gather());
    }

    private seat(run: Run, waiting: readonly Player[][]): void {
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
        const [first] = chosen;
        if (first) run.fill(first);
        for (const player of chosen) {
            this.matched.set(player.lid, run);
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

    /** Nobody is asked again: whose line is lost finds himself in the battle when he comes back. */
    private begin(run: Run, players: readonly Player[]): void {
        const { instances, world } = this.server;
        for (const one of players) {
            const side = run.seats.get(one.lid)?.side;
            if (!this.matched.delete(one.lid) || !side) continue;
            const here = this.server.find(one.lid); // another one after a lost line
            const player = here ?? one;
            if (world.holds(player)) {
                run.seats.delete(one.lid);
                continue;
            }
            if (player.hp <= 0) world.fights.deaths.rise(player);
            this.match.begins(player);
            instances.join(player, run, side);
            if (!here) world.leave(player);
        }
    }
}
