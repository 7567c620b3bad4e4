import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { RechargeModel } from '#net/messages/groups/RechargeModel';
import { DailyGiftCell } from './DailyGiftCell';

/** The pictures of cards that have the page for themselves. */
const TREASURES = ['art_gift', 'art_purse', 'art_coins', 'art_ingots', 'art_chest', 'art_diamond'];

/** Further rewards need the room of the picture. */
const MOST = 4;

/** A gift for what is recharged today. */
export class ActivityEveryDayGiftNewRender extends skinned(
    DailyGiftCell<Row<'dailypay'>>,
    'ActivityEveryDayGiftNewSkin.list_gift',
) {
    protected override toInitDataBase(): void {
        super.toInitDataBase();
        const hasRoom = gd.activity.getfanliAct() === null && this.list_reward.items.length <= MOST;
        this.img_light.visible = this.img_art.visible = hasRoom;
        const { sequence = 0 } = (this.data ?? {}) as Partial<Row<'dailypay'>>;
        this.img_art.source = TREASURES[sequence % TREASURES.length] ?? '';
    }

    protected override stateOf({ sequence }: Row<'dailypay'>): number {
        return gd.recharge.dayPayRewards.find(record => record.sequence === sequence)?.state ?? 0;
    }

    protected override claim(id: number): void {
        RechargeModel.ins().send5(id);
    }
}
