import type { CallBack3 } from '#core/CallBack3';
import { Capability } from '#core/Capability';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { skinned } from '#kit/skins/skinned';
import type { ControlEvent } from '#kit/touch';
import { UIBase } from '#ui/UIBase';

/** Says beside the bag's button that the bag is nearly full. */
export class BagFullTip extends skinned(UIBase, 'BagFullTipSkin') {
    /** Tells the bar that shows it when it is gone. */
    closeCallback: CallBack3 | (() => void) | null = null;

    override myCreated(): void {
        super.myCreated();
        this.bg_mobile.visible = Capability.mobileUI;
        this.bg_h5.visible = !Capability.mobileUI;
        this.addAutoEventListener(
            this.clickHanler,
            this.btn_equipRecycle,
            this.btn_autoRecycle,
            this.img_tickBg,
            this.btn_close,
        );
    }

    override refr(): void {
        super.refr();
        this.img_tick.visible = !gd.bag.bagFullTipTag;
    }

    clickHanler({ control }: ControlEvent): void {
        if (control === this.btn_equipRecycle) uim.show(UIType.RecyclePop);
        else if (control === this.btn_autoRecycle) openAutomatic();
        else if (control === this.img_tickBg) {
            gd.bag.bagFullTipTag = !gd.bag.bagFullTipTag;
            this.img_tick.visible = !gd.bag.bagFullTipTag;
        } else this.end();
    }

    private end(): void {
        const tell = this.closeCallback;
        if (typeof tell === 'function') tell();
        else tell?.call();
        this.preDis();
    }
}

function openAutomatic(): void {
    if (!gd.privilege.zidonghuishou) return void uim.show(UIType.MengZhuLingPop);
    if (!uim.getUI(UIType.RecyclePop)) uim.show(UIType.RecyclePop);
    uim.hide(UIType.StoragePop);
}
