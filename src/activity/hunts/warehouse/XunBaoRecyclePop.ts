/*
 * Offers groups of finds to tick and sends the marked ones to be recycled. Opening points the
 * shared marks at the store of the given kind; after that, news about choices, settings or
 * contents runs `showGroups`, which fills the list, starts automatic recycling where due, and
 * tells the warehouse to redraw. The marks outlive a redraw but end when the window closes. The
 * button and the automatic way send the same message.
 */
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { groupsOn, teachRecycling, tickAutomatic, tickGroup } from '#core/recycling/choices';
import { askFor, chooseAnew, endMarks, spareMarked } from '#core/recycling/marks';
import { isGroupTicked, openRules, RecycleSetting } from '#core/recycling/rules';
import { UIType } from '#core/registries/UIType';
import type { RendererClass } from '#kit/lists/ItemRenderer';
import type { List } from '#kit/lists/List';
import { Scroller } from '#kit/lists/Scroller';
import { skinned } from '#kit/skins/skinned';
import { HuntModel } from '#net/messages/groups/HuntModel';
import { PopCommon } from '#ui/PopCommon';
import { MARK_NEWS } from '#ui/slots/upgradeMark';
import type { TabItem } from '#ui/tabs/TabItem';
import { HUNTED, kindOf, storeOf } from './stores';

/** With so few free cells in the bag, automatic recycling begins. */
const NEARLY_FULL = 2;
const SETTINGS: readonly number[] = Object.values(RecycleSetting);
/** News after which other things are marked. */
const CHOICE_NEWS: readonly number[] = [
    Notif.recycleChoiceChanged,
    Notif.huntWarehouseChanged,
    Notif.offlineHuntWarehouseChanged,
    ...MARK_NEWS,
];

/** Beside the warehouse of hunts: ticks what is to be recycled, which marks it there, and recycles it. */
export class XunBaoRecyclePop extends skinned(PopCommon, 'XunBaoRecyclePopSkin') {
    private kind = HUNTED;

    override myCreated(): void {
        super.myCreated();
        const names = ['套装', '特殊', '宝装'].map(name => Lang.get(name));
        const isUsed = (tab: number): boolean => openRules().some(([, { TabType }]) => TabType === tab);
        // The first two tabs stay, and the third is kept only if an open rule names tab 2. As just
        // the last one can drop out, the index of a tab still matches its `TabType`.
        this.radioName = names.filter((_, tab) => tab < 2 || isUsed(tab));
        this.addAutoEventListener(() => uim.showOrHide(UIType.RecycleSettingDialog), this.btn_setting);
        this.addAutoEventListener(this.doRecycle, this.btn_oneKey);
    }

    override refr(): void {
        this.kind = kindOf(this.opd.data);
        // Given as a function, so the store is looked up when the marks need it and a replaced
        // dictionary is not missed. It is set before `super.refr`, so that whatever is drawn there
        // already works on the right warehouse.
        gd.bag.huntMarks.pieces = () => storeOf(this.kind);
        super.refr();
        this.bindSubject(gd.bag, gd.player, gd.xunbao, gd.angler);
        teachRecycling();
    }

    override update(id: number, data?: unknown): void {
        super.update(id, data);
        // A bag notice counts only when it carries data; one without data causes no redraw here.
        if (CHOICE_NEWS.includes(id) || (id === Notif.bagChanged && data)) this.redraw(this.showGroups);
        else if (id === Notif.settingChanged && SETTINGS.includes(Number(data))) this.redraw(this.showGroups);
        else if (id === Notif.recycleItemsChanged) {
            // The marks are chosen again from the ids in the notice before the groups are shown,
            // because showing them may already send marked things away.
            chooseAnew(gd.bag.huntMarks, data as number[]);
            this.showGroups();
        }
    }

    /** Down the right edge, as at the windows beside the bag. */
    override createRadio(items: readonly TabItem[], side?: number, renderer?: RendererClass): List<TabItem> {
        const list = super.createRadio(items, side, renderer);
        // Moved only where the list sits in a scroller. The tabs overlap the window's edge by 8:
        // at a width of 300 they begin at 292.
        if (list.window instanceof Scroller) Object.assign(list.window, { x: this.width - 8, y: 40 });
        return list;
    }

    override onRadioSelected(tab: number): void {
        super.onRadioSelected(tab);
        this.showGroups();
        uim.hide(UIType.RecycleSettingDialog);
    }

    override closed(): void {
        super.closed();
        // Marks end before the notice goes out, because the warehouse answers it by drawing its
        // cells from those same marks.
        endMarks(gd.bag.huntMarks);
        gd.bag.sendNotif(Notif.recycleMarksCleared);
        uim.hide(UIType.RecycleTipsDialog);
        uim.hide(UIType.RecycleSettingDialog);
    }

    /** Recycles everything that is marked. */
    doRecycle(): void {
        const lids = Object.values(gd.bag.xunbaoRecycleLids);
        // With nothing marked the player is told so, and no empty request is sent.
        if (!lids.length) return ncm.err(Lang.get('请先选择要回收的物品'));
        // `askFor` also takes the things off the marks, so the ids are gathered first, and the
        // notice after it makes the warehouse drop the ticks.
        HuntModel.ins().send29(this.kind, askFor(gd.bag.huntMarks, lids));
        gd.bag.sendNotif(Notif.recycleMarksChanged);
        uim.hide(UIType.RecycleSettingDialog);
    }

    private showGroups(): void {
        const tab = this.currSelectRadioIndex;
        const groups = groupsOn(tab);
        this.itemList.items = groups.map(([group, key]) => ({
            key,
            isTicked: isGroupTicked(group),
            choose: () => tickGroup(group),
        }));
        this.txt_none.visible = !groups.length;
        // The automatic choice has no key, which is how its renderer tells it from a group of
        // finds.
        this.auto.data = { isTicked: gd.bag.autoRecycleBoo, choose: tickAutomatic };
        // Runs before the notice, so the warehouse draws the marks as they are after automatic
        // recycling. Since this happens at every showing of the groups, even a change of tab can
        // send a request.
        this.recycleBySelf();
        gd.bag.sendNotif(Notif.recycleMarksChanged);
    }

    /** While the bag is nearly full, what is marked goes at once, as far as the player has the right to that. */
    private recycleBySelf(): void {
        const { bag, privilege } = gd;
        // Needs the player's choice, the privilege and little room at once: with two free cells
        // recycling starts, with three it waits.
        if (!bag.autoRecycleBoo || !privilege.zidonghuishou || bag.emptyItemGridCount > NEARLY_FULL) return;
        const lids = askFor(bag.huntMarks, spareMarked(bag.huntMarks));
        // Nothing is sent when no spare thing is marked, which keeps repeated redraws from sending
        // empty requests.
        if (lids.length) HuntModel.ins().send29(this.kind, lids);
    }
}
