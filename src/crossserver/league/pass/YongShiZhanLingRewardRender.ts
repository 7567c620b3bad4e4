/*
 * Draws one level of the pass with its reward and its piece of the progress line. levelState
 * compares the level with the player's and is shared with the page, which uses it for the last
 * level.
 */
import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { filters } from '#platform/filters';
import { ItemRendererBase } from '#ui/ItemRendererBase';

export const LEVEL = { ahead: 0, ready: 1, taken: 2 } as const;

export function levelState({ id, level }: Row<'dflevel'>): number {
    // The level is compared first, so the record of taken rewards matters only for levels already
    // reached.
    if (level > gd.peak.lv) return LEVEL.ahead;
    return gd.peak.rewardDic[id] ? LEVEL.taken : LEVEL.ready;
}

/** A level of the pass, and its reward. */
export class YongShiZhanLingRewardRender extends skinned(
    ItemRendererBase<Row<'dflevel'>>,
    'YongShiZhanLingSkin.list_level',
) {
    protected override toInitUIInfo(): void {
        this.onTap(() => {
            // The request names no level: a tap on any ready level asks for all rewards.
            if (this.data && levelState(this.data) === LEVEL.ready) gd.peak.receiveAllReward();
        });
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const state = levelState(data);
        const ahead = gd.peak.lv - data.level;
        this.txt_level.text = data.level;
        // At player level 5, level 3 gets the full 90, level 5 half of it with the arrow, and
        // level 6 nothing.
        this.img_segment.width = ahead > 0 ? 90 : ahead === 0 ? 45 : 0;
        this.img_arrow.visible = ahead === 0;
        this.list.items = BoxUtil.getEach(data.reward);
        this.img_bg.filters = state === LEVEL.ahead ? [filters.gray] : null;
        this.img_taken.visible = state === LEVEL.taken;
        this.list.touchChildren = state !== LEVEL.ready; // a tap takes the reward then
        this.updateHint(this.img_bg, state === LEVEL.ready);
    }
}
