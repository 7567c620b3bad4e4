import { gd } from '#core/gd';
import { late, uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { gameArea } from '#ui/gameArea';
import { MainUICtrlBase } from '../main/MainUICtrlBase';
import { MoneyStrip } from './MoneyStrip';

/** Parts that stay open by themselves and make room with the others. */
const BESIDE = [UIType.AttrInfoUI, UIType.KillRoleAlert, UIType.TaskBossTipCtrl];
/** The headings of battles in which the activities stay away. */
const BATTLES = [UIType.PvpTopCtrl, UIType.ZhenYingLuanDouTitle];

/** The root of the touch screen. */
export class MainUICtrlB extends MainUICtrlBase {
    private money: MoneyStrip | null = null;

    override myCreated(): void {
        super.myCreated();
        this.taskview = this.open(UIType.H5RightActiveCtrl);
        this.up = this.open(UIType.H5HomeUIUpCtrl);
        this.activeButtons = this.open(UIType.ActiveButtonsUICtrl);
        this.smallmap = this.open(UIType.HomeSmallMapCtrl);
        this.down = this.open(UIType.H5HomeUIDownCtrl);
        this.chatCtrl = this.open(UIType.ChatMinCtrl);
        this.rocker = this.open(UIType.HomeUIVirtual);
        this.down?.raise(); // its buttons come before the joystick's large area
    }

    override onResize(width: number, height: number): void {
        super.onResize(width, height);
        this.money?.onResize(width);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
    }

    /** Makes room for a window that takes the whole screen, or comes back with the scene. */
    showOrHideforMB(show: boolean): void {
        const scene = late.GameSceneManager.Instance;
        if (scene.staticLayer.visible && show) return;
        for (const layer of [
            scene.staticLayer,
            scene.shadowLayer,
            scene.effectBelowLayer,
            scene.roleLayer,
            scene.effectAboveLayer,
            scene.infoLayer,
            scene.txtInfoLayer,
        ])
            layer.visible = show;
        const { up, chatCtrl, down, smallmap, taskview, activeButtons, rocker, bossblood } = this;
        const beside = BESIDE.map(uiType => uim.getUI(uiType));
        for (const part of [up, chatCtrl, down, smallmap, taskview, activeButtons, rocker, bossblood, ...beside])
            if (part) part.visible = show;
        if (activeButtons && BATTLES.some(uiType => uim.getUI(uiType))) activeButtons.visible = false;
        this.someTipsShowOrHide(show);
    }

    /** The money stays in sight while the rest makes room. */
    showOrHideMoney(show: boolean): void {
        this.money?.dispose();
        this.money = null;
        if (!show) return;
        this.money = this.addChild(new MoneyStrip());
        this.money.show();
        this.money.onResize(gameArea().width);
    }

    someTipsShowOrHide(show: boolean): void {
        uim.someTipsShowOrHinde(show);
        gd.bag.someTipsShowOrHinde(show);
    }
}
