import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { LinggentianmingModel } from '#net/messages/groups/LinggentianmingModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';

const [READY, DONE] = [1, 2];

/** A destiny: its thing, and whether it is unlocked or can be. */
export class LgLifeCell extends skinned(ItemRendererBase<Row<'linggentianming'>>, 'LgLifeCellSkin') {
    /** 0: the button for unlocking it shows; 1: it is only looked at. */
    protected readonly type: number = 0;

    protected override toInitUIInfo(): void {
        this.btn.onTap(() => this.data && LinggentianmingModel.ins().send2(this.data.id));
    }

    protected override toInitDataBase(): void {
        const id = this.data?.id ?? 0;
        const config = cm.item[id] ?? null;
        this.item.data = Object.assign(new BagEquipGridData(), { config, count: 1, itemId: id });
        this.txt_name.text = String(config?.[ITEM.plainName] ?? '');
        const state = gd.linggentianmingData.getCanlockById(id);
        this.btn.visible = this.type === 0 && state < DONE;
        this.img_red.visible = this.type === 0 && state === READY;
        this.img_ylq.visible = state === DONE;
        this.img_light.visible = state === DONE;
    }
}

/** The same where destinies are only shown. */
export class LgLifeCellNoBtn extends LgLifeCell {
    protected override readonly type = 1;
}
