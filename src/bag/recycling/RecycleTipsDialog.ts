import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { isOpen } from '#core/recycling/rules';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';

/** Everything of one group that can be recycled; each thing has its own tick. It is opened with one of them. */
export class RecycleTipsDialog extends skinned(PopUpBase, 'RecycleTipsDialogSkin') {
    override createBlackRect(): void {
        this.addShade();
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        this.txt_title.text = cm.huishou[Number(this.opd.data)]?.typename ?? '';
        this.showThings();
    }

    override update(id: number): void {
        if (id === Notif.recycleChoiceChanged || id === Notif.recycleItemsChanged) this.redraw(this.showThings);
    }

    private showThings(): void {
        const group = cm.huishou[Number(this.opd.data)]?.type1 ?? 0;
        this.list_item.items = Object.keys(gd.bag.recycleCfg[group] ?? {})
            .map(Number)
            .filter(id => isOpen(cm.huishou[id]));
    }
}
