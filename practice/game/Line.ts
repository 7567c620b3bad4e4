import { type AnswerArgs, encodeAnswer, type InId } from '#net/messages/catalogue';
import { frameOf } from '#net/messages/frames';
import type { Clock } from '#platform/clock';

/** The way to one client: each message leaves a little late, and never before an earlier one. */
export class Line {
    private isClosed = false;
    private lastDue = 0;

    constructor(
        private readonly clock: Clock,
        private readonly latency: () => number,
        private readonly deliver: (frame: Uint8Array<ArrayBuffer>) => void,
    ) {}

    send<Id extends InId>(id: Id, ...value: AnswerArgs<Id>): void {
        const frame = frameOf(id, encodeAnswer(id, ...value));
        this.lastDue = Math.max(this.lastDue, this.clock.now + this.latency());
        this.clock.after(this.lastDue - this.clock.now, () => {
            if (!this.isClosed) this.deliver(frame);
        });
    }

    close(): void {
        this.isClosed = true;
    }
}
