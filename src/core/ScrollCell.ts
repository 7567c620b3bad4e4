import type { Control } from '#kit/Control';
import type { Scroller } from '#kit/lists/Scroller';
import { onDrag } from '#kit/touch';

const SMOOTH = 120;
const SHORTEST_BAR = 20;

/** Joins a scroller to a bar and buttons of a window's own. */
export class ScrollCell {
    private constructor(
        private readonly scroller: Scroller,
        private readonly top: number,
        private readonly bottom: number,
        private readonly bar: Control | null,
        private readonly showsPart: boolean,
    ) {}

    /**
     * @param top the bar moves from here
     * @param bottom to here, with its lower edge
     * @param policy whether the content scrolls
     * @param itemHeight how far the buttons scroll; 0: by what is in view
     * @param showsPart the bar is as long as the part in view is of the whole
     * @param extreme the buttons go to the ends
     */
    static creat(
        scroller: Scroller,
        top: number,
        bottom: number,
        policy: boolean,
        bar: Control | null = null,
        up: Control | null = null,
        down: Control | null = null,
        itemHeight = 0,
        showsPart = false,
        extreme = false,
    ): ScrollCell {
        const cell = new ScrollCell(scroller, top, bottom, bar, showsPart);
        scroller.policyY = policy ? 'on' : 'off';
        scroller.bars = 'off';
        const step = (way: number): void => {
            const distance = extreme ? scroller.endY : itemHeight || scroller.height;
            const aim = scroller.scrollY + way * distance;
            scroller.scrollTo({ y: Math.max(0, Math.min(scroller.endY, aim)) }, SMOOTH);
        };
        const endings = [
            scroller.onScroll(() => cell.placeBar()),
            scroller.onLayout(() => cell.placeBar()),
            up?.onTap(() => step(-1)),
            down?.onTap(() => step(1)),
            bar && cell.followBar(bar),
        ];
        scroller.onDispose(() => {
            for (const end of endings) end?.();
        });
        return cell;
    }

    private followBar(bar: Control): () => void {
        let [from, start] = [0, 0];
        return onDrag(bar, {
            start: ({ y }) => {
                from = y;
                start = this.scroller.scrollY;
            },
            move: ({ y }) => {
                this.scroller.scrollY = start + ((y - from) * this.scroller.endY) / Math.max(1, this.way);
            },
        });
    }

    /** How far the bar can move. */
    private get way(): number {
        return this.bottom - this.top - (this.bar?.height ?? 0);
    }

    private placeBar(): void {
        const { bar, scroller } = this;
        if (!bar) return;
        const room = this.bottom - this.top;
        const part = scroller.height / Math.max(1, scroller.height + scroller.endY);
        if (this.showsPart) bar.height = Math.max(SHORTEST_BAR, Math.round(room * part));
        const done = scroller.endY > 0 ? scroller.scrollY / scroller.endY : 0;
        bar.y = this.top + this.way * Math.max(0, Math.min(1, done));
    }
}
