/*
 * Scenes that open the tip of an item: a potion, a box near the corner, a currency, an item with
 * every block filled, cards that give a look, and one with an effect. Each goes through open,
 * which makes a grid cell, lays the scene's own values over it and hands a copy with the position
 * to the manager.
 */
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { Logic } from '#core/Logic';
import { ITEM } from '#core/tables/item';
import { windowScene } from '#main/gallery';
import { TipKind, TipsManager } from './TipsManager';

const POTION = 2002;
const BOX = 3002;
const INGOTS = 20;
/** Things that give a look. */
const CARDS = { sabre: 31_201, robe: 31_101, title: 31_001 };

const open = (itemId: number, record: Partial<BagEquipGridData> = {}, x = 560, y = 200) => {
    // A fresh cell for each call, so that the values assigned to it don't reach another scene.
    const cell = GridFactory.createEquipGridVo(itemId, null, 1);
    TipsManager.Instance.showTips(TipKind.item, Logic.getEquipCopy(Object.assign(cell, record), x, y), 3);
};

/** An item like another one, with other columns. */
const like = (itemId: number, columns: Partial<Record<keyof typeof ITEM, string | number>>) => {
    // The clone keeps the changed columns out of the shared table; ITEM gives the place of each
    // named column in the row.
    const item = structuredClone(cm.item[itemId]);
    if (item)
        for (const [name, value] of Object.entries(columns)) Reflect.set(item, ITEM[name as keyof typeof ITEM], value);
    // Under this name it replaces the cell's own config when open assigns the record.
    return { config: item };
};

export default windowScene('ToolTipsSimple', {
    potion: () => open(POTION),
    'at the edge': () => open(BOX, {}, 1270, 715),
    currency: () => {
        Object.assign(gd.bag, { cqb: 88_888, bind_cqb: 1200 });
        open(INGOTS);
    },
    'everything at once': () => {
        // All 3 uses are spent, so none are left to show.
        gd.bag.itemUseCount[BOX] = { totalCount: 3, usedCount: 3 };
        // Repeated 20 times to make the text long.
        const description = '军中校尉的箱子，内有铠甲、兵刃与金币。<br>'.repeat(20);
        const attributes = '1#2000|4#120|5#260|6#40|7#90';
        open(BOX, { ...like(BOX, { description, attributes, condition: '10', career: 1 }), time: 1_600_000_000 });
    },
    'looks of a weapon': () => open(CARDS.sabre),
    'looks of clothes': () => open(CARDS.robe),
    title: () => open(CARDS.title),
    'with an effect, at the left edge': () => open(BOX, like(BOX, { tipEffect: 1 }), 20, 100),
});
