/*
 * Ties the shared AchievementRewards to the level table and the achievement of five against five,
 * and sends the claim for a level to the server.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { GamepvpModel } from '#net/messages/groups/GamepvpModel';
import { AchievementRewards } from '../ladder/AchievementRewards';

/** Rewards for the levels of the achievement of five against five. */
export class Kf5v5AchievementReward extends AchievementRewards {
    protected get levels(): typeof cm.chengjiulevel5v5 {
        return cm.chengjiulevel5v5;
    }

    protected get achievement(): typeof gd.honourbattle.achievement5v5 {
        return gd.honourbattle.achievement5v5;
    }

    protected claim(level: number): void {
        GamepvpModel.ins().send46(level);
    }
}
