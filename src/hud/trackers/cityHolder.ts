import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { escapeText } from '#core/text/richText';
import type { Label } from '#kit/Label';

const HELD = { by: 2617, byNobody: 2618 };

/** "S1.guild"; '': nobody holds the city. */
export function cityHolder(): string {
    const { unionName = '', sid = 0 } = gd.kuafusbk.kfSbkDefenceInfo ?? {};
    return unionName && `S${sid}.${unionName}`;
}

/** Says what it means that somebody, or nobody, holds the city. */
export function showHolderTip(label: Label): void {
    const holder = Html.str(escapeText(cityHolder()), getCol(TextStyle.good));
    const text = Lang.getId(cityHolder() ? HELD.by : HELD.byNobody).replace(/\{H\}/g, () => holder);
    label.runs = Html.toEle(text);
}
