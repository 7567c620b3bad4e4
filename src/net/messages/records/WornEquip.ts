import { opt, rec, type Value } from '../codecs';
import { equipItemFields } from './EquipItemBean';
import { jiPinBean } from './JiPinBean';

// Assumed: the order and types of the fields.
export const wornEquip = rec({ ...equipItemFields, bestAttBean: opt(jiPinBean) });
export type WornEquip = Value<typeof wornEquip>;
