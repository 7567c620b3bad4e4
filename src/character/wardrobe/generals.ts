import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';

const [TITLE, TEXT, REACHED] = [4004, TextStyle.plain, TextStyle.good];

/** The suit that all famous generals make together: the level that is reached, and the next one. */
export function suitOfGenerals(): string {
    const sum = gd.fame.mingjianglv;
    const reached = Object.values(cm.mingjiangSuit)
        .filter(({ mingjianglevel }) => mingjianglevel <= sum)
        .at(-1);
    const next = cm.mingjiangSuit[(reached?.level ?? 0) + 1];
    const parts = [reached && describe(reached, true), next && describe(next, false)];
    return write(Lang.get('套装属性'), TITLE) + parts.flatMap(part => part ?? []).join('<br>');
}

function describe({ suitname, mingjianglevel, attr, desc }: Row<'mingjiangSuit'>, isReached: boolean): string {
    const style = isReached ? REACHED : TEXT;
    const colour = Logic.getCol(style);
    const count = write(`  (${gd.fame.mingjianglv}/${mingjianglevel})  `, TEXT);
    const state = isReached ? write(Lang.get('(已激活)'), REACHED) : write(Lang.get('(未激活)'), TextStyle.bad);
    const gains = CommonUtils.getAttrByDisplay3(attr, true, colour, colour);
    return `<br>${write(suitname, TITLE)}${count}${state}<br>${gains}<br>${write(desc, style)}`;
}

const write = (text: string, style: number): string => Html.str(text, Logic.getCol(style));
