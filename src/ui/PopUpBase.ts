import { uim } from '#core/late';
import { js_gameVars } from '#core/settings';
import type { UIData } from '#core/UIData';
import type { Control } from '#kit/Control';
import type { RendererClass } from '#kit/lists/ItemRenderer';
import { List } from '#kit/lists/List';
import { columns, grid, rows } from '#kit/lists/layouts';
import { Scroller } from '#kit/lists/Scroller';
import { Rect } from '#kit/Rect';
import { Entrance } from './manager/Entrance';
import { radioButtom } from './tabs/radioButtom';
import type { TabItem } from './tabs/TabItem';
import { UIBase } from './UIBase';

/** Where the tabs go: down the window's right edge, down its left side, or along its top. */
export const TabSide = { right: 0, left: 1, top: 2 } as const;

const SHADE = 0.6;
/** The shade reaches beyond the stage, since the window grows when it opens. */
const BEYOND = 100;

/** Half of it without what is behind the point; -3 gives -2. */
const halve = (value: number): number => value >> 1;

/** Base of windows: they stand in the middle, come to the top when they are touched, and close by their button `btn_close`. */
export class PopUpBase extends UIBase {
    /** The part by which the mouse or a finger moves the window. */
    dropimg: Control | null = null;
    /** False: it stays where it is. */
    drapbol = true;
    /** It is being moved. */
    ingmove = false;
    /** Covers everything behind the window, if it has one. */
    blackRect: Rect | null = null;
    private tabScroller: Scroller | null = null;
    private readonly entrance = new Entrance(this);

    override myCreated(): void {
        super.myCreated();
        this.createBlackRect();
        this.on('press', () => this.mouseDown());
        const close = this.getChildByName('btn_close');
        if (close) this.addAutoEventListener(this.closeUI, close);
    }

    override show(data?: UIData): void {
        const isNew = !this.inView;
        super.show(data);
        if (isNew && this.inView && this.uiType) this.entrance.play(); // it may have closed itself at once
    }

    /** Windows that cover what is behind them make their shade here, with `addShade`. */
    createBlackRect(): void {}

    /** `closes`: a tap beside the window closes it; one without a button for that closes wherever it is tapped. */
    protected addShade(closes = true): void {
        this.blackRect = new Rect(0x000000, SHADE);
        this.blackRect.includeInLayout = false;
        this.blackRect.touchEnabled = true;
        this.addChildAt(this.blackRect, 0);
        if (!closes) return;
        const hasButton = this.getChildByName('btn_close') !== null;
        this.addAutoEventListener(({ x, y }) => (hasButton && this.isAt(x, y)) || this.closeUI(), this.blackRect);
    }

    mouseDown(): void {
        this.changelayer();
    }

    override onResize(width: number, height: number): void {
        super.onResize(width, height);
        if (this.uiType) this.place(width, height);
        const { blackRect, x, y } = this;
        const size = { width: width + 2 * BEYOND, height: height + 2 * BEYOND };
        if (blackRect) Object.assign(blackRect, { x: -x - BEYOND, y: -y - BEYOND, ...size });
    }

    /** Makes tab buttons, in place of those that it made before. */
    createRadio(
        items: readonly TabItem[],
        direction: number = TabSide.right,
        renderer: RendererClass = radioButtom,
    ): List<TabItem> {
        const list = new List<TabItem>();
        list.itemRenderer = renderer;
        const scroller = new Scroller();
        if (direction === TabSide.right) {
            list.layout = rows({ gap: items.length > 5 ? -30 : -18 });
            Object.assign(scroller, { x: this.width - 45, y: 66, width: 60, maxHeight: this.height - 66 });
        } else if (direction === TabSide.left) {
            list.layout = grid({ columns: 1, gapY: 3 });
            Object.assign(scroller, { x: -111, y: 70 });
        } else {
            list.layout = columns({ gap: 1 });
            Object.assign(scroller, { x: 10, y: 70 });
        }
        list.items = items;
        const stop = list.onDrawn(() => {
            stop();
            list.reveal(items.findIndex(({ isSelect }) => isSelect)); // where there are many
        });
        scroller.viewport = list;
        this.tabScroller?.dispose();
        this.tabScroller = this.addChild(scroller);
        return list;
    }

    /** In the middle, or where the player or the manager wants it, but wholly on the stage. */
    private place(width: number, height: number): void {
        const notch = Number(js_gameVars.adaptationBang) || 0;
        const place = uim.uiPoint[this.uiType];
        if (place) {
            place[0] = Math.max(0, Math.min(place[0], width - this.width));
            place[1] = Math.max(0, Math.min(place[1], height - this.height));
        }
        [this.x, this.y] = place ?? [halve(width - notch - this.width) + notch, halve(height - this.height)];
    }
}
