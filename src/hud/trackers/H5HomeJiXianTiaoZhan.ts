import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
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
        this.showDamage();
        this.txt_fight0.text = Html.numToWan3(gd.jixiantiaozhanData.jixianInfo?.dailyHurt.toNumber() ?? 0);
        clockLine(this, this.txt_time, closing(), { style: TIME, after: '副本已结束' });
    }

    override update(id: number): void {
        if (id === Notif.extremeDamageChanged) this.redraw(this.showDamage);
    }

    private showDamage(): void {
        this.txt_fight.text = Html.numToWan3(gd.jixiantiaozhanData.fightDamage?.toNumber() ?? 0);
    }
}
