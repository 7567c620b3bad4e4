import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { TaskInfo } from '#core/contracts/types';
import type { XiuLuoAchievementContract } from '#core/contracts/XiuLuoAchievementContract';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { XiuluozhanchangcjModel } from '#net/messages/groups/XiuluozhanchangcjModel';
import { achievementOf, isTaskReady, tasksOf } from './achievement';

const TAB = 3;

/** What the player has achieved on the ladder. */
export class XiuLuoAchievementData extends DataBase implements XiuLuoAchievementContract {
    level = 0;
    count = 0;
    /** Levels whose reward is taken. */
    receiveRec: number[] = [];
    receiveDic: Dict<boolean> = {};
    /** The reward of a level waits. */
    rewardRedHint = false;

    override sendLoginReq(): void {
        XiuluozhanchangcjModel.ins().send1();
    }

    updateData(record: In<257002>): void {
        Object.assign(this, achievementOf(record));
        this.sendNotif(Notif.ladderAchievementChanged);
    }

    getTaskList(): { cfg: Row<'xiuluochengjiu'>; info: TaskInfo }[] {
        return tasksOf(Object.values(cm.xiuluochengjiu));
    }

    getAchievementPanelRedHint(): boolean {
        return this.rewardRedHint || this.getTaskList().some(isTaskReady);
    }

    /** The same, once the player may open that page. */
    getAchievementPanelRedHint_2(): boolean {
        return Logic.checkOpenLevel(UIType.XiuLuoPop, TAB) && this.getAchievementPanelRedHint();
    }
}
