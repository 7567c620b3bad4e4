import type { Player } from '#core/contracts/types';
import { emIns } from '#core/late';

/** The player's own figure, as far as the map moves it. */
interface OwnPlayer extends Player {
    /** Whom it attacks. */
    _entityTargetId: string | null;
    _entityAI: {
        /**
         * Plans a way to a cell, or (`standOn` false) next to it; answers whether there is one. Whoever stands still while the
         * line is lost has no plans.
         */
        preMovePoint?(x: number, y: number, standOn?: boolean): boolean;
    } | null;
}

export const ownPlayer = (): OwnPlayer | undefined => emIns.firstPlayer as OwnPlayer | undefined;
