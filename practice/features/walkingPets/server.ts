import { blankAnswer } from '#net/messages/catalogue';
import { blank } from '#net/messages/codecs';
import { type MonsterBean, monsterBean } from '#net/messages/groups/MapModel';
import { Long } from '#net/messages/Long';
import { companions } from '../../../content/tables/pets';
import { feature } from '../../game/feature';
import type { Field } from '../../game/field/Field';
import { distance } from '../../game/field/Grid';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { creatureOf } from './content';

/** How long two cells take somebody who runs, in ms. */
const STEP = 400;
/** A pet that has lost its owner is with it again at once. */
const LOST = 7;

/** A companion on its way. It stands in nobody's way, and nobody can strike it. */
interface Pet {
    lid: number;
    x: number;
    y: number;
    creature: number;
    field: Field;
    readonly seenBy: Set<Player>;
}

const long = Long.createLongFromNumber;

function beanOf({ lid, creature, x, y }: Pet, owner: Player): MonsterBean {
    const isMasked = owner.session.server.mapData(owner.role.map)?.isMasked === true;
    const name = `${isMasked ? '' : `${owner.name}的`}${companions[owner.role.companion ?? 0]?.name ?? ''}`;
    const hp = long(1);
    const bean = { ...(blank(monsterBean) as MonsterBean), lid: long(lid), mid: creature, x, y, dir: owner.dir };
    return { ...bean, hp, maxHp: hp, name, masterId: long(owner.lid), ownerName: owner.name };
}

/** All pets of a world. */
class Pets {
    private readonly pets = new Map<Player, Pet>();

    constructor(private readonly server: GameServer) {}

    tick(): void {
        if (!this.server.isWatched) return;
        const players = new Set(this.server.players());
        for (const owner of this.pets.keys()) if (!players.has(owner)) this.leave(owner);
        for (const owner of players) this.follow(owner);
    }

    private follow(owner: Player): void {
        const field = this.server.world.fieldOf(owner);
        const row = companions[owner.role.companion ?? 0];
        const creature = row?.type ? creatureOf(row.model ?? 0) : 0;
        let pet = this.pets.get(owner);
        if (pet && (pet.creature !== creature || pet.field !== field || distance(pet, owner) > LOST)) {
            this.leave(owner);
            pet = undefined;
        }
        if (!creature || owner.hp <= 0) return this.leave(owner);
        if (!pet) {
            const place = field.grid.nearest(owner.x - 1, owner.y, (x, y) => x === owner.x && y === owner.y);
            pet = { ...place, lid: this.server.world.newLid(), creature, field, seenBy: new Set() };
            this.pets.set(owner, pet);
        } else this.step(pet, owner);
        this.show(pet, owner);
    }

    /** Up to two cells at a time, until it is beside its owner. */
    private step(pet: Pet, owner: Player): void {
        const far = Math.min(2, distance(pet, owner) - 1);
        if (far < 1) return;
        const towards = (from: number, to: number): number => from + Math.max(-far, Math.min(far, to - from));
        const next = { x: towards(pet.x, owner.x), y: towards(pet.y, owner.y) };
        Object.assign(pet, pet.field.grid.stands(next.x, next.y) ? next : { x: owner.x, y: owner.y });
        const { lid, x, y } = pet;
        for (const player of pet.seenBy) this.server.world.send(player, 67103, { lid, x, y, mode: far });
    }

    /** Whoever sees the owner sees the pet. */
    private show(pet: Pet, owner: Player): void {
        const sees = (player: Player): boolean => player === owner || player.seen.has(owner.lid);
        for (const player of pet.seenBy)
            if (!pet.field.players.has(player.lid) || !sees(player)) this.hide(pet, player);
        for (const player of pet.field.players.values()) {
            if (pet.seenBy.has(player) || !sees(player)) continue;
            pet.seenBy.add(player);
            this.server.world.send(player, 67102, { ...blankAnswer(67102), addPets: [beanOf(pet, owner)] });
        }
    }

    private hide(pet: Pet, player: Player): void {
        pet.seenBy.delete(player);
        if (pet.field.players.has(player.lid))
            this.server.world.send(player, 67102, { ...blankAnswer(67102), exitIdList: [pet.lid] });
    }

    private leave(owner: Player): void {
        const pet = this.pets.get(owner);
        this.pets.delete(owner);
        for (const player of pet?.seenBy ?? []) if (pet) this.hide(pet, player);
    }
}

export default feature({
    start(server) {
        const pets = new Pets(server);
        server.clock.every(STEP, () => pets.tick());
    },
});
