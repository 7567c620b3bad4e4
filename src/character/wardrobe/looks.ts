import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { title_type, WORN_FIELD, type WornField } from '../model/titleTypes';

export type Look = Row<'title'>;

const MOUNT_RAISING = 43429;
/** Clothes with categories of their own: famous generals, and looks for fighting on a mount. */
const [APART, NOWHERE] = [[100, 101], -1];

/** The look of a type that the player wears; 0: none. */
export function wornId(type: number): number {
    if (type === title_type.zuoqi) return gd.zuoqi.zuoqiId;
    const field = (WORN_FIELD as Readonly<Record<number, WornField>>)[type];
    return field ? gd.player[field] : 0;
}

export const isWorn = ({ id, type }: Look): boolean => id in gd.fame.titleDic && wornId(type) === id;

/** The category of the wardrobe that a look belongs to: its type, or what sets it apart among the clothes. */
export function categoryOf({ type, fashiondistinction }: Look): number {
    if (type !== title_type.cloth || !fashiondistinction) return type;
    return APART.includes(fashiondistinction) ? fashiondistinction : NOWHERE;
}

const ownedLooks = (): Look[] => Object.keys(gd.fame.titleDic).flatMap(id => cm.title[id] ?? []);

/** What is owned of a category: the worn one, then what can be raised, then the rest. */
export function looksOf(category: number): Look[] {
    const rank = (look: Look): number => (isWorn(look) ? 0 : gd.fame.checkMingjiangHint(look.id) ? 1 : 2);
    return ownedLooks()
        .filter(look => categoryOf(look) === category)
        .map(look => ({ look, rank: rank(look) }))
        .sort((a, b) => a.rank - b.rank || a.look.index - b.look.index)
        .map(({ look }) => look);
}

/** The level of a title's slot; 0: it has none. */
export function slotLevel(titleId: number): number {
    const entry = gd.fame.titlePosInfo.map(text => readNumbers(text)).find(([id]) => id === titleId);
    return entry?.[1] ?? 0;
}

/** The level as the cards write it. */
export function levelText(titleId: number): string {
    const levels = cm.titlelevel[titleId];
    if (!levels) return '';
    const level = slotLevel(titleId);
    const next = levels[level];
    if (!next || !Logic.checkCondition(next.condition2)) return 'Max';
    const now = levels[level - 1];
    return now ? `Lv:${now.level}` : '';
}

/** Whether its slot can rise now. */
export const canRise = ({ id, type }: Look): boolean =>
    (type !== title_type.zuoqi || isOpen(MOUNT_RAISING)) && gd.fame.checkMingjiangHint(id);

/** A condition of the settings; one that is missing holds. */
export const holds = (setting: number): boolean => Logic.checkCondition(globalText(setting));
/** The same for what stays closed until the setting is there. */
export const isOpen = (setting: number): boolean => cm.global[setting] !== undefined && holds(setting);

/** What a look gives, one text for each attribute; the two halves of a pair stay together. */
export function attributesOf(look: Look): string[] {
    const raised = cm.titlelevel[look.id]?.[slotLevel(look.id) - 1]?.attribute;
    return splitAttributes(raised ?? (look.describe || look.attribute));
}

export function splitAttributes(text: string): string[] {
    const { getAttrMapByStr, getAttributeBycareer, getMaxAttrId, isSpecialAttrMax } = CommonUtils;
    const values = getAttrMapByStr(getAttributeBycareer(text));
    const ids = Object.keys(values).map(Number);
    return ids
        .filter(id => !isSpecialAttrMax(id))
        .map(id => {
            const most = getMaxAttrId(id);
            const own = `${id}#${values[id] ?? 0}`;
            return most === id || values[most] === undefined ? own : `${own}|${most}#${values[most]}`;
        });
}

/** What the whole wardrobe gives. Of looks with a rank, only the best of each type counts. */
export function allAttributes(): string {
    const looks = ownedLooks();
    const best = new Map<number, Look>();
    for (const look of looks) if (look.nbvalue > (best.get(look.type)?.nbvalue ?? 0)) best.set(look.type, look);
    const counted = [...looks.filter(({ nbvalue }) => !nbvalue), ...best.values()];
    const slots = gd.fame.titlePosInfo.map(text => readNumbers(text));
    return CommonUtils.getNewAttr([
        ...counted.map(({ describe, attribute }) => CommonUtils.getAttributeBycareer(describe || attribute)),
        ...slots.map(([id = 0, level = 0]) =>
            CommonUtils.getAttributeBycareer(cm.titlelevel[id]?.[level - 1]?.attribute ?? ''),
        ),
    ]);
}
