import { cm } from '#core/cm';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { late, ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { BagModel } from '#net/messages/groups/BagModel';
import { BagWindow } from '../BagWindow';
import { isOpen, RecycleSetting } from '../model/recycling';
import { clearMarks, getOrDeleteLid, keepMarksByHand, markedLids } from './marks';

type Rule = Row<'huishou'>;

const RECYCLABLE = 1;
/** Stands for automatic recycling in what the server is told. */
const AUTOMATIC = -1;
const TICK_SOUND = 100;
/** Main tasks that teach recycling, and their state while they are done. */
const LESSONS: readonly number[] = [999, 12, 22];
const ACCEPTED = 2;
const SETTINGS: readonly number[] = Object.values(RecycleSetting);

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
        super.refr();
        this.bindSubject(gd.bag, gd.player);
        this.showInfor();
    }

    override update(id: number, data?: unknown): void {
        super.update(id, data);
        if (id === Notif.bagChanged && data) {
            keepMarksByHand();
            this.redraw(this.showChoice);
        } else if (id === Notif.recycleChoiceChanged) this.redraw(this.showChoice);
        else if (id === Notif.settingChanged && SETTINGS.includes(Number(data))) this.redraw(this.showChoice);
        else if (id === Notif.recycleItemsChanged) this.updateSingle(data as number[]);
        else if (id === Notif.recycleRowTicked) this.clickRender(data as Rule | undefined);
    }

    override onRadioSelected(tab: number): void {
        super.onRadioSelected(tab);
        this.updateSelect(tab);
        uim.hide(UIType.RecycleSettingDialog);
    }

    override closed(): void {
        super.closed();
        clearMarks();
        gd.bag.sendNotif(Notif.recycleMarksCleared);
        uim.hide(UIType.RecycleTipsDialog);
        uim.hide(UIType.RecycleSettingDialog);
    }

    /** Recycles everything that is marked. */
    doRecycle(): void {
        const lids = markedLids();
        if (lids.length) gd.bag.recycle(lids);
        else ncm.err(Lang.get('请选择要回收的装备'));
        uim.hide(UIType.RecycleSettingDialog);
    }

    /** A group was tapped; without one, automatic recycling. */
    clickRender(rule: Rule | undefined): void {
        const { bag, privilege } = gd;
        late.AudioManager.playSound(TICK_SOUND);
        if (!rule) {
            if (!privilege.zidonghuishou) return ncm.err(Lang.get('需激活钻石赞助'));
            BagModel.ins().send36(AUTOMATIC, 0, !bag.autoRecycleBoo);
            bag.autoRecycleBoo = !bag.autoRecycleBoo;
            return bag.sendNotif(Notif.recycleChoiceChanged);
        }
        const group = rule.type1;
        const tick = this.selectId[group] ? 0 : 1;
        const ids = Object.keys(bag.recycleCfg[group] ?? {}).map(Number);
        BagModel.ins().send36(0, group, tick === 1);
        for (const id of ids) bag.recycleLog[id] = tick;
        bag.sendNotif(Notif.recycleItemsChanged, ids);
    }

    /** Marks what is ticked, and shows the groups of a tab. */
    updateSelect(tab: number): void {
        const { recycleCfg, recycleLog } = gd.bag;
        for (const [group, ids] of Object.entries(recycleCfg)) {
            this.selectId[group] = 0;
            for (const id of Object.keys(ids).map(Number)) {
                const rule = cm.huishou[id];
                if (rule?.type !== RECYCLABLE || !isOpen(rule)) continue;
                if (recycleLog[id]) this.selectId[group] = 1;
                getOrDeleteLid(id, Boolean(recycleLog[id]));
            }
        }
        this.showGroups(tab);
    }

    /** Some things of one group were ticked or unticked. */
    private updateSingle(ids: readonly number[]): void {
        const { recycleCfg, recycleLog } = gd.bag;
        const group = cm.huishou[ids[0] ?? 0]?.type1;
        if (group === undefined) return;
        for (const id of ids) {
            const rule = cm.huishou[id];
            if (!rule) break;
            getOrDeleteLid(id, Boolean(recycleLog[id]) && isOpen(rule), true);
        }
        this.selectId[group] = Number(Object.keys(recycleCfg[group] ?? {}).some(id => recycleLog[id]));
        this.showGroups(this.currSelectRadioIndex);
    }

    private showChoice(): void {
        this.updateSelect(this.currSelectRadioIndex);
    }

    private showGroups(tab: number): void {
        const groups = new Map<number, GroupRow>();
        for (const [key, { TabType, type1 }] of openRules())
            if (TabType === tab && !groups.has(type1)) groups.set(type1, [key, this.selectId[type1] ?? 0]);
        if (tab !== this.currentIndex) this.scr.scrollTo({ y: 0 });
        this.currentIndex = tab;
        this.itemList.items = [...groups].sort(([a], [b]) => a - b).map(([, row]) => row);
        this.txt_none.visible = groups.size === 0;
        this.auto.data = null;
        this.auto.selectItem(gd.bag.autoRecycleBoo);
        gd.bag.sendNotif(Notif.recycleMarksChanged);
    }

    /** While a task asks for it, the guide shows what to do. */
    private showInfor(): void {
        const { currentMainTask } = gd.task;
        if (currentMainTask && LESSONS.includes(currentMainTask.id) && currentMainTask.state === ACCEPTED)
            gd.task.sendNotif(Notif.taskGuide, currentMainTask);
    }
}

const openRules = (): [key: string, rule: Rule][] => Object.entries(cm.huishou).filter(([, rule]) => isOpen(rule));
