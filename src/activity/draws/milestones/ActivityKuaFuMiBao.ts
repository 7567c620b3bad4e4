/*
 * Shows rewards for numbers of hunts, with a bar that fills as the count rises. The page joins
 * configured steps with the activity's record and gives one array to two lists, the rewards and
 * the numbers along the bar. A tap on a reward sends a request, and huntMilestonesChanged then
 * rebuilds both lists, the count and the bar from the stored record.
 */
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { ActivityPage } from '../../ActivityPage';
import { followLink } from '../../goals/followLink';
import { showMilestone } from '../showMilestone';
import { isTaken } from './takenSteps';

/**
 * Row ids in treasuryCountCfg; an id without a row is left out of the lists.
 */
const STEPS = [1, 2, 3, 4, 5, 6, 7, 8, 9];
/** Counts that end the bar's segments. */
const SEGMENTS = [50, 100, 200, 300, 500, 750, 1000, 2000];
/**
 * The bar's full width, and the width of its last segment, which is slightly less than the 57.625
 * of an even share.
 */
const [LENGTH, LAST] = [461, 57];
/** Where the player hunts. */
const HUNT = { group: 3, activity: 37 };

/**
 * What a cell needs to draw itself and to claim: the record is shared by the steps, and undefined
 * counts as no hunts and nothing taken.
 */
interface Step {
    config: Row<'treasuryCountCfg'>;
    msg: Row<'activitys'>;
    record: In<4203> | undefined;
}

/** How much of the bar so many hunts fill. */
export function barOf(count: number): number {
    // A count equal to a segment's end still belongs to that segment and fills it. Anything above
    // the last end gives the full bar.
    const at = SEGMENTS.findIndex(end => count <= end);
    if (at < 0) return LENGTH;
    const [from, to, width] = [SEGMENTS[at - 1] ?? 0, SEGMENTS[at] ?? 0, LENGTH / SEGMENTS.length];
    // Measured back from the right end: 1500 lies halfway between 1000 and 2000, so the width is
    // 461 - 57 / 2 = 432.5.
    if (at === SEGMENTS.length - 1) return LENGTH - (LAST * (to - count)) / (to - from);
    // Segments are equally wide though their counts differ: 150 is halfway through the third, so
    // the width is 57.625 * 2.5, about 144.
    return width * (at + (count - from) / (to - from));
}

class ActivityKuaFuMiBaoRender extends skinned(ItemRendererBase<Step>, 'ActivityKuaFuMiBaoRenderSkin') {
    protected override toInitUIInfo(): void {
        // The step is named by its number of hunts, not by its row id, just as in the record's
        // entries that isTaken reads.
        this.onTap(() => this.data && ActivityModel.ins().send202(this.data.msg.id, this.data.config.times));
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { config, record } = this.data;
        const isReached = (record?.times ?? 0) >= config.times;
        const isPaid = record !== undefined && isTaken(record, config.times);
        showMilestone(this.grp_item, this.img_ylq, { reward: config.items, isReached, isTaken: isPaid });
    }
}

class StepCount extends skinned(ItemRendererBase<Step>, 'ActivityKuaFuMiBaoSkin.list_times') {
    protected override toInitDataBase(): void {
        this.txt_times.text = this.data?.config.times ?? '';
    }
}

/** Rewards for so many hunts, along a bar. */
export class ActivityKuaFuMiBao extends skinned(ActivityPage, 'ActivityKuaFuMiBaoSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = ActivityKuaFuMiBaoRender;
        this.list_times.itemRenderer = StepCount;
        const { group, activity } = HUNT;
        // The hunt's own activity takes precedence over the link. In refr the button is hidden
        // when neither exists, so the two conditions must change together.
        this.addAutoEventListener(() => {
            if (cm.activitys[activity]) uim.show(UIType.ActivityPop, new UIData(undefined, group, activity));
            else followLink(this.actMsg.link);
        }, this.btn_lq);
    }

    override refr(): void {
        super.refr();
        this.txt_info.runs = Html.toEle(this.actMsg.description);
        this.btn_lq.visible = Boolean(cm.activitys[HUNT.activity] || this.actMsg.link);
        this.showPeriod(this.txt_time);
        this.showTimeLeft(this.txt_time, { prefix: '活动剩余时间：' });
        ActivityModel.ins().send3(this.actMsg.group);
        this.showSteps();
    }

    override update(id: number): void {
        if (id === Notif.huntMilestonesChanged) this.redraw(this.showSteps);
    }

    private showSteps(): void {
        const { actMsg: msg } = this;
        // the last record may be that of another activity
        const record = gd.activity.mibaoDic[msg.id] ?? gd.activity.miBaoHaoLi ?? undefined;
        const count = record?.times ?? 0;
        // Sharing one array keeps the numbers along the bar in the same order as the rewards.
        this.list_item.items = this.list_times.items = STEPS.flatMap((id): Step[] => {
            const config = cm.treasuryCountCfg[id];
            return config ? [{ config, msg, record }] : [];
        });
        this.txt_count.text = Lang.get('已寻宝{0}次', count);
        this.rect_bar.width = barOf(count);
    }
}
