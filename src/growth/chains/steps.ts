import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { EquipGridData } from '#core/grids/EquipGridData';
import { Html } from '#core/Html';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { itemAttributes, NEXT, NOW } from '../shared/attributes';

export type Step = Row<'equipDuanzao'>;

/** A worn piece, the step of its chain at which it stands, and the one after that. */
interface WornStep {
    piece: EquipGridData;
    step: Step;
    following: Step | undefined;
}

const CAREERS = 3;

/** Where the piece stands that is worn for a chain. `null`: nothing is worn there; `undefined`: it is none of the chain. */
export function wornStep(chain: readonly Step[]): WornStep | null | undefined {
    for (const [at, step] of chain.entries()) {
        const piece = gd.player.equipInfo[step.subType];
        if (!piece) return null;
        if (piece.itemId === step.id) return { piece, step, following: chain[at + 1] };
    }
    return undefined;
}

/** What a step says of itself, on a line of its own. */
export function description(step: Step | undefined, style: number): string {
    const parts = (step?.dec ?? '').split('|');
    if (parts.length >= CAREERS) return `<br>${parts[gd.player.career - 1] ?? ''}`;
    return parts[0] ? `<br>${Html.str(parts[0], getCol(style))}` : '';
}

/** What a piece adds now, and what it will add after the step; '' at the end of its chain. */
export function stepTexts({ piece, step, following }: WornStep): [now: string, next: string] {
    const textOf = (itemId: number, style: number): string => {
        const item = cm.item[itemId];
        return item ? itemAttributes(item, style) : '';
    };
    return [
        textOf(piece.itemId, NOW) + description(step, NOW),
        step.nextLv ? textOf(step.nextLv, NEXT) + description(following, NEXT) : '',
    ];
}
