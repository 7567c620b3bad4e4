import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { NpcDialogManager } from '#ui/npc/NpcDialogManager';
import { UIBase } from '#ui/UIBase';
import { JiuTianEnum, YulanType } from '../rankings/previews';
import { clockLine } from './clockLine';
import { eventClock } from './eventClock';

const [EVENT, RULES, TALK] = [17, 2753, 26];
/** The map before the first floor. */
const BELOW = 171000;
/** The guardians and what they are. */
const GUARDIANS = { 260009: '【曹魏】守将', 260010: '【曹魏】牙将' } as const;

/** Follows the player through the nine heavens. */
export class H5HomeJiuTian extends skinned(UIBase, 'H5HomeJiuTianSkin') {
    private stopClocks: readonly (() => void)[] = [];

    override myCreated(): void {
        super.myCreated();
        this.addHelp(this.btn_desc, RULES);
        const preview = (): unknown => uim.showOrHide(UIType.YulanCommonDialog, new UIData(YulanType.jiutian));
        this.addAutoEventListener(preview, this.img_yulan);
        this.addAutoEventListener(() => {
            const npc = cm.npc[this.floor()?.npcid ?? 0];
            if (npc) NpcDialogManager.Instance.showTips(TALK, npc);
        }, this.txt_link);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.jiutian);
        eventClock(this, this.txt_time, EVENT);
        this.showFloor();
        this.showGuardians();
    }

    override update(id: number): void {
        if (id === Notif.nineHeavensState) this.redraw(this.showFloor);
        else if (id === Notif.nineHeavensMonsters) this.redraw(this.showGuardians);
    }

    private floor(above = 0) {
        return cm.jiutian[JiuTianEnum.jiFen]?.[gd.map.curMapId - BELOW + above];
    }

    private showFloor(): void {
        const { jiFen } = gd.jiutian.jiuTianInfo;
        const [floor, next] = [this.floor(), this.floor(1)];
        this.txt_jifen.runs = [
            { text: Lang.get('我的积分：') },
            { text: String(jiFen), color: getCol(TextStyle.good) },
        ];
        this.txt_cur.text = `${Lang.get('当前层数：')}${floor?.num ?? 0}`;
        this.txt_link.visible = Boolean(floor?.pos);
        this.txt_link.runs = [{ text: floor?.pos ?? '', color: getCol(TextStyle.good), underline: true }];
        const [text, style] = next?.num
            ? [`${jiFen}/${next.param}`, jiFen >= next.param ? TextStyle.good : TextStyle.bad]
            : [Lang.get('最高层'), TextStyle.good];
        this.txt_next.runs = [{ text: Lang.get('下层积分：') }, { text, color: getCol(style) }];
    }

    private showGuardians(): void {
        for (const stop of this.stopClocks) stop();
        const { jiuTianMonsterInfo, monstersToldAt } = gd.jiutian;
        this.stopClocks = jiuTianMonsterInfo.flatMap(guardian => {
            const title = GUARDIANS[guardian?.mcid as keyof typeof GUARDIANS];
            if (!guardian || !title) return [];
            const { mcid, time, exit } = guardian;
            const label = title === GUARDIANS[260009] ? this.txt_time4 : this.txt_time5;
            const before = `${Lang.get(title)}${cm.getMonsterConfig(mcid)?.name ?? ''} `;
            const say = (isBack: boolean): void => {
                const [state, style] = isBack ? ['已复活', TextStyle.good] : ['已击杀', TextStyle.bad];
                label.runs = [{ text: before }, { text: Lang.get(state), color: getCol(style) }];
            };
            if (time) {
                const clock = { before, style: TextStyle.good, after: '', ended: () => say(true) };
                return clockLine(this, label, monstersToldAt + time, clock);
            }
            say(Boolean(exit));
            return [];
        });
    }
}
