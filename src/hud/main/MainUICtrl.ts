/*
 * Opens the seven parts of the mouse's layout after the base class has done its own set-up,
 * keeping each view, or null where there is none, in the fields inherited from MainUICtrlBase.
 */
import { UIType } from '#core/registries/UIType';
import { MainUICtrlBase } from './MainUICtrlBase';

/** The root of the mouse's screen. */
export class MainUICtrl extends MainUICtrlBase {
    override myCreated(): void {
        super.myCreated();
        this.taskview = this.open(UIType.H5RightActiveCtrl);
        this.up = this.open(UIType.HomeUIUpCtrl);
        this.activeButtons = this.open(UIType.ActiveButtonsUICtrl);
        this.smallmap = this.open(UIType.HomeSmallMapCtrl);
        this.down = this.open(UIType.HomeUiDownCtrl);
        this.rightUi = this.open(UIType.HomeUIRightCtrl);
        this.chatCtrl = this.open(UIType.ChatMaxCtrl);
    }
}
