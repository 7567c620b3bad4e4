import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { RechargeModel } from '#net/messages/groups/RechargeModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { ActivityPage } from '../../ActivityPage';
import { reachedDays, Status, stagesOf, statusOf, type TaskEntry } from './tasks';

const NEWS: readonly number[] = [
    Notif.millionRechargeChanged,
    Notif.dailyRechargeChanged,
    Notif.newDailyRechargeChanged,
];
const RULES = 2866;
/** Days that fill the bar, and its width. */
const [MONTH, BAR] = [30, 460];
const [CENTS, PRIVILEGE] = [100, 3];
const [OPEN, READY, TAKEN] = [0, 1, 2];

interface Gift {
    row: Row<'everydaypay'>;
    state: number;
}

/** A day of the month, with what it brings. */
class ActivityHeErRender1 extends skinned(ItemRendererBase<TaskEntry>, 'ActivityHeErSkin.list_task') {
    protected override toInitUIInfo(): void {
        this.isGrp.onTap(() => {
            if (this.data) ActivityModel.ins().send240(this.data.task.id, this.data.activityId);
        });
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const status = statusOf(this.data);
        this.list.items = BoxUtil.getEach(this.data.task.rate);
        this.txt_day.text = Lang.get('累充{0}天', this.data.task.day);
        this.img_finish.visible = status === Status.taken;
        this.img_red.visible = this.btn_get.visible = status === Status.ready;
    }
}

/** A gift for what is recharged today. */
class ActivityHeErRender2 extends skinned(ItemRendererBase<Gift>, 'ActivityHeErSkin.giftList') {
    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { row, state } = this.data;
        this.txt_name.text = row.money ? Lang.get('{0}元', row.money / CENTS) : Lang.get('免费');
        this.img_icon.source = `daily_charge_icon_${row.sequence}`;
        this.img_hint.visible = state === READY;
        this.img_finish.visible = state === TAKEN;
        this.img_tequan.visible = row.sequence === PRIVILEGE;
    }
}

/** Today's gifts, and a month of days with recharges that another activity counts. */
export class ActivityHeEr extends skinned(ActivityPage, 'ActivityHeErSkin') {
    private chosen = 0;

    override myCreated(): void {
        super.myCreated();
        this.proImg.mask = this.rect;
        this.list_task.itemRenderer = ActivityHeErRender1;
        this.giftList.itemRenderer = ActivityHeErRender2;
        this.hold(
            this.giftList.onItemTap((_gift, { index }) => {
                this.chosen = index;
                this.showGift();
            }),
        );
        this.addAutoEventListener(this.onGift, this.btn_buy);
        this.addAutoEventListener(() => uim.showOrHide(UIType.HelpDescPop, new UIData(RULES)), this.img_desc);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge);
        this.showAll();
        this.asks(this.ask);
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.showAll);
    }

    /** The activity with the tasks. */
    private get linked(): Row<'activitys'> | undefined {
        return cm.activitys[readNumbers(this.actMsg.showGroup)[0] ?? 0];
    }

    private ask(): void {
        if (this.linked) ActivityModel.ins().send239(this.linked.id);
    }

    private showAll(): void {
        const { linked } = this;
        if (linked) this.showMonth(linked.id);
        const gifts = Object.values(gd.recharge.dayPayRewardsNew).flatMap((gift): Gift[] => {
            const row = cm.everydaypay[gift.cfgId];
            return row ? [{ row, state: gift.state }] : [];
        });
        this.giftList.items = [READY, OPEN, TAKEN].flatMap(state => gifts.filter(gift => gift.state === state));
        this.txt_recharge.text = Lang.get('今日已充：{0}元', gd.recharge.dayTotalRecharge / CENTS);
        this.showGift();
    }

    private showMonth(activityId: number): void {
        const days = reachedDays(activityId);
        const shown = days > MONTH ? days % MONTH : days;
        this.txt_day.text = String(shown);
        this.rect.width = (BAR * shown) / MONTH;
        const record = gd.activity.millionRecords[activityId];
        if (!record) return;
        const tasks = stagesOf(activityId).find(([stage]) => stage === record.type)?.[1] ?? [];
        const entries = tasks.map((task): TaskEntry => ({ task, activityId }));
        this.list_task.items = [Status.ready, Status.open, Status.taken].flatMap(status =>
            entries.filter(entry => statusOf(entry) === status),
        );
    }

    private get gift(): Gift | undefined {
        return this.giftList.items.getItemAt(this.chosen) as Gift | undefined;
    }

    private showGift(): void {
        const { gift } = this;
        const state = gift?.state;
        this.giftList.selectedIndex = this.chosen;
        this.list_reward.items = BoxUtil.getItemOrBox(gift?.row.reward ?? '');
        this.img_finish.visible = state === TAKEN;
        this.btn_buy.visible = state === OPEN || state === READY;
        this.btn_buy.label = Lang.get(state === READY ? '立即领取' : '前往充值');
        this.updateHint(this.btn_buy, state === READY);
    }

    private onGift(): void {
        const { gift } = this;
        if (gift?.state === READY) RechargeModel.ins().send107(gift.row.id);
        else if (gift) Logic.openPay();
    }
}
