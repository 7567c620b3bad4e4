/*
 * Ties each currency number to the name of the bag field that keeps its amount; the union of names
 * is derived from the same table, so a new entry widens the type by itself.
 */
import type { Dict } from '#core/Dict';

/** Currency -> the field of the bag that holds its amount. */
const COIN_FIELDS = {
    1: 'gold',
    499: 'binding_gold',
    2: 'money',
    6: 'binding_money',
    20: 'cqb',
    41: 'bind_cqb',
    3: 'boss_point',
    7: 'union_gx',
    19: 'fame',
    27: 'sheng_wang',
    61: 'xunbao_source',
    8: 'huoYue',
    15: 'tili',
    114: 'zhenyingBi',
    107: 'xinfasuipian',
    171: 'tujianJingyan',
    601: 'jingHua1',
    602: 'jingHua2',
    603: 'jingHua3',
    604: 'jingHua4',
    610: 'ngJinghua',
    12: 'wing',
    13: 'honour',
    11: 'mxjh',
    86: 'sbb',
    2189: 'ndjh',
    20040012: 'xiuwei',
    45: 'zanZhuDian',
    95: 'jianghuling',
    90: 'xiuLuoBi',
} as const;

export type CoinField = (typeof COIN_FIELDS)[keyof typeof COIN_FIELDS];
/**
 * The cast lets any number be looked up; one that is not in the table gives undefined.
 */
export const coinField = (currency: number): CoinField | undefined => (COIN_FIELDS as Dict<CoinField>)[currency];

/** Moves without a line on the screen. */
export const SILENT_COIN = 61;
