import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { clockLine } from './clockLine';
import { closing } from './closing';

const WITHOUT_HINT = 160087;
const [TIME, WAVE] = [TextStyle.bad, TextStyle.good];

/** Follows the waves in the vault. */
export class H5CangJinGeCtrl extends skinned(UIBase, 'H5CangJinGeSkin') {
    override refr(): void {
        super.refr();
        this.bindSubject(gd.arpgInst);
        this.txt_3.text = Lang.get('击退全部怪物即可开启宝库');
        this.txt_3.visible = gd.arpgInst.cfgId !== WITHOUT_HINT;
        this.showWave();
        clockLine(this, this.txt_1, closing(), { before: '副本倒计时：', style: TIME, after: '副本已结束' });
    }

    override update(id: number): void {
        if (id === Notif.waveChanged) this.redraw(this.showWave);
    }

    private showWave(): void {
        const { cfgId, jianjiMonsterInfo } = gd.arpgInst;
        const waves = (cm.duplicate[cfgId]?.mWaveid ?? '').split('&').filter(Boolean).length;
        this.txt_2.runs = [
            { text: Lang.get('怪物波数：') },
            { text: `${(jianjiMonsterInfo?.monsterTimes ?? 0) + 1}/${waves}`, color: getCol(WAVE) },
        ];
    }
}
