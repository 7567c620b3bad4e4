import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { RechargeModel } from '#net/messages/groups/RechargeModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { ActivityPage } from '../ActivityPage';

/** Rewards of a batch, and batches of a day. */
const [SIZE, BATCHES] = [5, 12];
const CENTS = 100;
const State = { open: 0, ready: 1, taken: 2 } as const;

interface Gift {
    cfg: Row<'dailypay'>;
    /** Its batch, from 1. */
    lunci: number;
}

/** No entry: the server says nothing of it. */
const stateOf = (id: number): number | undefined => gd.recharge.dayPayRewards.find(({ cfgId }) => cfgId === id)?.state;

class ActivityEveryDayRechargeRender extends skinned(ItemRendererBase<Gift>, 'ActivityEveryDayRechargeSkin.giftList') {
    protected override toInitUIInfo(): void {
        this.btn_buy.onTap(() => {
            if (!this.data) return;
            const { id } = this.data.cfg;
            if (stateOf(id) !== State.ready) return Logic.openPay();
            RechargeModel.ins().send5(id);
            gd.recharge.updateDayPayInfo();
        });
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { cfg, lunci } = this.data;
        const state = stateOf(cfg.id) ?? State.open;
        this.txt_name.text = cfg.showmoney ? Lang.get('本轮累充{0}元可获得', cfg.showmoney) : Lang.get('免费礼包');
        this.txt_lunci.text = Lang.get('第{0}轮', lunci);
        this.list_reward.items = BoxUtil.getItemOrBox(cfg.reward);
        this.btn_buy.visible = state !== State.taken;
        this.btn_buy.label = Lang.get(state === State.ready ? '立即领取' : '前往充值');
        this.img_hint.visible = state === State.ready;
        this.img_ysq.visible = state === State.taken;
    }
}

/** Gifts for what is recharged today, in batches: the next one appears when all of one is claimed. */
export class ActivityEveryDayRecharge extends skinned(ActivityPage, 'ActivityEveryDayRechargeSkin') {
    private startId = 0;

    override myCreated(): void {
        super.myCreated();
        this.giftList.itemRenderer = ActivityEveryDayRechargeRender;
        this.addAutoEventListener(this.showHelp, this.img_desc);
        this.addAutoEventListener(() => Logic.openPay(), this.btn_reward);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge);
        this.asks(() => RechargeModel.ins().send105(0)); // each day has gifts of its own
        this.updateGiftInfo();
    }

    override update(id: number): void {
        if (id === Notif.dailyRechargeChanged) this.redraw(this.updateGiftInfo);
    }

    /** Whether everything of the first batches was claimed. */
    private getRewardState(batches: number): boolean {
        const records = gd.recharge.dayPayRewards;
        const end = this.startId + SIZE * batches;
        return records.length > 0 && records.every(({ cfgId, state }) => cfgId >= end || state === State.taken);
    }

    private updateGiftInfo(): void {
        const { dayPayRewards, dayTotalRecharge } = gd.recharge;
        if (dayPayRewards.length === 0) return;
        this.startId = Math.min(...dayPayRewards.map(({ cfgId }) => cfgId));
        let batch = 1;
        while (batch < BATCHES && this.getRewardState(batch)) batch++;
        const gifts = Array.from({ length: SIZE * batch }, (_, at) => at).flatMap((at): Gift[] => {
            const cfg = cm.dailypay[this.startId + at];
            return cfg && stateOf(cfg.id) !== undefined ? [{ cfg, lunci: Math.floor(at / SIZE) + 1 }] : [];
        });
        const isTaken = ({ cfg }: Gift): boolean => stateOf(cfg.id) === State.taken;
        this.giftList.items = [...gifts.filter(gift => !isTaken(gift)), ...gifts.filter(isTaken)];
        this.txt_recharge.text = Lang.get('今日已充：{0}元', dayTotalRecharge / CENTS);
    }
}
