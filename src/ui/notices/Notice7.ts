import { Html } from '#core/Html';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { Rect } from '#kit/Rect';
import { page } from '#platform/page';
import { removeTweens, tween } from '#platform/tween';
import { isUnderWindow } from '../manager/openWindows';

const [WIDTH, HEIGHT, EDGE] = [560, 36, 60];
/** Right of the player's gains, and below the bar of whom he fights. */
const PLACE = { left: 600, y: 144 };
/** Units a second. */
const SPEED = 110;
const MOST = 10;

/** Announcements that roll through a strip at the top of the screen, one after the other. */
export class Notice7 {
    private readonly strip = new Group();
    private readonly txt = new Label();
    private readonly waiting: string[] = [];
    private isShowing = false;
    /** Where it rolls while a window lies in its place: below the windows. */
    private foot = 0;

    constructor(private readonly layer: Group) {
        const { strip, txt } = this;
        const window = new Rect();
        Object.assign(strip, { width: WIDTH, height: HEIGHT, anchorX: 0.5 });
        strip.touchChildren = false;
        strip.addChild(Object.assign(new Image('hud_strip'), { width: WIDTH, height: HEIGHT }));
        strip.addChild(Object.assign(window, { x: EDGE, width: WIDTH - 2 * EDGE, height: HEIGHT }));
        strip.addChild(Object.assign(txt, { size: 20, stroke: 2, color: 0xffe440, wrap: false, y: 8 }));
        txt.mask = window;
    }

    show(text: string): void {
        if (!page.shown || this.waiting.length >= MOST) return;
        this.waiting.push(text);
        if (!this.isShowing) this.next();
    }

    initPosition(width: number, height: number): void {
        this.strip.x = Math.max(width, 2 * PLACE.left + WIDTH) / 2;
        this.foot = height - HEIGHT;
    }

    /** Goes down so far that what ends at `top` can be read, and off the windows; answers where its place ends. */
    makeRoom(top: number): number {
        const { strip, foot } = this;
        const y = Math.max(PLACE.y, top);
        const isCovered = isUnderWindow({ x: strip.x - WIDTH / 2, y, width: WIDTH, height: HEIGHT });
        strip.y = isCovered ? foot : y;
        return y + HEIGHT;
    }

    clear(): void {
        this.waiting.length = 0;
        this.next();
    }

    private next(): void {
        const { strip, txt } = this;
        const text = this.waiting.shift();
        this.isShowing = text !== undefined;
        removeTweens(txt);
        if (text === undefined) return strip.removeFromParent();
        txt.runs = Html.toEle(text);
        txt.x = WIDTH - EDGE;
        this.layer.addChild(strip);
        const end = EDGE - txt.width;
        const time = ((WIDTH - EDGE - end) / SPEED) * 1000;
        tween(txt)
            .to({ x: end }, time)
            .call(() => this.next());
    }
}
