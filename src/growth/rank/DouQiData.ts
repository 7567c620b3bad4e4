import { cm } from '#core/cm';
import type { DouQiContract } from '#core/contracts/DouQiContract';
import { DataBase } from '#core/DataBase';
import { Logic } from '#core/Logic';
import { UIType } from '#core/registries/UIType';

const TAB = 2;

/** The player's fighting spirit. */
export class DouQiData extends DataBase implements DouQiContract {
    /** Its row; 0: the server has not told it yet. */
    cfgId = 0;

    /** The price stands on the row that is left, the condition on the one that is reached. */
    checkUpgrade(): boolean {
        const row = cm.douqi[this.cfgId];
        if (!row?.nextId) return false;
        return Logic.checkCondition(cm.douqi[row.nextId]?.condition) && Logic.checkCostItems(row.costitem);
    }

    checkHint(): boolean {
        return Logic.checkOpenLevel(UIType.GuanZhiPop, TAB) && this.checkUpgrade();
    }
}
