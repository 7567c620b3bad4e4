import type { NeighbourData } from '../data';
import { distance } from '../field/Grid';
import type { Fighter } from '../field/things';
import type { GameServer } from '../GameServer';
import type { Run } from '../instances/Run';
import { Neighbour } from './Neighbour';

const REST = 600;
/** On its way to a goal it fights whoever is near; a few cells beside it are as good. */
const [SIGHT, NEAR] = [8, 2];

/** Takes a seat that no person has taken, and fights for its side as long as the battle lasts. */
export class Champion extends Neighbour {
    constructor(
        server: GameServer,
        self: NeighbourData,
        private readonly run: Run,
    ) {
        super(server, self);
    }

    protected act(): void {
        const { player, field, run } = this;
        const { fights } = this.server.world;
        const goal = run.kind.leads?.(run, player) ?? run.middle;
        let enemy: Fighter | undefined;
        for (const one of [...field.players.values(), ...field.monsters.values()]) {
            if (!fights.isEnemy(field, player, one)) continue;
            if (!enemy || distance(one, player) < distance(enemy, player)) enemy = one;
        }
        if (enemy && distance(enemy, player) <= SIGHT) return this.attack(enemy);
        if (!this.goTo(goal, NEAR)) this.wait(REST);
    }
}
