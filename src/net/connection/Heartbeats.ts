import { clock, type Timer } from '#platform/clock';
import { UserModel } from '../messages/groups/UserModel';

const PERIOD = 5000;

/** Keeps the connection alive; each beat is answered with the server's time (message 1010). */
export class Heartbeats {
    private timer: Timer | null = null;
    /** When the beat was sent that waits for its answer. */
    private sentAt: number | null = null;

    start(): void {
        this.stop();
        this.beat();
        this.timer = clock.every(PERIOD, this.beat);
    }

    stop(): void {
        clock.cancel(this.timer);
        this.timer = this.sentAt = null;
    }

    /** The server has answered: ms since the beat, unless none was waiting. */
    answered(): number | null {
        const { sentAt } = this;
        this.sentAt = null;
        return sentAt === null ? null : clock.now - sentAt;
    }

    private readonly beat = (): void => {
        this.sentAt = clock.now;
        UserModel.ins().send9();
    };
}
