import { RingItem } from '../draws/RingItem';

/** A prize of the wheel of fate. */
export class LuckyWheelItem extends RingItem {
    protected override readonly shape = { frame: 'lucky_bg_reward_1', frameSize: [54, 54] as const };
    protected override readonly glowAt = -10;
}
