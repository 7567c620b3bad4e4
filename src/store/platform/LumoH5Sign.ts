import { BoxUtil } from '#core/BoxUtil';
import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { canSignIn } from '#core/redDots/rules';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { SigninModel } from '#net/messages/groups/SigninModel';
import { AlertDialog } from '#ui/alerts/AlertDialog';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { UIBase } from '#ui/UIBase';

const Sign = { today: 1, missed: 2 } as const;
export const DayState = { open: 0, signed: 1, missed: 3 } as const;

interface Day {
    row: Row<'yueduqiandao'>;
    signState: number;
}

/** One day of the calendar. */
export class SignItemRender extends skinned(ItemRendererBase<Day>, 'SignItemRenderSkin') {
    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { row, signState } = this.data;
        this.list.items = BoxUtil.getEach(row.getItem);
        this.txt_day.text = Lang.get('第{0}天', row.day);
        this.img_signed.visible = signState === DayState.signed;
        this.img_missed.visible = signState === DayState.missed;
    }
}

/** The month's calendar: each day brings something, and missed days can be made up for. */
export class LumoH5Sign extends skinned(UIBase, 'LumoH5SignSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_day.itemRenderer = SignItemRender;
        this.addAutoEventListener(() => SigninModel.ins().send1(Sign.today), this.btn_sign);
        this.addAutoEventListener(this.askMissed, this.btn_missed);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.operData);
        this.asks(() => SigninModel.ins().send3());
        this.fill();
    }

    override update(id: number): void {
        if (id === Notif.signInChanged) this.redraw(this.fill);
    }

    private fill(): void {
        const { signInfo } = gd.operData;
        this.btn_sign.visible = this.btn_missed.visible = false;
        if (!signInfo) return;
        const date = new Date(DateUtil.serverNow());
        const today = date.getDate();
        const { dayNum, signInBean } = signInfo;
        const isSigned = !canSignIn();
        const stateOf = ({ id, day }: Row<'yueduqiandao'>): number => {
            const isNext = day === dayNum + 1 && (!isSigned || dayNum === 0);
            if (isNext || day > today) return DayState.open;
            return signInBean.some(sign => sign?.configId === id) ? DayState.signed : DayState.missed;
        };
        this.list_day.items = Object.values(cm.yueduqiandao).map((row): Day => ({ row, signState: stateOf(row) }));
        this.txt_title.text = Lang.get('{0}年{1}月签到', date.getFullYear(), date.getMonth() + 1);
        this.txt_count.text = Lang.get('本月已签到{0}天', dayNum);
        this.btn_sign.visible = !isSigned;
        this.btn_missed.visible = isSigned;
        this.updateHint(this.btn_sign, !isSigned);
        this.addCost(this.gp_cost, isSigned ? this.price : null);
    }

    /** What a missed day costs. */
    private get price(): string {
        return Object.values(cm.yueduqiandao).at(-1)?.pay ?? '';
    }

    private askMissed(): void {
        const [price] = readCost(this.price);
        const text = Lang.get('是否消耗{0}灵符,进行1次补签', price?.count ?? 0);
        const answered = (answer: number): void => {
            if (AlertDialog.isAgreed(answer)) SigninModel.ins().send1(Sign.missed);
        };
        AlertDialog.showAlert(text, '提示', ['否', '是'], new CallBack3(answered));
    }
}
