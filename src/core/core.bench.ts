import { clock } from '#platform/clock';
import { median } from '../../tests/harness/median';
import { AnglerData } from './AnglerData';
import { cm } from './cm';
import { checkCondition } from './conditions/checkCondition';
import type { BagItem } from './contracts/messages';
import { gd } from './gd';
import { Notif } from './Notif';
import { row } from './tables/Row';

interface CoreFigure {
    name: string;
    /** Slower than this is a fault. */
    most: number;
    ms: number;
}

const CONDITIONS = 100_000;
const QUARTER_FRAME = 1000 / 60 / 4;

/** Conditions that tables are full of, and the red dots of a player whose bag is full. */
export function benchCore(now: () => number = () => performance.now()): CoreFigure[] {
    fill();
    const mixed = ['1', '2&3', '9|4', '5&6&7', '8|2&1', '3#1', '10&1', '11|12'];
    const started = now();
    for (let turn = 0; turn < CONDITIONS; turn++) checkCondition(mixed[turn % mixed.length]);
    const conditions = now() - started;
    return [
        { name: '100,000 mixed conditions', most: 1000, ms: conditions },
        { name: 'the slowest frame of a red-dot run with a full bag', most: QUARTER_FRAME, ms: slowestFrame(now) },
    ];
}

/** The median over some runs of the longest frame of each. */
function slowestFrame(now: () => number): number {
    const angler = new AnglerData();
    angler.enabled = true;
    const longest: number[] = [];
    for (let run = 0; run < 15; run++) {
        gd.bag.sendNotif(Notif.bagChanged, undefined);
        gd.activity.sendNotif(Notif.activityButtonsStale);
        angler.prepareCheckAll();
        clock.advance(10_000); // no answer is kept so long
        let most = 0;
        while (angler.checkFuncQueue.length > 0) {
            const started = now();
            angler.updateLogic();
            most = Math.max(most, now() - started);
        }
        longest.push(most);
    }
    return median(longest);
}

/** A bag of 300 stacks and 100 pieces of equipment, worn gear, 400 activities and 2,000 recipes. */
function fill(): void {
    const kinds: readonly (readonly [kind: number, param: string])[] = [
        [1, '10'],
        [9, '3'],
        [33, '10#99'],
        [207, '1003#1|1004#1'],
        [268, '4#1'],
        [262, '0#1440'],
        [61, '1000'],
        [66, '77'],
        [2, '10'],
        [100, '5#2'],
        [247, '3'],
        [8, '1'],
    ];
    kinds.forEach(([conditionType, conditionParam], index) => {
        const id = index + 1;
        cm.conditions[id] = row('conditions', { id, conditionType, conditionParam, conditionParam2: '4#5' });
    });
    const counts = new Map<number, number>();
    const entry = (itemId: number): BagItem => {
        counts.set(itemId, 5);
        return { itemId, count: 5 } as BagItem;
    };
    for (let id = 1000; id < 1400; id++)
        cm.item[id] = row('item', { 0: id, 1: id < 1300 ? 3 : 2, 4: id % 9, 23: id % 20, 69: id % 11, 70: '1', 21: 3 });
    const all = Array.from({ length: 400 }, (_, index) => entry(1000 + index));
    Object.assign(gd.bag, {
        itemList: all.slice(0, 300),
        equipList: all.slice(300),
        getCount: (id: number) => counts.get(id) ?? 0,
        getSubtype: () => [],
        checkCompoundInGroup: (recipe: { itemid1: string }) =>
            (counts.get(Number(recipe.itemid1.split('#')[0])) ?? 0) > 9,
        checkCompound(recipes: { itemid1: string }[]): boolean {
            return recipes.some(recipe => this.checkCompoundInGroup(recipe));
        },
    });
    for (let slot = 1; slot <= 20; slot++)
        Object.assign(gd.player.equipInfo, {
            [slot]: { itemId: 1300 + slot, index: slot, config: cm.item[1300 + slot] },
        });
    Object.assign(gd.player, { level: 60, totalPower: 5000 });
    Object.assign(gd.serv, { openDay: 30, enterComp: true });
    Object.assign(gd.fame, { titleDic: {}, checkSelectAnger: () => false });
    for (let type = 0; type < 20; type++)
        cm.compound[type] = Object.fromEntries(
            Array.from({ length: 10 }, (_, group) => [
                group,
                Array.from({ length: 10 }, (_, id) => row('compound', { type, itemid1: `${1000 + id}#9` })),
            ]),
        );
    const goal = { goal: 1, goalType: 1, rewardState: 1, rewardState2: 0, leftCount: 1, now: 1, total: 1 };
    for (let id = 1; id <= 400; id++) {
        cm.activitys[id] = row('activitys', { id, timeType: 1, startTime: 1, overTime: 99 });
        const group = id % 20;
        gd.activity.activitygroups[group] ??= {};
        Object.assign(gd.activity.activitygroups[group] ?? {}, {
            [id]: { activityId: id, goalBean: Array(8).fill(goal) },
        });
    }
    Object.assign(gd.activity, { getActivityGoal: () => row('activitygoals', { conditions: '9' }) });
}
