import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { getCol } from '#core/text/getCol';
import { attributesIn } from '../shared/attributes';

const [HEADING, IDLE, ACTIVE, MARK] = [4004, 4007, 4013, 4047];
/** With fewer levels in all, nobody is shown what has been reached. */
const FIRST = 6;

const block = (level: number, attribute: string, isReached: boolean): string =>
    [
        Html.str(`${Lang.get('天命总等级：')}Lv.${level}`, getCol(HEADING)) +
            Html.str(Lang.get(isReached ? '  已激活' : '  未激活'), getCol(isReached ? MARK : IDLE)),
        attributesIn(attribute, isReached ? ACTIVE : IDLE),
    ].join('<br>');

/** What the levels of all stars bring together, now and next; empty before the server has told them. */
export function totalText(): string {
    const tier = cm.fatenum[gd.tianming.cfgData?.suitConfigId ?? 0];
    if (!tier) return '';
    const total = gd.tianming.sumLv;
    const next = cm.fatenum[tier.nextId];
    if (total < tier.lv) return Html.str(`${Lang.get('天命总等级：')}Lv.${total}`, getCol(HEADING));
    const reached = block(total, tier.attribute, true);
    if (!next) return reached;
    const coming = block(next.lv, next.attribute, false);
    return total < FIRST ? coming : `${reached}<br>${coming}`;
}
