import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { clockLine } from './clockLine';
import { closing } from './closing';

const WITHOUT_BOSS = 3;
const FALLEN = 1;
const [DEAD, ALIVE, TIME] = [177, 174, TextStyle.bad];
const SHOWN = 3;

/** Follows an instance: its boss, what it brings and how long it stays open. */
export class H5DuplicateCtrl extends skinned(UIBase, 'H5DuplicateCtrlSkin') {
    override refr(): void {
        super.refr();
        this.bindSubject(gd.cangbaotu, gd.arpgInst);
        this.setinfo();
        const { cfgId, createTime } = gd.arpgInst;
        const end = createTime + (cm.duplicate[cfgId]?.totalTime ?? 0);
        const clock = { before: '剩余时间：', style: TIME, after: '副本已结束' };
        if (end > 0) clockLine(this, this.txt_time, closing(end), clock);
    }

    override update(): void {
        this.redraw(this.setinfo);
    }

    setinfo(): void {
        const row = cm.duplicate[gd.arpgInst.cfgId];
        this.txt_state.visible = gd.map.config?.cls !== WITHOUT_BOSS;
        if (!row) return;
        const isFallen = gd.cangbaotu.cbtBossState === FALLEN;
        this.txt_state.runs = [
            { text: Lang.get('BOSS状态：') },
            { text: Lang.get(isFallen ? '已击杀' : '未击杀'), color: getCol(isFallen ? DEAD : ALIVE) },
        ];
        this.list_reward.items = (BoxUtil.getBoxList(Number(row.showRewards)) ?? []).slice(0, SHOWN);
    }
}
