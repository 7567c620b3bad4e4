import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { UIData } from '#core/UIData';
import { PopCommon } from '#ui/PopCommon';
import { EquipDuanzaoPanel } from './EquipDuanzaoPanel';

/** The tab of the chain that belongs to a position on the body. */
export const tabOf = (title: string, position: number) => ({
    title,
    page: EquipDuanzaoPanel,
    data: () => new UIData(undefined, position),
    hint: () => gd.angler.checkEquipduanzaoHint(position),
});

/** A window of several chains. Its second argument leads to a tab of its own. */
export abstract class ChainWindow extends PopCommon {
    protected abstract readonly subTabs: Dict<number>;

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player);
        const tab = this.subTabs[Number(this.opd.args[1])];
        if (tab !== undefined) this.onRadioSelected(tab);
    }

    override update(id: number, data?: unknown): void {
        super.update(id, data);
        if (id === Notif.equipChanged) this.redraw(this.updaRedHint);
    }
}
