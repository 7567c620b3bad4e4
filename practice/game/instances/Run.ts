import type { AnswerArgs, InId } from '#net/messages/catalogue';
import type { Place, Share, Spot } from '../data';
import type { Field } from '../field/Field';
import { isMonster, type Monster } from '../field/Monster';
import type { Player } from '../field/Player';
import type { Fighter } from '../field/things';
import type { GameServer } from '../GameServer';
import { Champion } from '../neighbours/Champion';
import { rules } from '../rules';
import { Crowd } from './Crowd';
import { freeChampion } from './champions';
import type { RunKind, Stand, Wave } from './RunKind';
import { Seat } from './Seat';

const [SECOND, TELLS_EVERY] = [1000, 3];
/** Between two waves, and from the end until everybody is put out. */
const [PAUSE, AFTERMATH] = [2000, 30_000];
/** How far from each other those of a wave appear. */
const APART = 2;
/** Ms until the client of somebody who comes back stands on the map. */
const MAP_OPENS = 1000;
const REVIVAL = 5;
const [FIGHT_FOR_SIDE, PEACE] = [8, 0];
const PLAYERS = 1;

/** What is the same for all runs of an instance. */
export interface RunPlan {
    /** Row of `duplicate`; 0: the map is open to all and has none. */
    readonly id: number;
    readonly kind: RunKind;
    /** In seconds; 0: without end. */
    readonly lasts: number;
    readonly start: Spot;
    readonly waves: readonly Wave[];
}

/** One game of an instance, a battlefield or an event map: who takes part, what comes there, and how it ends. */
export class Run {
    /** By role id. */
    readonly seats = new Map<number, Seat>();
    /** In seconds since 1970. */
    readonly startedAt: number;
    /** When the time is up, or, once it is over, when everybody is put out; 0: nothing ends it. */
    endsAt: number;
    /** The last wave that has come, from 1 on. */
    wave = 0;
    hasBegun = false;
    isOver = false;
    /** Side -> its points. */
    readonly points: number[] = [];
    /** Those of the present wave who live. */
    readonly foes = new Set<Monster>();
    readonly crowd: Crowd;
    private readonly champions: Champion[] = [];
    private seconds = 0;

    constructor(
        readonly server: GameServer,
        readonly plan: RunPlan,
        readonly field: Field,
    ) {
        field.run = this;
        this.startedAt = server.seconds;
        this.endsAt = plan.lasts && this.startedAt + plan.lasts;
        this.crowd = new Crowd(this, plan.kind.crowd ?? []);
        for (const stand of plan.kind.stands ?? []) this.place(stand);
    }

    get id(): number {
        return this.plan.id;
    }

    get kind(): RunKind {
        return this.plan.kind;
    }

    /** An event map, which everybody enters and leaves as he likes. */
    get isOpen(): boolean {
        return this.plan.id === 0;
    }

    get sides(): RunKind['sides'] & object {
        return this.kind.sides ?? [{ seats: 1 }];
    }

    /** Everybody who stands there and isn't a bot. */
    get people(): Player[] {
        return [...this.seats.values()].flatMap(({ player, isBot }) => (player && !isBot ? player : []));
    }

    /** The same with those whose line is lost. */
    get members(): Player[] {
        return [...this.seats.values()].flatMap(({ holder, isBot }) => (holder && !isBot ? holder : []));
    }

    get isDeserted(): boolean {
        return !this.isOpen && [...this.seats.values()].every(({ isBot }) => isBot);
    }

    /** The side with most room for people; `undefined`: there is none left. */
    freeSide(): number | undefined {
        const people = (side: number): number =>
            [...this.seats.values()].filter(seat => seat.side === side && !seat.isBot).length;
        const free = this.sides.map(({ seats }, at) => ({ side: at + 1, left: seats - people(at + 1) }));
        return free.filter(({ left }) => left > 0).sort((a, b) => b.left - a.left)[0]?.side;
    }

    /** A bot makes room for a person. */
    take(uid: number, name: string, side: number): void {
        if (this.seats.get(uid)?.side === side) return;
        const seats = [...this.seats.values()].filter(seat => seat.side === side);
        if (seats.length >= (this.sides[side - 1]?.seats ?? 0)) this.dismiss(seats.find(({ isBot }) => isBot));
        this.seats.set(uid, new Seat(uid, name, side, false));
    }

    startOf(side: number): Spot {
        return this.sides[side - 1]?.start ?? this.plan.start;
    }

    get middle(): Spot {
        const starts = this.sides.map((_, at) => this.startOf(at + 1));
        const mean = (of: 'x' | 'y'): number => Math.round(starts.reduce((sum, at) => sum + at[of], 0) / starts.length);
        return { x: mean('x'), y: mean('y') };
    }

    /** Somebody stands on the map now, for the first time or again. */
    arrived(player: Player): void {
        if (this.isOpen && !this.seats.has(player.lid))
            this.take(player.lid, player.name, this.kind.sideOf?.(this, player) ?? PLAYERS);
        const seat = this.seats.get(player.lid);
        if (!seat) return;
        seat.player = seat.holder = player;
        seat.keptUntil = Number.POSITIVE_INFINITY;
        player.side = seat.side;
        if (this.sides.length > 1) player.fightMode = FIGHT_FOR_SIDE;
        if (seat.isBot) return;
        this.fill(player);
        if (!this.hasBegun && !this.kind.waits) this.begin();
    }

    /** What a client hears after the map. */
    greet(player: Player): void {
        if (this.sides.length > 1) this.server.world.send(player, 67126, player.fightMode);
        this.kind.tell?.(this, player);
        const results = this.seats.get(player.lid)?.results ?? [];
        if (results.length)
            this.server.clock.after(MAP_OPENS, () => {
                if (this.server.instances.of(player) === this) for (const tell of results) tell(player.session);
            });
    }

    /** Somebody has left by his own will, or didn't come back in time. */
    left(player: Player): void {
        const { side } = player;
        if (side && this.sides.length > 1) {
            player.fightMode = PEACE;
            this.server.world.send(player, 67126, PEACE);
        }
        player.side = 0;
        this.kind.left?.(player);
        this.seats.delete(player.lid);
        const [other] = this.people;
        if (other && !this.isOver && !this.taken(side)) this.fill(other); // he would have nobody to beat
        this.changed();
    }

    /** The line was cut: the seat waits for a while. */
    cut({ lid }: Pick<Player, 'lid'>): void {
        const seat = this.seats.get(lid);
        if (!seat) return;
        seat.player = null;
        seat.keptUntil = this.server.clock.now + (this.kind.keeps ? SECOND * this.kind.keeps : rules.lineWaits);
    }

    /** The first wave comes, or the next one at once. */
    begin(): void {
        if (!this.hasBegun) {
            this.hasBegun = true;
            this.kind.begun?.(this);
        }
        this.nextWave();
    }

    place({ breed, at, side = 0, role, reach = 1 }: Stand): Monster | undefined {
        const data = this.server.data.breed(breed);
        if (!data) return undefined;
        const monster = this.server.world.spawn(this.field, data, at);
        const isCart = role === 'cart';
        Object.assign(monster, {
            side,
            isStill: role && !isCart,
            isWard: role === 'ward',
            isCart,
            isGuest: true,
            reach,
        });
        if (!side) this.foes.add(monster);
        return monster;
    }

    /** Monsters come together, in a square around a place. */
    send({ breed, count, from, way = [] }: Wave): void {
        const data = this.server.data.breed(breed);
        const across = Math.ceil(Math.sqrt(count));
        const middle = Math.floor(across / 2);
        for (let i = 0; data && i < count; i++) {
            const x = from.x + APART * ((i % across) - middle);
            const y = from.y + APART * (Math.floor(i / across) - middle);
            const monster = this.server.world.spawn(this.field, data, { x, y });
            monster.way = [...way];
            monster.isGuest = true;
            monster.isFierce ||= way.length > 0;
            this.foes.add(monster);
        }
    }

    score(seat: Seat, points: number): void {
        if (this.isOver || !points) return;
        seat.points += points;
        this.scoreFor(seat.side, points);
    }

    scoreFor(side: number, points: number): void {
        if (this.isOver) return;
        const total = (this.points[side] ?? 0) + points;
        this.points[side] = total;
        this.changed();
        if (this.kind.goal && total >= this.kind.goal) this.end(side);
    }

    /** Some times a second. */
    tick(): void {
        if (this.server.isWatched && this.people.length && this.hasBegun && !this.isOver)
            for (const champion of this.champions) champion.tick();
        const seconds = this.server.seconds - this.startedAt;
        if (seconds === this.seconds) return;
        this.seconds = seconds;
        for (const { uid, holder, keptUntil } of [...this.seats.values()]) {
            if (this.server.clock.now < keptUntil) continue;
            if (holder) this.left(holder);
            else this.seats.delete(uid);
        }
        if (this.isOver) return;
        this.crowd.keep();
        this.kind.everySecond?.(this);
        if (seconds % TELLS_EVERY === 0) this.changed();
        if (this.endsAt && this.server.seconds >= this.endsAt) this.end(this.leader());
    }

    /** Tells everybody how it stands. */
    changed(): void {
        if (!this.isOver) for (const player of this.people) this.kind.tell?.(this, player);
    }

    struck(attacker: Fighter, target: Fighter, damage: number): void {
        const seat = this.seats.get(attacker.lid);
        if (!seat || this.isOver) return;
        seat.damage += damage;
        this.kind.struck?.(this, target, seat, damage);
    }

    fell(fallen: Fighter, killer: Fighter): void {
        const by = this.seats.get(killer.lid);
        const { kill = 0, boss = 0, monster = 0 } = this.kind.points ?? {};
        if (isMonster(fallen)) {
            this.foes.delete(fallen);
            if (by) this.score(by, fallen.breed.isBoss ? boss : monster);
            this.kind.fell?.(this, fallen, by);
            this.changed();
            if (fallen.isWard) this.end(this.sides.length > 1 ? 3 - fallen.side : 0);
            else if (!this.foes.size && this.sides.length < 2) this.cleared();
            return;
        }
        const seat = this.seats.get(fallen.lid);
        if (seat) seat.deaths++;
        if (by) {
            by.kills++;
            this.score(by, kill);
        }
        this.kind.fell?.(this, fallen as Player, by);
        this.changed();
        this.checkLosses(seat?.side ?? 0);
    }

    /** Whether it says how the fallen come back; else they do as on any map. */
    get revives(): boolean {
        return this.kind.revival ? this.kind.revival.at !== 'home' : !this.isOpen;
    }

    /** How long a fallen player lies, in ms; 0: to the end. */
    lies({ lid }: Player): number {
        const { after = REVIVAL, at, most = Number.POSITIVE_INFINITY } = this.kind.revival ?? {};
        return at === 'never' || (this.seats.get(lid)?.deaths ?? 0) > most ? 0 : SECOND * after;
    }

    /** Where a player comes back. */
    placeOf({ side }: Player): Place {
        return { map: this.field.id, ...this.startOf(side) };
    }

    /** `winner`: a side; 0: nobody. */
    end(winner: number): void {
        if (this.isOver || this.isOpen) return;
        this.endsAt = this.server.seconds + AFTERMATH / SECOND;
        for (const player of this.people) this.server.instances.show(player);
        this.changed();
        this.isOver = true;
        for (const player of this.members) {
            const hasWon = player.side === winner;
            this.server.instances.pay(player, this.paid(hasWon));
            if (this.kind.ended) this.kind.ended(this, player, hasWon);
            else this.tellOutcome(player, hasWon);
        }
        this.server.clock.after(AFTERMATH, () => {
            for (const player of this.people) this.server.instances.leave(player);
            for (const player of this.members) this.left(player); // their lines are still lost
        });
    }

    /** Tells a player how it has ended; who has lost his line hears it as soon as he is back. */
    tellResult<Id extends InId>({ lid, session }: Player, id: Id, ...value: AnswerArgs<Id>): void {
        session.send(id, ...value);
        this.seats.get(lid)?.results.push(again => again.send(id, ...value));
    }

    /** For kinds whose clients have no window of their own for it: it stays until the player has read it. */
    tellOutcome(
        player: Player,
        hasWon: boolean,
        won = this.paid(hasWon),
        outcome = hasWon ? '挑战成功' : '挑战失败',
    ): void {
        const things = won.map(({ itemId, count }) => `${this.server.data.item(itemId)?.name}×${count}`);
        const text = `${outcome}，副本已结束${this.field.drops.size ? '，请拾取战利品后离开' : ''}。`;
        this.tellResult(player, 7004, things.length ? `${text}<br>获得：${things.join('、')}` : text);
    }

    close(): void {
        this.isOver = true;
        for (const seat of [...this.seats.values()]) if (seat.isBot) this.dismiss(seat);
        this.seats.clear();
    }

    private paid(hasWon: boolean): readonly Share[] {
        return (hasWon ? this.kind.won : this.kind.lost) ?? [];
    }

    private nextWave(): void {
        const wave = this.plan.waves[this.wave];
        if (!wave || this.isOver) return;
        this.wave++;
        this.send(wave);
        this.changed();
    }

    private cleared(): void {
        if (this.wave >= this.plan.waves.length) return this.end(PLAYERS);
        const { wave } = this;
        if (this.kind.called) return;
        this.server.clock.after(PAUSE, () => {
            if (this.wave === wave) this.nextWave();
        });
    }

    /** A side loses when nobody of it may come back. */
    private checkLosses(side: number): void {
        const { at, most = at === 'never' ? 0 : undefined } = this.kind.revival ?? {};
        if (most === undefined) return;
        const own = [...this.seats.values()].filter(seat => seat.side === side);
        if (own.every(({ deaths }) => deaths > most)) this.end(this.sides.length > 1 ? 3 - side : 0);
    }

    /** Whoever has most points when the time is up; 0: nobody, or two have as many. */
    private leader(): number {
        if (this.sides.length < 2) return 0;
        const most = Math.max(0, ...this.points.filter(Boolean));
        const best = this.sides.map((_, at) => at + 1).filter(side => (this.points[side] ?? 0) === most);
        return best.length === 1 ? (best[0] ?? 0) : 0;
    }

    /** Champions of the level of whoever has come take what is free. */
    fill({ role }: Player): void {
        for (const [at, { seats, bots }] of this.sides.entries()) {
            const side = at + 1;
            for (let left = seats - this.taken(side); bots && left > 0; left--) {
                const { server } = this;
                const place = { level: role.level, map: this.field.id, ...this.placeBeside(side) };
                const self = freeChampion(server, place, this.startedAt + this.taken(side)); // both sides are as strong
                const uid = server.saves.idOf(self.name);
                this.seats.set(uid, new Seat(uid, self.name, side, true));
                this.champions.push(new Champion(server, self, this));
            }
        }
    }

    /** The next one of a side stands in a row with the others. */
    private placeBeside(side: number): Spot {
        const { x, y } = this.startOf(side);
        const others = this.taken(side);
        const along = APART * Math.ceil(others / 2) * (others % 2 ? 1 : -1);
        return this.field.grid.nearest(x, y + along, this.field.isBlocked);
    }

    private taken(side: number): number {
        return [...this.seats.values()].filter(seat => seat.side === side).length;
    }

    private dismiss(seat: Seat | undefined): void {
        const at = this.champions.findIndex(({ player }) => player.lid === seat?.uid);
        const [champion] = at < 0 ? [] : this.champions.splice(at, 1);
        champion?.player.session.close();
        if (seat) this.seats.delete(seat.uid);
    }
}
