import { gd } from '#core/gd';

/** The packs that unlock a divine power each. */
export const POWERS: readonly number[] = [128, 129, 130];

export const isPowerActive = (product: number): boolean =>
    gd.qianghualingbao.libao.some(pack => pack?.rechargeId === product && pack.isActivation);
