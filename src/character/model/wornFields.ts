/*
 * Turns a record from the server into an equipment cell. A caller picks the key list for its kind
 * of equipment from WORN_FIELDS and hands it to `wear`, which copies those keys and then sets the
 * extra values, client index and item row, which no list names.
 */
import { cm } from '#core/cm';
import { EquipGridData } from '#core/grids/EquipGridData';

type Fields = Readonly<Record<string, unknown>>;

const BEANS = ['bestAttBean', 'jiPinBean', 'fromBean'];
const COMMON = ['index', 'lid', 'itemId', 'time', 'bind', 'chaoticPowerLevel'];
const NORMAL = [
    ...COMMON,
    ...BEANS,
    'improveLevel',
    'itemStarBean',
    'healStoneBean',
    'jingLianLevel',
    'refineSoulLevel',
    'qiLinBiExp',
    'ziZhiBean',
    'gemId',
    'tiTanGemId',
    'hunDunGemId',
    'identifyBean',
    'fengyin',
    'longHunMix',
    'refinementLevel',
    'refinementRate',
];

/** What each kind of equipment keeps of the server's record. */
export const WORN_FIELDS = {
    normal: NORMAL,
    godXuan: [...COMMON, ...BEANS, 'improveLevel'],
    zodiac: [...COMMON, ...BEANS],
    shiShen: [...COMMON, ...BEANS],
    zhuxian: [...COMMON, 'improveLevel', 'jiPinBean', 'fromBean', 'longHunMix', 'refinementRate', 'refinementLevel'],
} as const;

/** Copies the server's record of a worn piece into `piece`, or into a new one. */
export function wear(record: Fields, fields: readonly string[], piece = new EquipGridData()): EquipGridData {
    // Keys missing from the record are skipped, so a reused `piece` keeps its earlier value for
    // them; null is copied like any value.
    for (const field of fields) if (record[field] !== undefined) Reflect.set(piece, field, record[field]);
    // Unlike the listed fields, the extras fall back to empty arrays, so a reused piece loses its
    // old ones.
    piece.extraType = (record.extraType ?? []) as number[];
    // The record's key is read in two spellings; `extraVlaue` wins when both are present.
    piece.extraValue = (record.extraVlaue ?? record.extraValue ?? []) as number[];
    piece.clientIndex = piece.index;
    // Has to follow the loop, which fills in `itemId` and `index` from the record.
    piece.config = cm.item[piece.itemId];
    return piece;
}
