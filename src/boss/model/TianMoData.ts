import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { TianMoContract } from '#core/contracts/TianMoContract';
import { DataBase } from '#core/DataBase';
import { Notif } from '#core/Notif';

/** The coming of the heavenly demon: its tasks, and the health of its generals. */
export class TianMoData extends DataBase implements TianMoContract {
    tianMoTaskInfo: In<251002> | null = null;
    bossHpInfo: In<251004> | null = null;

    updateTianMoTaskInfo(record: In<251002>): void {
        this.tianMoTaskInfo = record;
        this.sendNotif(Notif.demonTasksChanged);
    }

    updateBossHpInfo(record: In<251004>): void {
        this.bossHpInfo = record;
        this.sendNotif(Notif.demonHpChanged);
    }

    /** Whether a task's reward waits. Of each line only the first task counts that is under way. */
    getTianMoRedHint(): boolean {
        const info = this.tianMoTaskInfo;
        if (!info) return false;
        const seen = new Set<number>();
        return Object.values(cm.tianmoTask).some(({ id, type, next }) => {
            if (seen.has(type)) return false;
            seen.add(type);
            if (info.reward.includes(id) && next === id) return false;
            const running = info.taskInfo.find(
                task => task && cm.tianmoTask[task.key]?.type === type && !info.reward.includes(task.key),
            );
            return running !== undefined && running?.value === cm.tianmoTask[running?.key ?? 0]?.rate;
        });
    }
}
