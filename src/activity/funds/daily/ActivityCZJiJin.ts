/*
 * Lists the days of a recharge fund and sends the claim of a day. `updateInfo` asks `currentDay`
 * for the one row that is next and derives the state of the others from their ids: lower ones are
 * claimed, higher ones are to come. The renderer turns that state into a button, a mark or a
 * message that says why the day has to wait.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { ActivityPage } from '../../ActivityPage';
import { currentDay } from './rechargeFund';

interface RechargeFundDay {
    actMsg: Row<'activitys'>;
    cfg: Row<'activityCZJiJin'>;
    /** 0: to come, 1: claimable, 2: claimed. */
    state: number;
    /**
     * True for the current row alone, when the fund runs and that row isn't claimable yet.
     */
    isTomorrow: boolean;
    /**
     * Holds for the fund as a whole, so it is the same in all rows.
     */
    isActive: boolean;
    roundDay: number;
}

/** A day of the fund. */
class ActivityCZJiJinRender extends skinned(ItemRendererBase<RechargeFundDay>, 'ActivityCZJiJinRenderSkin') {
    protected override toInitUIInfo(): void {
        // The button also shows on days that are reached but not next in order; a tap there
        // explains this and sends nothing.
        this.btn_get.onTap(() => {
            if (!this.data) return;
            const { actMsg, cfg, state } = this.data;
            if (state === 0) ncm.err(Lang.get('请按顺序领取'));
            else ActivityModel.ins().send188(actMsg.id, cfg.id);
        });
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { cfg, state } = this.data;
        const message = state === 0 ? this.messageOf(this.data) : '';
        this.label_day.text = Lang.get('{0}天', cfg.day);
        this.list.items = BoxUtil.getItemOrBox(cfg.reward);
        this.label_message.text = Lang.get(message);
        // No message means claimable, or reached but waiting for an earlier day. With row 2
        // claimable and `roundDay` 4, day 3 gets a button too, while day 5 gets the message.
        this.btn_get.visible = this.img_hint.visible = state !== 2 && !message;
        this.img_ylq.visible = state === 2;
    }

    /** Why a day can't be claimed yet; empty: it can, once those before it were. */
    private messageOf({ cfg, isTomorrow, isActive, roundDay }: RechargeFundDay): string {
        if (isTomorrow) return '明天可领取';
        if (!isActive) return '未激活';
        return cfg.day > roundDay ? '请先领取前一天奖励' : '';
    }
}

/** A fund that recharges open; its days are claimed one after the other. */
export class ActivityCZJiJin extends skinned(ActivityPage, 'ActivityCZJiJinSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list.itemRenderer = ActivityCZJiJinRender;
        this.addAutoEventListener(() => Logic.openPay(), this.btn_chongZhi);
    }

    override refr(): void {
        super.refr();
        this.updateInfo();
    }

    override update(id: number): void {
        if (id === Notif.rechargeFundChanged) this.redraw(this.updateInfo);
    }

    updateInfo(): void {
        const { actMsg } = this;
        const fund = gd.activity.getCZJiJinData(actMsg.id);
        const { roundDay } = fund;
        const { id: current, state } = currentDay(fund);
        // Both are 0 only before the fund is opened; then the way to recharge is shown instead.
        const isActive = roundDay !== 0 || state !== 0;
        this.label_yjh.visible = isActive;
        this.group_chongZhi.visible = !isActive;
        this.label_money.text = Lang.get('{0}元', fund.rechargeCount);
        // Rows of an activity can belong to several groups; the list shows the group of the
        // current row.
        const cycle = gd.activity.getCZJiJinConfig(actMsg.id, current)?.group;
        this.list.items = (cm.activityCZJiJin[actMsg.id] ?? [])
            .filter(({ group }) => group === cycle)
            .map((cfg): RechargeFundDay => {
                const isCurrent = cfg.id === current;
                // Needs ids that rise with the days. With row 2 current, state 0 and `roundDay` 2,
                // row 1 is claimed, row 2 says tomorrow, and day 3 asks for the day before it
                // first.
                return {
                    actMsg,
                    cfg,
                    isActive,
                    roundDay,
                    state: cfg.id < current ? 2 : isCurrent ? state : 0,
                    isTomorrow: isCurrent && state === 0 && roundDay > 0,
                };
            });
    }
}
