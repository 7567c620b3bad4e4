import type { Long } from '#core/contracts/messages';
import { clock } from '#platform/clock';

/** The server takes that long at most to hand over what was reached for. */
const ANSWER_TIME = 3000;

/** Tells what is picked up from what the player makes, buys or fetches. */
export class Loot {
    /** Drops that were reached for and are not in the bag yet: what they are, and since when. */
    private readonly awaited = new Map<string, { itemId: number; since: number }>();

    reachFor(drop: Long, itemId: number): void {
        this.awaited.set(drop.toString(), { itemId, since: clock.now });
    }

    /** Whether a new thing in the bag was lying on the ground; each drop answers for one. */
    has(itemId: number): boolean {
        for (const [drop, one] of this.awaited) {
            const isLate = clock.now - one.since > ANSWER_TIME;
            if (isLate || one.itemId === itemId) this.awaited.delete(drop);
            if (!isLate && one.itemId === itemId) return true;
        }
        return false;
    }
}
