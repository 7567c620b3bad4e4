/*
 * Fills two lists of rewards: goals for the number of searches, and treasures with their stock.
 * The rows come from configuration tables, and the stamps from the two infos in `gd.iceTreasure`.
 * `update` does not look at the id, so every notice of that subject rebuilds both lists.
 */
import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { mStage } from '#core/mStage';
import { UIType } from '#core/registries/UIType';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import type { IceReward } from './IceRewardRender';

const SHOWN = 1;
/** With a mouse it keeps clear of the map and of the bars. */
const EDGE = 150;
/** On touch screens the right edge belongs to the keys. */
const BESIDE_TASKS = { x: 324, y: 150, height: 340 };

/**
 * Gives at most one slot: further entries of a reward are ignored, and a reward without entries
 * gives an empty list, which `flatMap` drops from the result.
 */
const cell = (reward: string, more: Partial<IceReward>): IceReward[] =>
    readCost(reward)
        .slice(0, 1)
        .map(({ id, count }) => Object.assign(GridFactory.createItemGridVo(id, null, count), more));

/** What the secret realm gives for how often it was searched, and which treasures are left. */
export class IceRewardCtrl extends skinned(UIBase, 'IceRewardCtrlSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => uim.showOrHide(UIType.BagPop), this.btn_bag);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.iceTreasure);
        this.showRewards();
    }

    override update(): void {
        this.redraw(this.showRewards);
    }

    override onResize(width: number, height: number): void {
        if (Capability.mobileUI) {
            const { x, y, height: room } = BESIDE_TASKS;
            // On touch screens the size is fixed and only the safe area shifts the panel.
            // Otherwise it sits at the right edge and leaves 150 free above and below, so a height
            // of 1000 gives it 700.
            Object.assign(this, { x: x + mStage.safeLeft, y, height: room });
        } else Object.assign(this, { x: width - this.width, y: EDGE, height: height - 2 * EDGE });
    }

    private showRewards(): void {
        const { changanmijingInfo, changanmijingItemInfo } = gd.iceTreasure;
        // Counts as 0 until the info is there. With 3 searches the goals 1 and 3 are stamped, and
        // 5 is not.
        const times = changanmijingInfo?.count ?? 0;
        this.list_render1.items = Object.values(cm.binggongbaozangGoal)
            .filter(({ condition }) => Logic.checkCondition(condition))
            .flatMap(({ reward, num }) => cell(reward, { title: Lang.get('{0}次', num), isStamped: times >= num }));
        this.list_render2.items = Object.values(cm.binggongbaozang)
            .filter(({ isShow }) => isShow === SHOWN)
            .flatMap(({ id, reward }) => {
                // The list may have gaps, hence `bean?.`.
                const stock = changanmijingItemInfo?.beanList.find(bean => bean?.cfgId === id);
                // Stamped while `count` is below a `cfgCount` other than zero: 1 of 3 is stamped,
                // 3 of 3 is not, nor is a treasure without a stock entry.
                return cell(reward, {
                    isStamped: Boolean(stock?.cfgCount) && (stock?.count ?? 0) < (stock?.cfgCount ?? 0),
                });
            });
    }
}
