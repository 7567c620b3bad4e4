/*
 * Words the tier text of the elixir window as lines joined by breaks. The tier reached comes
 * first, in the active colour, followed by the next one in the idle colour. If none is reached
 * yet, the group's first tier stands alone as inactive, together with the points it needs.
 */
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { attributesIn } from '../shared/attributes';
import { GROUP, tiersOf } from './CuiTiData';

const [ACTIVE, IDLE] = [TextStyle.good, 40071];
/**
 * The remainder is the tier's number within its group: an id of 102 reads as tier 2.
 */
const FIRST_OF_GROUP = 100;

type Tier = Row<'cuitiDanYaocfgs'>;

const heading = ({ id }: Tier, state: string): string =>
    Lang.get('酒曲之心·{}阶').replace('{}', String(id % FIRST_OF_GROUP)) + Lang.get(state);
const raise = ({ spAttribute }: Tier): string =>
    spAttribute ? `${Lang.get('官职基础属性提升：')}${spAttribute / 100}%` : '';
const need = ({ count }: Tier): string => Lang.get('需要已完成分配点数：{0}点', count);

/** What the points of a group have brought, and what more of them will bring. */
export function tierText(group: number): string {
    const reached = gd.cuitiData.getDanyaoCfg(group);
    const next = gd.cuitiData.getDanyaoNextCfg(group);
    const shown = reached ?? tiersOf(group)[0];
    if (!shown) return '';
    const style = reached ? ACTIVE : IDLE;
    const plain = (text: string, colour = style): string => (text ? Html.str(text, getCol(colour)) : '');
    // There is no next tier either when none is reached or when the last one is; only then does
    // the shown tier name its own need.
    const lines = [
        plain(heading(shown, reached ? '(已激活)' : '(未激活)')),
        attributesIn(shown.attribute, style),
        plain(raise(shown)),
        next ? '' : plain(need(shown)),
    ];
    if (next)
        lines.push(
            plain(heading(next, '(未激活)'), IDLE),
            plain(Lang.get('[属性加成]'), IDLE),
            plain(need(next), IDLE),
            plain(raise(next), IDLE),
            attributesIn(next.attribute, IDLE),
        );
    else if (reached) lines.push(plain(heading(reached, '(已满级)')));
    const spread = group === GROUP.talent ? gd.cuitiData.numType1 : gd.cuitiData.numType2;
    // Parts without text are empty strings and are dropped here, so they leave no blank lines.
    return [...lines, `${Lang.get('已完成分配点数：')}${spread}`].filter(Boolean).join('<br>');
}
