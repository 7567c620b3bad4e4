/*
 * Builds ten pieces of equipment, the rows that sell them for camp coins and the table by which
 * their positions are strengthened. A piece's place in NAMES decides its id, slot, icon, price and
 * attributes. The server side reads the exported strengths for costs and gains, while the rest
 * goes out as content.
 */
import { content } from '../../../content/feature';
import { armour, attack, gains, levels, life, price } from '../../../content/tables/growing';
import { KIND } from '../../../content/tables/items/item';
import { firstOf, goodsOf } from '../../../content/tables/selling';
import { table } from '../../../content/tables/table';
import { COIN } from '../camps/content';

const FIRST_POSITION = 71;
/**
 * ICONS runs parallel to this list, so both must keep the same order and length. Piece 3, counted
 * from 0, is thing 262174 in slot 74 with icon 9019; it costs 40 + 4 * 3 = 52 coins and, being
 * odd, gives armour where even ones give attack.
 */
const NAMES = ['灵冠', '灵甲', '灵带', '灵靴', '灵镯', '灵戒', '灵佩', '灵刃', '灵符', '灵印'];
const ICONS = [9016, 9066, 9058, 9019, 9054, 9036, 9078, 9072, 9076, 9036];
const STORE = 107;
/** The store's rows before these. */
const ROWS_BEFORE = 10;

const pieceOf = (at: number): number => 262_171 + at;
const pieces = NAMES.map((_, at) => pieceOf(at)).join('#');

/**
 * Level 1 costs 5 + 5 * 1 = 10 coins and level 10 costs 55. Neither level 0 nor 11 has an entry,
 * so readers must expect undefined at both ends.
 */
const MOST = 10;
export const strengths = table(
    'lingzhuangStrength',
    Object.fromEntries(
        levels(MOST, 1).map(level => [
            level,
            {
                attribute: gains(...life(15 * level), ...armour(0.8 * level)),
                needItem: price([COIN, 5 + 5 * level]),
            },
        ]),
    ),
);

/**
 * The second suit, of rank 6, gives life 600 and attack 12.
 */
const suit = (id: number, rank: number, name: string) => ({
    id,
    rank,
    name,
    equipid: pieces,
    desc: `全身灵装强化至${rank}级`,
    attribute: gains(...life(100 * rank), ...attack(2 * rank)),
});

/** Equipment that camps give, whose positions can be strengthened. */
export default content(() => ({
    tables: {
        lingzhuangStrength: strengths,
        lingzhuangStrengthSuit: { 1: suit(1, 3, '初成'), 2: suit(2, 6, '大成'), 3: suit(3, 10, '圆满') },
        lingzhuangsuitDic: {
            1: { name: '云纹', param: NAMES.length, rank: 1, equipid: pieces, desc: '身着全套云纹灵装，可见其辉。' },
        },
        store: Object.fromEntries(
            Object.values(
                goodsOf(
                    STORE,
                    ...NAMES.map((name, at) => ({
                        name,
                        things: price([pieceOf(at), 1]),
                        cost: 40 + 4 * at,
                        money: COIN,
                        limit: '4#1',
                    })),
                ),
            ).map((row, at) => {
                // The camps' own content fills the same store, so these rows are renumbered behind
                // those: the first gets index 10, the last 19. The id is written into the row as
                // well as its key, and both must agree.
                const id = firstOf(STORE) + ROWS_BEFORE + at;
                return [id, { ...row, id, index: ROWS_BEFORE + at }];
            }),
        ),
    },
    things: Object.fromEntries(
        NAMES.map((name, at) => [
            pieceOf(at),
            {
                name,
                kind: KIND.equipment,
                typeText: '灵装',
                slot: FIRST_POSITION + at,
                icon: ICONS[at] ?? 0,
                quality: 'purple',
                level: 4,
                condition: 4,
                rank: 1,
                power: 8,
                equipClass: 1,
                attributes: gains(...life(30), ...(at % 2 ? armour(2) : attack(2))),
            },
        ]),
    ),
}));
