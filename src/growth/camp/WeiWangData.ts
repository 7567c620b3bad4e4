import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { WeiWangContract } from '#core/contracts/WeiWangContract';
import { DataBase } from '#core/DataBase';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Logic } from '#core/Logic';
import { UIType } from '#core/registries/UIType';
import { readNumbers } from '#core/text/lists';
import { WeiwangModel } from '#net/messages/groups/WeiwangModel';
import { isCostHeld } from '../shared/heldCost';
import { UnionCampRaido } from './UnionCampRaido';

const TASKS = 43213;
/** A task whose reward waits. */
const DONE = 3;

/** The player's prestige with its camp. */
export class WeiWangData extends DataBase implements WeiWangContract {
    weiWangInfo: In<261002> | null = null;

    override sendLoginReq(): void {
        WeiwangModel.ins().send1();
    }

    private get isOpen(): boolean {
        return Logic.checkOpenLevel(UIType.UnionCampPop, UnionCampRaido.weiWang);
    }

    updateWeiWangInfo(record: In<261002>): void {
        this.weiWangInfo = record;
    }

    getWeiWangLevel(): number {
        return this.weiWangInfo?.level ?? 0;
    }

    getTaskHint(): boolean {
        if (!this.isOpen) return false;
        return readNumbers(globalText(TASKS)).some(id => {
            const task = gd.task.dailyTaskDic[cm.task[id]?.type ?? 0];
            return task?.id === id && task.state === DONE;
        });
    }

    /** Whether today's reward waits. */
    getLingQuHint(): boolean {
        return this.isOpen && this.weiWangInfo?.isRequired === false;
    }

    getLevelUpHint(): boolean {
        return this.isOpen && this.weiWangInfo !== null && isCostHeld(cm.weiWangRank[this.getWeiWangLevel() + 1]?.cost);
    }
}
