import type { ItemGridData } from '#core/grids/ItemGridData';
import { Lang } from '#core/Lang';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

export interface Chest {
    /** The victory of the day that opens it. */
    number: number;
    item: ItemGridData | undefined;
    state: 'locked' | 'ready' | 'taken';
}

/** A chest for the first, second or third victory of a day. */
export class XiuLuoZhanChangPanelItem extends skinned(ItemRendererBase<Chest>, 'XiuLuoZhanChangPanelSkin.list_chest') {
    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const isReady = data.state === 'ready';
        this.item.data = data.item ?? null;
        // a ready chest is taken by a tap, all others show what is in them
        this.item.touchEnabled = this.item.touchChildren = !isReady;
        this.txt_win.text = Lang.get(isReady ? '点击领取' : '今日{0}胜', data.number);
        this.img_ylq.visible = data.state === 'taken';
        this.img_glow.visible = isReady;
        this.updateHint(this.item, isReady, 50, 0);
    }
}
