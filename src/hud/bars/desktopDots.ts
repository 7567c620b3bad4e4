/*
 * Gathers, for the buttons of the mouse's screen that can carry a red dot, the hints that light
 * it. An entry holds a function instead of a value, so the game data is read when `isOn` is called
 * and the answer fits that moment. Next to it stand the conditions and the look of the dot: the
 * window that must be open, the page it belongs to, its place and picture. The lists at the end
 * name the buttons to look at again after certain changes.
 */
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { UIType } from '#core/registries/UIType';
import { pageCalls } from '../widgets/pageCalls';
import type { WindowButtonName } from './windowButtons';

interface Dot {
    isOn: () => boolean;
    /** The window that must be open to the player. */
    gate?: number;
    /** The page of buttons that it counts for; none: it is always seen. */
    page?: 0 | 1;
    /** Place and picture, where they are not the usual ones. */
    look?: readonly [x: number, y: number, picture: string];
}

const NEW = [14, 0, 'new_red_1'] as const;

/** Button of the mouse's screen -> its red dot. */
export const DOTS: Partial<Record<WindowButtonName, Dot>> = {
    btn_bag: {
        // Some hints are numbers and are compared with 1, so that `isOn` gives a boolean. A bag
        // without an empty place lights the dot as well.
        isOn: () => gd.angler.bag_hasItemCanBeUse === 1 || gd.bag.emptyItemGridCount === 0,
        look: [20, 5, 'new_red_1'],
    },
    btn_tiangong: {
        // The first hint that holds ends the search, here and below, so the later checks do not
        // run and must not be relied on for side effects.
        isOn: () => gd.shenbinggaizao.checkRedDots() || gd.bag.updateAllHundunXilianHint(1) || gd.angler.zhouwenhint,
        gate: UIType.TianGongPop,
        page: 1,
    },
    btn_zhenfa: {
        isOn: () => gd.zhenfa.getZhenFaLevelUpHint() || gd.zhenfa.getZuJiLevelUpHint(),
        gate: UIType.ZhenFaPop,
        page: 0,
    },
    btn_chongwu: {
        isOn: () =>
            gd.chongWu.getSelectHit() ||
            gd.chongWu.getLevelUpHint() ||
            gd.shouJue.getQiangHuaHint() ||
            gd.chongWuEquip.getStrengthenHint(),
        gate: UIType.ChongWuPop,
        page: 0,
    },
    btn_tulu: {
        // Without a page the button is in sight on both, so its dot does not light the switch
        // between the pages.
        isOn: () => gd.mojin.checkMojinHint() || gd.tulu.checkCangBaoGeHint() || gd.boss.chechTianGuanRed(),
        gate: UIType.HandBookPop,
    },
    btn_jingjie: {
        // The check for a page inside the window is handed over as a function together with the
        // page's name, which leaves it to `pageCalls` whether to run it.
        isOn: () =>
            gd.player.jingJieRed() ||
            pageCalls(
                'LingBaoPanel',
                () => gd.xunbao.checkAllLingbaoRed() || gd.qianghualingbao.checkAllLingbaoEquipRed(),
            ) ||
            gd.boss.checkFeishengshilianHint(),
        gate: UIType.JingJiePop,
        page: 1,
    },
    btn_mingge: {
        isOn: () =>
            gd.angler.guanzhiHint ||
            gd.angler.douqiHint ||
            pageCalls('ZhuanShengUI', () => gd.angler.zs_levelup) ||
            pageCalls('ZuoQiUpView', () => gd.fame.checkZqUp()) ||
            gd.cuitiData.checkDanyaoRed(),
        gate: UIType.GuanZhiPop,
    },
    btn_cosplay: {
        isOn: () =>
            gd.fame.checkAllTitleHint() ||
            gd.fame.checkAllMingjiangHint() ||
            gd.fame.checkAllZuoQiHint() ||
            gd.fame.checkAllSuitHint(),
        gate: UIType.CosplayPop,
    },
    btn_hecheng: { isOn: () => gd.angler.checkCompoundAngler(), page: 0, look: NEW },
    btn_friend: {
        isOn: () => gd.angler.email_read === 1 || gd.angler.baodian_read === 1 || gd.angler.guajiaHint,
        page: 0,
        look: NEW,
    },
    btn_duanzao: {
        isOn: () =>
            gd.angler.shenbingduanzaoHint ||
            gd.angler.strengthHint ||
            gd.sbzhuhunData.checkAllred() ||
            gd.bailiandata.checkHint(),
        page: 0,
        look: NEW,
    },
    btn_union: {
        // `hasGuildNews` is declared further down. That works because this function runs after the
        // module has loaded; calling it during loading would throw.
        isOn: () =>
            hasGuildNews() ||
            gd.angler.unionDonateHint ||
            gd.angler.diShaTaskHint ||
            gd.angler.xingGuanTaskHint ||
            gd.angler.yaoqianshuHint ||
            gd.angler.union_apply === 1 ||
            gd.task.getUnintBaotuRed() ||
            gd.task.getUnionTaskRed() ||
            gd.task.getXingGuanTaskRed(),
        page: 0,
        look: NEW,
    },
    btn_cuiti: {
        isOn: () => gd.inherit.checkRed() || pageCalls('ShenWeiPanel', () => gd.shenwei.checkRed()),
        gate: UIType.CuiTiTuLuPop,
        page: 0,
        look: NEW,
    },
};

/**
 * The level is asked for these two hints alone. The button has no `gate`, so its other hints count
 * without it.
 */
const hasGuildNews = (): boolean =>
    Logic.checkOpenLevel(UIType.UnionPop) && (gd.angler.union_redpackage === 1 || gd.union.CanUpShenhuang());

/** Buttons whose dots follow the bag, a change of fate stones, and one of the realm. */
export const FOLLOW_BAG = ['btn_tulu', 'btn_jingjie', 'btn_mingge', 'btn_cosplay'] as const;
/**
 * `btn_mingge` and `btn_jingjie` are in the list for the bag too, so either change is enough to
 * look at them again.
 */
export const [FOLLOW_STONES, FOLLOW_REALM] = [['btn_mingge'], ['btn_jingjie']] as const;
