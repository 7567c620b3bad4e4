import { getMiniGameSafeAreaTop } from '#core/logic/views';
import { mStage } from '#core/mStage';
import { isMiniGame } from '#core/settings';
import { Notice5 } from './Notice5';

const LEFT = 300 + 50;
/** How far above the lower edge the newest line stands. */
const BIAS = 456;

/** The player's gains, line by line. */
export class Notice extends Notice5 {
    protected override readonly maxItems = 5;
    protected override readonly anchor = 0;
    protected override readonly gap = 2;

    add(messages: string | readonly string[], colour?: number): void {
        for (const message of typeof messages === 'string' ? [messages] : messages) this.addAMsg(message, colour);
    }

    initPosition(_width: number, height: number): void {
        const notch = isMiniGame() ? getMiniGameSafeAreaTop() : mStage.safeLeft;
        Object.assign(this, { x: LEFT + notch, y: height - BIAS });
    }
}
