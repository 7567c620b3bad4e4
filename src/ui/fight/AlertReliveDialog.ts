import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { readCost } from '#core/text/lists';
import { escapeText } from '#core/text/richText';
import { skinned } from '#kit/skins/skinned';
import { MapModel } from '#net/messages/groups/MapModel';
import { UIBase } from '../UIBase';

/** How the own player died, and how it may come back. */
export interface ReliveRecord {
    /** The alert whose text and buttons are shown. */
    id: number;
    /** The killer, for the text. */
    param: string[];
    /** Seconds until the player may revive, or does so by itself. */
    times: number;
    /** Of reviving on the spot. */
    cost?: string;
    /** How often that is still free. */
    txt?: string | null;
    autoForce?: boolean;
    auto?: boolean;
    force?: boolean;
}

/** Where the player revives. */
const [AT_HOME, ON_THE_SPOT] = [1, 2];
/** After this time without an answer the player may ask again. */
const ASK_AGAIN = 2000;

const NOBODY: ReliveRecord = { id: 0, param: [], times: 0 };

/** The question how a dead player goes on. It closes when the player lives again. */
export class AlertReliveDialog extends skinned(UIBase, 'AlertReliveDialogSkin') {
    /** When the countdown ends, in seconds of the server. */
    private overtime = 0;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => this.revive(AT_HOME), this.btn_cancel);
        this.addAutoEventListener(() => this.reviveHere(), this.btn_agree);
    }

    override refr(): void {
        super.refr();
        const { id, param, times, cost } = this.record;
        const { text = '', title = '', buttons = '' } = cm.tipsBox[id] ?? {};
        this.txt_title.text = title || Lang.get('重伤');
        this.txt_decs.runs = Html.toEle(Lang.get(text, ...param.map(value => escapeText(String(value)))));
        const [home = '', here] = (buttons || (cost ? '回城复活#原地复活' : '回城复活')).split('#');
        this.btn_cancel.label = home;
        this.btn_agree.label = here ?? '';
        this.btn_agree.visible = here !== undefined;
        this.btn_cancel.horizontalCenter = here === undefined ? 0 : Number.NaN;
        this.group_cost.visible = here !== undefined && Boolean(cost);
        this.txt_overtime.horizontalCenter = here === undefined ? 0 : Number.NaN;
        this.showCost();
        this.overtime = Math.floor(DateUtil.serverNow() / 1000) + times;
        this.txt_overtime.visible = times > 0;
        this.btn_cancel.enabled = times <= 0;
        if (times <= 0) return;
        this.countDown(
            this.overtime,
            () => this.updatetime1(),
            () => this.timeIsUp(),
        );
    }

    updatetime1(): void {
        const left = this.overtime - Math.floor(DateUtil.serverNow() / 1000);
        this.txt_overtime.text = left + Lang.get(this.record.autoForce ? '秒后自动复活' : '秒后可复活');
    }

    private get record(): ReliveRecord {
        return (this.opd.data as ReliveRecord | undefined) ?? NOBODY;
    }

    private showCost(): void {
        const { cost = '', txt } = this.record;
        this.txt_cost.text = txt || (readCost(cost)[0]?.count ?? '');
        this.txt_cost.color = txt || Logic.checkCostItems(cost) ? Html.New101 : Html.New106;
    }

    private timeIsUp(): void {
        const { auto, autoForce, force } = this.record;
        this.txt_overtime.visible = false;
        this.btn_cancel.enabled = true;
        if (auto || autoForce || force) this.revive(AT_HOME);
    }

    private reviveHere(): void {
        const { cost, txt } = this.record;
        if (txt || Logic.checkCostItems(cost, true, true)) this.revive(ON_THE_SPOT);
    }

    private revive(where: number): void {
        MapModel.ins().send25(where);
        this.touchChildren = false;
        this.later(ASK_AGAIN, () => {
            this.touchChildren = true;
        });
    }
}
