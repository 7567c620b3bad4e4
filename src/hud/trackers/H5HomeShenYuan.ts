/*
 * Shows the time left in the instance, the monsters left in the current wave, and the countdown or
 * outcome of the elite fight. Wave numbers come from gd.nest and are redrawn on its notice,
 * whereas the elite data sits in gd.arpgInst and is read again once a second. Drawing the wave
 * also draws the elite lines, so both agree after a notice.
 */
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

const [TIME, SECONDS] = [TextStyle.good, TextStyle.bad];
const HEADINGS: Readonly<Record<number, string>> = {
    160190: 'word_settlement_reward_4',
    160191: 'word_settlement_reward_5',
};
/** How the elite wave ended. */
const RESULTS = ['混沌邪气入侵', '未能清除混沌气息', '成功清除混沌气息'];
const RUNNING = 0;
const SECOND = 1000;

/** Follows the waves in the abyss, and the elite that must fall in time. */
export class H5HomeShenYuan extends skinned(UIBase, 'H5ShenYuanCtrlSkin') {
    override refr(): void {
        super.refr();
        this.bindSubject(gd.nest);
        const { cfgId } = gd.arpgInst;
        // A map without its own heading keeps the picture that is already set.
        this.img_bg.source = HEADINGS[cfgId] ?? this.img_bg.source;
        clockLine(this, this.txt_time, closing(), { before: '剩余时间:', style: TIME, after: '剩余时间:已结束' });
        this.showWave();
        this.every(SECOND, () => this.showElite());
    }

    override update(id: number): void {
        if (id === Notif.nestRunState) this.redraw(this.showWave);
    }

    private showWave(): void {
        const { progress } = gd.nest;
        if (!progress) return;
        const { wave, totalWave, totalCount, killCount } = progress;
        // With 20 monsters in the wave and 5 killed the line reads 15/20; the last wave names the
        // final boss instead of a count.
        this.txt_wave.text =
            wave === totalWave
                ? Lang.get('击败最终BOSS')
                : Lang.get('第{0}层怪物剩余：{1}/{2}', wave, totalCount - killCount, totalCount);
        this.showElite();
    }

    private showElite(): void {
        const { shenYuanTime: elite } = gd.arpgInst;
        this.txt_tips.text = elite ? Lang.get(RESULTS[elite.result] ?? '') : '';
        // endTime is in seconds and the server clock in milliseconds. An end at 1000 and a clock
        // of 940500 leave 59.5, shown as 60. Rounding up keeps a 1 on screen until the end is
        // reached; any result other than running clears the line.
        const left = elite?.result === RUNNING ? Math.ceil(elite.endTime - DateUtil.serverNow() / 1000) : 0;
        this.txt_elite.runs =
            left > 0
                ? [
                      { text: Lang.get('请在') },
                      { text: String(left), color: getCol(SECONDS) },
                      { text: Lang.get('秒内击杀精英') },
                  ]
                : [];
    }
}
