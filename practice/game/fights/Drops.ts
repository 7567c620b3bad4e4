import type { Field } from '../field/Field';
import { distance } from '../field/Grid';
import type { Monster } from '../field/Monster';
import type { Player } from '../field/Player';
import type { Drop, Fighter } from '../field/things';
import { rules } from '../rules';
import type { World } from '../World';
import { areMates } from './friends';

/** What falls from the dead, whose it is, how long it lies, and who takes it. */
export class Drops {
    constructor(private readonly world: World) {}

    fall(field: Field, monster: Monster, killer: Fighter): void {
        const { bosses, clock, data, random, neighbours } = this.world.server;
        const { id, isBoss } = monster.breed;
        const player = killer.kind === 'player' ? (killer as Player) : null;
        if (player && isBoss && !monster.isGuest && !bosses.allowances.grants(player, monster)) return;
        const times = player && isBoss ? bosses.maps.timesOn(player) : 1;
        const isShared = !field.run || field.run.isOpen; // no neighbour stands in an instance
        clock.after(rules.dropDelay, () => {
            const fallen = Array.from({ length: times }, () => data.loot(id))
                .flat()
                .filter(({ chance, itemId }) => random() < chance && this.isOfUse(itemId, killer));
            for (const { itemId, count } of isBoss ? fallen : fallen.slice(0, rules.mostDrops)) {
                const isForeign = isShared && neighbours && random() < rules.neighbourShare;
                this.drop(field, monster, { itemId, count, ownerId: isForeign ? neighbours.any().lid : killer.lid });
            }
        });
    }

    /** Lays a thing on the free cell nearest to `at`. */
    drop(
        field: Field,
        at: { x: number; y: number; breed?: Monster['breed'] },
        { itemId, count, ownerId }: { itemId: number; count: number; ownerId: number },
    ): void {
        const { clock } = this.world.server;
        const drop: Drop = {
            kind: 'drop',
            lid: this.world.newLid(),
            ...field.dropCell(at.x, at.y),
            itemId,
            count,
            monsterId: at.breed?.id ?? 0,
            fallenAt: clock.now,
            ownerId,
            ownedUntil: clock.now + (ownerId ? rules.dropOwned : 0),
        };
        field.add(drop);
        clock.after(rules.dropLies, () => field.remove(drop));
    }

    /** Hands over what the player has reached for, as far as it may and can have it; answers whether there was any. */
    handOver(field: Field, player: Player): boolean {
        const taken = player.reachedFor.splice(0).flatMap(lid => {
            const drop = field.drops.get(lid);
            if (!drop || player.hp <= 0 || !this.isFree(drop, player)) return [];
            if (distance(player, drop) > rules.pickUpRange || !player.bag.takes([drop], false)) return [];
            field.remove(drop);
            player.bag.give(drop.itemId, drop.count, false);
            if (drop.monsterId) this.world.server.activities.count(player, 'collect', drop.itemId); // not what players put down
            return [lid];
        });
        if (taken.length) this.world.send(player, 67110, taken);
        return taken.length > 0;
    }

    /** Gear falls only for those whom it fits: nobody carries home what he can but melt down. */
    private isOfUse(itemId: number, killer: Fighter): boolean {
        if (killer.kind !== 'player') return true;
        const { role } = killer as Player;
        const { career = 0, sex = 0 } = this.world.server.data.item(itemId) ?? {};
        return (!career || career === role.career) && (!sex || sex === role.sex);
    }

    private isFree({ ownerId, ownedUntil }: Drop, taker: Player): boolean {
        if (!ownerId || ownerId === taker.lid || this.world.now >= ownedUntil) return true;
        const owner = this.world.server.find(ownerId);
        return owner !== undefined && areMates(owner, taker);
    }
}
