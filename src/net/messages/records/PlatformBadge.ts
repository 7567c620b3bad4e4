import { bool, rec, type Value, vint } from '../codecs';

// Assumed: the order and types of the fields.
export const platformBadge = rec({ level: vint, isMember: bool, luxury: bool, yearPay: bool });
export type PlatformBadge = Value<typeof platformBadge>;
