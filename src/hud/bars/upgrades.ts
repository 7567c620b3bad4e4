/*
 * Decides which suggestions for growing stronger the player gets at the moment. A fixed table
 * pairs each suggestion with a window, its tabs and a check on the game's data; `openWays` filters
 * that table for one layout and turns what remains into links. Nothing is remembered between
 * calls, so the checks and the tabs are evaluated afresh each time.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { UIType } from '#core/registries/UIType';
import { hasView } from '#ui/hasView';

/** Layouts of the screen on which an entry is offered; none: on both. */
type Layout = 'touch' | 'mouse';

interface Way {
    /** Row of the table of suggestions. */
    id: number;
    /**
     * Names the window for the link, and also decides whether the entry is offered, through
     * `hasView` and the level check.
     */
    uiType: number;
    /** Whether there is something to do now. */
    isOpen: () => boolean;
    /** Tab and sub-tab, as a link names them. */
    tabs?: () => readonly (number | string)[];
    only?: Layout;
}

/**
 * Without tabs the list is empty: the link then ends after the window, and the level check takes
 * tab 0.
 */
const way = (id: number, uiType: number, isOpen: () => boolean, ...tabs: number[]): Way => ({
    id,
    uiType,
    isOpen,
    // An entry whose tabs depend on the state of the game replaces this function after spreading
    // the result.
    tabs: () => tabs,
});

/** The first step of such a piece is forged in a window of its own, on this tab; from then on it is cast. */
const forging = (id: number, slot: number, tab: number): Way => {
    const isCast = (): boolean => gd.shenzhudata.getEquipByType(slot) !== null;
    return {
        id,
        // A getter, because `WAYS` is built once at loading while the piece may be cast later.
        // Spreading this object, as other entries do with `way`, would fix the window at its value
        // of that moment.
        get uiType() {
            return isCast() ? UIType.SmeltPop : UIType.EquipDuanzaoPop;
        },
        isOpen: () => gd.angler.checkEquipduanzaoHint(slot),
        // Uses the same test as `uiType`, so window and tab change together: slot 401 leads to tab
        // 1 of the forging window until it is cast, then to tab 3 of `SmeltPop`.
        tabs: () => [isCast() ? 3 : tab],
    };
};

/** Every system that makes the player stronger, in the order of the list. */
const WAYS: readonly Way[] = [
    way(10100, UIType.GuanZhiPop, () => gd.angler.zs_levelup, 1),
    way(10101, UIType.GuanZhiPop, () => gd.angler.douqiHint, 2),
    way(10104, UIType.CuiTiTuLuPop, () => gd.shenwei.checkRed()),
    {
        ...way(10105, 377, () => gd.linggentianmingData.checkupHint() > 0),
        // Stands after the spread so that it wins over the empty tabs from `way`; with page 2 the
        // link becomes `1#377#0#2`.
        tabs: () => [0, gd.linggentianmingData.getPage()],
    },
    { ...way(10106, 375, () => gd.linggentianmingData.checkRed()), tabs: () => [1, gd.linggentianmingData.getPage()] },
    way(10112, 375, () => gd.angler.fashionduanzaoHint, 0),
    forging(10113, 401, 1),
    forging(10114, 406, 0),
    forging(10115, 402, 2),
    { ...way(10116, UIType.ZhulingPop, () => gd.zhulingdata.checkHint()), only: 'mouse' },
    way(10117, UIType.ZhenFaPop, () => gd.zhenfa.getZhenFaLevelUpHint()),
    way(10118, 455, () => gd.longzhuangdata.checkLongZhuangAllRed(1), 0, 1),
    way(10119, 455, () => gd.longzhuangdata.checkLongZhuangAllRed(2), 0, 2),
    way(10120, UIType.ZhenFaPop, () => gd.zhenfa.getZuJiLevelUpHint(), 1),
    way(10121, 313, () => gd.shizhuangdunpaiup.shiZhuangCostEnough()),
    way(10122, 315, () => gd.shizhuangdunpaiup.duiPaiCostEnough()),
    way(10123, 318, () => gd.xiuluoxunzhang.redHint, 2),
    {
        ...way(10124, 319, () => gd.tianming.h5updateHin() || gd.chouqian.redHin),
        // The first hint wins when both are set; with neither, no tab is named and the link is
        // just `1#319`.
        tabs: () => (gd.tianming.updateHin() ? [0] : gd.chouqian.redHin ? [1] : []),
    },
    way(10125, 383, () => gd.bag.checkFaBaoAllRed(), 0),
    way(10126, 383, () => gd.magicweapon.checkAllRed(), 1),
    way(10127, 392, () => gd.angler.equip_hundun_xiangqian),
    way(10129, 379, () => gd.angler.equip_shenshi_fuhun),
    way(10130, UIType.HandBookPop, () => gd.tulu.checkCangBaoGeHint(), 1),
    way(10131, UIType.TianGongPop, () => gd.shenbinggaizao.checkRedDots(), 0),
    way(10132, 454, () => gd.sectSkill.checkRedHint()),
    way(10133, 314, () => gd.kingEquipData.chechHitByType(1), 3),
    way(10134, 394, () => gd.diwangHertData.checkRed()),
    way(10136, 396, () => gd.player.checkAllHintByDD()),
    way(10142, UIType.SmeltPop, () => gd.bailiandata.checkHint(), 4),
    way(10144, 401, () => gd.player.checkAllHintByKing()),
    way(10146, 708, () => gd.zanZhu.getGeRenShouBaoHint(455), 2),
    way(10147, UIType.SmeltPop, () => gd.angler.strengthHint, 0),
    way(10148, UIType.HechengPop, () => gd.angler.checkCompoundAngler(1000), 0),
    way(10149, UIType.GuanZhiPop, () => gd.fame.checkZqUp(), 3),
    way(10150, 590, () => gd.angler.equip_fuhun === 1, 0),
    way(10151, 389, () => gd.cuitiData.checkDanyaoRed()),
    way(10152, UIType.GuanZhiPop, () => gd.angler.guanzhiHint, 0),
    way(10153, UIType.JingJiePop, () => gd.player.jingJieRed(), 0),
    way(10154, UIType.HechengPop, () => gd.angler.checkCompoundAngler(1001), 0, 2),
    { ...way(10155, UIType.GuanZhiPop, () => gd.angler.chongwuHint, 4), only: 'touch' },
    { ...way(10156, UIType.TianGongPop, () => gd.angler.zhouwenhint, 1), only: 'touch' },
    { ...way(10157, 324, () => gd.shenYuanData.getShenYuanAllTaskRed(), 1), only: 'touch' },
    { ...way(10158, UIType.GuanZhiPop, () => gd.chongWu.getLevelUpHint(), 4), only: 'touch' },
    way(10159, UIType.HandBookPop, () => gd.mojin.checkMojinHint(), 0),
];

/** One line of the list. */
export interface UpgradeLink {
    /**
     * The id from `WAYS`, which is also the key of the row in `cm.woyaobianqiang`.
     */
    cfgId: number;
    /**
     * Parts joined by `#`: a leading 1, the window, then its tabs. Entry 10118 gives `1#455#0#1`.
     */
    link: string;
}

/** What can be done now on this layout and leads to a window that is there. */
export const openWays = (layout: Layout): UpgradeLink[] =>
    WAYS.filter(({ id, uiType, isOpen, tabs, only }) => {
        // An id without a row in the table is dropped, so removing a row there also removes the
        // suggestion.
        const row = cm.woyaobianqiang[id];
        if (!row || (only && only !== layout) || !hasView(uiType)) return false;
        // Only the first tab counts for the level; a sub-tab is not looked at.
        if (!Logic.checkOpenLevel(uiType, Number(tabs?.()[0] ?? 0))) return false;
        // The entry's own check runs last, only for entries that passed all the others.
        return Logic.checkCondition(row.conditions) && isOpen();
    }).map(({ id, uiType, tabs }) => ({ cfgId: id, link: [1, uiType, ...(tabs?.() ?? [])].join('#') }));
