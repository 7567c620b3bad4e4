import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { type Suit, suitText } from '../shared/suitText';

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
                          nextLv: step.nextLv,
                          itemId,
                          subType: position,
                          index,
                          name: step.name,
                          from: OWN,
                          hint: Boolean(step.selectableCost2) && Logic.checkCostItems(step.selectableCost2),
                      },
                  ]
                : [],
        );
    });

/** The second name of an infusion's level: that of its stage. */
export const stageOf = (level: Row<'shenbingzhuhun'> | null | undefined): string => level?.name.split('|')[1] ?? '';

const IDLE = TextStyle.plain;

/** What the infusions of several weapons add together: now, and next. */
export function infusionText(): string {
    const [current, count, next, nextCount] = gd.sbzhuhunData.getSuits();
    if (!current) return '';
    const suitOf = ({ desc, number, attribute }: Row<'shenbingzhuhunsuit'>, reached: number): Suit => ({
        name: desc,
        isActive: reached >= number,
        count: `(${reached}/${number})`,
        attribute,
    });
    const [met, idle] = [getCol(TextStyle.good), getCol(IDLE)];
    const look = { name: getCol(TextStyle.heading), state: [met, idle], gains: [met, idle] } as const;
    const now = suitText([suitOf(current, count)], look);
    if (!next) return now;
    return `${now}<br>${suitText([suitOf(next, nextCount)], { ...look, state: [met, getCol(TextStyle.bad)] })}`;
}
