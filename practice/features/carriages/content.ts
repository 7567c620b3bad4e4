/*
 * Lists the carriages once and derives their items, drops, exchange table and texts from that
 * list. An id is the position plus one, and the server finds a carriage by it, so reordering the
 * list changes what a request means. Drops are keyed by the monster: if two carriages named the
 * same one, the later would replace the earlier.
 */
import { content } from '../../../content/feature';
import { EFFECT } from '../../../content/tables/effects';
import { loot } from '../../../content/tables/fighters';
import { ITEM } from '../../../content/tables/items/ids';
import { CHIEF, MONSTER } from '../../../content/tables/monsters';
import { NPC } from '../../../content/tables/npcIds';

/**
 * Matched to the carriages by position, so a fifth carriage would need a fifth quality here.
 */
const QUALITIES = ['green', 'blue', 'purple', 'orange'] as const;

/** Carriages of fallen lords, from the plain to the splendid; `worth` in talismans. */
export const CARRIAGES = [
    { item: 3541, name: '轻车', worth: 20, from: MONSTER.rebelGiant, chance: 0.15 },
    { item: 3542, name: '安车', worth: 50, from: CHIEF.peiYuanshao, chance: 0.4 },
    { item: 3543, name: '青盖车', worth: 120, from: CHIEF.guanHai, chance: 0.4 },
    { item: 3544, name: '金根车', worth: 300, from: CHIEF.boCai, chance: 0.3 },
].map((one, at) => ({ ...one, id: at + 1 }));
/**
 * How many carriages may be exchanged in a day, whatever their kind. The server enforces it and
 * the text below quotes it, so both follow a change here.
 */
export const PER_DAY = 5;

/** Carriages that are taken for talismans. */
export default content(() => ({
    things: Object.fromEntries(
        CARRIAGES.map(({ item, name }, at) => [
            item,
            {
                name,
                icon: 9072,
                quality: QUALITIES[at],
                typeText: '豪车',
                kind: 3,
                stack: 99,
                description: '达官显贵的座驾，可在豪车兑换处换取灵符。',
            },
        ]),
    ),
    drops: Object.fromEntries(CARRIAGES.map(({ item, from, chance }) => [from, [loot(item, chance)]])),
    tables: {
        activebuttons: {
            316: {
                id: 316,
                group: 0,
                index: 316,
                icon: 12,
                showCondition: '8',
                name: '豪车兑换',
                text: '豪车兑换',
                data: '709',
            },
        },
        haocheduihuan: Object.fromEntries(
            CARRIAGES.map(({ id, item, worth }) => [
                id,
                { id, itemid: item, reward: `${ITEM.lingfu}#${worth}`, condition: '1', effects: EFFECT.gemGlow },
            ]),
        ),
        lang: { 2867: `首领与贼将可能留下车驾。<br>每日可兑换${PER_DAY}辆，得灵符若干。` },
    },
    services: { [NPC.horseTrader]: { 豪车兑换: '1#709' } },
    opens: { 709: { 0: 7, 1: 7 } },
}));
