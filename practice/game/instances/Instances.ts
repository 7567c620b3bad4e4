import { dayNumber } from '../activities/calendar';
import type { Share, Spot } from '../data';
import { features } from '../features';
import { Field } from '../field/Field';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { Role } from '../Role';
import { REASON } from '../role/Bag';
import { kept } from '../role/kept';
import { Run, type RunPlan } from './Run';
import type { RunKind } from './RunKind';

const BEAT = 100;
const OVER = '副本已结束';

/** Where somebody begins on an event map. */
const startFor = (run: Run, player: Player): Spot =>
    run.kind.sideOf ? run.startOf(run.kind.sideOf(run, player)) : run.plan.start;

const notesOf = kept('instances', () => ({
    day: 0,
    /** Instance -> how often it was entered on that day. */
    entered: {} as Record<number, number>,
}));

/** All runs: who enters, who leaves, and who comes back where. */
export class Instances {
    private readonly runs = new Set<Run>();
    private readonly kinds: ReadonlyMap<number, RunKind>;

    constructor(private readonly server: GameServer) {
        this.kinds = new Map(
            features().flatMap(({ runs = {} }) =>
                Object.entries(runs).map(([id, kind]) => [Number(id), kind] as const),
            ),
        );
        server.clock.every(BEAT, () => this.tick());
    }

    /** A world has begun: event maps are always on, all else is over. */
    open(): void {
        const { world } = this.server;
        for (const run of this.runs) run.close();
        this.runs.clear();
        for (const { events = {} } of features())
            for (const [map, kind] of Object.entries(events)) {
                const field = world.fields.get(Number(map));
                const start = this.server.mapData(Number(map))?.start;
                if (field && start)
                    this.runs.add(
                        new Run(this.server, { id: 0, kind, lasts: 0, start, waves: kind.waves ?? [] }, field),
                    );
            }
    }

    /** The run in which somebody stands. */
    of(player: Player): Run | undefined {
        return this.server.world.fieldOf(player).run ?? undefined;
    }

    /** Whether the player may enter at all; he is told why not. */
    enter(player: Player, id: number): Run | undefined {
        const here = this.of(player);
        if (here?.id === id && !here.isOver) return undefined; // the second of two taps
        const kind = this.kinds.get(id);
        const row = this.server.data.instances.get(id);
        const why = kind && row ? this.whyNot(player, id, kind, row.level) : '副本未开放';
        if (!kind || !row || why) {
            player.session.refuse(why ?? '副本未开放');
            return undefined;
        }
        const run = this.openTo(player, id) ?? this.start(id, kind);
        const side = run && (kind.sideOf?.(run, player) ?? run.freeSide());
        if (!run || !side) return undefined;
        if (kind.price && !this.server.charge(player, kind.price.itemId, kind.price.count)) return undefined;
        this.count(player, id);
        this.join(player, run, side);
        return run;
    }

    /** Puts a player on a side of a run, without asking for anything. */
    join(player: Player, run: Run, side: number): void {
        run.take(player.lid, player.name, side);
        const { x, y } = run.startOf(side);
        this.server.world.moveTo(player, run.field.id, x, y, run.field);
    }

    /** A run that begins for players who are put into it by `join`. */
    start(id: number, kind = this.kinds.get(id)): Run | undefined {
        const { data, world } = this.server;
        const row = data.instances.get(id);
        const map = row && this.server.mapData(row.map);
        if (!row || !map || !kind) return undefined;
        const field = new Field(map.id, map.grid);
        for (const npc of map.npcs) field.add({ ...npc, kind: 'npc', lid: world.newLid() });
        for (const gate of map.gates) field.add({ ...gate, kind: 'event', lid: world.newLid() });
        const waves = [
            ...row.waves.map(wave => ({ ...wave, from: kind.wavesFrom ?? map.start, way: kind.marches })),
            ...(kind.waves ?? []),
        ];
        const plan: RunPlan = { id, kind, lasts: row.lasts, start: map.start, waves };
        const run = new Run(this.server, plan, field);
        this.runs.add(run);
        world.copies.add(field);
        return run;
    }

    /** To an event map; false: the map is none. */
    visit(player: Player, map: number): boolean {
        const field = this.server.world.fields.get(map);
        if (this.kinds.has(map)) this.enter(player, map); // some clients' buttons name an instance
        if (!field?.run) return this.kinds.has(map);
        const { run } = field;
        const { kind } = run;
        const why = player.hp <= 0 ? '无法前往该地图' : kind.whyNot?.(player);
        if (why) player.session.refuse(why);
        else if (player.role.map === map || this.server.world.holds(player, map)) return true;
        else if (!kind.price || this.server.charge(player, kind.price.itemId, kind.price.count))
            this.arrive(player, map, startFor(run, player));
        return true;
    }

    private arrive(player: Player, map: number, { x, y }: Spot): void {
        this.server.world.moveTo(player, map, x, y);
    }

    /** Out of the instance, or off an event map; the dead are well again outside. */
    leave(player: Player): void {
        const { data, world } = this.server;
        const { map, x, y } = player.role.outside ?? data.home;
        if (player.hp <= 0) world.fights.deaths.rise(player, { map, x, y });
        else world.moveTo(player, map, x, y, world.fields.get(map));
    }

    entriesLeft({ role }: Player, id: number): number {
        const { perDay = 0 } = this.kinds.get(id) ?? {};
        return Math.max(0, perDay - (this.notes(role).entered[id] ?? 0));
    }

    tellEntries(player: Player, id: number): void {
        if (this.kinds.get(id)?.perDay)
            player.session.send(71045, { duplicateId: id, count: this.entriesLeft(player, id) });
    }

    /** A new day: everything can be entered anew. */
    tellAllEntries(player: Player): void {
        for (const id of this.kinds.keys()) this.tellEntries(player, id);
    }

    /** Where a role stands that comes into the game: in its run, or outside if that has closed. */
    back(player: Player): void {
        const { role } = player;
        const run = [...this.runs].find(one => !one.isOpen && one.field.id === role.map && one.seats.has(role.uid));
        const seat = run?.seats.get(role.uid);
        const event = this.server.world.fields.get(role.map)?.run;
        if (run && seat) {
            player.field = run.field;
            if (player.hp <= 0) Object.assign(role, run.startOf(seat.side), { hp: player.maxHp });
        } else if (event) {
            if (player.hp <= 0 && event.revives) Object.assign(role, startFor(event, player), { hp: player.maxHp });
        } else if (role.outside) {
            Object.assign(role, role.outside);
            role.outside = null;
            this.server.clock.after(BEAT, () => player.session.refuse(OVER));
        }
    }

    /** Which instance the client shows: 71001. */
    show(player: Player): void {
        const run = player.field?.run;
        this.server.world.send(player, 71001, {
            cfgId: run?.id ?? 0,
            dupstate: Number(Boolean(run)),
            createTime: run?.startedAt ?? 0,
            endTime: run?.endsAt ?? 0,
        });
    }

    /** Into the bag, or by letter if there is no room or the player's line is lost. */
    pay(player: Player, shares: readonly Share[]): void {
        if (!shares.length) return;
        const isHere = this.server.find(player.lid) === player;
        if (isHere && player.bag.takes(shares, true)) {
            for (const { itemId, count } of shares) player.bag.give(itemId, count, true);
            this.server.bagChanged(player, REASON.plain);
            return;
        }
        const items = shares.map(({ itemId, count }) => `${itemId}#${count}`).join('&');
        const why = isHere ? '背包已满' : '您当时不在线';
        player.session.refuse(`${why}，奖励已随信送达`);
        this.server.mails.post(player.lid, {
            title: '战利品',
            sender: '系统',
            content: `${why}，奖励随信送达。`,
            items,
        });
    }

    private tick(): void {
        for (const run of this.runs) {
            run.tick();
            if (!run.isDeserted) continue;
            run.close();
            this.runs.delete(run);
            this.server.world.copies.delete(run.field);
        }
    }

    /** Battles take everybody; a group that fights together stays among its own. */
    private openTo(player: Player, id: number): Run | undefined {
        const isWelcome = (run: Run): boolean =>
            run.kind.welcomes?.(run, player) ??
            (run.sides.length > 1 || run.members.some(({ teamId }) => teamId !== 0 && teamId === player.teamId));
        return [...this.runs].find(run => run.id === id && !run.isOver && run.freeSide() && isWelcome(run));
    }

    private whyNot(player: Player, id: number, { perDay, whyNot }: RunKind, level: number): string | undefined {
        if (player.hp <= 0 || this.of(player)?.kind.holds?.(player)) return '无法进入该副本';
        if (player.role.level < level) return `需要达到${level}级`;
        if (perDay && !this.entriesLeft(player, id)) return '剩余挑战次数不足';
        return whyNot?.(player);
    }

    private count(player: Player, id: number): void {
        const { entered } = this.notes(player.role);
        entered[id] = (entered[id] ?? 0) + 1;
        this.tellEntries(player, id);
    }

    private notes(role: Role): ReturnType<typeof notesOf> {
        const notes = notesOf(role);
        const day = dayNumber(this.server.date);
        if (notes.day !== day) Object.assign(notes, { day, entered: {} });
        return notes;
    }
}

/** What the tables say of an instance. */
export interface InstanceData {
    readonly map: number;
    readonly level: number;
    /** In seconds; 0: without end. */
    readonly lasts: number;
    readonly waves: readonly { readonly breed: number; readonly count: number }[];
}
