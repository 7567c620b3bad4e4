import { cm } from '#core/cm';
import { ZWayGetDialog } from './ZWayGetDialog';

/** The same without an item: its first argument is a row of the ways. */
export class ZWayGetDialog3 extends ZWayGetDialog {
    protected override get itemId(): number {
        return 0;
    }

    protected override get waysId(): number {
        return Number(this.opd.args[0]);
    }

    protected override setDisplay(): void {
        super.setDisplay();
        this.grp_buyInfo.visible = Boolean(cm.wayGeter[this.waysId]?.storeId);
        this.validate();
    }
}
