import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { UIData } from '#core/UIData';
import type { Button } from '#kit/Button';
import type { Control } from '#kit/Control';
import { H5EntryBtnMgr } from '../widgets/H5EntryBtnMgr';
import type { H5HomeUIDownCtrl } from './H5HomeUIDownCtrl';

const [ROWS, PITCH] = [4, 74];

/** The buttons of the windows, behind the toggle: four below each other, then on to the left. */
export class EntryGrid {
    /** Buttons and their windows, in their order. */
    sysBtnsInfoMatrix: (readonly [Button, uiType: number])[] = [];
    /** Those that are not shown yet; `null`: nobody has looked since the bar was shown. */
    hideSysBtnsInfo: (readonly [Button, uiType: number])[] | null = null;

    constructor(private readonly bar: H5HomeUIDownCtrl) {}

    initSysBtns(): void {
        const { bar } = this;
        const store: readonly (readonly [Button, number])[] = [[bar.btn_shangcheng, UIType.StorePop]];
        const auction: readonly (readonly [Button, number])[] = [[bar.btn_paimai, UIType.PaimaiPop]];
        const inReview = Boolean(js_gameVars.banshu);
        const [union, cosplay] = [
            [bar.btn_union, UIType.UnionPop],
            [bar.btn_cosplay, UIType.CosplayPop],
        ] as const;
        this.sysBtnsInfoMatrix = [
            [bar.btn_skill, UIType.H5SkillPop],
            [bar.btn_friend, UIType.FriendPop],
            ...(inReview ? [union, cosplay] : store),
            [bar.btn_option, UIType.SystemSetPop],
            [bar.btn_hecheng, UIType.HechengPop],
            ...(inReview ? [] : [union, ...auction, cosplay]),
            [bar.btn_mingge, UIType.GuanZhiPop],
            [bar.btn_duanzao, UIType.SmeltPop],
            [bar.btn_chongwu, UIType.ChongWuPop],
            [bar.btn_zhenfa, UIType.ZhenFaPop],
            [bar.btn_jingjie, UIType.JingJiePop],
            [bar.btn_cuiti, UIType.CuiTiTuLuPop],
            [bar.btn_tiangong, UIType.TianGongPop],
            [bar.btn_tulu, UIType.HandBookPop],
            [bar.btn_unionCamp, UIType.UnionCampPop],
        ];
        for (const button of [bar.btn_shangcheng, bar.btn_paimai]) button.visible = false;
        this.sysBtnsInfoMatrix.forEach(([button], index) => {
            button.name = String(index);
            button.visible = false;
        });
        this.hideSysBtnsInfo = null;
    }

    /** Shows the buttons whose windows are open by now; once shown, they stay. */
    updateSysBtns(): void {
        if (this.bar.toggleFlag) return;
        const asked = this.hideSysBtnsInfo ?? this.sysBtnsInfoMatrix;
        this.hideSysBtnsInfo = asked.filter(([button, uiType]) => {
            button.visible = H5EntryBtnMgr.ins().isShowBtn(uiType);
            return !button.visible;
        });
        if (this.hideSysBtnsInfo.length === asked.length) return;
        this.sysBtnsInfoMatrix
            .filter(([button]) => button.visible)
            .forEach(([button], index) => {
                Object.assign(button, getSysBtnXY(index));
            });
        this.bar.redraw(this.bar.updaRedHint);
    }

    /** Opens or closes the window of a button. */
    open(button: Control): void {
        const uiType = this.sysBtnsInfoMatrix[Number(button.name)]?.[1];
        if (!uiType) return;
        const tab = uiType === UIType.TianGongPop ? H5EntryBtnMgr.ins().getTab(uiType) : undefined;
        uim.showOrHide(uiType, tab === undefined ? undefined : new UIData(undefined, tab));
    }

    buttonOf(uiType: number): Button | undefined {
        return this.sysBtnsInfoMatrix.find(([, type]) => type === uiType)?.[0];
    }
}

/** Where the k-th visible button stands. */
export const getSysBtnXY = (k: number): { x: number; y: number } => ({
    x: -PITCH * Math.floor(k / ROWS) || 0,
    y: PITCH * (k % ROWS),
});
