import { log } from '#platform/log';
import type { GameTime, IUpdateLogicable } from './GameTime';

interface SecondTask {
    exec(): void;
}

/** The longest backlog that one frame works off, in seconds. */
const MOST_PASSES = 3;

/** Runs tasks once a second. */
export class SecondTimerUtil implements IUpdateLogicable {
    static readonly instance = new SecondTimerUtil();
    enabled = true;
    private readonly tasks = new Map<number, SecondTask>();
    private lastId = 0;
    private lastTime = 0;

    get length(): number {
        return this.tasks.size;
    }

    /** Answers the id with which `removeTask` ends it. */
    addSecondTask(task: SecondTask): number {
        this.tasks.set(++this.lastId, task);
        return this.lastId;
    }

    removeTask(id: number): void {
        this.tasks.delete(id);
    }

    /** Time that has passed until now is not caught up. */
    resetTime(): void {
        this.lastTime = 0;
    }

    updateLogic({ totalGameTime }: GameTime): void {
        let passed = this.lastTime ? totalGameTime - this.lastTime : 0;
        for (let pass = 0; pass < MOST_PASSES && passed > 1000; pass++) {
            this.runTasks();
            passed -= 1000;
        }
        this.lastTime = totalGameTime - Math.max(0, passed);
    }

    private runTasks(): void {
        for (const id of [...this.tasks.keys()]) {
            try {
                this.tasks.get(id)?.exec();
            } catch (error) {
                log.error(error);
            }
        }
    }
}
