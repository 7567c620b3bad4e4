import { type AnswerArgs, encodeAnswer, type InId } from '#net/messages/catalogue';
import { frameOf } from '#net/messages/frames';
import type { Clock } from '#platform/clock';

/** The far end of a line: takes frames, and can be cut off. */
export interface LineEnd {
    deliver(frame: Uint8Array<ArrayBuffer>): void;
    cut?(): void;
}

/** The way to one client: each message leaves a little late, and never before an earlier one. */
export class Line {
    private isClosed = false;
    private lastDue = 0;

    constructor(
        private readonly clock: Clock,
        private readonly latency: () => number,
        private readonly end: LineEnd,
    ) {}

    send<Id extends InId>(id: Id, ...value: AnswerArgs<Id>): void {
        const frame = frameOf(id, encodeAnswer(id, ...value));
        this.lastDue = Math.max(this.lastDue, this.clock.now + this.latency());
        this.clock.after(this.lastDue - this.clock.now, () => {
            if (!this.isClosed) this.end.deliver(frame);
        });
    }

    close(): void {
        this.isClosed = true;
    }

    cut(): void {
        this.end.cut?.();
    }
}
