import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { js_gameVars } from '#core/settings';
import { Vars } from '#core/Vars';
import { skinned } from '#kit/skins/skinned';
import { adapterFunction } from '#platform/host';
import { log } from '#platform/log';
import { Bonus, bonusRows } from './Bonus';
import { type BonusRow, claimGift, GiftPage } from './GiftPage';

const isBound = (): boolean =>
    Boolean(Number(js_gameVars.is_bindMobile)) || Boolean(gd.operData.memberInfo?.bind_mobile);

/** Calls the operator's page. What it is told stands in no log. */
function ask(name: 'sendMobileCode' | 'bindMobile', ...values: unknown[]): void {
    const target = adapterFunction(name);
    if (target) target(...values);
    else log.warn(`The page has no ${name}`);
}

/** The gift for binding a phone, and the form that binds it. */
export class LumoWxBindPhone extends skinned(GiftPage, 'LumoWxBindPhoneSkin') {
    protected override readonly news = [Notif.platformGiftChanged, Notif.platformMemberChanged];
    protected override readonly platform = Vars.platform;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.sendCode, this.btn_code);
        this.addAutoEventListener(this.bind, this.btn_sure);
        this.addAutoEventListener(() => this.showForm(false), this.btn_closeForm);
    }

    override refr(): void {
        super.refr();
        this.showForm(false);
    }

    override closed(): void {
        super.closed();
        this.txt_phone.text = this.txt_code.text = '';
    }

    protected get row(): BonusRow | undefined {
        return bonusRows(Bonus.phone)[0];
    }

    protected stateOf(): true | string {
        return isBound() || '立即绑定';
    }

    protected press({ id }: BonusRow): void {
        if (isBound()) claimGift(id);
        else this.showForm(true);
    }

    private showForm(isOpen: boolean): void {
        this.grp_form.visible = isOpen;
    }

    private sendCode(): void {
        const phone = this.txt_phone.text;
        if (phone) ask('sendMobileCode', Number(phone));
        else ncm.err(Lang.get('请输入手机号!'));
    }

    private bind(): void {
        const [phone, code] = [this.txt_phone.text, this.txt_code.text];
        if (!phone) return ncm.err(Lang.get('请输入手机号!'));
        if (!code) return ncm.err(Lang.get('请输入验证码!'));
        // as typed: a number would lose its first zeros
        ask('bindMobile', Number(phone), code, () => {
            if (!this.inView) return;
            this.showForm(false);
            this.fill();
        });
    }
}
