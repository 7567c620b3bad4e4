import { distance } from '../../game/field/Grid';
import { isMonster } from '../../game/field/Monster';
import type { Player } from '../../game/field/Player';
import type { Fighter } from '../../game/field/things';
import type { Convoy } from '../../game/instances/Convoy';
import { Neighbour } from '../../game/neighbours/Neighbour';

const [SIGHT, BESIDE] = [6, 2];
const REST = 500;

/** Brings a cart of his own along the road, and defends it against robbers of all kinds. */
export class Merchant extends Neighbour {
    convoy: Convoy | null = null;
    private thief: Player | null = null;

    /** Somebody has laid hands on him or on his cart. */
    robbedBy(thief: Player): void {
        this.thief = thief;
    }

    leave(): void {
        this.player.session.close();
    }

    protected act(): void {
        const { player, field, convoy } = this;
        if (!convoy) return;
        const { thief } = this;
        if (!thief || thief.hp <= 0 || field.find(thief.lid) !== thief || distance(thief, player) > 2 * SIGHT)
            this.thief = null;
        this.makeWar(this.thief !== null);
        const foe = this.thief ?? this.nearestRobber();
        if (foe) this.attack(foe);
        else if (!this.goTo(convoy.cart, BESIDE)) this.wait(REST);
    }

    private nearestRobber(): Fighter | undefined {
        const { player, field } = this;
        return [...field.monsters.values()].find(
            one => isMonster(one) && one.hp > 0 && !one.side && distance(one, player) <= SIGHT,
        );
    }
}
