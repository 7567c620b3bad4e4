import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { UIType } from '#core/registries/UIType';
import { AchievementPage } from './AchievementPage';

/** What the player achieves on the ladder. */
export class XiuLuoAchievement extends AchievementPage {
    protected readonly rewards = UIType.XiuLuoAchievementReward;

    protected get levels(): typeof cm.xiuluochengjiulevel {
        return cm.xiuluochengjiulevel;
    }

    protected get achievement(): typeof gd.xiuLuoAchievement {
        return gd.xiuLuoAchievement;
    }

    protected get tasks(): ReturnType<typeof gd.xiuLuoAchievement.getTaskList> {
        return gd.xiuLuoAchievement.getTaskList();
    }
}
