import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import type { BagItem } from '#core/contracts/messages';
import type { UIBase } from '#core/contracts/types';
import type { Dict } from '#core/Dict';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { Logic } from '#core/Logic';
import { judge7, meetsLevel } from '#core/logic/power';
import { Notif } from '#core/Notif';
import { TimeOutManager } from '#core/TimeOutManager';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { NoticeUseItemView } from '#ui/slots/NoticeUseItemView';
import { NoticeWearEquipView } from '#ui/slots/NoticeWearEquipView';
import { isOfferedForUse } from '#ui/slots/quickUse';
import { BagUse } from './BagUse';
import { ItemKind, ItemUseType } from './kinds';

const OFFERED_FOR_USE = 9701;
const MOUNT_POSITIONS = { first: 311, last: 314 };

/** Which new things are offered to the player at once, and the prompts that do so. */
export class BagPrompts extends BagUse {
    /** Prompts to use something. */
    useItemTipsViews: UIBase[] = [];
    /** Prompts to wear something, in their order; only the first is on the screen. */
    wearEquipTipsArr: NoticeWearEquipView[] = [];
    /** Thing -> whether a prompt offers to use it. */
    ViewShowId: Dict<boolean> = {};
    private delayData: ItemGridData[] = [];
    private checkTime = 0;

    /** Offers a new piece that is better than the worn one, or a thing that is marked for quick use. */
    checkEquipGet(row: Row<'item'>, item: BagItem): void {
        if (row[ITEM.kind] === ItemKind.equipment) {
            const [gain, uid] = judge7(item);
            const { career, sex } = gd.player;
            const position = row[ITEM.slot];
            if (!gain || !uid || Logic.conditionShenEquip(position) !== null) return;
            if (!Logic.itemConditon(row) || !meetsLevel(row)) return;
            if ((row[ITEM.career] && row[ITEM.career] !== career) || (row[ITEM.sex] && row[ITEM.sex] !== sex)) return;
            if (position >= MOUNT_POSITIONS.first && position <= MOUNT_POSITIONS.last)
                gd.player.wearEquip(1, uid, position, item.lid);
            else this.offer(item);
        } else if (isOfferedForUse(row)) this.offer(item);
    }

    /** Offers the better pieces that were too much for the level before, the best first. */
    offerSinceLevel(before: number): void {
        const gain = (item: BagItem): number => judge7(item)[0] ?? 0;
        const pieces = this.equipList.filter(({ itemId }) => (cm.item[itemId]?.[ITEM.level] ?? 0) > before);
        for (const item of pieces.sort((a, b) => gain(b) - gain(a))) {
            const row = cm.item[item.itemId];
            if (row) this.checkEquipGet(row, item);
        }
    }

    /** Offers to use a thing that the settings name. */
    checkTip(row: Row<'item'>, item: BagItem, count: number): void {
        const { level, career } = gd.player;
        if (row[ITEM.kind] !== ItemKind.thing || row[ITEM.level] > level) return;
        if ((row[ITEM.career] && row[ITEM.career] !== career) || !isListed(OFFERED_FOR_USE, item.itemId)) return;
        const levels = String(row[ITEM.useParameter]).split(';')[0] ?? '';
        const [least = 0, most = 0] = readNumbers(levels);
        const fits =
            row[ITEM.useType] === ItemUseType.levelBound
                ? !levels || (level >= least && level <= most)
                : Logic.itemConditon(row);
        if (fits) this.showViewShow(item, count);
    }

    /** Opens the prompt for a thing, or lets the open one offer more of it. */
    showViewShow(item: BagItem, count: number): void {
        const { itemId } = item;
        if (this.ViewShowId[itemId]) return this.sendNotif(Notif.quickUseCountAdded, { id: itemId, addc: count });
        const view = NoticeUseItemView.showNotice(item, count);
        this.ViewShowId[itemId] = true;
        this.useItemTipsViews.push(view);
    }

    /** Shows the next prompt that still applies. */
    updateWearEquipTipsInfo(): void {
        const [view] = this.wearEquipTipsArr;
        if (view?.isStillDue()) view.showSelf();
        else view?.preDis(); // which brings the next one
    }

    removeCurWearEquipTips(view: UIBase): void {
        const wasShown = this.wearEquipTipsArr[0] === view;
        this.wearEquipTipsArr = this.wearEquipTipsArr.filter(other => other !== view);
        if (wasShown) this.updateWearEquipTipsInfo();
    }

    /** Some seconds after the player was disarmed the taken piece is offered again. */
    updateJiaoxie(itemId: number, seconds: number): void {
        const item = this.equipList.find(other => other.itemId === itemId);
        if (!item) return;
        this.delayData.push(GridFactory.createItemGridVo(itemId, item.lid, 1));
        this.checkTime ||= TimeOutManager.instance.setTimer(this.doCheckData, this, seconds * 1000);
    }

    someTipsShowOrHinde(visible: boolean): void {
        if (Capability.mobileUI) return;
        for (const view of [...this.useItemTipsViews, ...this.wearEquipTipsArr.slice(0, 1)]) view.visible = visible;
    }

    private doCheckData(): void {
        const cells = this.delayData;
        this.delayData = [];
        this.checkTime = 0;
        for (const { lid } of cells) {
            const item = this.bagDic[String(lid)];
            if (item) this.offer(item);
        }
    }

    private offer(item: BagItem): void {
        const row = cm.item[item.itemId];
        if (!row || this.wearEquipTipsArr.some(({ entry }) => entry?.lid.equals(item.lid))) return;
        const [gain, uid] = judge7(item);
        const view = NoticeWearEquipView.showNotice(item, row, gain ?? 0, uid);
        if (view) this.wearEquipTipsArr.push(view);
    }
}

const isListed = (setting: number, id: number): boolean => readNumbers(globalText(setting)).includes(id);
