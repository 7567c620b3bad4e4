import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import type { ShenYuanContract } from '#core/contracts/ShenYuanContract';
import type { TaskInfo } from '#core/contracts/types';
import { DataBase } from '#core/DataBase';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { groupBy } from '#core/groupBy';
import { Logic } from '#core/Logic';
import { madeOf } from '#core/madeOf';
import type { Row } from '#core/tables/Row';

/** The settings with the price of each entry. */
const PRICES = 43457;
/** States of a daily task. */
export const STEP = { finished: 3, committed: 4 } as const;

/** The player's task behind a step of an achievement. */
export const taskOf = ({ taskId }: Row<'shenyuantask'>): TaskInfo | null =>
    gd.task.dailyTaskDic[cm.task[taskId]?.type ?? 0] ?? null;

/** Instance -> its cards. */
const cards = madeOf('shenyuanfanpai', table => groupBy(Object.values(table), ({ duplicateid }) => duplicateid));

/** The abyss: what an entry costs, what its cards hold, and how far its achievements are. */
export class ShenYuanData extends DataBase implements ShenYuanContract {
    checkCost1(): boolean {
        return holds(0);
    }

    checkCost2(): boolean {
        return holds(1);
    }

    checkRedPoint(): boolean {
        return this.checkCost1() || this.checkCost2();
    }

    /** Any card of the instance in which the player is. */
    getRandReward(): number | undefined {
        const own = cards()[gd.arpgInst.cfgId] ?? [];
        return own[CommonUtils.getRandom(0, own.length - 1)]?.id;
    }

    /** The lowest step whose reward has not been taken, else the highest one that the player has. */
    getShenYuanCurrTask(group: number): Row<'shenyuantask'> | undefined {
        const steps = (cm.shenyuantask[group] ?? []).filter(step => step && taskOf(step));
        steps.sort((a, b) => a.star - b.star);
        return steps.find(step => taskOf(step)?.state !== STEP.committed) ?? steps.at(-1);
    }

    getShenYuanTaskRed(group: number): boolean {
        const step = this.getShenYuanCurrTask(group);
        return step !== undefined && taskOf(step)?.state === STEP.finished;
    }

    getShenYuanAllTaskRed(): boolean {
        return Object.values(cm.shenyuantask).some(steps =>
            steps.some(step => step && taskOf(step)?.state === STEP.finished),
        );
    }
}

const holds = (entry: number): boolean => Logic.checkCostItems(globalText(PRICES).split('&')[entry]);
