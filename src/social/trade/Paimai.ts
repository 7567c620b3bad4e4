/*
 * Switches between the five auction lists and keeps two money counters up to date. A tab button
 * changes the radio group, whose listener calls choose: the old page is disposed of, the list's
 * number goes to gd.paimai.selectTab, and a fresh page is shown with this window's own data. At
 * most one page is alive at a time, and closing the window disposes of it first.
 */
import { CommonUtils } from '#core/CommonUtils';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { RadioGroup } from '#kit/RadioGroup';
import { skinned } from '#kit/skins/skinned';
import { moneyTipOn } from '#ui/tips/itemTips';
import { UIBase } from '#ui/UIBase';
import { PaimaiRadio } from './PaimaiData';
import { PaimaiMyDoingPop } from './PaimaiMyDoingPop';
import { PaimaiMyPutOnPop } from './PaimaiMyPutOnPop';
import { PaimaiWorldPop } from './PaimaiWorldPop';

const { WORLD, UNION, MyJingpai, MyPuton, CQB } = PaimaiRadio;
/** Tab -> what it lists, and its page. */
const TABS: readonly (readonly [list: number, page: new () => UIBase])[] = [
    [WORLD, PaimaiWorldPop],
    [UNION, PaimaiWorldPop],
    [MyJingpai, PaimaiMyDoingPop],
    [MyPuton, PaimaiMyPutOnPop],
    [CQB, PaimaiWorldPop],
];
const [TALISMANS, INGOTS] = [2, 20];

/** The pages of the auction house, and what the player can pay with. */
export class Paimai extends skinned(UIBase, 'PaimaiPopSkin') {
    private readonly tabs = new RadioGroup();
    private page: UIBase | null = null;

    override myCreated(): void {
        super.myCreated();
        const buttons = [this.btn_world, this.btn_union, this.btn_bids, this.btn_own, this.btn_ingots];
        // A button's value is its place in this array and is looked up in TABS, so both must keep
        // the same order.
        for (const [value, button] of buttons.entries()) Object.assign(button, { group: this.tabs, value });
        this.hold(this.tabs.onChange(tab => this.choose(Number(tab))));
        for (const [icon, id] of [
            [this.img_money0, TALISMANS],
            [this.img_money1, INGOTS],
        ] as const) {
            icon.source = CommonUtils.getMoneyIcon(id);
            moneyTipOn(icon, () => id);
        }
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        const tab = Number(this.opd.args[1] ?? 0);
        // An index without an entry in TABS, such as 9 or NaN, falls back to the first tab.
        this.tabs.selectedValue = TABS[tab] ? tab : 0;
        this.choose(TABS[tab] ? tab : 0);
        this.showMoney();
    }

    override update(id: number): void {
        if (id === Notif.bagChanged || id === Notif.currenciesChanged) this.redraw(this.showMoney);
    }

    override closed(): void {
        this.leavePage();
        super.closed();
    }

    private choose(tab: number): void {
        const [list, Page] = TABS[tab] ?? [];
        if (list === undefined || !Page) return;
        this.leavePage();
        // Must be set before the page is shown: pages built on PaimaiList send selectTab with
        // their request, and three tabs open the same class.
        gd.paimai.selectTab = list;
        this.page = this.group_page.addChild(new Page());
        this.page.show(this.opd);
    }

    private leavePage(): void {
        this.page?.preDis();
        this.page = null;
    }

    private showMoney(): void {
        this.txt_money0.text = gd.bag.getCount(TALISMANS);
        this.txt_money1.text = gd.bag.getCount(INGOTS);
    }
}
