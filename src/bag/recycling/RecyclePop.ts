import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { groupsOn, teachRecycling, tickAutomatic, tickGroup } from '#core/recycling/choices';
import { chooseAnew, endMarks, forgetGone } from '#core/recycling/marks';
import { isGroupTicked, openRules, RecycleSetting } from '#core/recycling/rules';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { MARK_NEWS } from '#ui/slots/upgradeMark';
import { BagWindow } from '../BagWindow';

type Rule = Row<'huishou'>;

const SETTINGS: readonly number[] = Object.values(RecycleSetting);
/** News after which other things are marked. */
const CHOICE_NEWS: readonly number[] = [
    Notif.recycleChoiceChanged,
    Notif.equipInsured,
    Notif.insuranceAbandoned,
    ...MARK_NEWS,
];

/** One row of the list: the first thing of a group, and whether the group is ticked. */
export type GroupRow = readonly [key: string, tick: number];

/** Beside the bag: ticks what is to be recycled, which marks it in the bag, and recycles it. */
export class RecyclePop extends skinned(BagWindow, 'RecyclePopSkin') {
    /** Group -> 1 when any of its things is ticked. */
    selectId: Dict<number> = {};
    /** The tab for which the list was made. */
    currentIndex = -1;

    override myCreated(): void {
        super.myCreated();
        const isUsed = (tab: number): boolean => openRules().some(([, { TabType }]) => TabType === tab);
        const names = ['套装', '特殊', '宝装', '圣装'].map(name => Lang.get(name));
        this.radioName = names.map((name, tab) => (tab < 2 || isUsed(tab) ? name : ''));
        this.addAutoEventListener(() => uim.showOrHide(UIType.RecycleSettingDialog), this.btn_setting);
        this.addAutoEventListener(this.doRecycle, this.btn_oneKey);
    }

    override refr(): void {
        gd.bag.recycleMarks.pieces = () => gd.bag.bagDic;
        super.refr();
        this.bindSubject(gd.bag, gd.player, gd.insure);
        this.showInfor();
    }

    override update(id: number, data?: unknown): void {
        super.update(id, data);
        if (id === Notif.bagChanged && data) {
            forgetGone(gd.bag.recycleMarks);
            this.redraw(this.showChoice);
        } else if (CHOICE_NEWS.includes(id)) this.redraw(this.showChoice);
        else if (id === Notif.settingChanged && SETTINGS.includes(Number(data))) this.redraw(this.showChoice);
        else if (id === Notif.recycleItemsChanged) {
            chooseAnew(gd.bag.recycleMarks, data as number[]);
            this.showChoice();
        } else if (id === Notif.recycleRowTicked) this.clickRender(data as Rule | undefined);
    }

    override onRadioSelected(tab: number): void {
        super.onRadioSelected(tab);
        this.updateSelect(tab);
        uim.hide(UIType.RecycleSettingDialog);
    }

    override closed(): void {
        super.closed();
        endMarks(gd.bag.recycleMarks);
        gd.bag.sendNotif(Notif.recycleMarksCleared);
        uim.hide(UIType.RecycleTipsDialog);
        uim.hide(UIType.RecycleSettingDialog);
    }

    /** Recycles everything that is marked. */
    doRecycle(): void {
        const lids = Object.values(gd.bag.recycleLids);
        if (lids.length) gd.bag.recycle(lids);
        else ncm.err(Lang.get('请选择要回收的装备'));
        uim.hide(UIType.RecycleSettingDialog);
    }

    /** A group was tapped; without one, automatic recycling. */
    clickRender(rule: Rule | undefined): void {
        if (rule) tickGroup(rule.type1);
        else tickAutomatic();
    }

    /** Shows the groups of a tab, and which ones are ticked. */
    updateSelect(tab: number): void {
        for (const group of Object.keys(gd.bag.recycleCfg)) this.selectId[group] = Number(isGroupTicked(group));
        this.showGroups(tab);
    }

    private showChoice(): void {
        this.updateSelect(this.currSelectRadioIndex);
    }

    private showGroups(tab: number): void {
        const groups = groupsOn(tab);
        this.currentIndex = tab;
        this.itemList.items = groups.map(([group, key]): GroupRow => [key, this.selectId[group] ?? 0]);
        this.txt_none.visible = !groups.length;
        this.auto.data = null;
        this.auto.selectItem(gd.bag.autoRecycleBoo);
        gd.bag.sendNotif(Notif.recycleMarksChanged);
    }

    private showInfor(): void {
        teachRecycling();
    }
}
