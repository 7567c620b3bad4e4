import { BoxUtil } from '#core/BoxUtil';
import type { In } from '#core/contracts/messages';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { MillionCell } from './MillionCell';
import { MillionPage } from './MillionPage';

/** The store's tab for recharges. */
const RECHARGE = 2;

/** A day's card, its best thing large. */
class ActivityOneRechargeRender1 extends skinned(MillionCell, 'ActivityOneRechargeRenderSkin') {
    protected override toInitDataBase(): void {
        super.toInitDataBase();
        const [first, ...others] = BoxUtil.getItemOrBox(this.data?.task.rate ?? '');
        this.item.data = first ?? null;
        this.list.items = others;
    }
}

/** A small sum each day, and a card for it. */
export class ActivityOneRecharge extends skinned(MillionPage, 'ActivityOneRechargeSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_task.itemRenderer = ActivityOneRechargeRender1;
        this.addAutoEventListener(() => uim.show(UIType.StorePop, new UIData(undefined, RECHARGE)), this.txt_store);
    }

    protected override stageOf({ type }: In<4241>): number {
        return type;
    }
}
