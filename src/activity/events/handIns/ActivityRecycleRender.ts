/*
 * Shows whether a first-find reward can be claimed: status 1 enables the button, status 2 replaces
 * it with a text, and any other status leaves it visible but disabled.
 */
import { Lang } from '#core/Lang';
import { type HandIn, HandInCell } from './HandInCell';

const STATUS = { ready: 1, taken: 2 } as const;

/** A reward for whoever is the first to find a piece. */
export class ActivityRecycleRender extends HandInCell {
    protected override showState({ status }: HandIn): void {
        const isReady = status === STATUS.ready;
        this.txt_state.visible = status === STATUS.taken;
        this.btn.visible = status !== STATUS.taken;
        this.btn.enabled = isReady;
        this.btn.label = Lang.get(isReady ? '领取奖励' : '尚未获得');
        this.updateHint(this.btn, isReady);
    }
}
