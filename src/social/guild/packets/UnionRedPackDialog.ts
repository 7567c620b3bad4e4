/*
 * Lets the player choose a sum, a number of packets and a wish, and sends them to the guild.
 * Buttons and typed input both go through setMoney and setNum, which keep the field, the shown
 * text and the buttons in step. The limits that depend on the purse and on the day are checked in
 * give, just before sending.
 */
import { gd } from '#core/gd';
import { globalNumber } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { skinned } from '#kit/skins/skinned';
import type { TextInput } from '#kit/TextInput';
import { UnionModel } from '#net/messages/groups/UnionModel';
import { PopUpBase } from '#ui/PopUpBase';

/**
 * Key under which globalNumber finds the daily limit, not the limit itself.
 */
const PER_DAY = 41724;
const MOST_PACKETS = 100;
const FIRST = { money: 1000, num: 10 };
const WISH = '恭喜发财，大吉大利！';
const KIND = 1;

/** Gives money away to the guild. */
export class UnionRedPackDialog extends skinned(PopUpBase, 'UnionRedPackDialogSkin') {
    money = FIRST.money;
    /** Into how many packets it goes. */
    num = FIRST.num;
    /** What may still be given today. */
    leftMoney = 0;

    override createBlackRect(): void {
        this.addShade();
    }

    override myCreated(): void {
        super.myCreated();
        // The steps check no bounds themselves: setMoney and setNum disable a button once its end
        // is reached.
        const steps = [
            [this.btn_left1, () => this.setMoney(this.money - 1)],
            [this.btn_right1, () => this.setMoney(this.money + 1)],
            [this.btn_left2, () => this.setNum(this.num - 1)],
            [this.btn_right2, () => this.setNum(this.num + 1)],
        ] as const;
        for (const [button, step] of steps) this.addAutoEventListener(step, button);
        this.whenLeft(this.input_money, () => {
            // 12.7 becomes 12. An empty field gives 0 and letters give NaN; neither is above 0, so
            // the old sum is written back.
            const typed = Math.floor(Number(this.input_money.text));
            this.setMoney(typed > 0 ? typed : this.money);
        });
        this.whenLeft(this.input_num, () => {
            const typed = Number(this.input_num.text);
            this.setNum(typed > 0 ? Math.min(typed, this.leftMoney) : this.num);
        });
        this.whenLeft(this.input_wish, () => {
            this.txt_desc2.text = this.input_wish.text;
        });
        this.addAutoEventListener(this.give, this.btn_send);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.union);
        this.txt_name.text = gd.player.roleName;
        this.input_wish.text = this.txt_desc2.text = Lang.get(WISH);
        this.setMoney(FIRST.money);
        this.setNum(FIRST.num);
        this.showHeld();
    }

    /**
     * Whatever the bag or the guild reports, only the two amounts are drawn again; what the player
     * has entered stays.
     */
    override update(): void {
        this.redraw(this.showHeld);
    }

    /**
     * Runs take when the input loses focus, not while typing, so a half-typed number isn't
     * corrected under the player's hands.
     */
    private whenLeft(input: TextInput, take: () => void): void {
        this.hold(input.onFocus(isFocused => void (isFocused || take())));
    }

    private showHeld(): void {
        // With a limit of 5000 and 1200 given today, 3800 are left.
        this.leftMoney = globalNumber(PER_DAY) - gd.union.todaySendMoney;
        this.txt_total.text = `${Lang.get('今日可发')}${this.leftMoney}${Lang.get('灵符')}`;
        this.txt_held.text = gd.bag.allmoney;
    }

    /**
     * At 1 the lower button goes off, at the daily limit the upper one. What was already given
     * today doesn't count here; give compares with leftMoney.
     */
    private setMoney(money: number): void {
        this.money = money;
        this.input_money.text = money;
        this.btn_left1.enabled = money > 1;
        this.btn_right1.enabled = money < globalNumber(PER_DAY);
    }

    private setNum(num: number): void {
        this.num = num;
        this.input_num.text = num;
        this.btn_left2.enabled = num > 1;
        this.btn_right2.enabled = num < MOST_PACKETS;
    }

    /**
     * The first check that fails decides the message, and the dialog stays open. A sum below the
     * number of packets is refused, as a packet would get less than 1: 1000 in 10 packets passes,
     * 5 in 10 doesn't.
     */
    private give(): void {
        const { money, num, leftMoney } = this;
        if (!money) return ncm.err(Lang.get('请设置红包金额'));
        if (!num) return ncm.err(Lang.get('请设置红包数量'));
        if (money > gd.bag.allmoney) return ncm.err(Lang.get('灵符不足'));
        if (money < num) return ncm.err(Lang.get('灵符不能小于红包数量'));
        if (money > leftMoney) return ncm.err(Lang.get('超过今日红包金额上限'));
        UnionModel.ins().send36(KIND, money, this.input_wish.text, num);
        // The shower starts at once, without waiting for an answer to send36.
        uim.show(UIType.UnionRedSend);
        this.closeUI();
    }
}
