import { BoxUtil } from '#core/BoxUtil';
import type { ActivityGoalBean } from '#core/contracts/messages';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import type { Button } from '#kit/Button';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { needs, skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { bagFlight } from '#world/entities/bagFlight';
import { claimGoal } from '../../goals/goalStatus';

/** A goal of a fund, and how far the player is with it. */
export interface FundGoal {
    cfg: Row<'activitygoals'>;
    data: ActivityGoalBean;
    aid: number;
}

interface Parts {
    list_item: List;
    btn_lq: Button;
    /** Says that it was claimed. */
    img_get: Image;
    txt_limit: Label;
}

/** A goal of a fund for talismans. */
export abstract class FundGoalCell extends needs<Parts>()(ItemRendererBase<FundGoal>) {
    /** How many times the reward comes. */
    beishu = 1;
    /** More would come after a recharge today. */
    isSpecial = false;

    /** The things fly from here to the bag. */
    setEff(flag: boolean): void {
        if (!flag || !this.data) return;
        for (let at = 0; at < this.list_item.items.length; at++) {
            const cell = this.list_item.getCell(at);
            const icon = cell instanceof BagEquipRender && cell.data?.config?.[ITEM.icon];
            if (cell && icon) bagFlight.add({ ...cell.toStage(0, 0), icon });
        }
    }

    protected override toInitUIInfo(): void {
        this.btn_lq.onTap(() => this.claim());
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { cfg, data: bean } = this.data;
        const isReady = bean.rewardState === 1;
        this.list_item.items = this.itemsOf(cfg.showReward);
        this.btn_lq.label = Lang.get(isReady ? '领取' : '未达到');
        this.btn_lq.enabled = isReady;
        this.btn_lq.visible = bean.rewardState !== 2;
        this.updateHint(this.btn_lq, isReady);
        this.img_get.visible = bean.rewardState === 2;
        this.txt_limit.runs = Html.toEle(cfg.goalShow);
    }

    protected itemsOf(reward: string): object[] {
        return BoxUtil.getItemOrBox(reward);
    }

    protected claim(): void {
        if (!this.data) return;
        this.setEff(true);
        claimGoal(this.data.cfg);
    }
}

/** One that pays by days. */
export class TouziItem extends skinned(FundGoalCell, 'TouZiItemSkin') {}
