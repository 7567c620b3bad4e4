import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { clock, type Timer } from '#platform/clock';

/** Ms between two chances to say something. */
const BEAT = 8000;
const ALWAYS = 100;

/** What a monster or creature says by itself, now and then. */
export class Speech {
    private lines: string[] = [];
    private rate = ALWAYS;
    private timer: Timer | null = null;

    constructor(private readonly say: (line: string) => void) {}

    get isRunning(): boolean {
        return this.timer !== null;
    }

    /** Whoever has nothing to say starts no timer. */
    start(monsterId: number, beat: () => void): void {
        this.stop();
        const row = cm.monstersay[monsterId];
        this.lines = row?.content.split('#').filter(Boolean) ?? [];
        this.rate = row?.rate || ALWAYS;
        if (this.lines.length) this.timer = clock.every(BEAT, beat);
    }

    /** One chance: `rate` times of a hundred a line is said. */
    autoSay(): void {
        const line = this.lines[CommonUtils.getRandom(0, this.lines.length - 1)];
        if (line && CommonUtils.getRandom(1, ALWAYS) <= this.rate) this.say(line);
    }

    stop(): void {
        clock.cancel(this.timer);
        this.timer = null;
    }
}
