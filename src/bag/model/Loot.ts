import type { BagItem } from '#core/contracts/messages';
import type { DropObject } from '#core/contracts/types';
import type { Dict } from '#core/Dict';
import { LocalCache } from '#core/LocalCache';
import { ifCanRecycle } from '#core/recycling/rules';
import { clock } from '#platform/clock';

/** The server takes that long at most to hand over what was reached for. */
const ANSWER_TIME = 3000;
const KEPT = 'loot';

/** What the device remembers: the loot, and how much of each thing lay in the bag beside it. */
interface Kept {
    found: [lid: string, count: number][];
    held: string;
}

/**
 * Knows which things in the bag were picked up from fallen monsters and not touched since. All others the player has made,
 * bought, fetched or been given, or may have: nothing else tells them apart.
 */
export class Loot {
    /** Drops that were reached for and are not in the bag yet. */
    private readonly awaited = new Map<string, { itemId: number; count: number; since: number }>();
    /** Unique id -> how many there were when the last of them came in. */
    private readonly found = new Map<string, number>();

    has(lid: string): boolean {
        return this.found.has(lid);
    }

    reachFor({ uid, itemId, count, monsterId }: DropObject): void {
        if (monsterId) this.awaited.set(uid, { itemId, count, since: clock.now });
    }

    /** So many of a thing have come in. It stays loot only if they were lying on the ground, and all before them, too. */
    came({ lid, itemId, count }: BagItem, amount: number): void {
        const key = lid.toString();
        const before = this.found.get(key) ?? 0;
        const isLoot = amount > 0 && this.wasAwaited(itemId, amount) && before === count - amount;
        if (isLoot && ifCanRecycle(itemId)) this.found.set(key, count);
        else this.found.delete(key);
    }

    left(lid: string): void {
        this.found.delete(lid);
    }

    forget(): void {
        this.awaited.clear();
        this.found.clear();
    }

    /** `held`: how much of each thing lies in the bag. */
    keep(held: Dict<number>): void {
        const cache = LocalCache.getInstance();
        const kept: Kept | undefined = this.found.size
            ? { found: [...this.found], held: JSON.stringify(held) }
            : undefined;
        if (kept || cache.get(KEPT)) cache.set(KEPT, kept);
    }

    /** The device's word counts only if the bag is as it was: else the role has been played elsewhere, or by the server. */
    recall(bag: Dict<BagItem>, held: Dict<number>): void {
        const kept = LocalCache.getInstance().get(KEPT) as Kept | undefined;
        const isSame = kept?.held === JSON.stringify(held);
        for (const [lid, count] of isSame ? kept.found : []) if (bag[lid]?.count === count) this.found.set(lid, count);
        this.keep(held);
    }

    private wasAwaited(itemId: number, amount: number): boolean {
        let missing = amount;
        for (const [drop, one] of this.awaited) {
            if (clock.now - one.since > ANSWER_TIME) this.awaited.delete(drop);
            if (!this.awaited.has(drop) || one.itemId !== itemId) continue;
            const taken = Math.min(missing, one.count);
            missing -= taken;
            one.count -= taken;
            if (!one.count) this.awaited.delete(drop);
        }
        return missing === 0;
    }
}
