import { clock, type Timer } from '#platform/clock';
import { Container, Graphics } from '#platform/display';
import { TextLayout } from '#platform/text/TextLayout';
import { PLAIN } from '#platform/text/TextRun';
import { TextView } from '#platform/text/TextView';

const LOOK = { ...PLAIN, size: 18, color: 0x3a2a18, lineSpacing: 4 };
const ROOM = 220;
const MARGIN = { x: 12, y: 8 };
const [PAPER, EDGE] = [0xfff6e0, 0x8a6a40];
const TAIL = 8;

/** What somebody says, for a while. */
export class SpeechBubble extends Container {
    bubbleWidth = 0;
    bubbleHeight = 0;
    private readonly paper = new Graphics();
    private readonly text = new TextView();
    private timer: Timer | null = null;

    constructor() {
        super({ visible: false });
        this.addChild(this.paper, this.text);
        this.text.position.set(MARGIN.x, MARGIN.y);
    }

    talkRoleNonsense(text: string, duration: number): void {
        const layout = new TextLayout([{ text }], LOOK, ROOM);
        layout.place(layout.width);
        this.text.write(layout);
        const [width, height] = [Math.ceil(layout.width) + 2 * MARGIN.x, Math.ceil(layout.height) + 2 * MARGIN.y + 4];
        this.bubbleWidth = width;
        this.bubbleHeight = height + TAIL;
        const middle = width / 2;
        this.paper
            .clear()
            .roundRect(0, 0, width, height, 8)
            .fill(PAPER)
            .stroke({ color: EDGE, width: 1 })
            .poly([middle - TAIL, height - 1, middle + TAIL, height - 1, middle, height + TAIL])
            .fill(PAPER);
        this.visible = true;
        clock.cancel(this.timer);
        this.timer = clock.after(duration, () => {
            this.visible = false;
        });
    }

    override destroy(): void {
        clock.cancel(this.timer);
        super.destroy({ children: true });
    }
}
