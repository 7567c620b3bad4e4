/*
 * Shows a monster count for the current instance and a countdown to its end. `refr` binds to
 * `gd.arpgInst` and fills both; a later `waveChanged` redraws the count and leaves the clock as it
 * is.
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

/** Follows the challenge that sponsors may take on. */
export class H5ZanZhuBossCtrl extends skinned(UIBase, 'H5ZanZhuBossCtrlSkin') {
    override refr(): void {
        super.refr();
        this.bindSubject(gd.arpgInst);
        const { cfgId, createTime } = gd.arpgInst;
        this.showMonsters();
        // The end is reckoned from the start: a `createTime` of 1000 and a `totalTime` of 900 give
        // 1900. An instance without a row adds 0, so its end equals its start.
        clockLine(this, this.txt_time, closing(createTime + (cm.duplicate[cfgId]?.totalTime ?? 0)), {
            before: '副本倒计时：',
            style: TIME,
            after: '副本已结束',
        });
    }

    override update(id: number): void {
        if (id === Notif.waveChanged) this.redraw(this.showMonsters);
    }

    private showMonsters(): void {
        const { cfgId, jianjiMonsterInfo } = gd.arpgInst;
        const [left, count] = [jianjiMonsterInfo?.monsterCount ?? 1, cm.monsterWave[cfgId]?.count ?? 0];
        this.txt_bo.runs = [{ text: Lang.get('剩余怪物数量：') }, { text: `${left}/${count}`, color: getCol(COUNT) }];
    }
}
