import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { UIMonsterAnimation } from '#ui/previews/UIMonsterAnimation';
import { DirectionType } from '#world/map/DirectionType';
import { ActivityPage } from '../../ActivityPage';
import { followLink } from '../../goals/followLink';

const TIME = TextStyle.good;
/** How long after a boss is due the server is asked for it. */
const ASK_AFTER = 5000;

type Step = 'hunt' | 'claim' | 'done';
const LABELS: Readonly<Record<Step, string>> = { hunt: '前往击杀', claim: '领取奖励', done: '已领取' };

/** A boss that is somewhere in the land; whoever has felled it claims a reward. */
export class ActivityLuckyBoss extends skinned(ActivityPage, 'ActivityLuckyBossSkin') {
    private step: Step = 'hunt';
    private boss: UIMonsterAnimation | null = null;
    private shownBoss = 0;
    private stopCounting = (): void => {};

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.act, this.btn_get);
    }

    override refr(): void {
        super.refr();
        this.showTimeLeft(this.txt_time, { prefixStyle: null, style: TIME });
        this.txt_desc.runs = Html.toEle(this.actMsg.description);
        this.updateInfo();
    }

    override update(id: number): void {
        if (id === Notif.luckyBossChanged) this.redraw(this.updateInfo);
    }

    override dispose(): void {
        this.boss?.dispose();
        super.dispose();
    }

    updateInfo(): void {
        const told = gd.activity.luckyBossInfo;
        if (told?.activityId !== this.actMsg.id) return;
        const { reward, nextTime, myKill, received, monsterId, haveCount } = told;
        this.list_reward.items = reward.flatMap(one => (one ? BoxUtil.getItemOrBox(`${one.key}#${one.value}`) : []));
        this.txt_tips.visible = reward.length === 0;
        this.checkTime2(nextTime);
        this.step = myKill === 0 ? 'hunt' : received === 0 ? 'claim' : 'done';
        this.btn_get.label = Lang.get(LABELS[this.step]);
        this.btn_get.enabled = monsterId > 0 && haveCount > 0 && this.step !== 'done';
        this.updateHint(this.btn_get, this.step === 'claim');
        this.txt_count.text = Lang.get('剩余次数：{0}', haveCount);
        this.txt_name.text = monsterId ? (cm.getMonsterConfig(monsterId)?.name ?? '') : '';
        this.img_name.visible = monsterId > 0;
        this.showBoss(monsterId);
    }

    private showBoss(monsterId: number): void {
        if (this.shownBoss === monsterId) return;
        this.shownBoss = monsterId;
        this.boss ??= new UIMonsterAnimation();
        if (monsterId) this.boss.init(this.grp_boss, monsterId, undefined, DirectionType.DOWN);
        else this.boss.dispose();
    }

    /** Counts down to the next boss, and asks for it when it is due. */
    private checkTime2(nextTime: number): void {
        this.stopCounting();
        this.txt_next.text = '';
        if (nextTime <= 0) return;
        let stopAsking = (): void => {}; // a boss that is due already is asked for at once
        const stopClock = this.countDown(
            nextTime,
            left => {
                const text = left
                    ? Html.str(DateUtil.getLeftTimeStr3(left), getCol(TIME))
                    : Html.str(Lang.get('已刷新'), getCol(TIME));
                this.txt_next.runs = Html.toEle(Lang.get('刷新倒计时：') + text);
            },
            () => {
                stopAsking = this.later(ASK_AFTER, () => ActivityModel.ins().send261(this.actMsg.id));
            },
        );
        this.stopCounting = () => {
            stopClock();
            stopAsking();
        };
    }

    private act(): void {
        if (this.step === 'hunt') followLink(this.actMsg.link);
        else if (this.step === 'claim') ActivityModel.ins().send260(this.actMsg.id);
    }
}
