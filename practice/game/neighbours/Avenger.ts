import { distance } from '../field/Grid';
import type { Fighter } from '../field/things';
import { Neighbour } from './Neighbour';

const SIGHT = 8;
const EVERYBODY = 4;
const REST = 500;

/** Lives in peace until it is struck, or until somebody near it makes war on everybody. */
export class Avenger extends Neighbour {
    private foe: Fighter | null = null;

    override struckBy(attacker: Fighter): void {
        this.foe = attacker;
    }

    protected act(): void {
        const { player, field, home } = this;
        if (this.isAway()) return;
        this.foe ??=
            field.nearestPlayer(player, SIGHT, other => other !== player && other.fightMode === EVERYBODY) ?? null;
        const { foe } = this;
        const isOver = !foe || foe.hp <= 0 || field.find(foe.lid) !== foe || distance(foe, home) > 2 * SIGHT;
        if (isOver) this.foe = null;
        this.makeWar(this.foe?.kind === 'player');
        if (this.foe && (this.foe.kind === 'monster' || !field.grid.isSafe(this.foe.x, this.foe.y)))
            this.attack(this.foe);
        else if (!this.goTo(home, 1)) this.wait(REST);
    }
}
