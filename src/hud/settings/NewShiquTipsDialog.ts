import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';
import { rowsOf } from './pickupKinds';

/** The single things of a kind of drops. */
export class NewShiquTipsDialog extends skinned(PopUpBase, 'NewShiquTipsDialogSkin') {
    override refr(): void {
        super.refr();
        this.bindSubject(gd.player);
        this.showRows();
    }

    override update(id: number): void {
        if (id === Notif.settingChanged) this.redraw(this.showRows);
    }

    private showRows(): void {
        const rows = rowsOf(Number(this.opd.data));
        this.txt_title.text = rows[0]?.typeName ?? '';
        this.list_rows.items = rows;
    }
}
