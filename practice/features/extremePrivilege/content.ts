import { content } from '../../../content/feature';
import { CHALLENGE } from '../../../content/tables/extreme';

export const PRIVILEGE = 152;

/** Sells further entries into the extreme challenge, for good. */
export default content(() => ({
    tables: { recharge: { [PRIVILEGE]: { id: PRIVILEGE, rmb: 30, desc: '挑战特权', type: 1 } } },
    global: { 43440: `${PRIVILEGE}|${CHALLENGE.instance}|${CHALLENGE.activity}` },
}));
