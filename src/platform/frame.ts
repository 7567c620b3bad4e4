import { clock } from './clock';
import { log } from './log';

/** What happens in a frame, in this order, after the timers that fell due. */
export const FRAME_STAGES = ['update', 'state', 'second', 'redDots', 'redraw', 'layout', 'glyphs', 'draw'] as const;
type FrameStage = (typeof FRAME_STAGES)[number];
type Step = (passed: number) => void;

/** What goes on while nobody sees the page: the world with all who walk and fight in it, but nothing that draws. */
const HIDDEN_STAGES: readonly FrameStage[] = ['update', 'state', 'second'];

/** A longer gap between two frames means that the page slept (hidden, or the machine did). */
const SLEEP = 5000;

/** The one owner of the frame: everything that must run in each frame is added here. */
class FrameLoop {
    /** Called with whatever a step throws, so that one broken step never stops the others. */
    onError: (error: unknown) => void = error => log.error(error);
    private readonly steps = new Map<FrameStage, Step[]>(FRAME_STAGES.map(stage => [stage, []]));

    /** Adds a step and returns the function that removes it. */
    add(stage: FrameStage, step: Step): () => void {
        this.steps.set(stage, [...this.of(stage), step]); // a new list: a frame under way keeps the old one
        return () =>
            this.steps.set(
                stage,
                this.of(stage).filter(other => other !== step),
            );
    }

    /** Runs one frame that ends at `time` of the clock. */
    run(time: number, hidden = false): void {
        const passed = time - clock.now;
        clock.advanceTo(time, passed > SLEEP, this.onError);
        for (const stage of hidden ? HIDDEN_STAGES : FRAME_STAGES) {
            for (const step of this.of(stage)) {
                try {
                    step(passed);
                } catch (error) {
                    this.onError(error);
                }
            }
        }
    }

    get size(): number {
        return FRAME_STAGES.reduce((sum, stage) => sum + this.of(stage).length, 0);
    }

    private of(stage: FrameStage): Step[] {
        return this.steps.get(stage) ?? [];
    }
}

export const frame = new FrameLoop();
