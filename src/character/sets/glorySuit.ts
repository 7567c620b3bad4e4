import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { CRYSTALS } from './GloryPop';

type Suit = Row<'rongyaosuitCfg'>;

const GLORY = 2;
const [PROGRESS, MARK, IDLE, ACTIVE] = [57, TextStyle.bad, TextStyle.plain, TextStyle.good];

/** What the levels of all glory crystals give together, and what they will give next: heading and attributes of each. */
export function glorySuitTexts(): string[] {
    const sum = CRYSTALS.reduce(
        (total, position) => total + (gd.player.equipInfo[position]?.chaoticPowerLevel ?? 0),
        0,
    );
    const reached = Object.values(cm.rongyaosuitCfg).filter(({ type, allLevel }) => type === GLORY && allLevel <= sum);
    const now = reached.reduce<Suit | undefined>(
        (best, suit) => (best && best.allLevel > suit.allLevel ? best : suit),
        undefined,
    );
    const next = cm.rongyaosuitCfg[now?.nextId ?? 0];
    const isActive = Boolean(now?.attribute);
    const shown = isActive ? now : next;
    if (!shown) return [];
    return [
        Lang.get('当前荣耀水晶的强化等级之和：') + sum + progress(sum, shown) + markOf(isActive, MARK),
        attributesOf(shown, isActive),
        ...(isActive && next
            ? [
                  Lang.get('下级荣耀水晶的强化等级之和：') + next.allLevel + progress(sum, next) + markOf(false, IDLE),
                  attributesOf(next, false),
              ]
            : []),
    ];
}

const progress = (sum: number, { allLevel }: Suit): string =>
    `<br>${Html.str(`${Lang.get('全身等级之和达到')}(${sum}/${allLevel})`, getCol(PROGRESS))}`;

const markOf = (isActive: boolean, style: number): string =>
    Html.str(Lang.get(isActive ? '(已激活)' : '(未激活)'), getCol(style));

function attributesOf({ attribute }: Suit, isActive: boolean): string {
    const colour = getCol(isActive ? ACTIVE : IDLE);
    return CommonUtils.getAttrByDisplay3(attribute, true, colour, colour);
}
