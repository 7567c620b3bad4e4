import { beforeEach, expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import type { GameServer } from '../GameServer';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const [TOWN, FIELD] = [10010, 103];
const [GOLD, POTION, ATTACK] = [1, 2001, 10101];
/** Modes of fighting: all but the own team, guild, alliance; and all. */
const MODES = [1, 2, 7, 4];
const long = Long.createLongFromNumber;

let server: GameServer;
let fighter: Client;
let other: Client;

const guildOf = (client: Client): Long => long(server.guilds.of(client.player.role)?.id ?? 0);

function found(client: Client, name: string): void {
    client.player.bag.give(GOLD, 2000, false);
    client.ask(23004, name, 1, 1, 1);
}

/** How two come to belong together. */
const BONDS: Record<string, (one: Client, two: Client) => void> = {
    strangers() {},
    mates(one, two) {
        one.ask(101004);
        two.ask(101010, long(one.player.teamId));
        one.ask(101007, 1, long(two.player.lid));
    },
    members(one, two) {
        found(one, '桃园');
        two.ask(23001, guildOf(one));
    },
    allies(one, two) {
        found(one, '桃园');
        found(two, '常山');
        one.ask(23121, guildOf(two), 2);
        two.ask(23123, guildOf(one), 1);
    },
};

beforeEach(() => {
    server = openWorld();
    fighter = new Client(server).enter('tester1');
    other = new Client(server).enter('tester2');
});

it.each([
    { bond: 'strangers', struck: [1, 2, 7, 4] },
    { bond: 'mates', struck: [2, 7, 4] },
    { bond: 'members', struck: [1, 4] },
    { bond: 'allies', struck: [1, 2, 4] },
])('strikes $bond in the modes $struck only', ({ bond, struck }) => {
    BONDS[bond]?.(fighter, other);
    other.stand(FIELD, 41, 22);
    fighter.stand(FIELD, 40, 22);
    const strikes = (mode: number): boolean => {
        const { hp } = other.player;
        fighter.ask(67029, mode);
        fighter.ask(69001, ATTACK, long(other.player.lid), 41, 22);
        server.clock.advance(2000);
        return other.player.hp < hp;
    };
    expect(MODES.filter(strikes)).toEqual(struck);
});

it('tells whoever sees a player come back to whom it belongs, as its own client knows it', () => {
    BONDS.allies?.(fighter, other);
    other.stand(FIELD, 41, 22);
    fighter.stand(TOWN, 25, 32);
    server.world.moveTo(other.player, TOWN, 26, 32);
    server.clock.advance(200);
    const [seen] = fighter.all(67102).flatMap(({ addPlayers }) => addPlayers);
    fighter.ask(23010);
    const { allianceId } = fighter.last(23005);
    expect(seen).toMatchObject({ unionName: '常山', unionId: guildOf(other), allianceId });
});

it('shares what lies on the ground with the team only, and ends an alliance in time', () => {
    BONDS.allies?.(fighter, other);
    const reaches = (x: number): boolean => {
        fighter.stand(TOWN, x, 32);
        const field = server.world.fieldOf(fighter.player);
        server.world.drops.drop(field, { x, y: 32 }, { itemId: POTION, count: 1, ownerId: other.player.lid });
        server.clock.advance(60);
        const lid = fighter.last(67102).addItems.at(-1)?.lid ?? Long.Zero;
        return fighter.ask(67031, lid).some(({ id }) => id === 67110);
    };
    const before = reaches(25);
    BONDS.mates?.(fighter, other);
    expect([before, reaches(27)]).toEqual([false, true]);
    fighter.heard.length = 0;
    server.clock.advance(3_600_000);
    expect(new Set(fighter.all(67121).map(({ allianceId }) => allianceId.toString())).size).toBe(2);
});

it('tells the mode of fighting to whoever comes back on a new line', () => {
    fighter.ask(67029, 4);
    fighter.leave();
    const again = new Client(server).enter('tester1');
    expect([again.last(67126), again.player.fightMode]).toEqual([0, 0]);
});
