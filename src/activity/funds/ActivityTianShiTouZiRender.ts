/*
 * Turns a day of a fund into what `DayCell` draws, and its taps into buying the fund or claiming
 * the day's goal.
 */
import { skinned } from '#kit/skins/skinned';
import { claimGoal } from '../goals/goalStatus';
import { DayCell, type DayState } from './DayCell';
import { buyFund, dayState, type FundDay } from './fundDays';

/**
 * Indexed by `dayState`: 0 is locked, 1 ready, 2 taken. Other values count as locked.
 */
const BOUGHT: readonly DayState[] = ['locked', 'ready', 'taken'];

/** A day of a fund. */
export class ActivityTianShiTouZiRender extends skinned(DayCell<FundDay>, 'ActivityTianShiTouZiRenderSkin') {
    protected override read(data: FundDay): { day: number; reward: string; state: DayState } {
        const { day, reward } = data.cfg;
        // Unbought days offer to buy the fund, until its sale is over.
        const unsold = data.passTime ? 'locked' : 'buy';
        return { day, reward, state: data.isTouZi ? (BOUGHT[dayState(data)] ?? 'locked') : unsold };
    }

    protected override buy({ actMsg }: FundDay): void {
        buyFund(actMsg.id);
    }

    protected override claim({ goalCfg }: FundDay): void {
        claimGoal(goalCfg);
    }
}
