import { BoxUtil } from '#core/BoxUtil';
import type { MailBean } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import { FilterUtil } from '#core/FilterUtil';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { readCost } from '#core/text/lists';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { MailModel } from '#net/messages/groups/MailModel';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { tipOn } from '#ui/tips/hoverTips';
import { showItemTip } from '#ui/tips/itemTips';
import { UIBase } from '#ui/UIBase';
import { EmailRender } from './EmailRender';
import { onLinkHandler } from './mailLinks';

const [UNREAD, DONE] = [0, 2];
const MOST = 100;
/** Colours of the count: enough room, nearly none, none. */
const COUNT = { few: 4007, many: 4004, full: 4012 };
const NEARLY = 95;
/** Currencies that count together, in the order of their totals. */
const MONEY = [
    [20, 41],
    [1, 499],
    [2, 6],
] as const;

/** What asks for attention comes first, then the newest. */
const compare = (a: MailBean, b: MailBean): number =>
    Number(a.state === DONE) - Number(b.state === DONE) || b.time - a.time;

/** The player's mails, and what lies in them. */
export class Email extends skinned(UIBase, 'EmailSkin') {
    showList: MailBean[] = [];
    itemArr: GridData[] = [];
    /** The place of the shown mail; -1: the first one is to be shown. */
    select = -1;
    email: MailBean | undefined;

    override myCreated(): void {
        super.myCreated();
        this.list_mail.itemRenderer = EmailRender;
        this.list_item.itemRenderer = BagEquipRender;
        const mails = this.list_mail as List<MailBean>;
        this.hold(
            mails.onItemTap((_mail, { index }) => {
                this.select = index;
                this.updateInfo();
            }),
        );
        this.hold(this.txt_content.onLink((link, { x, y }) => onLinkHandler(link, { x, y })));
        this.addAutoEventListener(() => this.email && MailModel.ins().send5([this.email.id]), this.btn_get);
        this.addAutoEventListener(() => this.email && MailModel.ins().send6([this.email.id]), this.btn_delete);
        this.addAutoEventListener(() => {
            const full = this.showList.filter(({ items, state }) => items && state !== DONE);
            if (!full.length) return ncm.err(Lang.get('没有可领取的邮件'));
            MailModel.ins().send5(full.map(({ id }) => id));
        }, this.btn_getAll);
        this.addAutoEventListener(() => {
            const done = this.showList.filter(({ state }) => state === DONE);
            if (!done.length) return ncm.err(Lang.get('没有可清理的邮件'));
            MailModel.ins().send6(done.map(({ id }) => id));
        }, this.btn_deleteAll);
        this.showMoneyTips();
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.email);
        this.select = -1;
        this.email = undefined;
        this.updateEmailList();
    }

    override closed(): void {
        uim.hide(UIType.EmailAlert);
        super.closed();
    }

    override update(): void {
        this.redraw(this.updateEmailList);
    }

    private updateEmailList(): void {
        this.img_ylq.visible = false;
        this.list_item.filters = null;
        const shown = this.email?.id;
        this.showList = [...gd.email.emails, ...gd.email.baodians].sort(compare);
        const count = this.showList.length;
        const place = this.showList.findIndex(({ id }) => shown?.equals(id));
        // what has been read goes down in the list, and stays open
        this.select = Math.min(place < 0 ? this.select : place, count - 1);
        this.list_mail.items = this.showList;
        this.list_mail.selectedIndex = Math.max(0, this.select);
        this.btn_deleteAll.visible = this.btn_getAll.visible = count > 0;
        this.txt_none.visible = !count;
        this.updateInfo();
        const style = count >= MOST ? COUNT.full : count >= NEARLY ? COUNT.many : COUNT.few;
        const left = Html.str(`${count}/${MOST}`, getCol(style));
        this.txt_count.runs = Html.toEle(`${Lang.get('邮件数量：')}${left}${Lang.get(' (超过100将被清理) ')}`);
    }

    /** Shows the chosen mail, or the first one. */
    private updateInfo(): void {
        const mail = this.showList[Math.max(0, this.select)];
        if (!mail || !this.email?.id.equals(mail.id)) this.scr_content.scrollTo({ y: 0 });
        this.email = mail;
        this.txt_time.text = Lang.get('时间: ') + (mail ? DateUtil.getTimeStrYMDHM(mail.time * 1000) : '');
        this.txt_title.text = Lang.get('主题: ') + (mail?.title ?? '');
        this.txt_sender.text = Lang.get('发送者: ') + (mail?.senderName ?? '');
        this.txt_content.runs = Html.toEle(mail?.content);
        const isDone = mail?.state === DONE;
        this.grp_mail.visible = mail !== undefined;
        this.grp_none.visible = !mail;
        this.grp_reward.visible = Boolean(mail?.items);
        this.btn_get.visible = Boolean(mail?.items) && !isDone;
        this.btn_delete.visible = mail !== undefined && (isDone || !mail.items);
        this.img_ylq.visible = isDone && this.grp_reward.visible;
        this.list_item.filters = isDone ? [FilterUtil.FILTER_GRAY] : null;
        this.showRewards(mail?.items ?? '');
        if (mail?.state === UNREAD) MailModel.ins().send3(mail.id);
    }

    private showRewards(items: string): void {
        const entries = readCost(items);
        const totals = MONEY.map(pair =>
            entries.reduce((sum, { id, count }) => sum + (pair.some(money => money === id) ? count : 0), 0),
        );
        const labels = [this.txt_money0, this.txt_money1, this.txt_money2];
        for (const [at, label] of labels.entries()) label.text = totals[at] ?? 0;
        this.itemArr = entries
            .filter(({ id }) => !MONEY.flat().some(money => money === id))
            .flatMap(({ id, count }) => BoxUtil.getItemOrBox(`${id}#${count}`));
        this.list_item.items = this.itemArr;
    }

    private showMoneyTips(): void {
        const icons = [this.img_money0, this.img_money1, this.img_money2];
        for (const [at, icon] of icons.entries()) {
            const [id = 0] = MONEY[at] ?? [];
            this.hold(tipOn(icon, ({ x, y }) => showItemTip(GridFactory.createItemGridVo(id, null, 1), x, y)));
        }
    }
}
