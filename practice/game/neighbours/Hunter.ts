import { Long } from '#net/messages/Long';
import { distance } from '../field/Grid';
import type { Drop, Fighter } from '../field/things';
import { Neighbour } from './Neighbour';

const SIGHT = 10;
const REST = 1500;
const FEW_CELLS = 5;

/** Hunts what lives around its home, and takes what falls. */
export class Hunter extends Neighbour {
    private prey: Fighter | null = null;

    override struckBy(attacker: Fighter): void {
        if (attacker.kind === 'monster') this.prey ??= attacker;
    }

    protected act(): void {
        const { player, field, home } = this;
        if (this.isAway()) return;
        if (player.bag.free < FEW_CELLS) this.clearOut();
        const drop = player.bag.free && this.nearest(field.drops.values(), ({ ownerId }) => ownerId === player.lid);
        if (drop) return this.fetch(drop);
        if (!this.prey || this.prey.hp <= 0 || field.find(this.prey.lid) !== this.prey)
            this.prey = this.nearest(
                field.monsters.values(),
                ({ hp, target, breed }) => hp > 0 && !target && !breed.isBoss,
            );
        if (this.prey) this.attack(this.prey);
        else if (!this.goTo(home, 2)) this.wait(REST);
    }

    private fetch(drop: Drop): void {
        if (this.goTo(drop)) return;
        this.player.session.request(67031, Long.createLongFromNumber(drop.lid));
        this.wait(REST / 3);
    }

    /** Gear takes most of the room. */
    private clearOut(): void {
        const gear = this.player.bag.things.filter(({ itemId }) => this.server.data.item(itemId)?.recycling.length);
        if (gear.length)
            this.player.session.request(
                10007,
                gear.map(({ lid }) => Long.createLongFromNumber(lid)),
            );
    }

    private nearest<T extends { x: number; y: number }>(all: Iterable<T>, accept: (one: T) => boolean): T | null {
        const near = [...all].filter(one => distance(one, this.home) <= SIGHT && accept(one));
        return near.sort((a, b) => distance(a, this.player) - distance(b, this.player))[0] ?? null;
    }
}
