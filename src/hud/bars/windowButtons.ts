import { Lang } from '#core/Lang';
import { UIType } from '#core/registries/UIType';

/** Tab of the character window with the skills. */
export const SKILL_TAB = 4;

interface WindowButton {
    uiType: number;
    tab?: number;
    /** What the mouse reads; `{0}`: the key that the player has chosen. */
    tip: string;
    /** The window whose key that is: ui type # tab. */
    link?: string;
}

/** The mouse's buttons and the windows that they open and close. */
const WINDOW_BUTTONS = {
    btn_role: { uiType: UIType.RolePop, tip: '状态信息({0})', link: '501#0' },
    btn_skill: { uiType: UIType.RolePop, tab: SKILL_TAB, tip: '技能信息({0})', link: `501#${SKILL_TAB}` },
    btn_bag: { uiType: UIType.BagPop, tip: '包裹背包({0})', link: '541#0' },
    btn_setting: { uiType: UIType.SystemSetPop, tip: '设置({0})', link: '579#0' },
    btn_store: { uiType: UIType.StorePop, tip: '商铺(O)' },
    btn_map: { uiType: UIType.MiniMapPop, tip: '地图(M)' },
    btn_hecheng: { uiType: UIType.HechengPop, tip: '合成(I)' },
    btn_duanzao: { uiType: UIType.SmeltPop, tab: 0, tip: '锻造(U)' },
    btn_friend: { uiType: UIType.FriendPop, tip: '社交(G)' },
    btn_union: { uiType: UIType.UnionPop, tip: '行会(F)' },
    btn_cuiti: { uiType: UIType.CuiTiTuLuPop, tip: '淬体(J)' },
    btn_chongwu: { uiType: UIType.ChongWuPop, tip: '宠物(A)' },
    btn_zhenfa: { uiType: UIType.ZhenFaPop, tip: '阵法(L)' },
    btn_tiangong: { uiType: UIType.TianGongPop, tip: '天工(X)' },
    btn_jingjie: { uiType: UIType.JingJiePop, tip: '境界' },
    btn_unionCamp: { uiType: UIType.UnionCampPop, tip: '阵营(,)' },
    btn_cosplay: { uiType: UIType.CosplayPop, tip: '装扮(K)' },
    btn_mingge: { uiType: UIType.GuanZhiPop, tip: '官职' },
    btn_tulu: { uiType: UIType.HandBookPop, tip: '图录(D)' },
    btn_paimai: { uiType: UIType.PaimaiPop, tip: '拍卖(P)' },
    btn_rank: { uiType: UIType.RankPop, tip: '排行(N)' },
} as const satisfies Record<string, WindowButton>;
export type WindowButtonName = keyof typeof WINDOW_BUTTONS;

/** Buttons with their windows, in the order in which they stand. */
export const windowButtons = (): [WindowButtonName, WindowButton][] =>
    Object.entries(WINDOW_BUTTONS) as [WindowButtonName, WindowButton][];

/** What the mouse reads on a button; `key`: the one that the player has chosen. */
export const tipOf = ({ tip }: WindowButton, key: string): string => Lang.get(tip, key);
