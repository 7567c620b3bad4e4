import { Long } from '#net/messages/Long';
import type { GoalData, ItemData, Place, Spot, TaskData } from '../data';
import { findWay } from '../field/findWay';
import { distance } from '../field/Grid';
import type { GameServer } from '../GameServer';
import { rules, stepTime } from '../rules';
import { Client, type Heard } from './Client';
import { Eyes, type Seen } from './Eyes';

const long = Long.createLongFromNumber;
const [OFFERED, DONE, HANDED_IN] = [1, 3, 4];
const [TO_GOAL, TO_TAKER, TO_GIVER] = [0, 1, 2];
const THINKS = 250;
const POTIONS_WANTED = 8;
/** Things in the bag. */
const TIDIES_FROM = 32;
const BOUND_GOLD = 499;
/** With more things in the bag there may be no room for what is found. */
const ROOMY = 40;

/** Follows the main tasks to their end, as a quick but ordinary player would. */
export class Adventurer extends Client {
    readonly eyes = new Eyes();
    /** Level -> when it was reached, in ms of the clock. */
    readonly reached = new Map<number, number>();
    readonly handedIn: number[] = [];
    private way: Spot[] = [];
    private busyUntil = 0;
    private goneTo = '';
    /** The level at which a task was refused: it wants a higher one. */
    private refusedAt = 0;

    constructor(server: GameServer) {
        super(server);
        server.clock.every(50, () => {
            if (this.eyes.uid && server.clock.now >= this.busyUntil) this.think();
        });
    }

    protected override took(message: Heard): void {
        const { level, tasks } = this.eyes;
        const task = tasks.get(1)?.taskId;
        this.eyes.take(message);
        if (this.eyes.level > level) this.reached.set(this.eyes.level, this.server.clock.now);
        if (message.id === 7002 && /^达到\d+级/.test(message.data)) this.refusedAt = this.eyes.level;
        const next = this.eyes.tasks.get(1)?.taskId;
        if (task !== undefined && next !== task) this.handedIn.push(task);
        if (this.eyes.uid) this.heard.length = 0;
    }

    private think(): void {
        const { eyes } = this;
        this.busy(THINKS);
        if (eyes.hp <= 0) return;
        if (eyes.wasMoved) this.way = [];
        eyes.wasMoved = false;
        if (this.drink() || this.prepare() || this.fetch()) return;
        const chapter = eyes.tasks.get(202);
        if (chapter?.state === DONE) return this.send(102002, chapter.taskId, 1);
        const task = this.lineOf(1).find(({ id }) => id === eyes.tasks.get(1)?.taskId);
        if (task) this.follow(task);
        else this.train();
    }

    /** The main line is at its end. */
    get isDone(): boolean {
        return this.eyes.tasks.get(1)?.taskId === -1;
    }

    private follow(task: TaskData): void {
        const { eyes } = this;
        const { state = 0, goalDataList = [] } = eyes.tasks.get(1) ?? {};
        if (state === OFFERED) {
            if (this.refusedAt === eyes.level) return this.train();
            if (this.goTo(task.giver, task.id, TO_GIVER)) this.send(102008, task.id);
            return;
        }
        if (state === DONE) {
            if (this.goTo(task.taker, task.id, TO_TAKER)) this.send(102002, task.id, 1);
            return;
        }
        const open = task.goals.find(
            goal => (goalDataList.find(one => one?.goalId === goal.id)?.curCount ?? 0) < goal.count,
        );
        if (open) this.workOn(open, task);
    }

    private workOn(goal: GoalData, { id }: TaskData): void {
        const { eyes } = this;
        if (goal.does === 'use') return this.use(goal.what);
        if (goal.does === 'recycle') {
            const spare = this.things().find(({ item }) => item.recycling.length > 0);
            return spare ? this.send(10007, [spare.lid]) : this.train();
        }
        const prey = goal.does === 'kill' ? goal.what : this.dropperOf(goal.what);
        const level = this.breed(prey)?.level ?? 0;
        if (goal.does === 'enterMap' || level <= eyes.level + 1) {
            if (this.goneTo !== `${goal.id}`) {
                this.goneTo = `${goal.id}`;
                this.send(102004, goal.id, TO_GOAL, id);
                return this.busy(400);
            }
            return this.hunt([prey]);
        }
        this.train();
    }

    /** Hunts what the chapter asks for, or else what fits. */
    private train(): void {
        const chapter = this.lineOf(202).find(({ id }) => id === this.eyes.tasks.get(202)?.taskId);
        const prey = chapter?.goals[0]?.what ?? 0;
        const isFit = prey > 0 && (this.breed(prey)?.level ?? 0) <= this.eyes.level + 1;
        this.hunt(isFit && this.eyes.tasks.get(202)?.state !== HANDED_IN ? [prey] : this.fitting());
    }

    /** Monsters of about the own level, the strongest first. */
    private fitting(): number[] {
        const all = this.wild().filter(({ breed }) => breed.level <= Math.max(1, this.eyes.level) && !breed.isBoss);
        const best = Math.max(...all.map(({ breed }) => breed.level));
        return [...new Set(all.flatMap(({ breed }) => (breed.level >= best - 1 ? [breed.id] : [])))];
    }

    private hunt(breeds: readonly number[]): void {
        const { eyes } = this;
        const alive = [...eyes.monsters.values()]
            .filter(({ hp }) => hp > 0)
            .sort((a, b) => distance(a, eyes) - distance(b, eyes));
        const near = alive.filter(({ breed }) => breeds.includes(breed));
        for (const prey of near.slice(0, 3)) if (this.strike(prey)) return;
        if (near.length && alive[0]) this.strike(alive[0]); // it bars the way
        const home = this.wild().find(({ breed }) => breeds.includes(breed.id));
        if (!near.length && home) this.walk({ map: home.map, x: home.x, y: home.y }, 3);
    }

    /** Answers whether the prey can be reached. */
    private strike(prey: Seen): boolean {
        const { eyes, server } = this;
        const best = [...eyes.skills]
            .flatMap(id => server.data.skill(id) ?? [])
            .filter(({ id, mp }) => mp <= eyes.mp && (eyes.skillsReady.get(id) ?? 0) <= server.date)
            .sort((a, b) => b.factor - a.factor)[0];
        if (!best) return true;
        if (distance(eyes, prey) > best.range) return this.step(prey, best.range);
        this.send(69001, best.id, long(prey.lid), prey.x, prey.y);
        this.busy(rules.attackInterval);
        return true;
    }

    private drink(): boolean {
        const { eyes, server } = this;
        if (eyes.hp > 0.55 * eyes.maxHp) return false;
        const potion = this.potions().at(-1);
        if (!potion || (eyes.thingsReady.get(potion.item.rest?.group ?? 0) ?? 0) > server.date) return false;
        this.send(10004, 1, potion.item.id, potion.lid, 0);
        return true;
    }

    /** Opens boxes, wears what is better, sells what is worse when the bag is full, and buys potions. */
    private prepare(): boolean {
        const { eyes } = this;
        const power = (position: number): number => this.server.data.item(eyes.worn.get(position) ?? 0)?.power ?? 0;
        for (const { lid, item } of this.things()) {
            if (item.effect?.does === 'open' && this.fits(item) && this.hasRoom(item.effect.groups.length)) {
                this.send(10004, 1, item.id, lid, 0);
                return true;
            }
            if (item.effect?.does === 'draw' && eyes.bag.size <= ROOMY) {
                this.send(207001, lid);
                this.send(207003);
                return true;
            }
            if (item.effect?.does === 'choose' && !item.effect.price && eyes.bag.size <= ROOMY) {
                this.send(10004, 1, item.id, lid, item.effect.choices[0]?.itemId ?? 0);
                return true;
            }
            if (item.slot && this.fits(item) && item.power > power(item.slot)) {
                this.send(13017, 1, long(eyes.uid), item.slot, lid);
                return true;
            }
        }
        const spare = this.things().filter(
            ({ item }) => item.recycling.length > 0 && (item.power <= power(item.slot) || !this.suits(item)),
        );
        if (eyes.bag.size > TIDIES_FROM && spare.length) {
            this.send(
                10007,
                spare.map(({ lid }) => lid),
            );
            return true;
        }
        const useless = this.things().find(({ item }) => !item.effect && !item.slot);
        if (eyes.bag.size > ROOMY && useless) {
            this.send(67046, useless.lid, useless.count);
            return true;
        }
        const strong = this.potions().filter(({ item }) => this.heals(item.id) > eyes.maxHp / 3);
        const held = strong.reduce((sum, { count }) => sum + count, 0);
        const offer = this.server.data.offers.find(
            ({ itemId, prices }) =>
                this.isPotion(itemId) &&
                this.heals(itemId) > eyes.maxHp / 3 &&
                POTIONS_WANTED * (prices[0] ?? 0) < (eyes.coins.get(BOUND_GOLD) ?? 0),
        );
        if (held >= POTIONS_WANTED / 2 || !offer) return false;
        this.send(16001, offer.id, POTIONS_WANTED, 0);
        return true;
    }

    private fetch(): boolean {
        const { eyes } = this;
        for (const [lid, drop] of eyes.drops) {
            if (drop.owner !== eyes.uid || distance(drop, eyes) > 8 || eyes.bag.size > ROOMY) continue;
            if (drop.x === eyes.x && drop.y === eyes.y) this.send(67031, long(lid));
            else if (!this.step(drop, 0)) continue;
            return true;
        }
        return false;
    }

    private use(itemId: number): void {
        const thing = this.things().find(({ item }) => item.id === itemId);
        if (thing) this.send(10004, 1, itemId, thing.lid, 0);
    }

    /** Answers whether the player stands beside somebody of the townsfolk. */
    private goTo(npc: number, task: number, to: number): boolean {
        const place = this.server.world.placeOfNpc(npc);
        if (!place) return true;
        if (place.map !== this.eyes.map) {
            this.send(102004, task, to, 0);
            this.busy(400);
            return false;
        }
        if (distance(place, this.eyes) <= 2) return true;
        if (!this.step(place, 2)) this.send(102004, task, to, 0);
        return false;
    }

    private walk({ map, ...goal }: Place, near: number): void {
        if (map === this.eyes.map) this.step(goal, near);
        else this.send(72001, map === this.server.data.home.map ? 2 : 1);
    }

    /** One step; false: there is no way. */
    private step(goal: Spot, near: number): boolean {
        const { eyes, way } = this;
        const grid = this.server.mapData(eyes.map)?.grid;
        if (!grid) return false;
        const inTheWay = new Set([...eyes.monsters.values(), ...eyes.npcs.values()].map(({ x, y }) => `${x} ${y}`));
        const isFree = (x: number, y: number): boolean => grid.stands(x, y) && !inTheWay.has(`${x} ${y}`);
        const end = way.at(-1);
        if (!end || distance(end, goal) > near || way.some(({ x, y }) => !isFree(x, y)))
            this.way = findWay({ grid, isFree }, eyes, goal, near);
        const [first, second] = this.way;
        if (!first) return distance(eyes, goal) <= near;
        const runs = second && second.x - first.x === first.x - eyes.x && second.y - first.y === first.y - eyes.y;
        const to = runs ? second : first;
        this.way.splice(0, runs ? 2 : 1);
        this.send(runs ? 68002 : 68001, to.x, to.y, 0);
        this.busy(stepTime(to.x - eyes.x, to.y - eyes.y, runs ? rules.runSpeed : rules.walkSpeed));
        Object.assign(eyes, { x: to.x, y: to.y });
        return true;
    }

    private busy(ms: number): void {
        this.busyUntil = this.server.clock.now + ms;
    }

    private things(): { lid: Long; count: number; item: ItemData }[] {
        return [...this.eyes.bag.values()].flatMap(({ lid, itemId, count }) => {
            const item = this.server.data.item(itemId);
            return item ? [{ lid, count, item }] : [];
        });
    }

    private potions() {
        return this.things()
            .filter(({ item }) => this.isPotion(item.id))
            .sort((a, b) => a.item.id - b.item.id);
    }

    private heals(itemId: number): number {
        const { effect } = this.server.data.item(itemId) ?? {};
        return effect?.does === 'restore' ? effect.hp : 0;
    }

    private isPotion(itemId: number): boolean {
        const { effect, rest } = this.server.data.item(itemId) ?? {};
        return effect?.does === 'restore' && rest !== null;
    }

    private hasRoom(cells: number): boolean {
        return this.eyes.bag.size + cells <= this.server.data.newcomer.cells;
    }

    private fits(item: ItemData): boolean {
        return item.level <= this.eyes.level && this.suits(item);
    }

    private suits({ career, sex }: ItemData): boolean {
        return [0, this.self.career].includes(career) && [0, this.self.sex].includes(sex);
    }

    private lineOf(type: number): readonly TaskData[] {
        return this.server.data.lines.get(type) ?? [];
    }

    private wild() {
        return this.server.data.maps.flatMap(({ id, monsters }) => monsters.map(monster => ({ map: id, ...monster })));
    }

    private breed(id: number) {
        return this.wild().find(({ breed }) => breed.id === id)?.breed;
    }

    private dropperOf(itemId: number): number {
        const found = this.wild().find(({ breed }) =>
            this.server.data.loot(breed.id).some(loot => loot.itemId === itemId),
        );
        return found?.breed.id ?? 0;
    }
}
