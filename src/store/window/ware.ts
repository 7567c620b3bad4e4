import { BoxUtil } from '#core/BoxUtil';
import { CommonUtils } from '#core/CommonUtils';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import type { BagEquipRender } from '#ui/slots/BagEquipRender';

/** What every cell with a row of a store has. */
interface WareCell {
    item: BagEquipRender;
    txt_name: Label;
    img_money: Image;
}

/** Shows what a row sells, and for which money; false: it sells nothing that is known. */
export function showWare(
    { item, txt_name, img_money }: WareCell,
    row: Pick<Row<'store'>, 'itemId' | 'moneyType'>,
): boolean {
    const cell = BoxUtil.getOne(row.itemId);
    if (!cell?.config) return false;
    item.data = cell;
    txt_name.runs = Html.getHTML(cell.config[ITEM.name], Logic.getCol(cell.config[ITEM.nameStyle]));
    img_money.source = row.moneyType ? CommonUtils.getMoneyIcon(row.moneyType) : '';
    return true;
}

/** Asks how many to buy; `limitNum` 0: any number. */
export function askHowMany({ id: storeId, count }: Row<'store'>, limitNum: number): void {
    uim.show(UIType.StoreBuyItemAlert, new UIData({ storeId, initNum: count || 1, limitNum }));
}
