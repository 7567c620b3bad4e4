import { MODEL } from '../../../content/art/data/catalog';
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { CHIEF, MONSTER } from '../../../content/tables/monsters';
import { TOWN } from '../../../content/tables/places';
import { table } from '../../../content/tables/table';

export const INVASION = 180001;
const [EVENT, MIDNIGHT] = [16, 1439];
/** Clients know by this number that he leads to the event which his row names. */
const WATCH = 54;

/** Demons and their leader: where they appear, and for how many seconds they stay away. */
export const DEMONS = [
    { breed: MONSTER.wolfKing, at: { x: 16, y: 18 }, away: 60 },
    { breed: MONSTER.boarKing, at: { x: 28, y: 18 }, away: 60 },
    { breed: MONSTER.bearKing, at: { x: 16, y: 24 }, away: 90 },
    { breed: MONSTER.rebelGiant, at: { x: 28, y: 24 }, away: 120 },
];
export const LEADER = { breed: CHIEF.guanHai, at: { x: 22, y: 20 }, away: 600 };

/** Lines of tasks: the last one of each is its own next one. */
const line = (type: number, what: string, ...steps: readonly (readonly [rate: number, award: string])[]) =>
    Object.fromEntries(
        steps.map(([rate, award], at) => {
            const id = 10 * type + at;
            const next = at + 1 < steps.length ? id + 1 : id;
            return [id, { id, type, next, rate, award, desc: `${what}${rate}名` }];
        }),
    );
export const [ANY, OF_LEADER] = [1, 2];
export const tasks = table('tianmoTask', {
    ...line(
        ANY,
        '击败天魔',
        [3, price([ITEM.boundGold, 1000], [ITEM.potion, 5])],
        [8, price([ITEM.boundGold, 2000], [ITEM.skillBook, 2])],
        [15, price([ITEM.boundGold, 3000], [ITEM.soldierBox, 1])],
    ),
    ...line(OF_LEADER, '击败天魔首领', [1, price([ITEM.runeStone, 2], [ITEM.officerBox, 1])]),
});

/** Demons hold a camp until they are driven out, and return. */
export default content(() => ({
    global: {
        43034: DEMONS.map(({ breed, at: { x, y }, away }) => [breed, away, x, y].join('#')).join('&'),
        43058: [LEADER.breed, LEADER.at.x, LEADER.at.y].join('#'),
    },
    tables: {
        tianmoTask: tasks,
        dailyActivityTime: { [EVENT]: { id: EVENT, name: '天魔来袭', overTime: MIDNIGHT, param: String(INVASION) } },
        mapPlay: { [INVASION]: { id: INVASION, condition: '7', sort: 11 } },
    },
    maps: { [INVASION]: { on: 'camp', name: '天魔来袭', more: { canBuyRelive: 0 } } },
    battles: { [INVASION]: true },
    townsfolk: [
        {
            id: WATCH,
            title: '哨官·曹豹',
            name: '曹豹',
            model: MODEL.npc.guard,
            at: [TOWN, 28, 43],
            says: '天魔占了大营！&天魔占了大营，驱之复来。壮士若有本领，随我的人去吧。',
            more: { button: '前往天魔大营', param: EVENT, little: '除魔' },
        },
    ],
}));
