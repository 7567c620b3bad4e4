import { type Answer, blankAnswer } from '#net/messages/catalogue';
import { bagItem, beastArt, piece, specialItem } from '../beans';
import type { Share } from '../data';
import type { Belonging, Role } from '../Role';
import { Shelf, type ShelfSource } from './Shelf';

/** Quick slots count as cells of the bag. */
const HAND_CELLS = 5;
/** The number of the first one; those of the others follow. */
export const FIRST_HAND_CELL = 10_001;
const isAtHand = ({ cell }: Belonging): boolean => cell >= FIRST_HAND_CELL;

/** Kinds of things that the client keeps in lists of their own, without cells. */
const SECTION = { mentalArts: 5, beastArts: 7, gems: 8, charts: 9 };
/** Gear of pets, cards, fate stones and inscriptions share one field. */
const OTHERS = [10, 11, 12, 13];

/** Why the bag has changed, as far as the client shows it in another way than by lines. */
export const REASON = {
    /** Gains and losses float up. */
    plain: 1,
    /** The gains stand in a dialog. */
    recycled: 140,
    /** Nothing is lost or won, but new things may be worth wearing. */
    exchanged: 484,
    /** Things only come back. */
    returned: 142,
    /** The gains are shown once the wheel has stopped. */
    turned: 825,
} as const;

/** What a role carries, and its money. */
export class Bag extends Shelf {
    /** What of it lies on the table of a trade, and how many. */
    offered: ReadonlyMap<number, number> = new Map();
    private readonly money = new Set<number>();

    constructor(
        private readonly role: Role,
        source: Omit<ShelfSource, 'cells'>,
    ) {
        super(role.bag, { ...source, cells: () => role.bagCells });
    }

    /** As the client counts them. */
    get cellCount(): number {
        return this.role.bagCells + HAND_CELLS;
    }

    override get free(): number {
        return super.free + this.things.filter(isAtHand).length;
    }

    /** Puts a thing into a cell of the bag or a quick slot; what lies there changes places with it. False: there is no such cell. */
    put(lid: number, cell: number): boolean {
        const thing = this.find(lid);
        const cells = cell < FIRST_HAND_CELL ? this.role.bagCells : FIRST_HAND_CELL + HAND_CELLS;
        if (!thing || cell < 0 || cell >= cells) return false;
        const other = this.things.find(one => one.cell === cell);
        if (other) other.cell = thing.cell;
        thing.cell = cell;
        return true;
    }

    /** What lies in the quick slots stays there. */
    override sort(): void {
        const atHand = this.things.filter(isAtHand);
        const others = this.things.filter(thing => !isAtHand(thing));
        this.things.splice(0, this.things.length, ...others);
        super.sort();
        this.things.push(...atHand);
    }

    /** Whether nothing may use it up: it is insured, or lies on the table of a trade. */
    isKept({ lid }: Belonging): boolean {
        return this.role.insured.includes(lid) || this.offered.has(lid);
    }

    /** What may be used up of a kind, the plainest first. */
    spare(itemId: number): Belonging[] {
        const worth = ({ refined, bound }: Belonging): number => Number(isWorkedOn(refined)) * 2 - Number(bound);
        return this.things
            .filter(thing => thing.itemId === itemId && !this.isKept(thing))
            .sort((a, b) => worth(a) - worth(b) || a.count - b.count);
    }

    /** How many the role can use up of a thing or currency, its bound or free twin included. */
    total(itemId: number): number {
        const twin = this.source.item(itemId)?.twin;
        return this.amount(itemId) + (twin && twin !== itemId ? this.amount(twin) : 0);
    }

    give(itemId: number, count: number, bound: boolean): void {
        if (this.source.item(itemId)?.kind === 'currency') this.change(itemId, count);
        else this.add({ itemId, count, bound });
    }

    /** Whether there is room for the things among them. */
    takes(shares: readonly Share[], bound: boolean): boolean {
        return this.fits(
            shares.filter(({ itemId }) => this.source.item(itemId)?.kind !== 'currency'),
            bound,
        );
    }

    /** Uses up so many of a thing; what was set into a piece comes back. */
    useUp(thing: Belonging, count = thing.count): void {
        this.remove(thing, count);
        this.giveGems(thing);
    }

    giveGems({ refined = {} }: Belonging): void {
        const { gemId, tiTanGemId, hunDunGemId, longHunMix = [] } = refined;
        for (const gem of [gemId, tiTanGemId, hunDunGemId, ...longHunMix.map(fused => fused?.value)])
            if (gem) this.give(gem, 1, true);
    }

    /** Uses up so many of a thing or currency, bound ones first; false: the role has not enough. */
    pay(itemId: number, count: number): boolean {
        if (this.total(itemId) < count) return false;
        const { twin = 0 } = this.source.item(itemId) ?? {};
        const order = [itemId, twin].filter(Boolean).sort((a, b) => this.boundFirst(b) - this.boundFirst(a));
        let left = count;
        for (const id of order) {
            const part = Math.min(left, this.amount(id));
            if (part > 0) this.spend(id, part);
            left -= part;
        }
        return true;
    }

    all(): Answer<10002> {
        this.changes();
        this.money.clear();
        return {
            ...blankAnswer(10002),
            emptyFastGridCount: this.free,
            maxGridCount: this.cellCount,
            coinList: Object.entries(this.role.coins).map(([id, count]) => ({ itemId: Number(id), count })),
            ...this.sections(this.things),
        };
    }

    /** What has changed since the last news; `null`: nothing. */
    news(reason: number): Answer<10003> | null {
        const { itemList, removedIdList } = this.changes();
        const coinList = [...this.money].map(itemId => ({ itemId, count: this.role.coins[itemId] ?? 0 }));
        this.money.clear();
        if (!itemList.length && !removedIdList.length && !coinList.length) return null;
        return {
            ...blankAnswer(10003),
            action: reason,
            coinList,
            ...this.sections(itemList),
            removedIdList,
            emptyFastGridCount: this.free,
        };
    }

    /** Whether others may have it: things that are bound or worked on stay with their owner. */
    isForSale({ itemId, bound, refined }: Belonging): boolean {
        return !bound && !isWorkedOn(refined) && Boolean(this.source.item(itemId)?.auctions.length);
    }

    /** Each thing in the list that the client keeps for its kind. */
    private sections(things: readonly Belonging[]) {
        const of = (section: number) => things.filter(({ itemId }) => this.source.item(itemId)?.section === section);
        return {
            itemList: of(0).map(thing => ({ ...bagItem(thing), business: Number(this.isForSale(thing)) })),
            rockList: of(SECTION.mentalArts).map(specialItem),
            baoShiList: of(SECTION.gems).map(specialItem),
            shouJueList: of(SECTION.beastArts).map(beastArt),
            tuLuBean: of(SECTION.charts).map(specialItem),
            otherbagList: OTHERS.flatMap(typeID => {
                const itemsList = of(typeID).map(piece);
                return itemsList.length ? [{ typeID, itemsList }] : [];
            }),
        };
    }

    private boundFirst(itemId: number): number {
        return this.source.item(itemId)?.isBound ? 1 : 0;
    }

    private amount(itemId: number): number {
        if (this.source.item(itemId)?.kind === 'currency') return this.role.coins[itemId] ?? 0;
        return this.spare(itemId).reduce((sum, { count }) => sum + count, 0);
    }

    private spend(itemId: number, count: number): void {
        if (this.source.item(itemId)?.kind === 'currency') return this.change(itemId, -count);
        let left = count;
        for (const thing of this.spare(itemId)) {
            const part = Math.min(left, thing.count);
            if (part > 0) this.useUp(thing, part);
            left -= part;
        }
    }

    private change(itemId: number, by: number): void {
        this.role.coins[itemId] = (this.role.coins[itemId] ?? 0) + by;
        this.money.add(itemId);
    }
}

/** Whether a workshop has made something of a piece. */
const isWorkedOn = (refined: Belonging['refined']): boolean =>
    Object.values(refined ?? {}).some(value => (Array.isArray(value) ? value.length > 0 : Boolean(value)));
