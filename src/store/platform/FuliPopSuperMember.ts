import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { ResUrl } from '#core/ResUrl';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { Vars } from '#core/Vars';
import { skinned } from '#kit/skins/skinned';
import { host } from '#platform/host';
import { UIBase } from '#ui/UIBase';

const PICTURES = 53;
const CODES = 64;
const USUAL_TEXT = 2690;
/** Talismans for a yuan. */
const CENTS = 100;
const WORTH = 57;
/** Channels with words of their own. */
const JUMPS = 510;
const OFFICIAL = 112;

type Service = Row<'supervip'>;

/** What the player is promised to see. */
const promiseOf = ({ QQ, weChatCode, weChat }: Service): string =>
    QQ ? 'QQ号' : weChatCode ? '二维码' : weChat ? '微信' : '信息';

/** How players who have paid enough reach somebody of their own. */
export class FuliPopSuperMember extends skinned(UIBase, 'FuliPopSuperMemberSkin') {
    private cfg: Service | null = null;
    private copyStr = '';

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => this.closeUI(), this.btn_close);
        this.addAutoEventListener(this.recharge, this.btn_recharge);
        this.addAutoEventListener(() => void this.onCopy(), this.btn_copy);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge);
        this.fill();
    }

    override update(): void {
        this.redraw(this.fill);
    }

    private fill(): void {
        const cfg = gd.activity.getSuperDataByQuDao(Math.trunc(Number(Vars.$channel ?? 0)));
        this.cfg = cfg;
        this.copyStr = '';
        this.btn_copy.visible = this.img_code.visible = false;
        this.txt_first.text = this.txt_second.text = this.txt_lack.text = '';
        if (!cfg) return;
        const [text = '', more = ''] = (cfg.wecha || cfg.h5Txt || cfg.pageTxt || Lang.getId(USUAL_TEXT)).split('|');
        this.img_picture.source = cfg.picture ? ResUrl.url(cfg.picture, PICTURES) : '';
        this.txt_desc.runs = Html.toEle(text);
        this.txt_more.runs = Html.toEle(more);
        this.bit_num.text = String(cfg.money);
        this.btn_recharge.label = Lang.get('立即充值');
        const lack = cfg.money - CENTS * gd.recharge.allChargeState;
        if (lack <= 0) return this.showContacts(cfg);
        const worth = Html.str(`${lack}${Lang.get('灵符')}`, Logic.getCol(WORTH));
        this.txt_lack.runs = Html.toEle(
            `${Lang.get('您当前还需充值')}${worth}${Lang.get('，即可显示')}${promiseOf(cfg)}`,
        );
    }

    private showContacts({ QQ, weChat, weChatCode }: Service): void {
        if (Vars.$channel === JUMPS) this.btn_recharge.label = Lang.get('立即跳转');
        this.img_code.visible = Boolean(weChatCode);
        if (weChatCode) this.img_code.source = ResUrl.url(weChatCode, CODES);
        const about = Number(Vars.qudao) === OFFICIAL ? '专属QQ公众号（非QQ群）: ' : '美女QQ号: ';
        const [first, second] = [QQ && about + QQ, weChat && `美女微信号: ${weChat}`].filter(Boolean);
        this.txt_first.text = first ?? '';
        this.txt_second.text = second ?? (first && weChatCode ? Lang.get('扫码二维码\n立即添加VIP客服小姐姐') : '');
        this.copyStr = QQ || weChat;
        this.btn_copy.visible = this.copyStr !== '';
    }

    private async onCopy(): Promise<void> {
        if (await host.copy(this.copyStr)) ncm.err(Lang.get('复制成功!'), getCol(TextStyle.good));
        else ncm.err(Lang.get('复制失败'));
    }

    private recharge(): void {
        const isReached = this.cfg !== null && CENTS * gd.recharge.allChargeState >= this.cfg.money;
        if (isReached && Vars.$channel === JUMPS && this.cfg?.buttonLink) host.openPage(this.cfg.buttonLink);
        else Logic.checkOpenRecharge(false);
    }
}
