import { Capability } from '#core/Capability';
import { getMiniGameSafeAreaTop } from '#core/logic/views';
import { mStage } from '#core/mStage';
import { isMiniGame } from '#core/settings';
import { isUnderWindow } from '../manager/openWindows';
import { Notice5 } from './Notice5';

const LEFT = 300 + 50;
/**
 * How far above the lower edge the newest line stands, clear of the name in a talk; on the mouse's screen the activity
 * buttons reach further down.
 */
const BIAS = { touch: 456, mouse: 438 };
/** Room for the lines, from where the newest one begins. */
const ROOM = { width: 320, above: 120, below: 32 };

/** The player's gains, line by line. While a window lies in their place they wait. */
export class Notice extends Notice5 {
    protected override readonly maxItems = 5;
    protected override readonly anchor = 0;
    protected override readonly gap = -2;
    private readonly waiting: [text: string, colour?: number][] = [];
    private isWanted = true;

    add(messages: string | readonly string[], colour?: number): void {
        for (const message of typeof messages === 'string' ? [messages] : messages) this.addAMsg(message, colour);
    }

    override addAMsg(text: string, colour?: number): void {
        this.waiting.push([text, colour]);
        if (this.waiting.length > this.maxItems) this.waiting.shift();
        this.makeRoom();
    }

    override setVisible(visible: boolean): void {
        this.isWanted = visible;
        this.makeRoom();
    }

    /** Shows the lines that wait, unless a window lies over them. */
    makeRoom(): void {
        const isCovered = this.isCovered();
        this.visible = this.isWanted && !isCovered;
        if (!isCovered) for (const [text, colour] of this.waiting.splice(0)) super.addAMsg(text, colour);
    }

    override clear(): void {
        this.waiting.length = 0;
        super.clear();
    }

    initPosition(_width: number, height: number): void {
        const notch = isMiniGame() ? getMiniGameSafeAreaTop() : mStage.safeLeft;
        const bias = Capability.mobileUI ? BIAS.touch : BIAS.mouse;
        Object.assign(this, { x: LEFT + notch, y: height - bias });
    }

    private isCovered(): boolean {
        const { above, below, width } = ROOM;
        return isUnderWindow({ x: this.x, y: this.y - above, width, height: above + below });
    }
}
