import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { skinned } from '#kit/skins/skinned';
import { TopBar } from './TopBar';

/** The top bar of the touch screen. */
export class H5HomeUIUpCtrl extends skinned(TopBar, 'H5HomeUIUpSkin') {
    protected override recharge(): void {
        uim.showOrHide(UIType.StorePop);
    }
}
