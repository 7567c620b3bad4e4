import { clock, type Timer } from '#platform/clock';
import { UserModel } from '../messages/groups/UserModel';

const PERIOD = 5000;

/** Keeps the connection alive; each beat is answered with the server's time (message 1010). */
export class Heartbeats {
    private timer: Timer | null = null;

    start(): void {
        this.stop();
        this.beat();
        this.timer = clock.every(PERIOD, this.beat);
    }

    stop(): void {
        clock.cancel(this.timer);
        this.timer = null;
    }

    private readonly beat = (): void => UserModel.ins().send9();
}
