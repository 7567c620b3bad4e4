import { clock } from './clock';
import { frame } from './frame';
import { log } from './log';

/** How often timers run while the page is hidden. */
const HIDDEN_BEAT = 250;
/** When the date runs this much ahead of the page's own clock, the machine slept. */
const SLEPT = 2000;

/** Screens faster than 90 Hz get every second picture: more costs power and is hardly seen. */
const SHORTEST_FRAME = 10;

const WORKER = `let beat = 0;
onmessage = event => {
    clearInterval(beat);
    if (event.data) beat = setInterval(() => postMessage(0), event.data);
};`;

/** Drives the frame: with the screen while the page shows, by a worker's timer while it is hidden. */
class Page {
    /** Whether the player sees the page. */
    shown = true;
    private readonly listeners = new Set<(shown: boolean) => void>();
    private worker: Worker | null | undefined;
    private fallback = 0;
    private ticks = 0;
    private date = 0;

    /** Called with true when the page is back in the foreground, with false when it is hidden. */
    onShown(listener: (shown: boolean) => void): () => void {
        this.listeners.add(listener);
        return () => this.listeners.delete(listener);
    }

    /** Starts the frames; called once by the stage. */
    start(): void {
        this.ticks = performance.now();
        this.date = Date.now();
        clock.startedAt = this.date - clock.now;
        document.addEventListener('visibilitychange', () => this.show(!document.hidden));
        if (document.hidden) this.show(false);
        window.addEventListener('error', event => log.error(event.error ?? event.message));
        window.addEventListener('unhandledrejection', event => log.error(event.reason));
        requestAnimationFrame(this.next);
    }

    /** Tells everybody that the page was hidden or is back; tests call it, too. */
    show(shown: boolean): void {
        if (shown === this.shown) return;
        if (shown && this.date) frame.run(this.time(), true); // what waits from now on must not find hours gone by at once
        this.shown = shown;
        if (this.date) this.beat(shown ? 0 : HIDDEN_BEAT);
        for (const listener of [...this.listeners]) {
            try {
                listener(shown);
            } catch (error) {
                frame.onError(error);
            }
        }
    }

    private readonly next = (): void => {
        requestAnimationFrame(this.next);
        if (this.shown && performance.now() - this.ticks > SHORTEST_FRAME) frame.run(this.time());
    };

    private readonly hidden = (): void => {
        if (!this.shown) frame.run(this.time(), true);
    };

    /** The clock's time now. Some devices stop the page's own clock while they sleep; the date goes on. */
    private time(): number {
        const [ticks, date] = [performance.now(), Date.now()];
        let passed = ticks - this.ticks;
        if (date - this.date > passed + SLEPT) passed = date - this.date;
        this.ticks = ticks;
        this.date = date;
        clock.startedAt = date - (clock.now + passed);
        return clock.now + passed;
    }

    /** Browsers slow a hidden page's timers down to one a minute, but not a worker's. */
    private beat(ms: number): void {
        if (this.worker === undefined) this.worker = this.openWorker();
        window.clearInterval(this.fallback);
        if (this.worker) this.worker.postMessage(ms);
        else if (ms) this.fallback = window.setInterval(this.hidden, ms);
    }

    /** `null` where the page's rules forbid it. */
    private openWorker(): Worker | null {
        try {
            const worker = new Worker(URL.createObjectURL(new Blob([WORKER], { type: 'text/javascript' })));
            worker.onmessage = this.hidden;
            worker.onerror = () => {
                this.worker = null;
                this.beat(this.shown ? 0 : HIDDEN_BEAT);
            };
            return worker;
        } catch {
            return null;
        }
    }
}

export const page = new Page();
