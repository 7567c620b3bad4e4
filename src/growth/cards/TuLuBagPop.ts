import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';
import { EMPERORS, firstRows } from './cards';

const ONLY_EMPERORS = 1;

/** The cards in the bag, or those of the emperors among them. */
export class TuLuBagPop extends skinned(PopUpBase, 'TuLuBagPopSkin') {
    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        this.showCards();
    }

    override update(id: number): void {
        if (id === Notif.bagChanged) this.redraw(this.showCards);
    }

    private showCards(): void {
        const isOnlyEmperors = Number(this.opd.data) === ONLY_EMPERORS;
        const emperors = new Set(firstRows(cm.tulu[EMPERORS]).map(({ cost }) => readCost(cost)[0]?.id));
        const cards = gd.bag.tuluList.filter(({ configId }) => !isOnlyEmperors || emperors.has(configId));
        this.list_item.items = cards.map(({ configId, uniqueId }) =>
            GridFactory.createItemGridVo(configId, uniqueId, 1),
        );
        this.grp_none.visible = !cards.length;
    }
}
