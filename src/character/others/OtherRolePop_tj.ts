import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { UIType } from '#core/registries/UIType';
import type { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { RingPage } from '../window/RingPage';
import { dressLikeOther } from './othersFigure';
import { viewedCell } from './viewedCells';

/** A ring that is told with the equipment; the others come in a list of their own. */
const AMONG_EQUIPMENT = 403;

/** Another player's special rings and spirit pieces. */
export class OtherRolePop_tj extends RingPage {
    protected readonly sets = { dragon: UIType.OtherRoleLongZhuangPop, glory: UIType.OtherRoleKingShenQiPop };

    protected override cellOf(position: number | null): GridData {
        const { otherPlayer, otherPlayerEquip } = gd.player;
        const ring = otherPlayer?.lbList.find(entry => entry?.index === position);
        return viewedCell(position, position === AMONG_EQUIPMENT ? otherPlayerEquip[position] : ring);
    }

    protected override dress(model: UIPlayerAnimation, spirits: Record<number, number>): void {
        dressLikeOther(model, spirits);
    }
}
