import type { Run } from '../instances/Run';
import { rules } from '../rules';
import { distance, type Grid } from './Grid';
import type { Monster } from './Monster';
import type { Player } from './Player';
import type { Drop, Gate, Npc, Thing, Tomb } from './things';

/** Whatever can stand on a map. */
export type Standing = Player | Monster | Drop | Npc | Gate | Tomb;

/** One map with all that stands on it, and who sees what. */
export class Field {
    readonly players = new Map<number, Player>();
    readonly monsters = new Map<number, Monster>();
    readonly drops = new Map<number, Drop>();
    readonly fixed = new Map<number, Npc | Gate | Tomb>();
    /** Boss -> when it fell last, in ms since 1970. */
    readonly bossFell = new Map<number, number>();
    /** What is played here. */
    run: Run | null = null;
    /** Cell -> who blocks it. */
    private readonly blockers = new Map<number, Monster | Npc>();

    constructor(
        readonly id: number,
        readonly grid: Grid,
    ) {}

    add(thing: Standing): void {
        if (thing.kind === 'player') this.players.set(thing.lid, thing);
        else if (thing.kind === 'monster') this.monsters.set(thing.lid, thing);
        else if (thing.kind === 'drop') this.drops.set(thing.lid, thing);
        else this.fixed.set(thing.lid, thing);
        if (blocks(thing)) this.blockers.set(this.cell(thing.x, thing.y), thing);
    }

    remove(thing: Standing): void {
        this.players.delete(thing.lid);
        this.monsters.delete(thing.lid);
        this.drops.delete(thing.lid);
        this.fixed.delete(thing.lid);
        this.release(thing);
    }

    place(thing: Standing, x: number, y: number): void {
        this.release(thing);
        thing.x = x;
        thing.y = y;
        if (blocks(thing)) this.blockers.set(this.cell(x, y), thing);
    }

    /** Nobody may stand there: living monsters and townsfolk block their cell, players, corpses and drops do not. */
    isBlocked = (x: number, y: number): boolean => {
        const blocker = this.blockers.get(this.cell(x, y));
        return blocker !== undefined && (blocker.kind === 'npc' || blocker.hp > 0);
    };

    isFree(x: number, y: number): boolean {
        return this.grid.stands(x, y) && !this.isBlocked(x, y);
    }

    find(lid: number): Player | Monster | undefined {
        return this.players.get(lid) ?? this.monsters.get(lid);
    }

    gateAt(x: number, y: number): Gate | undefined {
        for (const thing of this.fixed.values()) {
            if (thing.kind === 'event' && thing.x === x && thing.y === y) return thing;
        }
        return undefined;
    }

    /** Where the next thing falls: the nearest cell to (x, y) with room for its name, else just a free one. */
    dropCell(x: number, y: number): { x: number; y: number } {
        const drops = [...this.drops.values()];
        const isTaken =
            (room: number) =>
            (cx: number, cy: number): boolean =>
                drops.some(drop => distance(drop, { x: cx, y: cy }) <= room);
        const cell = this.grid.nearest(x, y, isTaken(1));
        return isTaken(1)(cell.x, cell.y) ? this.grid.nearest(x, y, isTaken(0)) : cell;
    }

    /** Tells everyone who has `thing` in view, but for `except`. */
    tell(thing: Thing, send: (player: Player) => void, except?: Player): void {
        for (const player of this.players.values()) {
            if (player !== except && (player.lid === thing.lid || player.seen.has(thing.lid))) send(player);
        }
    }

    *things(): Generator<Standing> {
        yield* this.fixed.values();
        yield* this.drops.values();
        yield* this.monsters.values();
        yield* this.players.values();
    }

    /** What has come into the player's view and what has left it since the last call. */
    lookAround(player: Player): { entered: Standing[]; left: number[] } {
        const { columns, rows, margin } = rules.view;
        const { grid } = this;
        const from = (at: number, size: number, all: number): number =>
            Math.max(0, Math.min(all - size, at - Math.floor(size / 2)));
        const x0 = from(player.x, columns, grid.columns);
        const y0 = from(player.y, rows, grid.rows);
        const isIn = (thing: Thing, more: number): boolean =>
            thing.x >= x0 - more && thing.y >= y0 - more && thing.x < x0 + columns + more && thing.y < y0 + rows + more;
        const entered: Standing[] = [];
        const present = new Set<number>();
        for (const thing of this.things()) {
            if (thing.lid === player.lid) continue;
            const known = player.seen.has(thing.lid);
            if (!isIn(thing, known ? margin : 0)) continue;
            present.add(thing.lid);
            if (!known) entered.push(thing);
        }
        const left = [...player.seen].filter(lid => !present.has(lid));
        player.seen = present;
        return { entered, left };
    }

    nearestPlayer(to: Thing, range: number, accept: (player: Player) => boolean): Player | undefined {
        let best: Player | undefined;
        for (const player of this.players.values()) {
            const far = distance(player, to);
            if (far <= range && accept(player) && (!best || far < distance(best, to))) best = player;
        }
        return best;
    }

    /** The nearest one whom a monster may strike: players, and in battles monsters of other sides. */
    nearestFoe(to: Monster, range: number): Player | Monster | undefined {
        const isFoe = (one: Player | Monster): boolean =>
            one.hp > 0 && !(to.side && to.side === one.side) && !this.grid.isSafe(one.x, one.y);
        const player = this.nearestPlayer(to, range, isFoe);
        if (!this.run) return player;
        let best: Player | Monster | undefined = player;
        for (const monster of this.monsters.values()) {
            const far = distance(monster, to);
            if (monster.side === to.side || far > range || !isFoe(monster)) continue;
            if (!best || far < distance(best, to)) best = monster;
        }
        return best;
    }

    /** Somebody else may stand on a corpse by now. */
    private release(thing: Standing): void {
        const cell = this.cell(thing.x, thing.y);
        if (this.blockers.get(cell) === thing) this.blockers.delete(cell);
    }

    private cell(x: number, y: number): number {
        return y * this.grid.columns + x;
    }
}

const blocks = (thing: Standing): thing is Monster | Npc =>
    thing.kind === 'npc' || (thing.kind === 'monster' && !thing.isMinion);
