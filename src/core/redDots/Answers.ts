import { clock, type Timer } from '#platform/clock';
import { type Alias, gd, modelsReadBy } from '../gd';

/** How long an answer may stand in for a new one. */
const KEPT = 5000;

interface Answer {
    until: number;
    /** What the models that were asked had told by then. */
    models: readonly (readonly [alias: Alias, changes: number])[];
}

/**
 * Spares checks whose models have told nothing new since the last time, as when loot pours into the bag. Some data change
 * without a notification, and time changes by itself: so after a while of quiet everything is asked once more.
 */
export class Answers {
    private readonly kept = new Map<string, Answer>();
    private timer: Timer | null = null;

    /** `askAll` queues all checks again. */
    constructor(private readonly askAll: () => void) {}

    /** Runs `check`, unless its last answer still holds. */
    renew(name: string, check: () => void): void {
        const answer = this.kept.get(name);
        if (
            answer &&
            clock.now < answer.until &&
            answer.models.every(([alias, changes]) => gd[alias].changes === changes)
        ) {
            clock.cancel(this.timer);
            this.timer = clock.after(KEPT, () => this.askAll());
            return;
        }
        const models = [...modelsReadBy(check)].map(alias => [alias, gd[alias].changes] as const);
        this.kept.set(name, { until: clock.now + KEPT, models });
    }
}
