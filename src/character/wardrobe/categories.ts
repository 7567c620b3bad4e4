import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { isBuilt } from '#ui/classes';
import { title_type } from '../model/titleTypes';
import { holds, isOpen } from './looks';

/** Further categories of looks: fighting on a mount, and suits, which have a page of their own. */
export const [MOUNTED, SUITS] = [101, 999];
export const SUIT_PAGE = 'CosPlaySuit';
const SOUL_RINGS = 241;

export interface Category {
    type: number;
    name: string;
    isShown?: () => boolean;
    hint?: () => boolean;
}

const ofType = (type: number, name: string, isShown?: () => boolean): Category => ({
    type,
    name,
    ...(isShown && { isShown }),
    hint: () => gd.fame.checkAllTitleHint(type),
});

const CATEGORIES: readonly Category[] = [
    {
        type: title_type.mingjiang,
        name: '名将',
        isShown: () => holds(43415),
        hint: () => gd.fame.checkAllMingjiangHint(),
    },
    ofType(title_type.cloth, '时装'),
    ofType(title_type.title, '称号'),
    ofType(title_type.weapon, '幻武'),
    ofType(title_type.fazhen, '魂环', () => Logic.checkOpenLevel(SOUL_RINGS)),
    ofType(title_type.pet, '宠物', () => isOpen(43432)),
    ofType(title_type.douli, '斗笠'),
    ofType(title_type.zuji, '足迹', () => isOpen(43042)),
    { type: title_type.zuoqi, name: '坐骑', isShown: () => isOpen(43096), hint: () => gd.fame.checkAllZuoQiHint() },
    { type: MOUNTED, name: '骑战', isShown: () => isOpen(43287) },
    ofType(title_type.douqi, '斗气', () => holds(43490)),
    {
        type: SUITS,
        name: '套装',
        isShown: () => holds(43444) && isBuilt(SUIT_PAGE),
        hint: () => gd.fame.checkAllSuitHint(),
    },
    ofType(title_type.huan_hua, '幻化', () => holds(43514)),
];

/** The categories that the player may see, in their order. */
export const shownCategories = (): Category[] => CATEGORIES.filter(({ isShown }) => !isShown || isShown());
