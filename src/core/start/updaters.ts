/*
 * Drives the registered updaters, the current game state and the second timer from frame
 * callbacks, all handing on one shared GameTime. The update and state callbacks bring that time up
 * to date first; the second callback passes it as it stands.
 */
import { clock } from '#platform/clock';
import { frame } from '#platform/frame';
import { GameTime, type IUpdateable, type IUpdateLogicable } from '../GameTime';
import { SecondTimerUtil } from '../SecondTimerUtil';
import { GameStateManager } from './GameStateManager';

/** What runs in every frame, in the order in which it was added. */
export class Updaters {
    readonly time = new GameTime();
    /**
     * Adding and removing replace the array instead of changing it, so an updater may do either
     * while the loop runs over the old one.
     */
    private renders: readonly IUpdateable[] = [];
    private logics: readonly IUpdateLogicable[] = [];

    addUpdate(updater: IUpdateable): void {
        if (!this.renders.includes(updater)) this.renders = [...this.renders, updater];
    }

    removeUpdate(updater: IUpdateable): void {
        this.renders = this.renders.filter(other => other !== updater);
    }

    addUpdateLogic(updater: IUpdateLogicable): void {
        if (!this.logics.includes(updater)) this.logics = [...this.logics, updater];
    }

    /** Joins the frame; all of it goes on while the page is hidden. */
    start(): void {
        const { time } = this;
        frame.add('update', () => {
            this.tick();
            for (const updater of this.renders) this.run(() => updater.update(time));
            for (const updater of this.logics) this.run(() => updater.updateLogic(time));
        });
        frame.add('state', () => {
            this.tick();
            GameStateManager.Instance.updateTime(time);
        });
        frame.add('second', () => SecondTimerUtil.instance.updateLogic(time));
    }

    private tick(): void {
        // A second call at the same clock value must not reset `elapsed` to 0: from 1000 to 1016
        // it becomes 16 and stays 16.
        if (clock.now === this.time.totalGameTime) return;
        this.time.elapsed = clock.now - this.time.totalGameTime;
        this.time.totalGameTime = clock.now;
    }

    /** One broken updater never stops the others. */
    private run(update: () => void): void {
        try {
            update();
        } catch (error) {
            frame.onError(error);
        }
    }
}
