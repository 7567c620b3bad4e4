import { Capability } from '#core/Capability';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { mum } from '#core/late';
import { Notif } from '#core/Notif';
import type { UIData } from '#core/UIData';
import type { Button } from '#kit/Button';
import type { Control } from '#kit/Control';
import type { Group } from '#kit/Group';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { RadioGroup, type RadioValue } from '#kit/RadioGroup';
import { needs } from '#kit/skins/skinned';
import { closeByOutsideTap } from './manager/outside';
import { PopUpBase } from './PopUpBase';
import { TabButton } from './tabs/TabButton';
import { listTabs, type TabItem } from './tabs/TabItem';
import { hasPage, releasePage, showPage, showTabHints, type Tabs } from './tabs/TabPage';
import type { UIBase } from './UIBase';

/** Windows that open on the tab of their second argument. */
const BY_SECOND: readonly number[] = [536, 390, 573];

interface Parts {
    img_panel: Image;
    btn_close: Button;
    txt_title: Label;
    /** The window is moved by it. */
    topBg: Control;
    /** Where the page of the chosen tab goes. */
    group_page: Group;
}

/**
 * The framed window with a title, and a tab for each of its pages down its right edge.
 *
 * Most windows only say what their tabs are:
 *
 *     export class SmeltPop extends PopCommon {
 *         protected override readonly tabs = [
 *             { title: '强化', page: ForgePage, hint: () => gd.angler.forgeHint },
 *             { title: '鉴定', page: 'IdentifyPage' },
 *         ];
 *     }
 */
export class PopCommon extends needs<Parts>()(PopUpBase) {
    static override readonly skin: string = 'PopCommonSkin';
    /** The tabs' titles; an empty one leaves its tab out. */
    radioName: string[] = [];
    /** Where the tabs go; see `TabSide`. */
    radioDire: number | undefined;
    currSelectRadioIndex = 0;
    radioList: List<TabItem> | null = null;
    occupation = new RadioGroup();
    /** Whether the tab buttons are there. */
    radioRender = false;
    page: UIBase | null = null;
    /** What the page is opened with, if that is not what the window was opened with. */
    _openData: UIData | null = null;
    protected readonly tabs: Tabs = [];

    override myCreated(): void {
        super.myCreated();
        this.radioName = this.tabs.map(tab => (tab && hasPage(tab) ? tab.title : ''));
        this.dropimg = this.topBg;
        mum.resiger(this);
        mum.popMouseStart();
    }

    override refr(): void {
        super.refr();
        if (Capability.mobileUI && !Logic.specialUI(this.uiType)) this.hold(closeByOutsideTap(this));
        if (this.tabs.some(tab => tab?.hint)) this.bindSubject(gd.angler);
        this.currSelectRadioIndex = this.chooseTab();
        this.showRadio();
        this.onRadioSelected(this.currSelectRadioIndex);
    }

    override update(id: number, _data?: unknown): void {
        if (id === Notif.redDotsChanged) this.redraw(this.updaRedHint);
    }

    override onResize(width: number, height: number): void {
        mum.ressize();
        super.onResize(width, height);
    }

    override hide(): void {
        this.page?.hide();
        super.hide();
    }

    override dispose(): void {
        super.dispose();
        mum.destory(this.uiType);
    }

    setLabelTitle(text: string): void {
        this.txt_title.text = text;
    }

    /** Lists the tabs anew. */
    showRadio(): void {
        this.radioRender = false;
        this.occupation = new RadioGroup();
        this.occupation.onChange(value => this.radioChangeHandler(value));
        const items = listTabs(this.uiType, this.radioName, this.occupation, this.currSelectRadioIndex);
        const list = this.createRadio(items, this.radioDire);
        this.radioList = list;
        list.onDrawn(() => this.onRadioRender());
        list.visible = this.radioName.length > 1;
        list.draw();
    }

    /** The player has chosen a tab. A locked one says what it asks for and stays closed. */
    radioChangeHandler(value: RadioValue): void {
        const tab = Number(value);
        if (Logic.checkOpenLevel(this.uiType, tab, 0, true)) this.onRadioSelected(tab);
        else this.occupation.selectedValue = this.currSelectRadioIndex;
    }

    /** The tab buttons have been drawn. */
    onRadioRender(): void {
        this.radioRender = true;
        this.raiseChosen();
        this.updaRedHint();
    }

    /** Shows the page of a tab. Windows that make their pages themselves put the new one into `page` first. */
    onRadioSelected(wanted: number): void {
        const tab = this.withPage(wanted);
        this.currSelectRadioIndex = tab;
        this.occupation.selectedValue = tab;
        this.raiseChosen();
        const entry = this.tabs[tab];
        if (entry) this.setLabelTitle(entry.title);
        showPage(this, entry);
    }

    /** Ends the page that is shown. */
    releasePage(): void {
        releasePage(this);
    }

    override updaRedHint(): void {
        showTabHints(this, this.radioList?.cells ?? [], this.tabs);
    }

    override updateHint(control: Control, show: boolean, x = 14, y = 6, name?: string): void {
        super.updateHint(control, show, x, y, name);
    }

    /** In the room for tabs beside the panel only these take touches: what is seen between them may be tabs of a window behind. */
    protected override takesPoint(x: number, y: number): boolean {
        return super.takesPoint(x, y) && x < this.img_panel.x + this.img_panel.width;
    }

    /** The tab that the window was opened with, if the player may see it; else the first one. */
    protected chooseTab(): number {
        const [first = 0, second = 0] = this.opd.args.map(Number);
        const isShown = (tab: number): boolean => Logic.checkShowPageBtn(this.uiType, tab);
        if (BY_SECOND.includes(this.uiType)) {
            if (second) return second;
        } else if (first && isShown(first)) return first;
        return Math.max(
            0,
            this.radioName.findIndex((name, tab) => name && isShown(tab)),
        );
    }

    /** Links may name a tab whose page does not exist: the first one that has a page stands in for it. */
    private withPage(tab: number): number {
        const entry = this.tabs[tab];
        if (!this.tabs.length || (entry && hasPage(entry))) return tab;
        const first = this.tabs.findIndex(other => other && hasPage(other));
        return first < 0 ? tab : first;
    }

    /** Tabs overlap: the chosen one lies on top. */
    private raiseChosen(): void {
        for (const cell of this.radioList?.cells ?? [])
            if (cell instanceof TabButton && cell.radio.value === this.currSelectRadioIndex) cell.raise();
    }
}
