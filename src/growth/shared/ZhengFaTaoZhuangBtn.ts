import { Component } from '#kit/skins/Component';
import { skinned } from '#kit/skins/skinned';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';

const GLOW = 92992;

/** The button that tells what a suit brings. */
export class ZhengFaTaoZhuangBtn extends skinned(Component, 'ButtonTaoZhuangSkin') {
    private readonly glow = new UISceneEffectAnimation();
    private isGlowing = false;

    /** Lets it glow, as long as a suit is reached. */
    setAni(isGlowing: boolean): void {
        if (isGlowing === this.isGlowing) return;
        this.isGlowing = isGlowing;
        this.create();
        if (isGlowing) this.glow.init(this.grp_effect, GLOW);
        else this.glow.dispose();
    }

    override dispose(): void {
        this.glow.dispose();
        super.dispose();
    }
}
