/*
 * Gives the window of the player's own character its five pages. The order of the tabs comes from
 * the numbers in RolePopRadio, not from the order in PAGES.
 */
import { skinned } from '#kit/skins/skinned';
import { PopCommon } from '#ui/PopCommon';
import type { TabPage } from '#ui/tabs/TabPage';
import { RolePopRadio } from '../model/RolePopRadio';
import { RolePop_jn } from './RolePop_jn';
import { RolePop_role } from './RolePop_role';
import { RolePop_tj } from './RolePop_tj';
import { RolePop_zb } from './RolePop_zb';
import { RolePop_zt } from './RolePop_zt';

/**
 * The key type demands a page for each name in RolePopRadio, so a new tab without one fails to
 * compile.
 */
const PAGES: Record<keyof typeof RolePopRadio, TabPage> = {
    zb: { title: '装备', page: RolePop_zb },
    role: { title: '属性', page: RolePop_role },
    zt: { title: '状态', page: RolePop_zt },
    tj: { title: '特戒', page: RolePop_tj },
    jn: { title: '技能', page: RolePop_jn },
};

/** The player's own character. */
export class RolePop extends skinned(PopCommon, 'RolePopSkin') {
    protected override readonly tabs = Object.entries(PAGES)
        .sort(([a], [b]) => tabOf(a) - tabOf(b))
        .map(([, page]) => page);
}

/**
 * Declared below the class, yet set in time: the tabs field calls it only when a window is
 * constructed.
 */
const tabOf = (name: string): number => RolePopRadio[name as keyof typeof RolePopRadio];
