import { Image } from '#kit/Image';
import { MovieClip } from '#kit/MovieClip';
import { RealBagEquipRender } from '#ui/slots/RealBagEquipRender';

const WON = { clip: 'resource/assets/eff/xunbao/xunbao_select', size: 64 };

/** A prize on a ring: the arrow can stand on it, and it glows once it was won. */
export class RingItem extends RealBagEquipRender {
    /** The glow's upper left corner. */
    protected readonly glowAt: number = -15;
    private readonly frame = Object.assign(new Image('bg_selected_1'), { width: 60, height: 60 });
    private glow: MovieClip | null = null;

    override createChildren(): void {
        super.createChildren();
        this.removeEven(); // it can't be dragged
        Object.assign(this.frame, { visible: false, touchEnabled: false });
        this.addChild(this.frame);
    }

    /** Whether the arrow stands here. */
    setShow(isShown: boolean): void {
        this.frame.visible = isShown;
    }

    /** Whether it was won. */
    setEff(isWon: boolean): void {
        if (!isWon) {
            this.glow?.dispose();
            this.glow = null;
        } else if (!this.glow) {
            const { width, height } = this.bgImg;
            const place = { x: this.glowAt, y: this.glowAt, scaleX: width / WON.size, scaleY: height / WON.size };
            this.glow = Object.assign(new MovieClip(WON.clip), { ...place, blendMode: 'add', touchEnabled: false });
            this.mainGroup.addChild(this.glow);
            this.glow.play();
        }
    }

    override clearEff(): void {
        super.clearEff();
        this.setEff(false);
    }
}
