/*
 * Builds the rows by which equipment is exchanged for rewards, and the four activities under which
 * the client lists them. A small helper turns pairs of pieces and reward into rows, and `ROWS`
 * joins the three lists. The same rows fill the client's table and are read by the server, so ids,
 * pieces and limits agree on both sides.
 */
import { content } from '../../../content/feature';
import { ITEM } from '../../../content/tables/items/ids';
import { FIRST_DAYS } from '../../../content/tables/selling';

const GROUP = 57;
/** Activities as the client knows them: single pieces, sets, and the player's own sets. */
export const [SETS, SINGLE, ALL_SETS, LOG] = [418, 420, 421, 426];

/**
 * An id is 100 times the activity plus the place in the list, so the second single piece is 42002.
 * A row put in the middle would shift the ids after it, and the counts kept for players go by id.
 * `count` is how often one player may hand the row in.
 */
const rows = (activityId: number, count: number, ...pieces: readonly (readonly [equip: string, reward: string])[]) =>
    pieces.map(([equip, reward], at) => ({
        id: 100 * activityId + at + 1,
        activityId,
        equipId: equip,
        reward,
        count,
        condition: '1',
        showId: equip.split('#')[0] ?? '',
    }));
export const ROWS = [
    ...rows(
        SINGLE,
        5,
        ['105030', `${ITEM.lingfu}#10`],
        ['106030', `${ITEM.lingfu}#10`],
        ['107030', `${ITEM.runeStone}#2`],
        ['108030', `${ITEM.skillBook}#3`],
        ['101130', `${ITEM.soldierBox}#1`],
    ),
    ...rows(
        ALL_SETS,
        2,
        ['104030#105030', `${ITEM.officerBox}#1`],
        ['106030#107030#108030', `${ITEM.dragonSoul}#1`],
        ['104020#105020#106020', `${ITEM.soldierBox}#1`],
        ['107020#108020', `${ITEM.skillBook}#5`],
    ),
    ...rows(
        SETS,
        1,
        ['104030#106030', `${ITEM.meteorIron}#3`],
        ['101110#102111', `${ITEM.treasureBox}#1`],
        ['104010#105010#106010', `${ITEM.lingfu}#20`],
        ['107010#108010', `${ITEM.runeStone}#5`],
    ),
];

/**
 * The order counts: `index` is 60 plus the position, which gives the log 63.
 */
const ACTIVITIES = [
    { id: SINGLE, name: '上交装备', showType: 420, description: '军中急需兵甲，上交者必有重谢。' },
    { id: ALL_SETS, name: '套装回收', showType: 420, description: '集齐整套装备，可换取珍稀之物。' },
    { id: SETS, name: '个人回收', showType: 418, description: '每套装备只收一次，先备齐再来。' },
    { id: LOG, name: '回收记录', showType: 426, description: '' },
];

/** Equipment that is taken for rewards. */
export default content(() => ({
    tables: {
        huishouQuanFu: Object.fromEntries(ROWS.map(row => [row.id, row])),
        activitys: Object.fromEntries(
            ACTIVITIES.map((activity, at) => [
                activity.id,
                {
                    ...activity,
                    group: GROUP,
                    index: 60 + at,
                    remind: 1,
                    picture: 'art_anvil',
                    ...FIRST_DAYS,
                },
            ]),
        ),
    },
}));
