import { Group } from '#kit/Group';
import { page } from '#platform/page';
import { Easing, removeTweens, tween } from '#platform/tween';
import { NoticeItem } from './NoticeItem';

const [APPEARS, STAYS, FADES, MOVES] = [120, 2200, 500, 140];

/** Lines that appear one below the other, push older ones up and fade. Its place is that of the newest line. */
export class Notice5 extends Group {
    /** How many are seen at once. */
    protected readonly maxItems: number = 3;
    /** The class of the lines. */
    protected readonly render: new () => NoticeItem = NoticeItem;
    /** Where the lines have their place: 0 at their left ends, 0.5 in their middles. */
    protected readonly anchor: number = 0.5;
    protected readonly gap: number = 10;
    private readonly lines: NoticeItem[] = [];
    private readonly spare: NoticeItem[] = [];

    constructor() {
        super();
        this.touchChildren = false;
    }

    addAMsg(text: string, colour?: number): void {
        if (!text || !page.shown) return;
        const line = this.spare.pop() ?? new this.render();
        line.write(text, colour);
        line.anchorX = this.anchor;
        line.y = line.alpha = 0;
        this.lines.push(this.addChild(line));
        const [oldest] = this.lines;
        if (oldest && this.lines.length > this.maxItems) this.end(oldest);
        tween(line)
            .to({ alpha: 1 }, APPEARS)
            .wait(STAYS)
            .to({ alpha: 0 }, FADES)
            .call(() => this.end(line));
        this.stack();
    }

    setVisible(visible: boolean): void {
        this.visible = visible;
    }

    clear(): void {
        for (const line of [...this.lines]) this.end(line);
    }

    /** Takes the newest line off if it says this. */
    takeBack(text: string): void {
        const last = this.lines[this.lines.length - 1];
        if (last?.text === text) this.end(last);
    }

    /** The newest line stands at the bottom. */
    private stack(): void {
        const newest = this.lines.at(-1);
        this.lines.reduceRight((below, line) => {
            const y = line === newest ? 0 : below - line.height - this.gap;
            if (y !== line.y) tween(line).to({ y }, MOVES, Easing.Cubic.Out);
            return y;
        }, 0);
    }

    private end(line: NoticeItem): void {
        const at = this.lines.indexOf(line);
        if (at < 0) return;
        this.lines.splice(at, 1);
        removeTweens(line);
        line.removeFromParent();
        this.spare.push(line);
    }
}
