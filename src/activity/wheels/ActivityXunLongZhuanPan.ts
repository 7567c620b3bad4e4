/*
 * Adds points and a skip box to the wheel of `DialPage`, which handles the server's news, the
 * turning and the telling of the prize. The overrides here supply the buttons, the labels and the
 * checks before a draw, and `refr` reads the price of a turn from the activity's parameter.
 */
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import type { Control } from '#kit/Control';
import { skinned } from '#kit/skins/skinned';
import { DialPage } from './DialPage';

const [GROUND, WARNING] = [TextStyle.good, 49];

/** Digging for treasures earns the points that turn this wheel. */
export class ActivityXunLongZhuanPan extends skinned(DialPage, 'ActivityXunLongZhuanPanSkin') {
    /** How often all prizes come back, and the points of a turn. */
    private maxRefresh = 10;
    private jiFenCost = 100;

    override myCreated(): void {
        super.myCreated();
        this.check_skip.onChange(isSkipped => {
            gd.activity.XunLongZhuanPanTick = isSkipped;
        });
    }

    override refr(): void {
        super.refr();
        this.check_skip.selected = gd.activity.XunLongZhuanPanTick;
        const { param } = this.actMsg;
        // A parameter of "5&200" means 5 refreshes and 200 points a turn; a missing second part
        // becomes 0. Without a parameter the former values stay.
        if (param) [this.maxRefresh = 0, this.jiFenCost = 0] = String(param).split('&').map(Number);
        this.label_jiFenCost.text = this.jiFenCost;
        this.updateMessage();
        // `super.refr()` may already have drawn the label, but with the price from before the
        // parameter was read.
        this.updataLabel();
    }

    protected override get buttons(): readonly Control[] {
        return [this.btn_go, this.btn_draw];
    }

    protected override get isSkipped(): boolean {
        return gd.activity.XunLongZhuanPanTick;
    }

    protected override draw(): void {
        const { wheel } = this;
        if (!wheel) return;
        if (wheel.canDrawCount < 1) ncm.err(Lang.get('积分不足'));
        else if (this.rows.every(([key]) => wheel.alreadyExtractIndex.includes(key))) ncm.err(Lang.get('奖励已抽完'));
        else super.draw();
    }

    protected override updataLabel(): void {
        if (!this.wheel) return;
        const { canDrawCount, extraRechargeCount } = this.wheel;
        // The server sends whole turns and what is still lacking for the next one. With 2 turns, a
        // price of 100 and 30 lacking, the points are 200 + 70 = 270; with 100 lacking nothing is
        // added.
        const points = canDrawCount * this.jiFenCost + Math.max(0, this.jiFenCost - extraRechargeCount);
        this.label_jiFenNow.runs = Html.toEle(Html.str(points, getCol(points < this.jiFenCost ? WARNING : GROUND)));
        this.updateHint(this.btn_draw, canDrawCount > 0);
    }

    private updateMessage(): void {
        const styled = (text: string, style: number): string => Html.str(Lang.get(text), getCol(style));
        this.label_message.runs = Html.toEle(
            styled('活动期间', TextStyle.heading) +
                styled('龙脉宝地', GROUND) +
                Lang.get('消耗1挖宝神铲获得1积分,积分用于抽奖<br>获得全部奖励后，奖励重置') +
                styled(`(最多${this.maxRefresh}次)`, WARNING) +
                Lang.get(',积分活动结束后清除'),
        );
    }
}
