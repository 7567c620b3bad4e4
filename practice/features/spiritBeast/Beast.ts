import type { Field } from '../../game/field/Field';
import { distance } from '../../game/field/Grid';
import { Monster, type MonsterWorld } from '../../game/field/Monster';
import type { Player } from '../../game/field/Player';
import type { Fighter } from '../../game/field/things';

/** What its master can tell it. */
export const ORDER = { follow: 1, fight: 2, hold: 3, rest: 4 } as const;
/** So far from its master it fights, and so near it stays. */
const [LEASH, HEEL] = [8, 2];

/** How strong it is, by its master. */
const strengthOf = ({ role, attack, defence }: Player) => ({
    maxHp: 80 + 40 * role.level,
    attack: Math.round(attack * 0.8),
    defence: Math.round(defence * 0.5),
});

/** A summoned creature: goes where its master goes, and fights as it was told. */
export class Beast extends Monster {
    override readonly isMinion = true;
    order: number = ORDER.fight;

    constructor(
        lid: number,
        breed: Monster['breed'],
        private readonly player: Player,
    ) {
        super(lid, { ...breed, ...strengthOf(player), hp: strengthOf(player).maxHp }, { x: player.x, y: player.y });
        this.master = player.lid;
        this.isGuest = true;
    }

    /** `chosen`: whom its master has struck last. */
    chosen: Fighter | null = null;

    override hurtBy(attacker: Fighter): void {
        if (this.order === ORDER.fight) this.target = attacker;
    }

    override tick(field: Field, world: MonsterWorld): void {
        if (this.order === ORDER.rest) return;
        const prey = this.order === ORDER.follow ? undefined : this.findPrey(field);
        const { player } = this;
        if (prey && distance(this, prey) <= this.reach) this.strike(world, prey);
        else if (prey) this.step(field, world, prey, distance(this, prey) > 3 ? 2 : 1);
        else if (distance(this, player) > HEEL)
            this.step(field, world, player, distance(this, player) > HEEL + 1 ? 2 : 1);
    }

    /** Whom its master strikes; unless it is held back, also whoever strikes one of them. */
    private findPrey(field: Field): Fighter | undefined {
        const { player } = this;
        const attackers =
            this.order === ORDER.fight
                ? [this.target, ...[...field.monsters.values()].filter(({ target }) => target === player)]
                : [];
        return [this.chosen, ...attackers].find(
            (one): one is Fighter =>
                one !== null && one.hp > 0 && field.find(one.lid) === one && distance(one, player) <= LEASH,
        );
    }
}
