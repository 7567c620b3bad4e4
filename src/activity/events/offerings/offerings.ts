import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';

const PHASE = 1;
export const [LACKING, POSSIBLE, COMPLETE] = [0, 1, 2];

/** What the emperor wants, and how much of it the player has handed in. */
export interface Offering {
    cfg: Row<'landopen4'>;
    itemId: number;
    /** What is handed in at once. */
    once: number;
    /** How many of the thing lie in the bag. */
    has: number;
    made: number;
    state: number;
    /** Asks how often to hand it in. */
    open: () => void;
}

/** Complete ones last. */
export function offerings(open: (cfg: Row<'landopen4'>) => void): Offering[] {
    return Object.values(cm.landopen4[PHASE] ?? {})
        .map((cfg): Offering => {
            const [itemId = 0, once = 1] = readNumbers(cfg.needItems);
            const has = gd.bag.getCount(itemId, true);
            const made = gd.activity.getRenHuangJiSiCount(cfg.order);
            const state = made >= cfg.count ? COMPLETE : has >= once ? POSSIBLE : LACKING;
            return { cfg, itemId, once, has, made, state, open: () => open(cfg) };
        })
        .sort((a, b) => Number(a.state === COMPLETE) - Number(b.state === COMPLETE) || a.cfg.order - b.cfg.order);
}
