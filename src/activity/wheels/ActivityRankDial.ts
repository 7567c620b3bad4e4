import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import type { Control } from '#kit/Control';
import { skinned } from '#kit/skins/skinned';
import { LuckDialItem52 } from '#ui/slots/LuckDialItem52';
import { DialPage } from './DialPage';

const [CENTS, BAR] = [100, 254];
/** The kind of time that a row names itself. */
const FIXED_TIME = 3;

/** Points, earned by tiers of what is paid on a day, turn this wheel. */
export class ActivityRankDial extends skinned(DialPage, 'ActivityRankDialSkin') {
    protected override readonly cell = LuckDialItem52;
    /** Points left, and what the next turn takes; `undefined`: all was won. */
    private leftPoint = 0;
    private need: number | undefined;
    private isTimed = false;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => Logic.openPay(), this.btn_recharge);
    }

    protected override get buttons(): readonly Control[] {
        return [this.btn_go];
    }

    protected override get state(): In<4213> | undefined {
        return gd.activity.fuliWheelInfo2[this.actMsg.id];
    }

    protected override get rows(): [key: number, row: Row<'fuliwheelNew'>][] {
        const cells = cm.fuliwheelNew[this.actMsg.id]?.[this.state?.round ?? 0] ?? {};
        return Object.entries(cells).map(([key, row]) => [Number(key), row]);
    }

    /** Waits for the server, which names the last day. */
    protected override showTime(): void {
        this.isTimed = false;
        this.txt_time.text = '';
    }

    /** The wheel ends as its last day begins. */
    private showEnd({ endDay }: In<4213>): void {
        if (this.isTimed) return;
        this.isTimed = true;
        const fixOverTime = new Date(1000 * endDay.toNumber()).setHours(0, 0, 0, 0) / 1000;
        this.showTimeLeft(this.txt_time, {}, { ...this.actMsg, timeType: FIXED_TIME, fixOverTime });
    }

    protected override sectorOf({ thisIndex }: In<4213>): number {
        return thisIndex - 1;
    }

    protected override draw(): void {
        if (this.need === undefined) ncm.err(Lang.get('奖励已领完'));
        else if (this.leftPoint < this.need) ncm.err(Lang.get('积分不足'));
        else super.draw();
    }

    protected override updataLabel(): void {
        if (!this.state) return;
        this.showEnd(this.state);
        const { scores, alreadyExtractIndex } = this.state;
        const tiers = String(this.actMsg.remarks)
            .split('&')
            .map(tier => readNumbers(tier));
        const rows = [
            [this.img_bar1, this.txt_bar1, this.txt_rank1_1, this.txt_rank1_2],
            [this.img_bar2, this.txt_bar2, this.txt_rank2_1, this.txt_rank2_2],
            [this.img_bar3, this.txt_bar3, this.txt_rank3_1, this.txt_rank3_2],
        ] as const;
        let [earned, today] = [0, 0];
        for (const [at, [threshold = 0, points = 0, most = 0]] of tiers.entries()) {
            const score = scores.find(one => one?.index === at);
            const count = score?.count ?? 0;
            earned += count * points;
            if (count < most && !(score && DateUtil.judgeToday(score.lastGetTime.toNumber()))) today += points;
            const row = rows[at];
            if (!row) continue;
            const [bar, text, sum, worth] = row;
            bar.width = most ? (BAR * count) / most : 0;
            text.text = `${count} /${most}`;
            sum.text = threshold / CENTS;
            worth.text = points;
        }
        const costs = readNumbers(String(this.actMsg.param));
        const drawn = alreadyExtractIndex.length;
        this.leftPoint = earned - costs.slice(0, drawn).reduce((sum, cost) => sum + cost, 0);
        this.need = costs[drawn] || undefined;
        this.txt_num1.text = today;
        this.txt_num2.text = this.leftPoint;
        this.txt_num3.text = earned;
        this.txt_num4.text = `${gd.recharge.dayTotalRechargeNew / CENTS}${Lang.get('元')}`;
        this.txt_desc.runs = Html.toEle(this.actMsg.description);
        const isEnough = this.leftPoint >= (this.need ?? 0);
        const cost = Html.str(this.need ?? 0, getCol(isEnough ? TextStyle.good : TextStyle.bad));
        this.txt_cost.runs = Html.toEle(this.need ? Lang.get('本次消耗:') + cost + Lang.get('积分') : '');
        this.updateHint(this.btn_go, this.need !== undefined && isEnough);
    }
}
