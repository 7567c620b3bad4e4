import { blank } from '#net/messages/codecs';
import { type EquipItemBean, equipItemBean } from '#net/messages/records/EquipItemBean';
import type { Attributes, Share } from '../../game/data';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import type { Belonging, Role } from '../../game/Role';
import { type Bag, REASON } from '../../game/role/Bag';
import { kept } from '../../game/role/kept';
import { attributesIn, shares } from '../../sample/items';
import { fateChances, fateHunts, fateStoneLevels, fateStones, OPEN_FROM } from './kinds';

interface Stone {
    itemId: number;
    level: number;
}
type Worn = Record<number, Stone>;

/** What a hunt costs, from the first tier on, and what it brings, from the lowest grade on. */
const prices = Object.values(fateHunts).map(({ cost }) => shares(cost));
const finds = Object.values(fateChances).map(({ weight = 0, item = '' }) => ({
    weight,
    stones: item.split('#').map(Number),
}));
const slots = OPEN_FROM.map((level, at) => ({ slot: at + 1, level }));
const kinds = new Map(fateStones.map(stone => [stone.id, stone]));
/** Stone -> by level: what it gives, and what the next level costs. */
const levelsOf = new Map(
    fateStones.map(({ id }) => [
        id,
        Object.values(fateStoneLevels).flatMap(({ itemid, needItem, attr }) =>
            itemid === id ? [{ cost: shares(needItem), attributes: attributesIn(attr) }] : [],
        ),
    ]),
);

/** What was hunted, what is worn by slot, higher tiers that are open, and how near the highest is. */
export const chartOf = kept('fateStones', () => ({
    found: [] as number[],
    tiers: [] as number[],
    progress: 0,
    worn: {} as Worn,
}));

/** How often a hunt opens the next tier, what it adds to the progress, and the price of the highest tier. */
const [NEXT, PROGRESS, SUMMONING] = [0.4, 50, 10_000];
const FIRST_TIER = 1;
/** So many stones can wait to be collected. */
const ROOM = 20;
const FULL = 10_000;
const LINGFU = 2;
/** So many stones melt into one. */
const NEEDED = 3;

export function tellHunt({ role, session }: Player): void {
    const { found, tiers, progress } = chartOf(role);
    session.send(280002, {
        rewardList: found.map(key => ({ key, value: 1 })),
        eventList: [FIRST_TIER, ...tiers],
        progress,
    });
}

export const tellChart = ({ role, session }: Player): void =>
    session.send(
        280011,
        Object.entries(chartOf(role).worn).map(([index, { itemId, level }]) => ({
            index: Number(index),
            equipList: [{ ...(blank(equipItemBean) as EquipItemBean), itemId, birthChartLevel: level }],
        })),
    );

/** Hunts at a tier that is open. Higher ones close again; with luck the next one opens. */
export function hunt(server: GameServer, player: Player, tier: number): void {
    const { role, session } = player;
    const chart = chartOf(role);
    const price = prices[tier - 1];
    if (!price || (tier !== FIRST_TIER && !chart.tiers.includes(tier))) return session.refuse('未激活');
    if (chart.found.length >= ROOM) return session.refuse('临时武魂栏已满');
    if (!server.chargeAll(player, price)) return;
    chart.tiers = chart.tiers.filter(open => open !== tier);
    if (tier < prices.length && server.random() < NEXT) openTier(role, tier + 1);
    chart.found.push(anyStone(server.random, tier));
    chart.progress += PROGRESS * tier;
    if (chart.progress >= FULL) {
        chart.progress -= FULL;
        openTier(role, prices.length);
    }
    tellHunt(player);
}

/** Opens the highest tier for money. */
export function summon(server: GameServer, player: Player): void {
    const { role, session } = player;
    const highest = prices.length;
    if (chartOf(role).tiers.includes(highest)) return session.refuse('已激活');
    if (!server.charge(player, LINGFU, SUMMONING)) return;
    openTier(role, highest);
    tellHunt(player);
}

/** Puts the best of what was hunted into the chart, and all others into the bag. */
export function collectStones(server: GameServer, player: Player): void {
    const { role, session, bag } = player;
    const chart = chartOf(role);
    const { found, worn } = chart;
    if (!found.length) return session.refuse('没有可收取的命石');
    for (const itemId of found) {
        const left = place(role.level, worn, itemId);
        if (left) keepStone(bag, left);
    }
    chart.found = [];
    server.bagChanged(player, REASON.plain);
    server.growth.shape(player);
    tellHunt(player);
    tellChart(player);
}

/** Puts a stone of the bag into a slot; no two of one kind work together. What was there comes back into the bag. */
export function wearStone(server: GameServer, player: Player, slot: number, lid: number): void {
    const { role, session, bag } = player;
    const { worn } = chartOf(role);
    const thing = bag.find(lid);
    const kind = kinds.get(thing?.itemId ?? 0)?.kind;
    const place = slots.find(one => one.slot === slot);
    if (!thing || !kind) return session.refuse('不可穿戴！');
    if (!place || role.level < place.level) return session.refuse('该槽位尚未开启');
    if (Object.entries(worn).some(([at, one]) => Number(at) !== slot && kinds.get(one.itemId)?.kind === kind))
        return session.refuse('该槽位已穿戴，请先脱下！');
    const old = worn[slot];
    bag.remove(thing);
    if (old) keepStone(bag, old);
    worn[slot] = { itemId: thing.itemId, level: thing.refined?.birthChartLevel ?? 0 };
    server.bagChanged(player, REASON.exchanged);
    server.growth.shape(player);
    session.send(280013, { index: slot, itemId: thing.itemId });
}

export function takeOffStone(server: GameServer, player: Player, slot: number): void {
    const { worn } = chartOf(player.role);
    const stone = worn[slot];
    if (!stone) return player.session.refuse('该槽位没有命石');
    delete worn[slot];
    keepStone(player.bag, stone);
    server.bagChanged(player, REASON.returned);
    server.growth.shape(player);
    player.session.send(280013, { index: slot, itemId: 0 });
}

/** Melts three stones of the bag into one of the grade above the lowest of them. */
export function fuseStones(server: GameServer, player: Player, lids: readonly number[]): void {
    const { bag, session } = player;
    const things = [...new Set(lids)].flatMap(lid => bag.find(lid) ?? []).filter(thing => !bag.isKept(thing));
    const grades = things.map(({ itemId }) => kinds.get(itemId)?.grade ?? finds.length);
    const lowest = Math.min(...grades);
    if (things.length !== NEEDED || grades.some(grade => grade >= finds.length)) return session.refuse('合成材料不足');
    const results = finds[lowest]?.stones ?? []; // grades count from 1
    const itemId = results[Math.floor(server.random() * results.length)] ?? 0;
    const back = things.flatMap(spentOn);
    for (const thing of things) bag.remove(thing);
    for (const share of back) bag.give(share.itemId, share.count, true);
    bag.give(itemId, 1, true);
    server.bagChanged(player, REASON.plain);
    session.send(280010, { configId: 1, rewardId: itemId });
}

/** The crystals that were spent on a stone; they come back when it is gone. */
export const spentOn = ({ itemId, refined }: Belonging): Share[] =>
    (levelsOf.get(itemId) ?? []).slice(0, refined?.birthChartLevel ?? 0).flatMap(({ cost }) => cost);

const keepStone = (bag: Bag, { itemId, level }: Stone): void =>
    bag.add({ itemId, count: 1, bound: true, ...(level && { refined: { birthChartLevel: level } }) });

export function strengthenStone(server: GameServer, player: Player, slot: number): void {
    const { role, session } = player;
    const stone = chartOf(role).worn[slot];
    if (!stone) return session.refuse('该槽位没有命石');
    const cost = levelsOf.get(stone.itemId)?.[stone.level]?.cost ?? [];
    if (!cost.length) return session.refuse('当前已为最高等级');
    if (!server.chargeAll(player, cost)) return;
    stone.level++;
    server.growth.shape(player);
    session.send(280016, stone);
}

export const gainsOf = (role: Role): Attributes[] =>
    Object.values(chartOf(role).worn).map(({ itemId, level }) => levelsOf.get(itemId)?.[level]?.attributes ?? []);

function openTier(role: Role, tier: number): void {
    const chart = chartOf(role);
    chart.tiers = [...new Set([...chart.tiers, tier])].sort((a, b) => a - b);
}

/** Of the tier's own grade or a better one. */
function anyStone(random: () => number, tier: number): number {
    const possible = finds.slice(tier - 1);
    let luck = random() * possible.reduce((sum, { weight }) => sum + weight, 0);
    const { stones = [] } =
        possible.find(({ weight }) => {
            luck -= weight;
            return luck < 0;
        }) ?? {};
    return stones[Math.floor(random() * stones.length)] ?? 0;
}

/** Puts a stone where it is the best of its kind. Answers the one that is left over. */
function place(level: number, worn: Worn, itemId: number): Stone | undefined {
    const { kind = 0, grade = 0 } = kinds.get(itemId) ?? {};
    const at = (slot: number) => kinds.get(worn[slot]?.itemId ?? 0);
    const { slot } =
        slots.find(({ slot }) => at(slot)?.kind === kind) ??
        slots.find(({ slot, level: from }) => !worn[slot] && level >= from) ??
        {};
    const stone = { itemId, level: 0 };
    if (!slot || (at(slot)?.grade ?? 0) >= grade) return stone;
    const old = worn[slot];
    worn[slot] = stone;
    return old;
}
