import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { columns } from '#kit/lists/layouts';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { HuntModel } from '#net/messages/groups/HuntModel';
import { ActivityPage } from '../ActivityPage';
import { followLink } from '../goals/followLink';
import { ActivityLuckyCjRender } from './ActivityLuckyCjRender';

const BAR = 461;
/** The bar as it is shown, and a milestone, whose middle stands at the bar's part. */
const [SHOWN, MILESTONE] = [820, 84];
const NEWS: readonly number[] = [
    Notif.luckyHuntCountChanged,
    Notif.redDotsChanged,
    Notif.ringHuntCountsChanged,
    Notif.huntCountClaimsChanged,
];

/** Rewards for so many hunts of another activity. */
export class ActivityLuckyChouJiang extends skinned(ActivityPage, 'ActivityLuckyChouJiangSkin') {
    override myCreated(): void {
        super.myCreated();
        this.itemContainer.itemRenderer = ActivityLuckyCjRender;
        this.addAutoEventListener(() => followLink(this.actMsg.link), this.btn_lq);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.xunbao, gd.angler, gd.store, gd.serv);
        const { hunt } = this;
        if (hunt) {
            ActivityModel.ins().send211(hunt.id); // answered by `huntCountClaimsChanged`
            HuntModel.ins().send33(hunt.id); // answered by `luckyHuntCountChanged`
            this.showTimeLeft(this.txt_time, { prefix: '活动剩余时间：' }, hunt);
        }
        this.updateInfo();
        this.txt_info.text = Lang.get('说明：幸运抽奖活动内达到一定寻宝次数可获得额外奖励');
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.updateInfo);
    }

    private get hunt(): Row<'activitys'> | undefined {
        return cm.activitys[Number(this.actMsg.param)];
    }

    private updateInfo(): void {
        const { id = 0 } = this.hunt ?? {};
        const hunts = gd.xunbao.mibaoNewCount[id] ?? 0;
        const taken = gd.activity.huntPointRewardMessage[id]?.rewardList ?? [];
        const rows = Object.values(cm.countTreasure)
            .filter(({ activityId }) => activityId === id)
            .sort((a, b) => a.index - b.index);
        this.itemContainer.layout = columns({ gap: SHOWN / Math.max(1, rows.length - 1) - MILESTONE });
        this.itemContainer.items = rows.map(countcfg => ({
            countcfg,
            isReached: hunts >= countcfg.count,
            isTaken: taken.includes(countcfg.id),
        }));
        this.img_bar.width = barOf(
            hunts,
            rows.map(({ count }) => count),
        );
        this.txt_count.text = Lang.get('已抽奖{0}次', hunts);
    }
}

/** Each gap between two milestones takes as much of the bar, however wide it is. */
export function barOf(hunts: number, counts: readonly number[]): number {
    const gaps = counts.slice(1).map((upper, at) => {
        const lower = counts[at] ?? 0;
        return Math.max(0, Math.min(1, (hunts - lower) / (upper - lower || 1)));
    });
    return gaps.length ? (BAR / gaps.length) * gaps.reduce((sum, part) => sum + part, 0) : 0;
}
