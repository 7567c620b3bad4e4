import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { DuplicateModel } from '#net/messages/groups/DuplicateModel';
import { ActivityPage } from '../../ActivityPage';
import { leaveActivities } from '../../framework/leaveActivities';
import { countText, SUMMON_NEWS } from './summons';

const RULES = 2686;
const TIME = TextStyle.good;

/** Bosses that players call: what they leave, and how many more may be called. */
export class ActivitySummonBoss extends skinned(ActivityPage, 'ActivitySummonBossSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addHelp(this.btn_help, RULES);
        this.addAutoEventListener(this.go, this.btn_go);
        this.addAutoEventListener(
            () => uim.show(UIType.SummonBossPanel, new UIData(undefined, this.actMsg.id)),
            this.btn_summon,
        );
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge);
        this.txt_desc.runs = Html.toEle(this.actMsg.description);
        this.showTimeLeft(this.txt_time, { prefixStyle: null, style: TIME });
        this.updateInfo();
        ActivityModel.ins().send294(this.actMsg.id); // answered by `summonBossChanged`
    }

    override update(id: number): void {
        if (SUMMON_NEWS.includes(id)) this.redraw(this.updateInfo);
    }

    updateInfo(): void {
        const { id, param } = this.actMsg;
        this.list_reward.items = BoxUtil.getItemOrBox(param);
        const left = (cm.xingyunboss[id]?.length ?? 0) - (gd.activity.summonBossInfo[id]?.alreadyCount ?? 0);
        this.txt_count.runs = Html.toEle(Lang.get('剩余挑战次数：') + countText(left));
    }

    private go(): void {
        DuplicateModel.ins().send2(Number.parseInt(String(this.actMsg.link), 10) || 0);
        leaveActivities();
    }
}
