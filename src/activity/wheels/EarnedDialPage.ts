/*
 * Shows how many draws the player has and what is still to be recharged for the next one, on top
 * of `DialPage`. The numbers come from `wheel`; a subclass can override `unit` to change the name
 * and scale of the missing amount.
 */
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import type { Button } from '#kit/Button';
import type { Control } from '#kit/Control';
import type { Label } from '#kit/Label';
import { needs } from '#kit/skins/skinned';
import { DialPage } from './DialPage';

interface Parts {
    btn_go: Button;
    /** Draws left, and how to earn the next one. */
    txt_num: Label;
    txt_desc: Label;
    btn_recharge: Button;
}

const THANKS = TextStyle.good;

/** A wheel whose turns are earned by recharging. */
export abstract class EarnedDialPage extends needs<Parts>()(DialPage) {
    /** What is missing for the next turn, as the server counts it. */
    protected readonly unit: { name: string; count: number } = { name: '灵符', count: 1 };

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => Logic.openPay(), this.btn_recharge);
    }

    protected override get buttons(): readonly Control[] {
        return [this.btn_go];
    }

    /**
     * The server's amount is divided by the count of one unit: 1500 missing reads as 1500 at a
     * count of 1, and as 150 at a count of 10. An amount of 0 or none at all switches to the text
     * that thanks the player for having earned every draw.
     */
    protected override updataLabel(): void {
        const { canDrawCount = 0, extraRechargeCount: missing = 0 } = this.wheel ?? {};
        this.txt_num.runs = Html.toEle(
            `${Lang.get('可抽奖次数：')}${Html.str(canDrawCount, Html.New161)}${Lang.get('次')}`,
        );
        this.updateHint(this.btn_go, canDrawCount > 0);
        const { name, count } = this.unit;
        const next = `${Lang.get('再充')}${Html.str(missing / count, Html.New161)}${Lang.get(`${name}\n即可获得一次抽奖次数`)}`;
        const all = Html.str(Lang.get('您已经获得全部次数\n感谢您的参与'), getCol(THANKS));
        this.txt_desc.runs = Html.toEle(missing ? next : all);
    }
}
