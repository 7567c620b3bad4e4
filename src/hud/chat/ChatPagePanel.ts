/*
 * Slides a page with four tabs in beside the chat window and hands that window what the player
 * picks. ChatWindow asks for a page through turnTo and, if that returns false, through
 * showOrHideGrpPage. Two flags steer the slide: grpPageIsShow flips as it begins, grpPageIsShowing
 * holds until it ends, and meanwhile neither another slide nor a choice is taken. Choices go
 * through answer, which starts the slide out before it passes them on. onResize has to run before
 * the first slide, as it works out where the page rests.
 */
import { Capability } from '#core/Capability';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { EquipGridData } from '#core/grids/EquipGridData';
import type { GridData } from '#core/grids/GridData';
import { mum, uim } from '#core/late';
import { mStage } from '#core/mStage';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { RadioButton } from '#kit/RadioButton';
import { RadioGroup } from '#kit/RadioGroup';
import { skinned } from '#kit/skins/skinned';
import { Easing, removeTweens } from '#platform/tween';
import { closeByOutsideTap } from '#ui/manager/outside';
import { ChatBagEquipRender } from '#ui/slots/ChatBagEquipRender';
import { UIBase } from '#ui/UIBase';
import { ChatWindow, PAGES, type Page } from './ChatWindow';
import { EMOJIS } from './emojis';
import { mentionable, type Partner } from './partners';

/**
 * The index of a title becomes the value of its tab, so the order must match PAGES: 0 at, 1 emoji,
 * 2 bag, 3 place.
 */
const TITLES = ['@', '表情', '物品', '位置'];
/** How far above the lower edge it stands. */
const ABOVE = { touch: 204, mouse: 240 };
/** It swings a little beyond its place. */
const [SWING, BESIDE] = [30, 50];
const [LONG, SHORT] = [400, 100];

class RoleCell extends skinned(ItemRenderer<Partner>, 'ChatPagePanelSkin.list_at') {
    protected override dataChanged(): void {
        this.txt_role.text = `@${this.data?.name ?? ''}`;
    }
}

class EmojiCell extends skinned(ItemRenderer<string>, 'ChatPagePanelSkin.list_emoji') {
    protected override dataChanged(): void {
        this.img_emoji.source = `emoji_${this.data}`;
    }
}

/** A tap shows it to others, not its tip. */
class ThingCell extends ChatBagEquipRender {
    override isShowTips = false;
}

/** Beside the chat windows: whom to name, emojis, and things to show. */
export class ChatPagePanel extends skinned(UIBase, 'ChatPagePanelSkin') {
    grpPageIsShow = false;
    /** It slides: nothing else is asked of it meanwhile. */
    grpPageIsShowing = false;
    /** Where the page rests. */
    grpPageX = 0;
    grpPageY = 0;
    readonly pageRadioGrp = new RadioGroup();
    /**
     * Does nothing until a finished slide in has put the real one here.
     */
    private stopListening = (): void => {};

    override myCreated(): void {
        super.myCreated();
        for (const [value, title] of TITLES.entries()) {
            const radio = this.grp_tabs.addChild(new RadioButton(title, 'btn_bronze_s'));
            Object.assign(radio, { value, group: this.pageRadioGrp, onSource: 'btn_red_s', width: 100, height: 42 });
            Object.assign(radio.caption, { size: 18, color: 0xfff3c4, stroke: 2 });
        }
        this.hold(this.pageRadioGrp.onChange(page => this.showPage(Number(page))));
        this.list_at.itemRenderer = RoleCell;
        this.list_emoji.itemRenderer = EmojiCell;
        this.list_bag.itemRenderer = ThingCell;
        this.list_emoji.items = EMOJIS;
        this.hold(this.list_at.onItemTap(role => this.answer(chat => chat.addText(`@${(role as Partner).name} `))));
        this.hold(this.list_emoji.onItemTap(word => this.answer(chat => chat.setInputTxt(String(word)))));
        this.hold(this.list_bag.onItemTap(item => this.answer(chat => showThing(chat, item as GridData))));
    }

    override onResize(width: number, height: number): void {
        const { grp_page } = this;
        Object.assign(this, { width, height });
        this.grpPageX = width - mStage.safeRight - grp_page.width;
        this.grpPageY = height - grp_page.height - (Capability.mobileUI ? ABOVE.touch : ABOVE.mouse);
        // A hidden page needs no move: slideIn reads the stored place when it starts.
        if (!this.grpPageIsShow) return;
        // A slide under way is cut short, so the flag that its last step would have cleared is
        // cleared here.
        removeTweens(grp_page);
        this.grpPageIsShowing = false;
        Object.assign(grp_page, { x: this.grpPageX, y: this.grpPageY });
        mum.ressize();
    }

    override closed(): void {
        super.closed();
        this.stopListening();
        this.grpPageIsShow = this.grpPageIsShowing = this.grp_page.visible = false;
    }

    /** A tap on the map only takes the page away. */
    override closeUI(): void {
        // The check is needed because the toggle would slide a hidden page in.
        if (this.grpPageIsShow) this.showOrHideGrpPage();
    }

    /** Shows another page; false: it is hidden, or shows that one. */
    turnTo(page: Page): boolean {
        const { pageRadioGrp } = this;
        // False makes ChatWindow toggle the page, so a second tap on the button of the page in
        // view puts it away.
        if (!this.grpPageIsShow || pageRadioGrp.selectedValue === page) return false;
        pageRadioGrp.selectedValue = page;
        this.showPage(page);
        return true;
    }

    /** Slides the page in, on its way to `page`, or out. */
    showOrHideGrpPage(page?: Page): void {
        if (this.grpPageIsShowing) return;
        this.grpPageIsShowing = true;
        this.grpPageIsShow = !this.grpPageIsShow;
        if (this.grpPageIsShow) this.slideIn(page);
        else this.slideOut();
    }

    private slideIn(page: Page | undefined): void {
        const { grp_page, grpPageX: x, grpPageY: y, pageRadioGrp } = this;
        this.raise();
        // Starts to the right of the resting place: with x 700 and a width of 300 it goes from
        // 1050 to 670 and settles at 700.
        Object.assign(grp_page, { x: x + grp_page.width + BESIDE, y, visible: true });
        const ease = Easing.Quartic.Out;
        this.tween<typeof grp_page>(grp_page)
            .to({ x: x - SWING }, LONG, ease)
            .to({ x }, SHORT, ease)
            .call(() => {
                this.grpPageIsShowing = false;
                // Outside taps count only once the page has come to rest.
                this.stopListening = this.hold(closeByOutsideTap(this));
                mum.resiger(this);
                mum.ressize();
            });
        // Without a wish the tab selected last comes back, or the emojis if none was selected yet.
        pageRadioGrp.selectedValue = page ?? pageRadioGrp.selectedValue ?? PAGES.emoji;
        this.showPage(Number(pageRadioGrp.selectedValue));
    }

    /**
     * Runs the way in backwards: with a resting x of 700 and a width of 300 it goes to 670, then
     * out to 1050, where it is hidden.
     */
    private slideOut(): void {
        const { grp_page, grpPageX: x } = this;
        const ease = Easing.Quadratic.In;
        // Ended before the slide, so that outside taps are no longer heard while the page leaves.
        this.stopListening();
        mum.destory(this.uiType);
        this.tween<typeof grp_page>(grp_page)
            .to({ x: x - SWING }, SHORT, ease)
            .to({ x: x + grp_page.width + BESIDE }, LONG, ease)
            .set({ visible: false })
            .call(() => {
                this.grpPageIsShowing = false;
            });
    }

    private showPage(page: number): void {
        const groups = [this.grp_at, this.grp_emoji, this.grp_bag];
        if (page === PAGES.place) {
            // Place is an action, not a page, so no group changes. If its tab is still selected
            // from last time when the page slides in, answer refuses and nothing is sent; the
            // selection goes back to the group that is still visible, say 1 for the emojis.
            if (this.grpPageIsShowing) this.pageRadioGrp.selectedValue = groups.findIndex(({ visible }) => visible);
            return this.answer(chat => chat.sendPlace());
        }
        // Works because the groups stand in the order of the PAGES values 0 to 2.
        for (const [index, group] of groups.entries()) group.visible = index === page;
        const roles = page === PAGES.at ? mentionable() : [];
        if (page === PAGES.at) this.list_at.items = roles;
        this.txt_nobody.visible = page === PAGES.at && !roles.length;
        if (page === PAGES.bag) this.list_bag.items = [...wornThings(), ...bagThings()];
    }

    /** The chat window takes what was chosen, if it is open, and the page slides out. */
    private answer(take: (chat: ChatWindow) => void): void {
        // A choice is taken once: the slide out that starts below sets the flags, so a second tap
        // is dropped.
        if (!this.grpPageIsShow || this.grpPageIsShowing) return;
        const chat = uim.getUI(Capability.mobileUI ? UIType.H5ChatmaxCtrl : UIType.ChatMaxCtrl);
        this.showOrHideGrpPage();
        if (chat instanceof ChatWindow) take(chat);
    }
}

const wornThings = (): GridData[] => Object.values(gd.player.equipInfo).filter(({ config }) => config);

const bagThings = (): GridData[] =>
    Object.values(gd.bag.bagDic).map(({ itemId, lid, count }) =>
        GridFactory.createEquipGridVoBag(itemId, lid, count, 0, 0, 0),
    );

/** Worn things are named by their position, those of the bag by their own number. */
function showThing(chat: ChatWindow, thing: GridData): void {
    // A thing of the bag without a lid is said as its bare name, with nothing attached.
    const { config, lid } = thing;
    if (!config) return;
    if (thing instanceof EquipGridData) chat.doSend(config[ITEM.name], [], [config[ITEM.slot]]);
    else chat.doSend(config[ITEM.name], lid ? [lid] : []);
}
