/*
 * Builds the trial ground as data: a warden derived from an existing chief, a boss entry that
 * advertises it, a way in, and a map with four wardens on it. The parts find one another by
 * number: map, way, boss entry and global value share `TRIAL`, while monster, boss entry, breed,
 * drops and map share `WARDEN`.
 */
import { content } from '../../../content/feature';
import { chief, loot } from '../../../content/tables/fighters';
import { ITEM } from '../../../content/tables/items/ids';
import { CHIEF, monsters } from '../../../content/tables/monsters';

export const TRIAL = 160302;
const WARDEN = 1242;
/**
 * Each serves as the key of its row and again as the number inside it; the boss entry names the
 * way in by `WAY`.
 */
const [ROW, WAY] = [1511, 172];
/**
 * Applies to the way in; the boss entry has a condition of its own.
 */
const FROM = '7';
/**
 * Both advertised and dropped, so the two can't drift apart; the bound gold drops without being
 * advertised.
 */
const SPOILS = [ITEM.dragonSoul, ITEM.weaponSoul, ITEM.runeStone, ITEM.skillBook];

/** A ground on which several wardens of one kind try whoever wants to rise. */
export default content(() => ({
    global: { 43487: String(TRIAL) },
    tables: {
        monster: {
            [WARDEN]: {
                ...monsters[CHIEF.boCai],
                id: WARDEN,
                name: '试炼黄巾使',
                name2: '羽化之路的守关者',
                group: '19#3',
                reliveDelay: '120000',
            },
        },
        bossTiaoZhan: {
            [ROW]: {
                type: ROW,
                type1: 15,
                type2: 1,
                condition: '1',
                typeName: '试炼黄巾使',
                showid: String(WARDEN),
                deliver: String(WAY),
                mapid: String(TRIAL),
                showReward: SPOILS.join('#'),
            },
        },
        deliver: {
            [WAY]: {
                id: WAY,
                toMapId: TRIAL,
                x: 22,
                y: 37,
                showName: '羽化试炼',
                showText: '试炼入口',
                condition: FROM,
            },
        },
    },
    breeds: { [WARDEN]: chief(8, 1600) },
    drops: { [WARDEN]: [...SPOILS.map(item => loot(item, 0.6)), loot(ITEM.boundGold, 1, 500)] },
    maps: {
        [TRIAL]: {
            on: 'camp',
            name: '羽化试炼',
            more: { canBuyRelive: 0 },
            monsters: [
                [WARDEN, 14, 21],
                [WARDEN, 28, 22],
                [WARDEN, 21, 16],
                [WARDEN, 21, 28],
            ],
        },
    },
}));
