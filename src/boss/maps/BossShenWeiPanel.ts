import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { Category } from '../model/bossRows';
import { firstNumber } from '../model/monsters';
import { BossHeadPanel } from './BossHeadPanel';
import { BossShenWeiMapBtn } from './BossShenWeiMapBtn';

/** The setting with the hours in which the bosses can be fought: "first#last minute of the day". */
const HOURS = 43019;
const MINUTE = 60_000;
/** The kind under which the server counts the rewards. */
const REWARDS = 16;

const timeText = (minutes: number): string => `${Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`;

/** Bosses of divine might. */
export class BossShenWeiPanel extends skinned(BossHeadPanel, 'BossShenWeiPanelSkin') {
    protected override readonly type1 = Category.hidden;
    protected override readonly mapButton = BossShenWeiMapBtn;

    override refr(): void {
        super.refr();
        this.updateRewardCount();
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.goalVipChanged || id === Notif.bossOwnershipChanged) this.redraw(this.updateRewardCount);
        else super.update(id, data);
    }

    override updateInfo(): void {
        super.updateInfo();
        this.img_level.source = `word_shenweilevel_${this.mapIndex + 1}`;
        this.img_bg.source = `bg_shenweiboss_${this.headIndex + 1}`;
        this.txt_name.text = cm.getMonsterConfig(firstNumber(this.chosen?.showid))?.name ?? '';
        this.label_openTime.text = Lang.get('开启时间：{0}', this.hours);
    }

    updateRewardCount(): void {
        const left = gd.boss.bossnum[REWARDS]?.affiliationCount ?? 0;
        const { lv } = gd.goalVipData;
        const bonus = lv > 0 ? (cm.killVip[lv]?.bosstimes ?? 0) : 0;
        this.label_rewardCount.text =
            Lang.get('今日剩余奖励次数：{0}', left) + (bonus > 0 ? Lang.get('（法器额外次数+{0}）', bonus) : '');
    }

    protected override go(): void {
        if (!Logic.checkCondition(this.map?.condition)) ncm.err(Lang.get('条件不满足'));
        else if (!this.checkTime()) ncm.err(Lang.get('每日开启时间：{0}', this.hours));
        else super.go();
    }

    private get hours(): string {
        return readNumbers(globalText(HOURS)).map(timeText).join('-');
    }

    private checkTime(): boolean {
        const [from = 0, to = 0] = readNumbers(globalText(HOURS));
        const time = DateUtil.serverNow() - gd.serv.curZeroTime;
        return time >= from * MINUTE && time <= to * MINUTE;
    }
}
