import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { readCost } from '#core/text/lists';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { BagModel } from '#net/messages/groups/BagModel';

/** One thing that can be recycled: its name, a tick, and what it brings. */
export class RecycleTipsRender extends skinned(ItemRenderer<number>, 'RecycleTipsRenderSkin') {
    override createChildren(): void {
        super.createChildren();
        this.check.onChange(isOn => this.choose(isOn));
    }

    protected override dataChanged(): void {
        const id = this.data ?? 0;
        const row = cm.item[id];
        this.label.text = row?.[ITEM.name] ?? '';
        this.check.label = yieldOf(row?.[ITEM.recycling] ?? '');
        this.check.selected = gd.bag.recycleLog[id] === 1;
    }

    private choose(isOn: boolean): void {
        const id = this.data ?? 0;
        BagModel.ins().send36(id, 0, isOn);
        gd.bag.recycleLog[id] = Number(isOn);
        gd.bag.sendNotif(Notif.recycleItemsChanged, [id]);
    }
}

/** "金币*20  铁矿石*1  "; it ends before a thing that nobody knows. */
function yieldOf(recycling: string): string {
    const parts = readCost(recycling).map(({ id, count }) => ({ name: cm.item[id]?.[ITEM.name], count }));
    const unknown = parts.findIndex(({ name }) => name === undefined);
    return parts
        .slice(0, unknown < 0 ? parts.length : unknown)
        .map(({ name, count }) => `${name}*${count}  `)
        .join('');
}
