import { baseLayer } from '#core/MainLayer';
import { UILayer } from '#core/registries/UIType';
import { Image } from '#kit/Image';
import { clock, type Timer } from '#platform/clock';
import { log } from '#platform/log';
import { removeTweens, tween } from '#platform/tween';
import { classes } from '../classes';
import { gameArea } from '../gameArea';
import { isViewComing } from './viewClasses';

const SIGN = 'resource/img/bg_load_1.png';
/** A view that comes sooner needs no sign. */
const SOON = 300;

/** Views that were asked for before their script had run: they open when it has. */
export class ComingViews {
    private readonly openings = new Map<number, () => void>();
    private sign: Image | null = null;
    private timer: Timer | null = null;

    get types(): number[] {
        return [...this.openings.keys()];
    }

    /** Answers whether the view must wait; if so, `open` is called when it can open. */
    hold(uiType: number, open: () => void): boolean {
        if (!isViewComing(uiType)) return false;
        this.openings.set(uiType, open);
        this.timer ??= clock.after(SOON, () => this.showSign());
        classes.whenComplete(
            () => this.openAll(),
            () => this.clear(),
        );
        return true;
    }

    /** Answers whether somebody waited for the view. */
    forget(uiType: number): boolean {
        const isForgotten = this.openings.delete(uiType);
        if (isForgotten && !this.openings.size) this.clear();
        return isForgotten;
    }

    private openAll(): void {
        const openings = [...this.openings.values()];
        this.clear();
        for (const open of openings) {
            try {
                open();
            } catch (error) {
                log.error(error);
            }
        }
    }

    private clear(): void {
        this.openings.clear();
        clock.cancel(this.timer);
        this.timer = null;
        if (!this.sign) return;
        removeTweens(this.sign);
        this.sign.dispose();
        this.sign = null;
    }

    private showSign(): void {
        const { width, height } = gameArea();
        const place = { x: width / 2, y: height / 2, anchorX: 0.5, anchorY: 0.5 };
        this.sign = baseLayer.getLayerByUIType(UILayer.errors).addChild(Object.assign(new Image(SIGN), place));
        tween<Image>(this.sign).to({ rotation: 360 }, 1000).set({ rotation: 0 }).loop();
    }
}
