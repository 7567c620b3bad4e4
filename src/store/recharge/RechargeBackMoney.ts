import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { isMiniGame, js_gameVars } from '#core/settings';
import { getCol } from '#core/text/getCol';
import { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { clock } from '#platform/clock';
import { PopUpBase } from '#ui/PopUpBase';
import { askRebate } from './rebate';

const PAUSE = 2000;
/** The service's answer when money has come back. */
const PAID_OUT = 1;
const PAID = 2889;
const TALISMANS = 2;
/** For each yuan: what comes back in all, and in each of three parts. */
const [WHOLE, ...PARTS] = [450, 120, 150, 180];
/** Below the host's own buttons. */
const GAP = 10;

/** Gives money of the test back to those who have paid it. */
export class RechargeBackMoney extends skinned(PopUpBase, 'RechargeBackMoneySkin') {
    private lastTime = Number.NEGATIVE_INFINITY;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.claim, this.btn_get);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge);
        this.updateInfo();
        this.updateReward();
    }

    override update(id: number): void {
        if (id === Notif.rechargeRebateChanged) this.redraw(this.updateInfo);
    }

    override onResize(width: number, height: number): void {
        super.onResize(width, height);
        const below = Number(js_gameVars.menuBtnBottom) || 0;
        if (isMiniGame() && this.y < below && below + GAP + this.height < height) this.y = below + GAP;
    }

    updateInfo(): void {
        const canClaim = gd.recharge.getRechargeBackHint();
        this.txt_desc.runs = Html.toEle(Lang.getId(PAID, this.paid));
        this.btn_get.visible = canClaim;
        this.updateHint(this.btn_get, canClaim);
    }

    updateReward(): void {
        this.item.data = GridFactory.createItemGridVo(TALISMANS, null, WHOLE * this.paid);
        PARTS.forEach((part, at) => {
            this.part(Label, `txt_${at + 1}`).text = `*${part * this.paid}`;
        });
    }

    private get paid(): number {
        return gd.recharge.rechargeBackInfo?.pay_amount ?? 0;
    }

    private claim(): void {
        if (clock.now - this.lastTime < PAUSE) return ncm.err(Lang.get('点击过于频繁，请稍后再试!'));
        this.lastTime = clock.now;
        askRebate('beta_test_rebate.php', ({ code, msg }) => {
            if (msg) ncm.err(msg, code === PAID_OUT ? getCol(TextStyle.good) : undefined);
            gd.recharge.getRechargeBackStatus();
        });
    }
}
