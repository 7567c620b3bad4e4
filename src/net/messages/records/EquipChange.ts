import { opt, rec, type Value, vint } from '../codecs';
import { wornEquip } from './WornEquip';

// Assumed: the order and types of the fields.
export const equipChange = rec({ equipIndex: vint, changeEquip: opt(wornEquip) });
export type EquipChange = Value<typeof equipChange>;
