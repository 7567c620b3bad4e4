/*
 * Feeds the shared AchievementPage with the data of five against five: the level table, the
 * current achievement and the task list.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { UIType } from '#core/registries/UIType';
import { AchievementPage } from '../ladder/AchievementPage';

/** What the player achieves in battles of five against five. */
export class Kf5v5Achievement extends AchievementPage {
    protected readonly rewards = UIType.Kf5v5AchievementReward;

    /**
     * A getter, so the table is looked up at each use, whereas rewards is fixed when the page is
     * made.
     */
    protected get levels(): typeof cm.chengjiulevel5v5 {
        return cm.chengjiulevel5v5;
    }

    protected get achievement(): typeof gd.honourbattle.achievement5v5 {
        return gd.honourbattle.achievement5v5;
    }

    protected get tasks(): ReturnType<typeof gd.honourbattle.getAchievement5v5TaskList> {
        return gd.honourbattle.getAchievement5v5TaskList();
    }
}
