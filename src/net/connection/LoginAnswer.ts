import { clock, type Timer } from '#platform/clock';

/** Ms after which a server that leaves a login unanswered is as good as gone, though it may answer heartbeats. */
const PATIENCE = 30_000;

/** What the server owes a player on the way into the game. */
export class LoginAnswer {
    private timer: Timer | null = null;

    /** `missed`: it did not come in time. */
    constructor(private readonly missed: () => void) {}

    get isOwed(): boolean {
        return this.timer !== null;
    }

    /** The next step was asked for. */
    expect(): void {
        this.settle();
        this.timer = clock.after(PATIENCE, () => {
            this.timer = null;
            this.missed();
        });
    }

    /** It has come, or nobody waits for it any more. */
    settle(): void {
        clock.cancel(this.timer);
        this.timer = null;
    }
}
