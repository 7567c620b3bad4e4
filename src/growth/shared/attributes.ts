import { CommonUtils } from '#core/CommonUtils';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { careerPart } from '#ui/tips/careerPart';

/** Text styles of what a piece has now, and of what it will have. */
export const [NOW, NEXT] = [TextStyle.plain, TextStyle.good];

/** Attributes in the colour of a text style, as rich text: one a line. */
export function attributesIn(text: string | null | undefined, style: number, colour = getCol(style)): string {
    return CommonUtils.getAttrByDisplay3(text, true, colour, colour);
}

/** What an item adds; some say it in their own words, for each career or for all. */
export function itemAttributes(item: Row<'item'>, style: number): string {
    const own = item[ITEM.attributeText];
    return own
        ? Html.str(careerPart(own, gd.player.career), getCol(style))
        : attributesIn(item[ITEM.attributes], style);
}
