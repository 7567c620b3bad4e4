import { Html } from '#core/Html';
import type { Group } from '#kit/Group';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import type { SuitText } from './SuitText';

const WIDTH = 244;
const EDGE = 12;
const [ABOVE_LINE, BELOW_LINE] = [12, 16];

/** A panel beside the tip: a suit's pieces, a line, and what the suit gives. */
export class SuitPanel {
    constructor(
        private readonly group: Group,
        private readonly background: Image,
        private readonly head: Label,
        private readonly line: Image,
        private readonly body: Label,
    ) {}

    /** Answers its size, which is never higher than the room; nothing for no suit. */
    show(text: SuitText | null, room: number): { width: number; height: number } | null {
        const { group, background, head, line, body } = this;
        group.visible = text !== null;
        if (!text) return null;
        head.runs = Html.toEle(text.head);
        line.y = head.y + head.height + ABOVE_LINE;
        body.y = line.y + BELOW_LINE;
        body.runs = Html.toEle(text.body);
        const width = Math.max(WIDTH, Math.max(head.width, body.width) + 2 * head.x);
        const height = body.y + body.height + EDGE;
        Object.assign(background, { width, height });
        line.width = width - 2 * line.x;
        const scale = Math.min(1, room / height);
        group.scaleX = group.scaleY = scale;
        return { width: width * scale, height: height * scale };
    }

    place(x: number, y: number): void {
        Object.assign(this.group, { x, y });
    }
}
