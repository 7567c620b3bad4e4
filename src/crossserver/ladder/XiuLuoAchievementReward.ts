import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { XiuluozhanchangcjModel } from '#net/messages/groups/XiuluozhanchangcjModel';
import { AchievementRewards } from './AchievementRewards';

/** Rewards for the levels of the ladder's achievement. */
export class XiuLuoAchievementReward extends AchievementRewards {
    protected get levels(): typeof cm.xiuluochengjiulevel {
        return cm.xiuluochengjiulevel;
    }

    protected get achievement(): typeof gd.xiuLuoAchievement {
        return gd.xiuLuoAchievement;
    }

    protected claim(level: number): void {
        XiuluozhanchangcjModel.ins().send3(level);
    }
}
