import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Notif } from '#core/Notif';
import { ChuanqitafangModel } from '#net/messages/groups/ChuanqitafangModel';
import { DefencePanel } from './DefencePanel';

/** The setting of how many waves come. */
const WAVES = 43380;

/** How the defence with towers stands. */
export class ChuanqitafangPanel extends DefencePanel {
    override refr(): void {
        super.refr();
        this.bindSubject(gd.chuanqitafang);
        ChuanqitafangModel.ins().send1();
        this.showState();
    }

    override update(id: number): void {
        if (id === Notif.towerDefenceChanged) this.redraw(this.showState);
    }

    private showState(): void {
        const { chuanqitafangInfo: info } = gd.chuanqitafang;
        if (!info) return;
        this.followTime();
        this.showWave(info.wave, Number(globalText(WAVES)));
        this.label_enemy.text = info.monsterCount;
        this.label_jifen.text = info.scroe;
    }
}
