import type { BagItem } from '#core/contracts/messages';
import type { DropObject } from '#core/contracts/types';
import type { Dict } from '#core/Dict';
import { LocalCache } from '#core/LocalCache';
import { emIns } from '#core/late';
import { ifCanRecycle } from '#core/recycling/rules';
import { clock } from '#platform/clock';

/** The server takes that long at most to hand over what was reached for. */
const ANSWER_TIME = 3000;
const KEPT = 'loot';

/** The server doesn't answer when it says no: what still lies there after so long was reached for in vain. */
const SETTLED = 1000;

/** How many there were when the last of them came in, and the drops that these seem to be. */
interface Find {
    count: number;
    drops: readonly string[];
}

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
    /** By unique id. */
    private readonly found = new Map<string, Find>();

    has(lid: string): boolean {
        const find = this.found.get(lid);
        return find !== undefined && !find.drops.some(isLying);
    }

    reachFor({ uid, itemId, count, monsterId }: DropObject): void {
        if (monsterId) this.awaited.set(uid, { itemId, count, since: clock.now });
    }

    /** So many of a thing have come in. It stays loot only if they were lying on the ground, and all before them, too. */
    came({ lid, itemId, count }: BagItem, amount: number): void {
        const key = lid.toString();
        const before = this.found.get(key)?.count ?? 0;
        const drops = amount > 0 ? this.takeAwaited(itemId, amount) : [];
        if (!drops.length || before !== count - amount || !ifCanRecycle(itemId)) return this.left(key);
        this.found.set(key, { count, drops });
        if (drops.some(isLying)) clock.after(SETTLED, () => this.has(key) || this.left(key));
    }

    left(lid: string): void {
        this.found.delete(lid);
    }

    forget(): void {
        this.awaited.clear();
        this.found.clear();
    }

    keep(bag: Dict<BagItem>): void {
        const cache = LocalCache.getInstance();
        const found = [...this.found].map(([lid, { count }]): [string, number] => [lid, count]);
        const kept: Kept | undefined = found.length ? { found, held: heldIn(bag) } : undefined;
        if (kept || cache.get(KEPT)) cache.set(KEPT, kept);
    }

    /** The device's word counts only if the bag is as it was: else the role has been played elsewhere, or by the server. */
    recall(bag: Dict<BagItem>): void {
        const kept = LocalCache.getInstance().get(KEPT) as Kept | undefined;
        const isSame = kept?.held === heldIn(bag);
        for (const [lid, count] of isSame ? kept.found : [])
            if (bag[lid]?.count === count) this.found.set(lid, { count, drops: [] });
        this.keep(bag);
    }

    /** The drops that so many of a thing may be; none if fewer were reached for. */
    private takeAwaited(itemId: number, amount: number): string[] {
        const drops: string[] = [];
        let missing = amount;
        for (const [drop, one] of this.awaited) {
            if (clock.now - one.since > ANSWER_TIME) this.awaited.delete(drop);
            if (!this.awaited.has(drop) || one.itemId !== itemId) continue;
            const taken = Math.min(missing, one.count);
            if (taken) drops.push(drop);
            missing -= taken;
            one.count -= taken;
            if (!one.count) this.awaited.delete(drop);
        }
        return missing ? [] : drops;
    }
}

const isLying = (drop: string): boolean => emIns.getEntity(drop) !== undefined;

/** How much of each thing lies in the bag. */
function heldIn(bag: Dict<BagItem>): string {
    const held: Dict<number> = {};
    for (const { itemId, count } of Object.values(bag)) held[itemId] = (held[itemId] ?? 0) + count;
    return JSON.stringify(held);
}
