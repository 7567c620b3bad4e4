/*
 * Collects the ways to grow stronger, lets a button blink while there are some, and unfolds them
 * as a list. Changes of the red dots and of the available room both go through `check`, which
 * waits briefly before it looks. A tap only folds or unfolds what was found last.
 */
import { Capability } from '#core/Capability';
import { js_gameVars } from '#core/settings';
import type { Control } from '#kit/Control';
import { removeTweens } from '#platform/tween';
import type { BottomBar } from './BottomBar';
import { H5UpgradeLinkBtn } from './H5UpgradeLinkBtn';
import { openWays, type UpgradeLink } from './upgrades';

/** Red dots come in bursts: the list is looked through once after them. */
const BURST = 100;
/**
 * Height of a row, gap between rows, most rows seen at once, and what the group is taller than its
 * scroller.
 */
const [ROW, GAP, MOST, MARGIN] = [40, 3, 3, 8];
const [FADE, REST] = [600, 500];

/**
 * Gaps lie only between rows: three rows take 40 * 3 + 3 * 2 = 126, and none take 0.
 */
const heightOf = (rows: number): number => ROW * rows + GAP * Math.max(0, rows - 1);

/** A button that blinks while something can make the player stronger, and the list behind it. */
export class StrongerLinks {
    /** The list is unfolded. */
    showUpgradeBtnsFlag = false;
    /** There is no room for it. */
    private isAway = false;
    private ways: UpgradeLink[] = [];
    private upgradeTimer: (() => void) | null = null;

    constructor(private readonly bar: BottomBar) {}

    get isHidden(): boolean {
        return this.isAway;
    }

    set isHidden(isHidden: boolean) {
        this.isAway = isHidden;
        this.check();
    }

    initUpgradableInfoData(): void {
        this.bar.list_upgrade.itemRenderer = H5UpgradeLinkBtn;
        this.bar.grp_up.visible = this.bar.grp_upgradeBtn.visible = false;
    }

    /** Red dots have changed. */
    check(): void {
        // Each call restarts the wait, so a burst leads to a single search.
        this.upgradeTimer?.();
        if (!js_gameVars.banshu) this.upgradeTimer = this.bar.later(BURST, () => this.checkUpgradableInfo());
    }

    checkUpgradableInfo(): void {
        const { grp_up, btn_upgrade } = this.bar;
        this.ways = this.isAway ? [] : openWays(Capability.mobileUI ? 'touch' : 'mouse');
        this.updateUpgradableInfo();
        // An unchanged visibility ends here, so the blinking isn't started afresh by every check.
        if (grp_up.visible === this.ways.length > 0) return;
        grp_up.visible = this.ways.length > 0;
        removeTweens(btn_upgrade);
        if (!grp_up.visible) return;
        btn_upgrade.alpha = 0;
        this.bar.tween<Control>(btn_upgrade).to({ alpha: 1 }, FADE).wait(REST).to({ alpha: 0 }, FADE).wait(REST).loop();
    }

    toggle(): void {
        this.showUpgradeBtnsFlag = !this.showUpgradeBtnsFlag;
        this.updateUpgradableInfo();
    }

    updateUpgradableInfo(): void {
        const { scroller1, grp_upgradeBtn, list_upgrade } = this.bar;
        const { length } = this.ways;
        // An empty list also clears the flag, so it stays folded when new ways turn up.
        if (!this.showUpgradeBtnsFlag || !length) return this.hideUpgradableBtns();
        list_upgrade.items = this.ways;
        scroller1.height = heightOf(Math.min(length, MOST));
        grp_upgradeBtn.height = scroller1.height + MARGIN;
        grp_upgradeBtn.visible = true;
        // A shorter list may end above the old scroll position. Four rows are 169 high and 126 are
        // seen, so 43 is the furthest.
        scroller1.scrollY = Math.min(scroller1.scrollY, heightOf(length) - scroller1.height);
    }

    hideUpgradableBtns(): void {
        this.showUpgradeBtnsFlag = this.bar.grp_upgradeBtn.visible = false;
        this.bar.list_upgrade.items = [];
    }

    close(): void {
        removeTweens(this.bar.btn_upgrade);
        this.bar.grp_up.visible = false;
        this.hideUpgradableBtns();
        this.upgradeTimer = null;
    }
}
