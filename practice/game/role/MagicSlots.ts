import type { Attributes, ItemData, MagicSlot, PracticeData } from '../data';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { Belonging, Role } from '../Role';

const MAGIC_WEAPON = 7;
/** Attributes as they stand, in 1/10000. */
const WHOLE = 10_000;

/** Magic weapons in the slots of a role's gear. */
export class MagicSlots {
    constructor(private readonly server: GameServer) {}

    tell({ role, session }: Player): void {
        const open = this.data.magicSlots.filter(slot => isOpen(role, slot));
        session.send(244005, {
            configIdList: open.map(({ id }) => id),
            weaponList: open.flatMap(({ id }) => {
                const held = role.magicSlots?.[id];
                if (!held) return [];
                return [
                    { slotConfigId: id, itemConfigId: held.itemId, magicWeaponRate: held.rate, magicWeaponBuffId: 0 },
                ];
            }),
        });
    }

    unlock(player: Player, id: number): void {
        const { role, session } = player;
        const slot = this.data.magicSlot(id);
        if (!slot || isOpen(role, slot) || role.level < slot.level) return session.refuse('无法解锁该槽位');
        if (!this.server.chargeAll(player, slot.price)) return;
        this.change(player, { [id]: null });
    }

    /** All of them, or none. */
    setIn(player: Player, wanted: readonly { lid: number; slot: number }[]): void {
        const { role, bag, session } = player;
        const slots: NonNullable<Role['magicSlots']> = { ...role.magicSlots };
        const taken: Belonging[] = [];
        for (const { lid, slot: id } of wanted) {
            const slot = this.data.magicSlot(id);
            const thing = bag.find(lid);
            const weapon = this.server.data.item(thing?.itemId ?? 0);
            const isFree = slot && isOpen(role, slot) && !slots[id];
            if (!isFree || !thing || !weapon || taken.includes(thing) || !this.fits(role, slots, slot, weapon))
                return session.refuse('该法宝无法镶嵌');
            taken.push(thing);
            slots[id] = { itemId: thing.itemId, rate: thing.refined?.magicWeaponAttributeRate ?? WHOLE };
        }
        const price = wanted.flatMap(({ slot }) => this.data.magicSlot(slot)?.setIn ?? []);
        if (!taken.length || !this.server.chargeAll(player, sum(price))) return;
        for (const thing of taken) bag.remove(thing, 1);
        this.change(player, slots);
    }

    takeOut(player: Player, ids: readonly number[]): void {
        const { role, bag, session } = player;
        const held = [...new Set(ids)].flatMap(id => {
            const weapon = role.magicSlots?.[id];
            return weapon ? [{ id, ...weapon }] : [];
        });
        if (!held.length) return session.refuse('没有可拆卸的法宝');
        if (
            !bag.takes(
                held.map(({ itemId }) => ({ itemId, count: 1 })),
                true,
            )
        )
            return session.refuse('背包空间不足');
        if (!this.server.chargeAll(player, sum(held.flatMap(({ id }) => this.data.magicSlot(id)?.takeOut ?? []))))
            return;
        for (const { itemId, rate } of held)
            bag.add({ itemId, count: 1, bound: true, refined: { magicWeaponAttributeRate: rate } });
        this.change(player, Object.fromEntries(held.map(({ id }) => [id, null])));
    }

    /** A piece takes one weapon of each category, made for its kind. */
    private fits(role: Role, slots: NonNullable<Role['magicSlots']>, slot: MagicSlot, weapon: ItemData): boolean {
        const { item, crafts } = this.server.data;
        const piece = item(role.worn[slot.position]?.itemId ?? 0);
        const beside = crafts.magicSlots.filter(({ position }) => position === slot.position);
        const isThere = beside.some(({ id }) => item(slots[id]?.itemId ?? 0)?.category === weapon.category);
        return weapon.gearClass === MAGIC_WEAPON && weapon.slot === piece?.slot && !isThere;
    }

    private change(player: Player, slots: NonNullable<Role['magicSlots']>): void {
        player.role.magicSlots = { ...player.role.magicSlots, ...slots };
        this.server.bagChanged(player, 1);
        this.server.growth.shape(player);
        this.tell(player);
    }

    private get data() {
        return this.server.data.crafts;
    }
}

const isOpen = ({ magicSlots }: Role, { id, price }: MagicSlot): boolean =>
    price.length === 0 || magicSlots?.[id] !== undefined;

function sum(price: readonly { itemId: number; count: number }[]): { itemId: number; count: number }[] {
    const counts = new Map<number, number>();
    for (const { itemId, count } of price) counts.set(itemId, (counts.get(itemId) ?? 0) + count);
    return [...counts].map(([itemId, count]) => ({ itemId, count }));
}

/** What magic weapons add, as long as a piece is worn around them. */
export const magicGains = ({ crafts, item }: PracticeData, { worn, magicSlots = {} }: Role): Attributes[] =>
    Object.entries(magicSlots).flatMap(([id, held]) => {
        const position = crafts.magicSlot(Number(id))?.position ?? 0;
        const attributes = held && worn[position] ? (item(held.itemId)?.attributes ?? []) : [];
        return [attributes.map(([key, value]) => [key, Math.floor((value * (held?.rate ?? 0)) / WHOLE)] as const)];
    });
