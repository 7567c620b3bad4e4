import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { attributesIn } from '../shared/attributes';

export type Step = Row<'equipDuanzao'>;

/** A worn divine weapon and the step of its chain at which it stands. */
export interface WeaponEntry {
    nextLv: number;
    itemId: number;
    subType: number;
    index: number;
    name: string;
    /** The next step can be paid. */
    hint: boolean;
    from: number;
}

/** Whose worn piece a tip is about. */
const OWN = 2;

/** The worn divine weapons that can be forged, in the order of their positions. */
export const wornWeapons = (): WeaponEntry[] =>
    gd.player.wuLueEquipIndex_24.flatMap(position => {
        const itemId = gd.player.equipInfo[position]?.itemId;
        return (cm.equipDuanzao[position] ?? []).flatMap((step, index) =>
            step.id === itemId
                ? [
                      {
                          ...{ nextLv: step.nextLv, itemId, subType: position, index, name: step.name, from: OWN },
                          hint: Boolean(step.selectableCost2) && Logic.checkCostItems(step.selectableCost2),
                      },
                  ]
                : [],
        );
    });

/** The second name of an infusion's level: that of its stage. */
export const stageOf = (level: Row<'shenbingzhuhun'> | null | undefined): string => level?.name.split('|')[1] ?? '';

const [HEADING, NAMES, MET, SHORT] = [4003, 4007, 4013, 4012];

/** What the infusions of several weapons add together: now, and next. */
export function suitText(): string {
    const [current, count, next, nextCount] = gd.sbzhuhunData.getSuits();
    if (!current) return '';
    const line = (suit: Row<'shenbingzhuhunsuit'>, reached: number): string =>
        `${Html.str(suit.desc, getCol(HEADING))}(${reached}/${suit.number})  `;
    const isMet = count >= current.number;
    const style = isMet ? MET : NAMES;
    const now = `${line(current, count)}${Html.str(isMet ? '已激活' : '未激活', getCol(style))}<br>${attributesIn(current.attribute, style)}`;
    if (!next) return now;
    return `${now}<br>${line(next, nextCount)}${Html.str('未激活', getCol(SHORT))}<br>${attributesIn(next.attribute, NAMES)}`;
}
