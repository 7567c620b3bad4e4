import { cm } from '#core/cm';
import { type Alias, gd, modelsReadBy } from '#core/gd';
import { Logic } from '#core/Logic';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { clock } from '#platform/clock';
import { hasView } from '#ui/hasView';
import { pageCalls } from './pageCalls';

/** The bar whose buttons it marks. */
export interface EntryBar {
    /** Shows or hides the red dot of a window's button. */
    hintEntry(uiType: number, show: boolean): void;
}

interface Answer {
    flag: boolean;
    until: number;
    /** What the models that were asked had told by then. */
    models: readonly (readonly [alias: Alias, changes: number])[];
}

const KEPT = 5000;
const [ANY, ALL] = [1, 2];
/** The tab of the skill window that its dot speaks of. */
const SKILL_TAB = 1;
/** The windows whose dots a change in the bag may touch, at the head of the list. */
const FOLLOW_BAG = 6;

/** Window -> whether one of its pages has something to do. */
const DOTS = new Map<number, () => boolean>([
    [
        UIType.ChongWuPop,
        () =>
            gd.chongWu.getSelectHit() ||
            gd.chongWu.getLevelUpHint() ||
            gd.shouJue.getQiangHuaHint() ||
            gd.chongWuEquip.getStrengthenHint(),
    ],
    [UIType.HandBookPop, () => gd.mojin.checkMojinHint() || gd.tulu.checkCangBaoGeHint() || gd.boss.chechTianGuanRed()],
    [
        UIType.TianGongPop,
        () => gd.shenbinggaizao.checkRedDots() || gd.angler.zhouwenhint || gd.bag.updateAllHundunXilianHint(1),
    ],
    [
        UIType.SmeltPop,
        () =>
            pageCalls('MingGeEquip', () => gd.mingge.mingGeUpRed || gd.mingge.minggeDress) ||
            gd.angler.shenbingduanzaoHint ||
            gd.sbzhuhunData.checkAllred() ||
            gd.angler.strengthHint ||
            gd.shenzhudata.checkShenZhuHint() ||
            gd.bailiandata.checkHint(),
    ],
    [
        UIType.JingJiePop,
        () =>
            gd.player.jingJieRed() ||
            pageCalls(
                'LingBaoPanel',
                () => gd.xunbao.checkAllLingbaoRed() || gd.qianghualingbao.checkAllLingbaoEquipRed(),
            ) ||
            gd.boss.checkFeishengshilianHint(),
    ],
    [
        UIType.CosplayPop,
        () =>
            gd.fame.checkAllTitleHint() ||
            gd.fame.checkAllMingjiangHint() ||
            gd.fame.checkAllZuoQiHint() ||
            gd.fame.checkAllSuitHint(),
    ],
    [UIType.ZhenFaPop, () => gd.zhenfa.getZhenFaLevelUpHint() || gd.zhenfa.getZuJiLevelUpHint()],
    [UIType.H5SkillPop, () => gd.skill.checkSkillJueXinRedHint() || gd.skill.checkMinWenHint()],
    [
        UIType.UnionPop,
        () =>
            gd.angler.union_redpackage === 1 ||
            gd.union.CanUpShenhuang() ||
            gd.angler.yaoqianshuHint ||
            gd.task.getUnintBaotuRed() ||
            gd.task.getUnionTaskRed() ||
            gd.task.getXingGuanTaskRed() ||
            gd.union.checkJuanXianRed() ||
            gd.union.updataTTHint(),
    ],
    [
        UIType.UnionCampPop,
        () =>
            gd.weiwang.getLevelUpHint() ||
            gd.weiwang.getLingQuHint() ||
            gd.weiwang.getTaskHint() ||
            gd.lingzhuangStrength.checkAllLingZhuangEquipRed(),
    ],
    [
        UIType.GuanZhiPop,
        () =>
            gd.angler.guanzhiHint ||
            gd.angler.douqiHint ||
            pageCalls('ZhuanShengUI', () => gd.angler.zs_levelup) ||
            pageCalls('ZuoQiUpView', () => gd.fame.checkZqUp()) ||
            gd.cuitiData.checkDanyaoRed() ||
            gd.angler.chongwuHint,
    ],
    [UIType.CuiTiTuLuPop, () => gd.inherit.checkRed() || pageCalls('ShenWeiPanel', () => gd.shenwei.checkRed())],
]);

/** Which windows have a button behind the toggle of the bottom bar, which tab it opens, and its red dot. */
export class H5EntryBtnMgr {
    private static own: H5EntryBtnMgr | undefined;
    /** The bar that was shown last. */
    View: EntryBar | null = null;
    private readonly answers = new Map<number, Answer>();

    static ins(): H5EntryBtnMgr {
        H5EntryBtnMgr.own ??= new H5EntryBtnMgr();
        return H5EntryBtnMgr.own;
    }

    getMenuLayerByPage(uiType: number): Row<'menulayerCfg'> | null {
        return Object.values(cm.menulayerCfg).find(({ menuid }) => menuid === uiType) ?? null;
    }

    isShowBtn(uiType: number): boolean {
        if (!hasView(uiType)) return false;
        const row = this.getMenuLayerByPage(uiType);
        if (!row) return this.isAutoShowBtn(uiType);
        if (row.condition && !Logic.checkCondition(row.condition)) return false;
        return row.control === ANY ? this.isSHowBtn(row) : row.control === ALL && this.isSHowBtn2(row);
    }

    /** Some tab may be shown. */
    isSHowBtn({ menuid, table }: Row<'menulayerCfg'>): boolean {
        return readNumbers(table).some(tab => Logic.checkShowBtn(menuid, tab, 0, false));
    }

    /** All of them may be shown. */
    isSHowBtn2({ menuid, table }: Row<'menulayerCfg'>): boolean {
        return readNumbers(table).every(tab => Logic.checkShowBtn(menuid, tab, 0, false));
    }

    isAutoShowBtn(uiType: number): boolean {
        return Logic.checkShowBtn(uiType);
    }

    /** The first tab that may be shown. */
    getTab(uiType: number): number {
        const tabs = readNumbers(this.getMenuLayerByPage(uiType)?.table ?? '');
        return tabs.find(tab => Logic.checkShowBtn(uiType, tab)) ?? 0;
    }

    /** The windows with a dot of their own. */
    getAllUiType(): number[] {
        return [...DOTS.keys()];
    }

    /** Checks a window's dot, unless nothing that it depends on has changed. */
    refHintByPage(uiType: number): void {
        const check = DOTS.get(uiType);
        if (!this.View || !check || !this.isShowBtn(uiType)) return;
        const tab = uiType === UIType.H5SkillPop ? SKILL_TAB : this.getTab(uiType);
        if (Logic.checkOpenLevel(uiType, tab)) this.View.hintEntry(uiType, this.ask(uiType, check));
    }

    updateAllBtnHint(): void {
        for (const uiType of DOTS.keys()) this.refHintByPage(uiType);
    }

    refHintByBagUpdate(): void {
        for (const uiType of this.getAllUiType().slice(0, FOLLOW_BAG)) this.refHintByPage(uiType);
    }

    /** An answer holds until one of the models that were asked has news; not for long, since some change in silence. */
    private ask(uiType: number, check: () => boolean): boolean {
        const kept = this.answers.get(uiType);
        if (kept && clock.now < kept.until && kept.models.every(([alias, changes]) => gd[alias].changes === changes))
            return kept.flag;
        let flag = false;
        const read = modelsReadBy(() => {
            flag = check();
        });
        const models = [...read].map(alias => [alias, gd[alias].changes] as const);
        this.answers.set(uiType, { flag, until: clock.now + KEPT, models });
        return flag;
    }
}
