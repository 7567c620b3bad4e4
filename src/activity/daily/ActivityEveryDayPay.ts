import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { RechargeModel } from '#net/messages/groups/RechargeModel';
import { ActivityPage } from '../ActivityPage';
import { DailyGiftCell } from './DailyGiftCell';

const YUAN = 100;

/** A gift for what is recharged today. */
export class ActivityEveryDayRender extends skinned(
    DailyGiftCell<Row<'everydaypay'>>,
    'ActivityEveryDayPaySkin.list_gift',
) {
    protected override placeOf({ id }: Row<'everydaypay'>): number {
        return id;
    }

    protected override stateOf({ id }: Row<'everydaypay'>): number {
        return gd.recharge.dayPayRewardsNew[id]?.state ?? 0;
    }

    protected override claim(id: number): void {
        RechargeModel.ins().send107(id);
    }
}

/** Gifts for what is recharged today. */
export class ActivityEveryDayPay extends skinned(ActivityPage, 'ActivityEveryDayPaySkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_gift.itemRenderer = ActivityEveryDayRender;
        this.addAutoEventListener(this.showHelp, this.img_desc);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge);
        this.showGifts();
    }

    override update(id: number): void {
        if (id === Notif.newDailyRechargeChanged) this.redraw(this.showGifts);
    }

    private showGifts(): void {
        const { dayPayRewardsNew, dayTotalRechargeNew } = gd.recharge;
        const gifts = Object.keys(dayPayRewardsNew).flatMap(id => cm.everydaypay[id] ?? []);
        if (gifts.length === 0) return;
        this.list_gift.items = gifts;
        this.txt_recharge.text = Lang.get('今日累充：{0}', dayTotalRechargeNew / YUAN);
    }
}
