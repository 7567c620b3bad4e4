import { gd } from '#core/gd';
import { Lang } from '#core/Lang';

/** The packs that unlock a divine power each. */
export const POWERS: readonly number[] = [128, 129, 130];

/** Texts about the powers; the last one never tells a count. */
const TEXTS = [2817, 2818, 2819];

export const isPowerActive = (product: number): boolean =>
    gd.qianghualingbao.libao.some(pack => pack?.rechargeId === product && pack.isActivation);

/** What a power does, by its place. */
export function powerText(at: number): string {
    const count = at < TEXTS.length - 1 ? gd.qianghualingbao.getCountByGiftId(POWERS[at] ?? 0) : 0;
    return Lang.getId(TEXTS[at] ?? 0).replaceAll('{0}', String(count));
}
