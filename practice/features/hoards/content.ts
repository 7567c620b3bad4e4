/*
 * Sets up a map where a single chief guards a hoard, with the window entry that advertises him,
 * the way in and what he drops. The parts refer to each other by number: the entry names the
 * keeper, the way and the map, and the way leads to that map.
 */
import { content } from '../../../content/feature';
import { chief, loot } from '../../../content/tables/fighters';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { CHIEF, monsters } from '../../../content/tables/monsters';

export const HOARD = 160301;
/**
 * Built from an existing chief, with its own id, names, group and delay. The breed, the drops and
 * the place on the map use the same key.
 */
export const KEEPER = 1241;
const [ROW, WAY] = [2011, 171];
const FROM = '6';
/**
 * Used for both the advertised rewards and the drops, so the two stay in step. In the drops each
 * is entered with 0.7, and lingfu has a second entry with 1 and 20.
 */
const SPOILS = [ITEM.treasureBox, ITEM.officerBox, ITEM.lingfu, ITEM.runeStone, ITEM.skillBook];

/** A hoard of stolen treasures, and who keeps it. */
export default content(() => ({
    global: { 41731: String(HOARD), 43450: FROM },
    tables: {
        monster: {
            [KEEPER]: {
                ...monsters[CHIEF.guanHai],
                id: KEEPER,
                name: '何曼',
                name2: '自号截天夜叉',
                group: '20#5',
                reliveDelay: '180000',
            },
        },
        bossTiaoZhan: {
            [ROW]: {
                type: ROW,
                type1: 20,
                type2: 1,
                condition: '1',
                typeName: '何曼',
                showid: String(KEEPER),
                deliver: String(WAY),
                mapid: String(HOARD),
                showReward: price(...SPOILS.map(id => [id, 1] as const)),
                txt: '劫来的财宝都藏在此处。<br>先出手者得其归属。',
            },
        },
        deliver: {
            [WAY]: {
                id: WAY,
                toMapId: HOARD,
                x: 22,
                y: 35,
                showName: '黄巾秘藏',
                showText: '秘藏入口',
                condition: FROM,
            },
        },
    },
    breeds: { [KEEPER]: chief(7, 2200) },
    drops: {
        [KEEPER]: [...SPOILS.map(item => loot(item, 0.7)), loot(ITEM.boundGold, 1, 800), loot(ITEM.lingfu, 1, 20)],
    },
    maps: { [HOARD]: { on: 'ruins', name: '黄巾秘藏', monsters: [[KEEPER, 22, 20]], more: { canBuyRelive: 0 } } },
}));
