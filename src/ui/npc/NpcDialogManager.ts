import { uim } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { UILayer, UIType } from '#core/registries/UIType';
import type { Control } from '#kit/Control';
import { Component } from '#kit/skins/Component';
import { makeNamed } from '../classes';

/** What a dialog with an NPC can do. */
interface NpcPanel extends Control {
    tipsType: number;
    show(data: unknown, from?: number): void;
    hide(): void;
}

/** Kind of dialog -> the class of its panel. */
const PANELS: Readonly<Record<number, string>> = {
    1: 'NpcDuplicateDialog1',
    2: 'NpcDialog2',
    3: 'NpcCommonDialog',
    4: 'NpcDeliverAndWaygetDialog',
    5: 'NpcCleanRedNameDialog',
    6: 'NpcCommonDialog',
    7: 'NpcStoreDialog',
    9: 'NpcJewelForgeDialog',
    10: 'NpcActDialog',
    11: 'NpcRankDialog',
    12: 'NpcCommonDialog',
    13: 'NpcCommonDialog',
    14: 'NpcCommonDialog',
    15: 'NpcCommonDialog',
    16: 'NpcMemberDialog',
    17: 'NpcCommonDialog',
    18: 'NpcCommonDialog',
    19: 'NpcTrainRoomDialog',
    21: 'NpcCommonDialog',
    22: 'NpcBestSword',
    23: 'NpcKuafuYishi',
    24: 'NpcDeliverAndWaygetNew',
    26: 'NpcJiuTianDialog',
};

const isPanel = (control: Control): control is NpcPanel => 'show' in control && 'hide' in control;

/** Shows one dialog with an NPC at a time. The task tracker makes room for it. */
export class NpcDialogManager {
    static readonly Instance = new NpcDialogManager();
    private readonly _tips = new Map<number, NpcPanel>();
    private _curTip: NpcPanel | null = null;

    /** `data`: the NPC's row, or the record of a feature. A kind without a panel changes nothing. */
    showTips(kind: number, data: unknown = null, from?: number): void {
        const panel = this._tips.get(kind) ?? this.make(kind);
        if (!panel) return;
        this._curTip?.hide();
        this._curTip = panel;
        panel.tipsType = kind;
        baseLayer.getLayerByUIType(UILayer.npcDialogs).addChild(panel);
        panel.show(data, from);
        this.checkShowH5H5RightActiveCtrl(false);
    }

    closeTip(): void {
        this._curTip?.hide();
        this._curTip = null;
        this.checkShowH5H5RightActiveCtrl(true);
    }

    /** Shows or hides the task tracker. */
    checkShowH5H5RightActiveCtrl(visible: boolean): void {
        const tracker = uim.getUI(UIType.H5RightActiveCtrl);
        if (tracker) tracker.visible = visible;
        if (!visible && uim.getUI(UIType.TaskBossTipCtrl)) uim.hide(UIType.TaskBossTipCtrl);
    }

    /** Each panel is made once, when it is first needed. */
    private make(kind: number): NpcPanel | null {
        const panel = PANELS[kind] ? makeNamed(PANELS[kind], Component) : null;
        if (!panel || !isPanel(panel)) return null;
        this._tips.set(kind, panel);
        return panel;
    }
}
