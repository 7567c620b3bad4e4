import { blank } from '#net/messages/codecs';
import { type EquipItemBean, equipItemBean } from '#net/messages/records/EquipItemBean';
import type { Attributes, FateStoneData, PracticeData } from '../data';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { Role } from '../Role';
import { rules } from '../rules';
import { REASON } from './Bag';

type Worn = Role['fateStones']['worn'];

const FIRST_TIER = 1;
/** So many stones can wait to be collected. */
const ROOM = 20;
const FULL = 10_000;
const LINGFU = 2;

export const tellHunt = ({ role: { fateStones }, session }: Player): void =>
    session.send(280002, {
        rewardList: fateStones.found.map(key => ({ key, value: 1 })),
        eventList: [FIRST_TIER, ...fateStones.tiers],
        progress: fateStones.progress,
    });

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
    const price = prices[tier - 1];
    if (!price || (tier !== FIRST_TIER && !fateStones.tiers.includes(tier))) return session.refuse('未激活');
    if (fateStones.found.length >= ROOM) return session.refuse('临时武魂栏已满');
    if (!server.chargeAll(player, price)) return;
    fateStones.tiers = fateStones.tiers.filter(open => open !== tier);
    if (tier < prices.length && server.random() < rules.fateHunt.next) openTier(role, tier + 1);
    fateStones.found.push(anyStone(server, tier));
    fateStones.progress += rules.fateHunt.progress * tier;
    if (fateStones.progress >= FULL) {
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
    if (role.fateStones.tiers.includes(highest)) return session.refuse('已激活');
    if (!server.charge(player, LINGFU, rules.fateHunt.summoning)) return;
    openTier(role, highest);
    server.saves.changed();
    tellHunt(player);
}

/** Puts the best of what was hunted into the chart; all others dissolve into crystals. */
export function collectStones(server: GameServer, player: Player): void {
    const { role, session, bag } = player;
    const { data } = server;
    const { crystal } = data.fateStones;
    const { found } = role.fateStones;
    if (!found.length) return session.refuse('没有可收取的命石');
    const worn = { ...role.fateStones.worn };
    const count = found.reduce((sum, itemId) => sum + place(data.fateStones, role.level, worn, itemId), 0);
    if (count) {
        if (!bag.takes([{ itemId: crystal, count }], true)) return session.refuse('背包空间不足');
        bag.give(crystal, count, true);
        server.bagChanged(player, REASON.plain);
    }
    Object.assign(role.fateStones, { found: [], worn });
    server.saves.changed();
    server.growth.shape(player);
    tellHunt(player);
    tellChart(player);
}

export function strengthenStone(server: GameServer, player: Player, slot: number): void {
    const { role, session } = player;
    const stone = role.fateStones.worn[slot];
    if (!stone) return session.refuse('该槽位没有命石');
    const cost = server.data.fateStones.stones.get(stone.itemId)?.levels[stone.level]?.cost ?? [];
    if (!cost.length) return session.refuse('当前已为最高等级');
    if (!server.chargeAll(player, cost)) return;
    stone.level++;
    server.saves.changed();
    server.growth.shape(player);
    session.send(280016, stone);
}

export const fateStoneGains = ({ fateStones }: PracticeData, role: Role): Attributes[] =>
    Object.values(role.fateStones.worn).map(
        ({ itemId, level }) => fateStones.stones.get(itemId)?.levels[level]?.attributes ?? [],
    );

function openTier({ fateStones }: Role, tier: number): void {
    fateStones.tiers = [...new Set([...fateStones.tiers, tier])].sort((a, b) => a - b);
}

/** Of the tier's own grade or a better one. */
function anyStone({ data, random }: GameServer, tier: number): number {
    const finds = data.fateStones.finds.slice(tier - 1);
    let luck = random() * finds.reduce((sum, { weight }) => sum + weight, 0);
    const { stones = [] } =
        finds.find(({ weight }) => {
            luck -= weight;
            return luck < 0;
        }) ?? {};
    return stones[Math.floor(random() * stones.length)] ?? 0;
}

/** Puts a stone where it is the best of its kind. Answers how many crystals remain of the one that is left over. */
function place(data: FateStoneData, level: number, worn: Worn, itemId: number): number {
    const { kind = 0, grade = 0 } = data.stones.get(itemId) ?? {};
    const at = (slot: number) => data.stones.get(worn[slot]?.itemId ?? 0);
    const { slot } =
        data.slots.find(({ slot }) => at(slot)?.kind === kind) ??
        data.slots.find(({ slot, level: from }) => !worn[slot] && level >= from) ??
        {};
    const stone = { itemId, level: 0 };
    if (!slot || (at(slot)?.grade ?? 0) >= grade) return remainsOf(data, stone);
    const old = worn[slot];
    worn[slot] = stone;
    return old ? remainsOf(data, old) : 0;
}

/** Crystals that were spent on a stone come back. */
function remainsOf({ stones }: FateStoneData, { itemId, level }: Worn[number]): number {
    const { grade = 0, levels = [] } = stones.get(itemId) ?? {};
    const spent = levels.slice(0, level).flatMap(({ cost }) => cost.map(({ count }) => count));
    return spent.reduce((sum, count) => sum + count, grade);
}
