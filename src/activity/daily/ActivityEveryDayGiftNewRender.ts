import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { RechargeModel } from '#net/messages/groups/RechargeModel';
import { DailyGiftCell } from './DailyGiftCell';

/** A gift for what is recharged today. */
export class ActivityEveryDayGiftNewRender extends skinned(
    DailyGiftCell<Row<'dailypay'>>,
    'ActivityEveryDayGiftNewSkin.list_gift',
) {
    protected override get hasRoom(): boolean {
        return gd.activity.getfanliAct() === null;
    }

    protected override placeOf({ sequence }: Row<'dailypay'>): number {
        return sequence;
    }

    protected override stateOf({ sequence }: Row<'dailypay'>): number {
        return gd.recharge.dayPayRewards.find(record => record.sequence === sequence)?.state ?? 0;
    }

    protected override claim(id: number): void {
        RechargeModel.ins().send5(id);
    }
}
