import type { Field } from './field/Field';
import type { Monster } from './field/Monster';
import type { Drop, Fighter } from './field/things';
import { rules } from './rules';
import type { World } from './World';

/** What falls from the dead, whose it is, and how long it lies. */
export class Drops {
    constructor(private readonly world: World) {}

    fall(field: Field, monster: Monster, killer: Fighter): void {
        const { clock, data, random } = this.world.server;
        clock.after(rules.dropDelay, () => {
            for (const { itemId, count, chance } of data.loot(monster.breed.id)) {
                if (random() < chance) this.drop(field, monster, { itemId, count, ownerId: killer.lid });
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

    isFree(drop: Drop, taker: number): boolean {
        return !drop.ownerId || drop.ownerId === taker || this.world.now >= drop.ownedUntil;
    }
}
