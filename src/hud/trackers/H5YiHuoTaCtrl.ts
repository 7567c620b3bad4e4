/*
 * Shows two things about the current instance: a `current/total` count of bosses, and a countdown
 * to its end. `refr` binds the panel to `gd.arpgInst` and fills both lines. After that a
 * `waveChanged` notice redraws the count alone; the clock line is set up in `refr` and not touched
 * by notices.
 */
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

const [COUNT, TIME] = [TextStyle.good, TextStyle.bad];

/** Follows the tower of strange fire: which of its bosses is next, and the time. */
export class H5YiHuoTaCtrl extends skinned(UIBase, 'H5YiHuoTaSkin') {
    override refr(): void {
        super.refr();
        this.bindSubject(gd.arpgInst);
        this.showBosses();
        clockLine(this, this.txt_2, closing(), { before: '副本倒计时：', style: TIME, after: '副本已结束' });
    }

    override update(id: number): void {
        if (id === Notif.waveChanged) this.redraw(this.showBosses);
    }

    private showBosses(): void {
        const { cfgId, jianjiMonsterInfo } = gd.arpgInst;
        // Blank pieces are dropped before counting, so a stray `&` adds no boss: '1&2&3' and
        // '1&2&3&' both give 3.
        const bosses = (cm.duplicate[cfgId]?.mWaveid ?? '').split('&').filter(Boolean).length;
        const text = `${jianjiMonsterInfo?.monsterCount ?? 1}/${bosses}`;
        this.txt_1.runs = [{ text: Lang.get('BOSS数量：') }, { text, color: getCol(COUNT) }];
    }
}
