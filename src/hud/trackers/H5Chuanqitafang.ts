import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { ChuanqitafangModel } from '#net/messages/groups/ChuanqitafangModel';
import { UIBase } from '#ui/UIBase';

/** Follows what the player defends against the waves. */
export class H5Chuanqitafang extends skinned(UIBase, 'H5ChuanqitafangSkin') {
    override refr(): void {
        super.refr();
        this.bindSubject(gd.chuanqitafang);
        ChuanqitafangModel.ins().send1();
        this.showInfo();
    }

    override update(id: number): void {
        if (id === Notif.towerDefenceChanged) this.redraw(this.showInfo);
    }

    private showInfo(): void {
        const { chuanqitafangInfo: info } = gd.chuanqitafang;
        if (!info) return;
        this.label_guardLow.text = info.hp;
        this.label_wave.text = Lang.get('第{0}波', info.wave);
        this.label_monster.text = info.monsterCount;
    }
}
