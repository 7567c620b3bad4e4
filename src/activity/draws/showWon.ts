import type { GridData } from '#core/grids/GridData';
import type { Group } from '#kit/Group';
import { Easing, removeTweens } from '#platform/tween';
import type { BagEquipRender } from '#ui/slots/BagEquipRender';
import type { UIBase } from '#ui/UIBase';

const [RISE, SHINE, FADE] = [320, 1300, 260];

/** The parts of the block `WonPrize`. */
interface Stage {
    grp_won: Group;
    item_won: BagEquipRender;
}

/** Lifts what was won into the light for a moment; taps go through it. */
export function showWon(view: UIBase & Stage, prize: GridData | null | undefined): void {
    const { grp_won, item_won } = view;
    removeTweens(grp_won);
    grp_won.visible = view.inView && Boolean(prize);
    if (!grp_won.visible || !prize) return;
    item_won.data = Object.assign(Object.create(prize) as GridData, { param: null });
    Object.assign(grp_won, { alpha: 1, scaleX: 0.3, scaleY: 0.3 });
    view.tween(grp_won)
        .to({ scaleX: 1, scaleY: 1 }, RISE, Easing.Back.Out)
        .wait(SHINE)
        .to({ alpha: 0 }, FADE)
        .set({ visible: false });
}
