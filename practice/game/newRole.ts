import type { PracticeData } from './data';
import { firstSettings } from './firstSettings';
import type { Role } from './Role';
import { Bag, FIRST_HAND_CELL } from './role/Bag';
import { newIdle } from './role/Hosting';
import { rules } from './rules';
import { freshTasks } from './tasks/progress';

/** Kind of what lies on a key, and the first key of the skill ring. */
const SKILL = 1;
const FIRST_KEY = 20;

export interface Newcomer {
    name: string;
    sex: number;
    career: number;
}

/** What a newcomer has not begun yet; roles of older files may lack it. */
export const unlearned = () => ({
    looks: {},
    wornLooks: {},
    strength: {},
    infusions: {},
    insured: [],
    hunts: {},
    weekly: { week: 0, counts: {}, taken: [] },
    activities: { day: 0, logins: 0, counts: {}, taken: {} },
    recipeLuck: {},
    blessings: {},
    signatures: { active: [], worn: {} },
    ascents: {},
    setbacks: {},
    elixirs: { day: 0, used: 0, free: 0 },
    gems: {},
    sticks: { day: 0, drawn: 0, used: 0, bought: 0 },
    awakenings: {},
    inscriptions: {},
    leftAt: 0,
    idle: newIdle(),
});

/** A newcomer, as it steps out of the role screen. `date`: in ms since 1970. */
export function newRole(data: PracticeData, { name, sex, career }: Newcomer, date: number, newId: () => number): Role {
    const { hp, mp } = data.growth(career, 1);
    const { coins, items, atHand, cells, warehouse } = data.newcomer;
    const role: Role = {
        ...unlearned(),
        uid: newId(),
        name,
        sex,
        career,
        createdAt: Math.floor(date / 1000),
        level: 1,
        exp: 0,
        hp,
        mp,
        ...data.home,
        coins: { ...coins },
        bag: [],
        bagCells: cells,
        warehouse: [],
        warehouseCells: warehouse,
        worn: {},
        skills: Object.fromEntries(data.skillsOf(career).flatMap(({ id, level }) => (level <= 1 ? [[id, 1]] : []))),
        settings: firstSettings(data.pickUpSettings),
        keys: { [FIRST_KEY]: { type: SKILL, param: rules.basicAttack } },
        tasks: freshTasks(data),
        bought: {},
        recycling: [],
    };
    const bag = new Bag(role, { item: data.item, newId });
    for (const { itemId, count } of items) bag.add({ itemId, count, bound: true });
    const handy = role.bag.find(({ itemId }) => itemId === atHand);
    if (handy) bag.put(handy.lid, FIRST_HAND_CELL);
    return role;
}
