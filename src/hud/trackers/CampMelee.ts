import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { skinned } from '#kit/skins/skinned';
import { hasView } from '#ui/hasView';
import { UIBase } from '#ui/UIBase';
import { eventClock } from './eventClock';

const EVENT = 23;
const RULES = 2825;

/** Follows the melee of the camps; its two tabs differ in what they say, and the second one leads to the rankings. */
export abstract class CampMelee extends skinned(UIBase, 'H5ZhenYingLuanDouSkin') {
    protected abstract readonly text: number;

    override myCreated(): void {
        super.myCreated();
        this.addHelp(this.btn_help, RULES);
        for (const [uiType, button] of [
            [UIType.ZhenYingLuanDouRewardPop, this.btn_reward],
            [UIType.ZhenYingLuanDouTaskPop, this.btn_quest],
        ] as const) {
            this.addAutoEventListener(() => uim.showOrHide(uiType), button);
            button.visible = hasView(uiType);
        }
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.zhenYingLuanDou);
        this.label_desc.runs = Html.toEle(Lang.getId(this.text));
        eventClock(this, this.label_time, EVENT, { before: '活动倒计时:', after: '活动已结束' });
        this.showHint();
    }

    override update(id: number): void {
        if (id === Notif.meleeRewardsChanged || id === Notif.meleeCountersChanged) this.redraw(this.showHint);
    }

    private showHint(): void {
        this.updateHint(this.btn_quest, gd.zhenYingLuanDou.taskHint);
    }
}
