import { expect, it } from 'vitest';
import { ITEM } from '../../../content/tables/items/ids';
import { CHIEF } from '../../../content/tables/monsters';
import { FIELD, LAIR } from '../../../content/tables/places';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { FEAST, INGOTS, TIMED } from './content';

const [A_DAY, LANDED] = [86_400_000, 7];
const [FIRST] = TIMED;

it.each([
    { day: 1, isFeast: true, ingots: INGOTS + 2 },
    { day: 15, isFeast: false, ingots: INGOTS },
])('lets bosses leave more in the days of its event: day $day', ({ day, isFeast, ingots }) => {
    const server = openWorld({ random: () => 0 });
    new Client(server).enter('tester1').leave();
    server.clock.startedAt += (day - 1) * A_DAY;
    const client = new Client(server).enter('tester1');
    client.player.role.level = LANDED;
    /** What lies around the player once such a boss has fallen there. */
    const fell = (map: number, id: number) => {
        client.stand(map, 20, 30);
        const field = server.world.fieldOf(client.player);
        const breed = server.data.breed(id);
        if (!breed) throw new Error(`Nobody knows ${id}`);
        const monster = Object.assign(server.world.spawn(field, breed, { x: 20, y: 31 }), { isGuest: true });
        field.drops.clear();
        server.world.drops.fall(field, monster, client.player);
        server.killed(client.player, monster);
        server.clock.advance(1000);
        return [...field.drops.values()];
    };
    const usual = fell(LAIR.camp, CHIEF.boCai).length;
    expect(fell(FEAST, CHIEF.boCai)).toHaveLength(isFeast ? 2 * usual : usual);
    const carried = fell(FIELD, FIRST?.breed ?? 0).filter(({ itemId }) => itemId === ITEM.ingots);
    expect(carried.reduce((sum, { count }) => sum + count, 0)).toBe(ingots);
});
