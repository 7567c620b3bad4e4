import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { clockLine } from './clockLine';
import { closing } from './closing';

const [PRIZE, TIME] = [TextStyle.good, TextStyle.bad];
/** Seconds until the first guards stand there. */
const ARRIVAL = 10;
const GUARDS = 50;
const WAVES = 3;
const NEXT_WAVE = ['', '第二波怪即将刷新', '第三波怪即将刷新'];

/** Follows the guards of straw, wave by wave. */
export class H5JianJiCtrl extends skinned(UIBase, 'H5PigGiftCtrlSkin') {
    override refr(): void {
        super.refr();
        this.bindSubject(gd.arpgInst);
        const { createTime, endTime } = gd.arpgInst;
        const clock = { before: '副本倒计时：', style: TIME, after: '副本已结束' };
        if (endTime > 0) clockLine(this, this.txt_time, closing(), clock);
        this.txt_get.runs = [
            { text: Lang.get('可获得：') },
            { text: Lang.get('金刚石和真充红包'), color: getCol(PRIZE) },
        ];
        this.img_tips.visible = false;
        this.countDown(
            createTime + ARRIVAL,
            left => {
                this.grp.visible = false;
                this.txt_time2.visible = true;
                this.txt_time2.text = Lang.get('稻草守卫即将出现：{0}', left);
            },
            () => {
                this.grp.visible = true;
                this.txt_time2.visible = false;
                this.showWave();
            },
        );
        this.showCounts();
    }

    override update(id: number): void {
        if (id === Notif.waveChanged) this.redraw(this.showWave);
    }

    private showCounts(): void {
        const { jianjiMonsterInfo: info } = gd.arpgInst;
        if (!info) return;
        this.txt_num.runs = [
            { text: Lang.get('稻草守卫数量：') },
            { text: `${info.monsterCount}/${GUARDS}`, color: getCol(TIME) },
        ];
        this.txt_wave.text = Lang.get('怪物波数：{0}/{1}', info.monsterTimes, WAVES);
    }

    /** Between two waves it tells of the next one. */
    private showWave(): void {
        const { createTime, jianjiMonsterInfo: info } = gd.arpgInst;
        this.showCounts();
        if (!info || DateUtil.serverNow() / 1000 < createTime + ARRIVAL) return;
        const isCleared = info.monsterCount <= 0;
        const next = NEXT_WAVE[info.monsterTimes];
        this.grp.visible = !isCleared;
        this.txt_time2.visible = isCleared && Boolean(next);
        if (next) this.txt_time2.text = Lang.get(next);
        this.img_tips.visible = isCleared && info.monsterTimes >= WAVES;
    }
}
