/*
 * Fills the page of a pack that recharges unlock with the single pack that the activity's own
 * param describes. The base page draws that pack and buys it, reading it anew through the getter
 * each time, so nothing is stored here.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { type UnlockedPack, UnlockedPackPage } from './UnlockedPackPage';

/** One pack that recharges unlock. */
export class ActivityOneGift extends skinned(UnlockedPackPage, 'ActivityOneGiftSkin') {
    protected override readonly help = 2672;
    protected override readonly doneText = '已领取';

    override refr(): void {
        super.refr();
        this.txt_desc.runs = Html.toEle(this.actMsg.description);
        this.showTimeLeft(this.txt_time);
        this.updateInfo();
    }

    /** The activity names yuan, and the row of the store that it sells. */
    protected override get pack(): UnlockedPack | null {
        // For "6#171" this gives 6 yuan, so 600 cents are needed, and row 171 of the store.
        // Missing numbers become 0.
        const [yuan = 0, store = 0] = readNumbers(String(this.actMsg.param));
        const row = cm.store[store];
        return {
            activity: this.actMsg.id,
            things: BoxUtil.getItemOrBox(row?.itemId ?? ''),
            cost: row?.moneyType ? `${row.moneyType}#${gd.store.getNextPrice(row)}` : '',
            recharge: 100 * yuan,
        };
    }
}
