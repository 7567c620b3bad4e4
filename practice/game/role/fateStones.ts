/*
 * Lets players hunt for stones at tiers of rising price, and wear one of each kind in a chart that
 * gives attributes. Hunts put stones into `found`; collecting moves each into a slot where it is
 * the best of its kind, or else into the bag. From there stones can be worn by hand or fused, and
 * worn ones strengthened or taken off. A stone's level travels along: it is `level` in the chart
 * and `birthChartLevel` in the bag, with `keepStone` and `wearStone` translating between them.
 */
import { blank } from '#net/messages/codecs';
import { type EquipItemBean, equipItemBean } from '#net/messages/records/EquipItemBean';
import type { Attributes, FateStoneData, PracticeData, Share } from '../data';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { Belonging, Role } from '../Role';
import { rules } from '../rules';
import { type Bag, REASON } from './Bag';

/**
 * Worn stones by slot number. An empty slot has no entry.
 */
type Worn = Role['fateStones']['worn'];

/**
 * Needs no entry in `tiers`: `hunt` lets it pass and `tellHunt` puts it in front.
 */
const FIRST_TIER = 1;
/** So many stones can wait to be collected. */
const ROOM = 20;
const FULL = 10_000;
const LINGFU = 2;
/** So many stones melt into one. */
const NEEDED = 3;

/**
 * Equal stones aren't merged; each is an entry of its own with the value 1.
 */
export const tellHunt = ({ role: { fateStones }, session }: Player): void =>
    session.send(280002, {
        rewardList: fateStones.found.map(key => ({ key, value: 1 })),
        eventList: [FIRST_TIER, ...fateStones.tiers],
        progress: fateStones.progress,
    });

/**
 * Clients expect a whole equipment record, so a blank one is filled with the two values that
 * matter.
 */
export const tellChart = ({ role: { fateStones }, session }: Player): void =>
    session.send(
        280011,
        Object.entries(fateStones.worn).map(([index, { itemId, level }]) => ({
            index: Number(index),
            equipList: [{ ...(blank(equipItemBean) as EquipItemBean), itemId, birthChartLevel: level }],
        })),
    );

/** Hunts at a tier that is open. Higher ones close again; with luck the next one opens. */
export function hunt(server: GameServer, player: Player, tier: number): void {
    const { role, session } = player;
    const { fateStones } = role;
    const { prices } = server.data.fateStones;
    // Tiers count from 1, the list from 0. A tier outside the list has no price and is refused
    // below.
    const price = prices[tier - 1];
    if (!price || (tier !== FIRST_TIER && !fateStones.tiers.includes(tier))) return session.refuse('未激活');
    if (fateStones.found.length >= ROOM) return session.refuse('临时武魂栏已满');
    if (!server.chargeAll(player, price)) return;
    // Has to come before the tiers are opened below. Otherwise a hunt at the highest tier that
    // fills the progress would close what it has just opened.
    fateStones.tiers = fateStones.tiers.filter(open => open !== tier);
    if (tier < prices.length && server.random() < rules.fateHunt.next) openTier(role, tier + 1);
    fateStones.found.push(anyStone(server, tier));
    // Higher tiers count more: with 50 at tier 1, a hunt at tier 5 adds 250.
    fateStones.progress += rules.fateHunt.progress * tier;
    if (fateStones.progress >= FULL) {
        // What exceeds FULL is kept: 9950 and 250 more open the highest tier and leave 200.
        fateStones.progress -= FULL;
        openTier(role, prices.length);
    }
    server.saves.changed();
    tellHunt(player);
}

/** Opens the highest tier for money. */
export function summon(server: GameServer, player: Player): void {
    const { role, session } = player;
    const highest = server.data.fateStones.prices.length;
    // An open tier can't be opened twice, so the money would be spent for nothing.
    if (role.fateStones.tiers.includes(highest)) return session.refuse('已激活');
    if (!server.charge(player, LINGFU, rules.fateHunt.summoning)) return;
    openTier(role, highest);
    server.saves.changed();
    tellHunt(player);
}

/** Puts the best of what was hunted into the chart, and all others into the bag. */
export function collectStones(server: GameServer, player: Player): void {
    const { role, session, bag } = player;
    const { found, worn } = role.fateStones;
    if (!found.length) return session.refuse('没有可收取的命石');
    for (const itemId of found) {
        // `place` changes `worn` at once, so later stones of the same haul are compared with
        // earlier ones. Of a white and a blue stone of one kind, the blue one stays and the white
        // one is left over.
        const left = place(server.data.fateStones, role.level, worn, itemId);
        if (left) keepStone(bag, left);
    }
    role.fateStones.found = [];
    server.bagChanged(player, REASON.plain);
    chartChanged(server, player);
    tellHunt(player);
    tellChart(player);
}

/** Puts a stone of the bag into a slot; no two of one kind work together. What was there comes back into the bag. */
export function wearStone(server: GameServer, player: Player, slot: number, lid: number): void {
    const { role, session, bag } = player;
    const { slots, stones } = server.data.fateStones;
    const { worn } = role.fateStones;
    const thing = bag.find(lid);
    // Things that are no fate stones have no kind and are refused below.
    const kind = stones.get(thing?.itemId ?? 0)?.kind;
    const place = slots.find(one => one.slot === slot);
    if (!thing || !kind) return session.refuse('不可穿戴！');
    if (!place || role.level < place.level) return session.refuse('该槽位尚未开启');
    // The slot itself is left out, so a stone may replace one of its own kind.
    if (Object.entries(worn).some(([at, one]) => Number(at) !== slot && stones.get(one.itemId)?.kind === kind))
        return session.refuse('该槽位已穿戴，请先脱下！');
    // Read before the slot is overwritten, or the old stone and its level would be lost.
    const old = worn[slot];
    bag.remove(thing);
    if (old) keepStone(bag, old);
    // Takes over the level the stone had reached when it was last worn.
    worn[slot] = { itemId: thing.itemId, level: thing.refined?.birthChartLevel ?? 0 };
    server.bagChanged(player, REASON.exchanged);
    chartChanged(server, player);
    session.send(280013, { index: slot, itemId: thing.itemId });
}

export function takeOffStone(server: GameServer, player: Player, slot: number): void {
    const { worn } = player.role.fateStones;
    const stone = worn[slot];
    if (!stone) return player.session.refuse('该槽位没有命石');
    // The entry is deleted rather than blanked, since `place` and `tellChart` go by its presence.
    delete worn[slot];
    keepStone(player.bag, stone);
    server.bagChanged(player, REASON.returned);
    chartChanged(server, player);
    player.session.send(280013, { index: slot, itemId: 0 });
}

/** Melts three stones of the bag into one of the grade above the lowest of them. */
export function fuseStones(server: GameServer, player: Player, lids: readonly number[]): void {
    const { bag, session } = player;
    const { finds, stones } = server.data.fateStones;
    // A lid named twice counts once, and unknown ones drop out, so three different things are
    // needed to pass the check below.
    const things = [...new Set(lids)].flatMap(lid => bag.find(lid) ?? []);
    // Whatever is no fate stone gets the highest grade, and that grade is refused below, as
    // nothing lies above it.
    const grades = things.map(({ itemId }) => stones.get(itemId)?.grade ?? finds.length);
    const lowest = Math.min(...grades);
    if (things.length !== NEEDED || grades.some(grade => grade >= finds.length)) return session.refuse('合成材料不足');
    // With the grades 1, 2 and 3 the lowest is 1, and `finds[1]` is the second entry, that of
    // grade 2.
    const results = finds[lowest]?.stones ?? []; // grades count from 1
    const itemId = results[Math.floor(server.random() * results.length)] ?? 0;
    // Worked out while the things are still at hand; the new stone starts without a level, so the
    // crystals are given back.
    const back = things.flatMap(thing => spentOn(server.data, thing));
    for (const thing of things) bag.remove(thing);
    for (const share of back) bag.give(share.itemId, share.count, true);
    bag.give(itemId, 1, true);
    server.bagChanged(player, REASON.plain);
    session.send(280010, { configId: 1, rewardId: itemId });
}

/** The crystals that were spent on a stone; they come back when it is gone. */
export function spentOn({ fateStones }: PracticeData, { itemId, refined }: Belonging): Share[] {
    const { levels = [] } = fateStones.stones.get(itemId) ?? {};
    // The entry at n has the price of the step from n to n + 1. For a stone of level 2 these are
    // the entries 0 and 1.
    return levels.slice(0, refined?.birthChartLevel ?? 0).flatMap(({ cost }) => cost);
}

/**
 * The chart is part of what is saved and of the player's attributes, so both have to follow each
 * change of it.
 */
function chartChanged(server: GameServer, player: Player): void {
    server.saves.changed();
    server.growth.shape(player);
}

/**
 * A stone of level 0 gets no `refined` at all, like one that was never worn.
 */
const keepStone = (bag: Bag, { itemId, level }: Worn[number]): void =>
    bag.add({ itemId, count: 1, bound: true, ...(level && { refined: { birthChartLevel: level } }) });

export function strengthenStone(server: GameServer, player: Player, slot: number): void {
    const { role, session } = player;
    const stone = role.fateStones.worn[slot];
    if (!stone) return session.refuse('该槽位没有命石');
    // The entry of the present level names the price of the next. Without a price there, the stone
    // is at its highest.
    const cost = server.data.fateStones.stones.get(stone.itemId)?.levels[stone.level]?.cost ?? [];
    if (!cost.length) return session.refuse('当前已为最高等级');
    if (!server.chargeAll(player, cost)) return;
    // Raised only after the charge, and before `shape`, which has to see the new level.
    stone.level++;
    server.saves.changed();
    server.growth.shape(player);
    session.send(280016, stone);
}

/**
 * One list for each worn stone, read at the index of its level; level 0 has an entry of its own.
 */
export const fateStoneGains = ({ fateStones }: PracticeData, role: Role): Attributes[] =>
    Object.values(role.fateStones.worn).map(
        ({ itemId, level }) => fateStones.stones.get(itemId)?.levels[level]?.attributes ?? [],
    );

function openTier({ fateStones }: Role, tier: number): void {
    // The set keeps an open tier from being listed twice. The comparison is needed because a plain
    // sort would order numbers as text.
    fateStones.tiers = [...new Set([...fateStones.tiers, tier])].sort((a, b) => a - b);
}

/** Of the tier's own grade or a better one. */
function anyStone({ data, random }: GameServer, tier: number): number {
    // Leaves out the grades below the tier, so the weights are summed over the remaining ones
    // only.
    const finds = data.fateStones.finds.slice(tier - 1);
    let luck = random() * finds.reduce((sum, { weight }) => sum + weight, 0);
    const { stones = [] } =
        finds.find(({ weight }) => {
            // Walks through the weights until the luck is used up. With weights of 70 and 30 and a
            // luck of 80, the first leaves 10 and the second goes below zero, so the second is
            // taken.
            luck -= weight;
            return luck < 0;
        }) ?? {};
    // A second draw picks among the stones of that grade, all equally likely.
    return stones[Math.floor(random() * stones.length)] ?? 0;
}

/** Puts a stone where it is the best of its kind. Answers the one that is left over. */
function place(data: FateStoneData, level: number, worn: Worn, itemId: number): Worn[number] | undefined {
    const { kind = 0, grade = 0 } = data.stones.get(itemId) ?? {};
    // The stone data of what a slot holds, or undefined for an empty one.
    const at = (slot: number) => data.stones.get(worn[slot]?.itemId ?? 0);
    // A slot with the same kind comes first, even when another is empty, so that no kind is worn
    // twice. Otherwise it is the first empty slot open at the player's level.
    const { slot } =
        data.slots.find(({ slot }) => at(slot)?.kind === kind) ??
        data.slots.find(({ slot, level: from }) => !worn[slot] && level >= from) ??
        {};
    const stone = { itemId, level: 0 };
    // An equal grade doesn't replace the worn stone, which may have been strengthened, while the
    // new one is at level 0.
    if (!slot || (at(slot)?.grade ?? 0) >= grade) return stone;
    // Handed back with its level, so that `keepStone` can preserve it. Undefined when the slot was
    // empty: then nothing is left over.
    const old = worn[slot];
    worn[slot] = stone;
    return old;
}
