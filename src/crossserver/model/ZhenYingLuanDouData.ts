/*
 * Keeps the server's figures for the melee between the camps and works out whether a task's reward
 * waits. The counters and the list of paid tasks come in separate records, so each of them leads
 * to a new check before observers are told. Ranks and the monster's health are only stored and
 * announced.
 */
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { ZhenYingLuanDouContract } from '#core/contracts/ZhenYingLuanDouContract';
import { DataBase } from '#core/DataBase';
import { gd } from '#core/gd';
import { emIns } from '#core/late';
import { Notif } from '#core/Notif';
import { blankAnswer } from '#net/messages/catalogue';

const MELEE_MAP = 160088;
/** What a task counts. */
const [MONSTERS, PLAYERS] = [2, 3];

/** The melee of the camps: what the player has done there, and who leads. */
export class ZhenYingLuanDouData extends DataBase implements ZhenYingLuanDouContract {
    /** Tasks whose reward is taken. */
    rewardList: number[] = [];
    warInfo: In<274004> = blankAnswer(274004);
    /** The reward of a task waits. */
    taskHint = false;
    rankData: In<274005> = blankAnswer(274005);
    hpInfo: In<251004> | null = null;

    get isInMap(): boolean {
        return this.isLuanDouMap(gd.map.curMapId);
    }

    get myCamp(): number {
        // A missing fighter and a camp of 0 both fall back to the camp that the guild has chosen,
        // hence || instead of ??.
        return emIns.firstPlayer?.fighterObject.zhenyingId || gd.zhenying.chooseZhenYing;
    }

    isLuanDouMap(mapId: number): boolean {
        return mapId === MELEE_MAP;
    }

    updateReward(list: number[]): void {
        this.rewardList = list;
        this.checkTasks();
        this.sendNotif(Notif.meleeRewardsChanged);
    }

    updateWarInfo(record: In<274004>): void {
        // Stored before the check, which reads the counters from this field.
        this.warInfo = record;
        this.checkTasks();
        this.sendNotif(Notif.meleeCountersChanged);
    }

    updateRank(record: In<274005>): void {
        this.rankData = record;
        this.sendNotif(Notif.meleeRanksArrived);
    }

    updateHpInfo(record: In<251004>): void {
        this.hpInfo = record;
        this.sendNotif(Notif.meleeMonsterHpChanged);
    }

    private checkTasks(): void {
        const { taskKillMonster, taskKillPlayer } = this.warInfo;
        // A task of another type counts as 0 done, so it can't be reached while its goal is above
        // 0.
        const done = (type: number): number =>
            type === MONSTERS ? taskKillMonster : type === PLAYERS ? taskKillPlayer : 0;
        // One reached and unpaid task is enough: 10 kills against a goal of 10 light the hint
        // until the task's id is in the reward list.
        this.taskHint = Object.values(cm.zhenYingLuanDouTask).some(
            ({ id, type, rate }) => done(type) >= rate && !this.rewardList.includes(id),
        );
    }
}
