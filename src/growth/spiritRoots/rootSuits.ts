/*
 * Fills the suit panel of the page it is given, starting from the sum of all position levels. One
 * part shows the reached suit, or the first one marked as not active; another shows the suit that
 * follows the reached one; the last lists the attributes of all positions together. It draws once
 * and binds to nothing, so later changes need another call.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import type { Label } from '#kit/Label';
import { attributesIn, NEXT, NOW } from '../shared/attributes';
import type { LingGenShengHuaPanel } from './LingGenShengHuaPanel';

const FIRST = 100_001;
const IDLE = 40071;

/** Opens what the levels of all positions bring together: the suit that is reached and the next one. */
export function showRootSuits(page: LingGenShengHuaPanel): void {
    const total = gd.linggenshenghua.getAllLevel();
    const reached = gd.linggenshenghua.getAllSuitLvCfg();
    const shown = reached ?? cm.linggensuitDic[FIRST];
    // With no suit reached the key is 0, and without a row of that key the next part is hidden;
    // the first suit then already stands in shown.
    const next = cm.linggensuitDic[reached?.nextId ?? 0];
    page.gp_taozhuang.visible = true;
    if (shown) {
        page.txt_jiacheng_0.text = Lang.get('当前灵根套装等级：{0}', shown.level);
        page.txt_need_0.text = needOf(total, shown);
    }
    showState(page.txt_jihuo_0, reached !== undefined);
    page.suit_att0.runs = Html.toEle(attributesIn(shown?.attribute, reached ? NOW : IDLE));
    page.gp_next.visible = next !== undefined;
    if (next) {
        page.txt_jiacheng_1.text = Lang.get('下节灵根套装等级：{0}', next.level);
        page.txt_need_1.text = needOf(total, next);
        showState(page.txt_jihuo_1, false);
        page.suit_att1.runs = Html.toEle(attributesIn(next.attribute, IDLE));
    }
    const sum = gd.linggenshenghua.getAllAttr();
    // When no position brings an attribute the sum is an empty text, and the group is hidden.
    page.gp_allAttr.visible = sum !== '';
    page.att3.runs = Html.toEle(attributesIn(sum, NEXT));
}

const needOf = (total: number, { allLevel }: Row<'linggensuitDic'>): string =>
    Lang.get('全部等级之和达到：({0}/{1})', total, allLevel);

function showState(label: Label, isActive: boolean): void {
    label.runs = Html.getHTML(Lang.get(isActive ? '(已激活)' : '(未激活)'), getCol(isActive ? NEXT : IDLE));
}
