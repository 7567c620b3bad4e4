/*
 * Checks that a blessing is refused below the required player level, and that each rise takes its
 * jade and adds its life.
 */
import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';

const [JADE, LIFE, BIRD] = [1601, 1, 2];

it('raises a blessing for jade, once the player has come far enough', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { role, bag } = client.player;
    bag.give(JADE, 9, true);
    role.level = 3;
    client.ask(238001, BIRD);
    expect(client.all(238003)).toEqual([]);
    role.level = 4;
    client.ask(238001, BIRD);
    const life = client.player.body.attributes.get(LIFE) ?? 0;
    client.ask(238001, BIRD);
    // The first rise costs 2 jade and the second 4, so 3 of the 9 are left; the refused attempt
    // took none.
    expect([client.last(238003).lineageRoleBeanList[1], bag.total(JADE)]).toEqual([{ type: BIRD, level: 2 }, 3]);
    expect((client.player.body.attributes.get(LIFE) ?? 0) - life).toBe(50);
});
