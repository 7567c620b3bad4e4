/*
 * Moves gear between the bag and the worn positions of a role. Both directions check first, then
 * alter bag and worn record together, and end in the same step that tells the client, shapes the
 * body and informs those who see the player. That last step reads the worn record, so it must run
 * after the record was altered.
 */
import { SEEN_POSITIONS, wornEquip } from '../beans';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import { REASON } from './Bag';
import { CHAOS_GEM } from './chaosGems';
import { isMantra, truthsOf } from './mantra';
import { isOutfit, tellOutfits } from './outfits';
import { isPetGear, tellPetPiece } from './petGear';

/** They are set into other gear. */
const MAGIC_WEAPON = 7;
/** Kinds of gear that are worn on both hands: position -> the other one. */
const TWIN_POSITIONS: Readonly<Record<number, number>> = { 2: 9, 3: 10 };

/** Puts gear on and takes it off. */
export class Wardrobe {
    constructor(private readonly server: GameServer) {}

    wear(player: Player, lid: number, position: number): void {
        const { bag, role, session } = player;
        // The thing is looked up by its id in the player's own bag, so a worn piece cannot be put
        // on a second time.
        const thing = bag.find(lid);
        const item = thing && this.server.data.item(thing.itemId);
        if (!thing || !item) return session.refuse('背包里没有这件装备');
        if (!item.slot) return session.refuse('该物品不能穿戴');
        if (item.gearClass === MAGIC_WEAPON) return session.refuse('法宝不能直接穿戴');
        if (item.gearClass === CHAOS_GEM) return session.refuse('魔将须镶嵌于装备之中');
        // A piece of slot 2 may go to 2 or 9; one of slot 1 has no twin and fits 1 alone.
        if (position !== item.slot && position !== TWIN_POSITIONS[item.slot]) return session.refuse('不能穿戴在该部位');
        // An item without a career or a sex of its own fits everybody.
        if (item.career && item.career !== role.career) return session.refuse('职业不符合！');
        if (item.sex && item.sex !== role.sex) return session.refuse('角色性别不符');
        if (item.level > role.level) return session.refuse('角色等级不足');
        const before = role.worn[position];
        // The new piece leaves the bag before the old one enters, so that its cell can be used for
        // the exchange even when the bag is full.
        bag.remove(thing);
        if (before) bag.add(before);
        // The copy keeps the id of the thing, by which later requests still find the piece.
        role.worn[position] = { ...thing, count: 1 };
        this.changed(player, position, REASON.exchanged);
    }

    takeOff(player: Player, position: number): void {
        const { bag, role, session } = player;
        const thing = role.worn[position];
        if (!thing) return;
        // Checked before anything is deleted, or the piece would be gone from the body without a
        // place to go.
        if (bag.free < 1) return session.refuse('背包空间不足');
        delete role.worn[position];
        bag.add(thing);
        this.changed(player, position, REASON.returned);
    }

    /** The power of all worn pieces. */
    power({ role }: Player): number {
        return Object.values(role.worn).reduce(
            (sum, { itemId }) => sum + (this.server.data.item(itemId)?.power ?? 0),
            0,
        );
    }

    /** Tells that something else is worn there now, or that the piece is not what it was. */
    changed(player: Player, position: number, reason: number): void {
        const { world, growth } = this.server;
        // Undefined after taking off; onlookers are then told item 0.
        const thing = player.role.worn[position];
        const changeEquip = thing && wornEquip(position, thing);
        if (isPetGear(position)) tellPetPiece(player, position);
        else
            player.session.send(13005, {
                equipChange: [{ equipIndex: position, changeEquip }],
                fightPower: Math.round(this.power(player)),
            });
        this.server.bagChanged(player, reason);
        growth.shape(player);
        if (isMantra(position)) player.session.send(277002, truthsOf(player.role));
        if (isOutfit(position)) tellOutfits(player, [position]);
        if (SEEN_POSITIONS.includes(position))
            world.tell(world.fieldOf(player), player, 67112, {
                lid: player.lid,
                equip: { equipIndex: position, itemId: thing?.itemId ?? 0 },
            });
    }
}
