import { CommonUtils } from '#core/CommonUtils';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { Component } from '#kit/skins/Component';
import { skinned } from '#kit/skins/skinned';

const [NAME, IDLE] = [TextStyle.heading, 40071];

/** What so many looks of a suit bring. */
export class SuitCell extends skinned(Component, 'SuitCellSkin') {
    refreshAttr({ suitCount, attribute }: Row<'fashionSuitAttrCfg'>, titleIds: string): void {
        this.create();
        const owned = readNumbers(titleIds).filter(id => gd.fame.titleDic[id]).length;
        const isMet = owned >= suitCount;
        this.txt_title.runs = Html.toEle(
            Html.str(Lang.get('激活{0}件套装', suitCount), getCol(NAME)) +
                Html.str(
                    `(${Math.min(owned, suitCount)}/${suitCount})`,
                    getCol(isMet ? TextStyle.good : TextStyle.bad),
                ),
        );
        const colour = getCol(isMet ? TextStyle.good : IDLE);
        this.txt_attr.runs = Html.toEle(CommonUtils.getAttrByDisplay3(attribute, true, colour, colour));
    }
}
