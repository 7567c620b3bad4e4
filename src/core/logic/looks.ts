import { cm } from '../cm';
import { globalText } from '../globalValue';
import { ITEM } from '../tables/item';
import { readNumbers } from '../text/lists';

const FEMALE = 2;
const BODY = 0;
const HEAD = 3;
const HEAD_HIDING_CLOTHES = 42855;

/** "male#female", or one model for both. */
export function getModleBySex(sex: number, model: string | number): number {
    const models = readNumbers(String(model));
    return (sex === FEMALE ? models[1] : undefined) ?? models[0] ?? 0;
}

/** The hair of a bare head (models assumed). */
export const getHatModel = (_career: number, sex: number): number => (sex === FEMALE ? 9104 : 9103);

/** The model of one layer of a character: the title's, the item's, or the bare body's. */
export function getEquipId(sex: number, itemId: number, part = BODY, titleId = 0, career = 0, clothItemId = 0): number {
    const title = titleId > 0 ? cm.title[titleId] : undefined;
    if (title) return getModleBySex(sex, title.model);
    if (itemId) return getModleBySex(sex, cm.item[itemId]?.[ITEM.model] ?? 0);
    if (part === HEAD) return !clothItemId || showhair(clothItemId) ? getHatModel(career, sex) : 0;
    return part === BODY ? (sex === FEMALE ? 9004 : 9003) : 0;
}

export function getEquipEffectId(sex: number, itemId: number, titleId: number): number {
    if (titleId > 0) return getModleBySex(sex, cm.title[titleId]?.effectmodel ?? 0);
    return getModleBySex(sex, cm.item[itemId]?.[ITEM.effectModel] ?? 0);
}

/** What a title leaves visible. */
export const showHead = (titleId: number): boolean => !cm.title[titleId] || cm.title[titleId]?.roles === 1;
export const showWeapon = (titleId: number): boolean => cm.title[titleId]?.showWeapon !== 1;
export const showDun = (titleId: number): boolean => cm.title[titleId]?.showDun !== 1;

const modelHides = (itemId: number, column: 'showhair' | 'displaybaremold'): boolean =>
    readNumbers(String(cm.item[itemId]?.[ITEM.model] ?? '')).some(model =>
        cm.modelInfo[model]?.some(entry => entry[column] === 1),
    );

/** What a cloth leaves visible. */
export const showhair = (itemId: number): boolean => !modelHides(itemId, 'showhair');
export const displaybaremold = (itemId: number): boolean => !modelHides(itemId, 'displaybaremold');
export const showHead2 = (itemId: number): boolean => !readNumbers(globalText(HEAD_HIDING_CLOTHES)).includes(itemId);
