/*
 * Puts reminder buttons for bosses into the bottom bar and takes them away again. A reminder with
 * an announcement goes after thirty seconds or on a tap, which also opens the announcement. Both
 * ways, and the clearing methods, end in the same removal, which keeps the map and the bar in
 * step.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { Button } from '#kit/Button';
import type { BottomBar } from './BottomBar';

const SHOWN_FOR = 30_000;
const SIZE = 46;

/** Reminders that a boss has come. */
export class BossNotices {
    /** Button -> whether it tells of the emperor's boss. */
    private readonly bossBtnArr = new Map<Button, boolean>();

    constructor(private readonly bar: BottomBar) {}

    /** `data`: the announcement; without one the reminder only stands there. */
    addBossAnouce(data: string, isEmperor = false): void {
        const button = new Button('icon_attack_mosnter2');
        Object.assign(button, { width: SIZE, height: SIZE, anchorX: 0.5, anchorY: 0.5, y: SIZE / 2 });
        this.bossBtnArr.set(button, isEmperor);
        this.bar.remindGro.addChild(button);
        this.bar.showRemind(button, true);
        // Without an announcement there is neither timer nor tap, so the button stays until one of
        // the clearing methods removes it.
        if (!data) return;
        const stop = this.bar.later(SHOWN_FOR, () => this.removeBossAnouce(button));
        button.onTap(() => {
            // Stops the timer first, or it would later remove a button that is already disposed.
            stop();
            this.removeBossAnouce(button);
            uim.show(UIType.KuaFuBossTipsDialog, new UIData(data));
        });
    }

    /** The emperor's boss is gone. */
    clearRenHuangBossAnouce(): void {
        // Removal deletes from the map during the loop, which a Map allows.
        for (const [button, isEmperor] of this.bossBtnArr) if (isEmperor) this.removeBossAnouce(button);
    }

    clearBossAnouce(): void {
        for (const button of this.bossBtnArr.keys()) this.removeBossAnouce(button);
    }

    private removeBossAnouce(button: Button): void {
        this.bossBtnArr.delete(button);
        button.dispose();
        this.bar.updateRemindPos();
    }
}
