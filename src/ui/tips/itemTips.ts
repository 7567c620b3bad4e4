import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { BagEquipGridData } from '#core/grids/BagEquipGridData';
import type { GridData } from '#core/grids/GridData';
import { Logic } from '#core/Logic';
import { ITEM } from '#core/tables/item';
import type { Control } from '#kit/Control';
import { tipOn } from './hoverTips';
import { TipKind, TipsManager } from './TipsManager';

const EQUIPMENT = 2;
/** Worn by the player, and only shown. */
const [WORN, SHOWN] = [2, 3];
/** What things cost. */
const MONEY = 5;

/** Opens the tip of an item at a point of the stage. `from`: where it was asked for; without it, worn or only shown. */
export function showItemTip(item: GridData, x: number, y: number, from?: number): void {
    const { config, itemId } = item;
    if (!config) return;
    const isEquipment = config[ITEM.kind] === EQUIPMENT;
    const isWorn = isEquipment && gd.player.equipInfo[Number(config[ITEM.slot])]?.itemId === itemId;
    TipsManager.Instance.closeTip();
    const kind = isEquipment ? TipKind.equipment : TipKind.item;
    const copy = Logic.getEquipCopy(Object.assign(new BagEquipGridData(), item), x, y);
    TipsManager.Instance.showTips(kind, copy, from ?? (isWorn ? WORN : SHOWN));
}

/** Lets the picture of a currency open the currency's tip; a tap on it does nothing else. */
export function moneyTipOn(icon: Control, itemId: () => number): void {
    tipOn(icon, event => {
        event.stop();
        if (itemId() > 0) showItemTip(GridFactory.createItemGridVo(itemId(), null, 0), event.x, event.y, MONEY);
    });
}
