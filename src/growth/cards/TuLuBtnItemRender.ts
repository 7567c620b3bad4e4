import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

export interface CardGroup {
    group: number;
    name: string;
}

/** The tab of a group of cards. */
export class TuLuBtnItemRender extends skinned(ItemRendererBase<CardGroup>, 'TuLuButtonSkin') {
    protected override toInitUIInfo(): void {
        this.bindSubject(gd.tulu, gd.bag);
    }

    override update(id: number): void {
        if (id === Notif.monsterCardsChanged || id === Notif.bagChanged) this.redraw(this.toInitDataBase);
    }

    protected override toInitDataBase(): void {
        this.txt_name.text = this.data?.name ?? '';
        this.updateHint(this, this.data !== null && gd.tulu.checkCangBaoGeHint_group(this.data.group), 0, 2);
    }
}
