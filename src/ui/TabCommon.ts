import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { UIData } from '#core/UIData';
import type { Control } from '#kit/Control';
import type { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import type { RendererClass } from '#kit/lists/ItemRenderer';
import type { List } from '#kit/lists/List';
import { RadioGroup, type RadioValue } from '#kit/RadioGroup';
import { needs } from '#kit/skins/skinned';
import { PopCommon } from './PopCommon';
import { TabButton } from './tabs/TabButton';
import { listTabs } from './tabs/TabItem';
import { releasePage, showPage, showTabHints, type Tabs } from './tabs/TabPage';
import { TabRadioButton } from './tabs/TabRadioButton';
import { UIBase } from './UIBase';

/** Tabs that lead to other servers. */
const CROSS_SERVER: readonly string[] = ['上古遗迹', '无双神兵城'];

interface Parts {
    radioList: List;
    /** Where the page of the chosen tab goes. */
    group_page: Group;
}

/** A page of a window that has tabs of its own. Its tabs are written like those of `PopCommon`. */
export class TabCommon extends needs<Parts>()(UIBase) {
    static override readonly skin: string = 'TabCommonSkin';
    /** The window that the page belongs to: its rules say which tabs are shown, and which are open. */
    parentType = 0;
    radioName: string[] = [];
    /** What each tab stands for; where `button` is 1, its button has the second look. */
    radioarr: ({ button?: number } | number | null | undefined)[] = [];
    radioBtnName: string[] = [];
    radioRender = false;
    currSelectRadioIndex = 0;
    page: UIBase | null = null;
    _openData: UIData | null = null;
    protected readonly tabs: Tabs = [];
    protected readonly tabButton: RendererClass = TabRadioButton;
    private occupation = new RadioGroup();
    private readonly marks = new WeakMap<Control, Image>();

    override myCreated(): void {
        super.myCreated();
        this.radioName = this.tabs.map(tab => tab?.title ?? '');
        this.radioList.itemRenderer = this.tabButton;
        this.radioList.onDrawn(() => this.onRadioRender());
    }

    override refr(): void {
        super.refr();
        if (this.tabs.some(tab => tab?.hint)) this.bindSubject(gd.angler);
        this.showRadio();
        this.onRadioSelected(this.currSelectRadioIndex);
    }

    override update(id: number, _data?: unknown): void {
        if (id === Notif.redDotsChanged) this.redraw(this.updaRedHint);
    }

    override hide(): void {
        this.page?.hide();
        super.hide();
    }

    /** Lists the tabs anew, and chooses one if none is chosen. */
    showRadio(): void {
        this.radioRender = false;
        const chosen = this.currSelectRadioIndex || Number(this.opd.args[1] ?? 0);
        this.occupation = new RadioGroup();
        this.occupation.onChange(value => this.radioChangeHandler(value));
        const items = listTabs(this.parentType, this.radioName, this.occupation, chosen, tab => {
            const about = this.radioarr[tab];
            const hasSecond = typeof about === 'object' && about?.button === 1;
            return {
                name: this.radioBtnName[tab] ?? '',
                image: hasSecond ? ['btn_chosen_02', 'btn_chosen_03'] : ['btn_chosen_04', 'btn_chosen_05'],
            };
        });
        items.forEach((item, index) => {
            item.index = index;
        });
        this.currSelectRadioIndex = items.some(item => item.value === chosen) ? chosen : (items[0]?.value ?? 0);
        this.radioList.items = items;
        this.radioList.draw();
        this.radioList.reveal(items.findIndex(({ value }) => value === this.currSelectRadioIndex));
    }

    radioChangeHandler(value: RadioValue): void {
        const tab = Number(value);
        if (Logic.checkOpenLevel(this.parentType, tab, 0, true)) this.onRadioSelected(tab);
        else this.occupation.selectedValue = this.currSelectRadioIndex;
    }

    onRadioRender(): void {
        this.radioRender = true;
        this.occupation.selectedValue = this.currSelectRadioIndex; // also on buttons that have scrolled into view
        this.updateRedHint();
        this.updaRedHint();
    }

    /** Shows the page of a tab; see `PopCommon`. */
    onRadioSelected(tab: number): void {
        this.checkTabPopShow(tab);
    }

    checkTabPopShow(tab: number): void {
        this.currSelectRadioIndex = tab;
        this.occupation.selectedValue = tab;
        showPage(this, this.tabs[tab]);
    }

    releasePage(): void {
        releasePage(this);
    }

    /** Changes the title of the window around it. */
    setTitle(text: string): void {
        for (let around = this.parent; around; around = around.parent)
            if (around instanceof PopCommon) around.setLabelTitle(text);
    }

    override updaRedHint(): void {
        showTabHints(this, this.radioList.cells, this.tabs);
    }

    /** Marks the tabs that lead to other servers. */
    updateRedHint(): void {
        for (const button of this.radioList.cells) {
            if (!(button instanceof TabButton)) continue;
            const isMarked = CROSS_SERVER.includes(button.data?.showDesc ?? '');
            const mark = this.marks.get(button);
            if (mark) mark.visible = isMarked;
            else if (isMarked) {
                const image = Object.assign(new Image('kuafu'), { x: 65, y: -3, includeInLayout: false });
                this.marks.set(button, button.addChild(image));
            }
        }
    }
}
