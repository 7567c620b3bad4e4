import type { CallBack3 } from '#core/CallBack3';
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { baseLayer } from '#core/MainLayer';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UILayer } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { readCost } from '#core/text/lists';
import { ArrayCollection } from '#kit/lists/ArrayCollection';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { log } from '#platform/log';
import { classNamed } from '../classes';
import { Entrance } from '../manager/Entrance';
import { UIBase } from '../UIBase';
import { AlertDlgManager } from './AlertDlgManager';

/** Alerts of offers that end soon: once closed they live on as a sign on the main screen. */
const OFFERS: readonly number[] = [172, 185];
const COST = /^\d+#\d+/;

/** A message with one or two buttons, over everything else. Each call opens a new one. */
export class AlertDialog extends skinned(UIBase, 'AlertDialogSkin') {
    /** What the callback gets, by the button and whether "don't ask again" was ticked. */
    static readonly AGREE = 1;
    static readonly AGREE_SELECT = 2;
    static readonly CANCEL = 3;
    static readonly CANCEL_SELECT = 4;
    static readonly CLOSE_SELECT = 5;

    /** Whether the player agreed, with the tick or without it. */
    static isAgreed(answer: number): boolean {
        return answer === AlertDialog.AGREE || answer === AlertDialog.AGREE_SELECT;
    }

    showClose = false;
    /** Nothing behind it can be touched. */
    model = false;
    showselect = false;
    /** Covers without darkening. */
    offRect = false;
    /** Rewards that the message speaks of. */
    readonly list = new ArrayCollection<GridData>();
    showType = 0;
    /** The row of the alert; 0: it was given its texts. */
    nowid = 0;
    /** When it closes by itself, in seconds of the server; 0: never. */
    overtime = 0;
    private callback: CallBack3 | null = null;
    private entrance: Entrance | null = null;

    /**
     * Opens an alert.
     * @param labels one button, or the one that refuses and the one that agrees
     * @param extra a cost such as "2#50", or a further line of text
     */
    static showAlert(
        text: string,
        title = '',
        labels: readonly string[] | null = null,
        callback: CallBack3 | null = null,
        showClose = false,
        model = true,
        showselect = false,
        extra = '',
        showType = 0,
        offRect = false,
    ): AlertDialog {
        const alert = new AlertDialog();
        Object.assign(alert, { showClose, model, showselect, showType, offRect, callback });
        AlertDlgManager.ins.creat(alert);
        baseLayer.getLayerByUIType(UILayer.alerts).addChild(alert);
        alert.initView(text, title, labels?.length ? labels : [Lang.get('确定')], extra);
        alert.show();
        return alert;
    }

    /** Opens the alert of a row, with `values` in place of "{0}" and so on. */
    static showAlertById(
        id: number,
        callback: CallBack3 | null = null,
        values: readonly (string | number)[] | null = null,
    ): AlertDialog {
        const row = cm.tipsBox[id];
        if (!row) log.once(`alert ${id}`, `There is no alert ${id}`);
        const { text = '', title = '', buttons = '', showClose = 0, showselect = 0, time = 0 } = row ?? {};
        const labels = buttons ? buttons.split('#') : [Lang.get('取消'), Lang.get('确定')];
        const shown = Lang.get(text || '是否确定？', ...(values ?? []));
        const alert = AlertDialog.showAlert(shown, title, labels, callback, showClose > 0, true, showselect > 0);
        alert.nowid = id;
        if (time) alert.closeAt(Math.floor(DateUtil.serverNow() / 1000) + time);
        return alert;
    }

    /** Puts offers that an open alert speaks of on the main screen. */
    static lycShow(): void {
        for (const alert of AlertDlgManager.ins.all) alert.keepOffer();
    }

    override myCreated(): void {
        super.myCreated();
        const { AGREE, AGREE_SELECT, CANCEL, CANCEL_SELECT } = AlertDialog;
        this.addAutoEventListener(() => this.answer(AGREE, AGREE_SELECT), this.btn_agree);
        this.addAutoEventListener(() => this.answer(CANCEL, CANCEL_SELECT), this.btn_cancel);
        this.addAutoEventListener(this.dismiss, this.btn_close);
        this.bg_sure.on('press', () => this.mouseDown());
        this.list_awards.items = this.list;
        this.entrance = new Entrance(this.bg_sure);
    }

    override refr(): void {
        super.refr();
        this.entrance?.play();
    }

    override closed(): void {
        super.closed();
        AlertDlgManager.ins.closed(this);
        this.keepOffer();
    }

    /** What its X does, or else its button 取消. Answers false if it leaves the player free to do other things meanwhile. */
    dismiss(): boolean {
        const { showClose, bgRect, btn_cancel } = this;
        const isRefused = !showClose && btn_cancel.visible && btn_cancel.label === Lang.get('取消');
        if (showClose) this.answer(null, AlertDialog.CLOSE_SELECT);
        if (isRefused) this.answer(AlertDialog.CANCEL, AlertDialog.CANCEL_SELECT);
        return showClose || isRefused || (bgRect.visible && bgRect.touchEnabled);
    }

    /** The one that was touched lies on top. */
    mouseDown(): void {
        this.raise();
    }

    private initView(text: string, title: string, labels: readonly string[], extra: string): void {
        this.txt_decs.runs = Html.toEle(text);
        this.txt_title.text = title;
        this.group_title.visible = title !== '';
        this.btn_close.visible = this.showClose;
        this.checkbox.visible = this.showselect;
        this.bgRect.visible = this.model;
        if (this.offRect) this.bgRect.alpha = 0;
        this.txt_overtime.visible = false;
        this.showExtra(extra);
        this.list.onChange(() => this.showAwards());
        this.list_awards.visible = false;
        const [first = '', second] = labels;
        this.btn_cancel.visible = second !== undefined;
        this.btn_cancel.label = first;
        this.btn_agree.label = second ?? first;
        if (second === undefined) this.btn_agree.horizontalCenter = 0;
    }

    private showExtra(extra: string): void {
        const [cost] = COST.test(extra) ? readCost(extra) : [];
        this.group_cost.visible = cost !== undefined;
        this.txt_btnts.visible = extra !== '' && !cost;
        this.txt_btnts.runs = Html.toEle(extra);
        if (!cost) return;
        this.img_cost.source = CommonUtils.getMoneyIcon(cost.id);
        this.txt_cost.text = cost.count;
        this.txt_cost.color = getCol(gd.bag.getCount(cost.id, true) >= cost.count ? TextStyle.good : TextStyle.bad);
    }

    private showAwards(): void {
        this.list_awards.itemRenderer = classNamed('BagEquipRender', ItemRenderer) ?? ItemRenderer;
        this.list_awards.visible = this.list.length > 0;
    }

    closeAt(time: number): void {
        this.overtime = time;
        this.txt_overtime.visible = true;
        const show = (left: number): void => {
            this.txt_overtime.text = `${Lang.get('倒计时:')}${left}s`;
        };
        this.countDown(time, show, () => this.answer(AlertDialog.CANCEL, AlertDialog.CANCEL_SELECT));
    }

    /** Closes it, then tells the caller. */
    private answer(plain: number | null, ticked: number): void {
        const answer = this.showselect && this.checkbox.selected ? ticked : plain;
        const { callback } = this;
        this.preDis();
        if (answer !== null) callback?.call(answer);
    }

    private keepOffer(): void {
        const left = this.overtime - Math.floor(DateUtil.serverNow() / 1000);
        if (!OFFERS.includes(this.nowid) || left <= 0) return;
        gd.activity.sendNotif(Notif.limitedOfferIcon, { show: 1, nowovertime: left });
    }
}
