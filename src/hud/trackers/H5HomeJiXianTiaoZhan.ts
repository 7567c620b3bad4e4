import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { JixiantiaozhanModel } from '#net/messages/groups/JixiantiaozhanModel';
import { UIBase } from '#ui/UIBase';
import { clockLine } from './clockLine';
import { closing } from './closing';

const TIME = 246;

/** Follows how hard the player strikes in the extreme challenge. */
export class H5HomeJiXianTiaoZhan extends skinned(UIBase, 'H5HomeJiXianTiaoZhanSkin') {
    override refr(): void {
        super.refr();
        this.bindSubject(gd.arpgInst, gd.boss, gd.jixiantiaozhanData);
        const { cfgId } = gd.arpgInst;
        const wave = cm.monsterWave[Number(cm.duplicate[cfgId]?.mWaveid ?? 0)];
        this.txt_name.text = cm.getMonsterConfig(wave?.mid ?? 0)?.name ?? '';
        JixiantiaozhanModel.ins().send1(); // who comes back into the game knows nothing yet
        this.showDamage();
        clockLine(this, this.txt_time, closing(), { style: TIME, after: '副本已结束' });
    }

    override update(id: number): void {
        if (id === Notif.extremeDamageChanged || id === Notif.extremeRecordChanged) this.redraw(this.showDamage);
    }

    private showDamage(): void {
        const { fightDamage, jixianInfo } = gd.jixiantiaozhanData;
        this.txt_fight.text = Html.numToWan3(fightDamage?.toNumber() ?? 0);
        this.txt_fight0.text = Html.numToWan3(jixianInfo?.dailyHurt.toNumber() ?? 0);
    }
}
