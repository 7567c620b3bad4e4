import { cm } from '#core/cm';
import { getConditionShow } from '#core/conditions/texts';
import { DateUtil } from '#core/DateUtil';
import { GridFactory } from '#core/GridFactory';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ResKind, ResUrl } from '#core/ResUrl';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ZhenyingluandouModel } from '#net/messages/groups/ZhenyingluandouModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { followFrom } from '#ui/travelFrom';
import { UIBase } from '#ui/UIBase';
import { eventsOf, nextEventOf, stateOf } from './eventsOf';

const CAMP_MELEE = 23;
const MOST_REWARDS = 3;
const MINUTE = 60_000;

interface DayEvent {
    cfg: Row<'dailyActivityShow'>;
    /** From 1, Monday, to 7. */
    day: number;
}

/** An event of the day: what it is, what it brings, and the way there while it runs. */
export class DailyActivityRender extends skinned(ItemRendererBase<DayEvent>, 'DailyActivityRenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn_go.onTap(() => this.go());
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { cfg, day } = this.data;
        this.img_icon.source = ResUrl.url(cfg.icon, ResKind.dailyActivity);
        this.txt_desc.runs = Html.toEle(cfg.descShow);
        const things = cfg.showReward.split('&').filter(Boolean).slice(0, MOST_REWARDS);
        this.list_item.items = things.map(id => GridFactory.createItemGridVo(Number(id), null, 1));
        const state = stateOf(cfg.activityId, day);
        this.img_wkq.visible = state === 'ahead';
        this.img_end.visible = state === 'over';
        this.btn_go.visible = state === 'running';
    }

    private go(): void {
        if (!this.data) return;
        const { activityId, links } = this.data.cfg;
        if (activityId === CAMP_MELEE) ZhenyingluandouModel.ins().send1();
        else followFrom(this, links);
    }
}

/** Why a weekday has no events for the player. */
function nothingOn(day: number): string {
    const next = nextEventOf(day);
    if (!next) return Lang.get('这一天没有定时活动，正好养精蓄锐。');
    const name = cm.dailyActivityTime[next.activityId]?.name ?? '';
    return Lang.get('这一天的活动尚未对你开放。\n{0}：{1}', name, getConditionShow(next.showConditions));
}

/** The events of a weekday, which is its `opd.data`. */
export class DailyActivityList extends skinned(UIBase, 'DailyActivityListSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_activity.itemRenderer = DailyActivityRender;
    }

    override refr(): void {
        super.refr();
        this.followTime();
    }

    /** Events begin and end at full minutes. */
    private followTime(): void {
        this.showEvents();
        this.later(MINUTE - (DateUtil.serverNow() % MINUTE), () => this.followTime());
    }

    private showEvents(): void {
        const day = Number(this.opd.data);
        const events = eventsOf(day);
        this.list_activity.items = events.map(cfg => ({ cfg, day }));
        this.grp_none.visible = events.length === 0;
        if (!events.length) this.txt_none.text = nothingOn(day);
    }
}
