import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { FIELD, TOWN } from '../../../content/tables/places';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import { TEAM_CALL } from './content';

it('brings team mates who agree to whoever calls them, once, even if they lose their line over the answer', () => {
    const server = openWorld();
    const zhao = new Client(server).enter('zhao');
    let guan = new Client(server).enter('guan');
    const place = ({ player: { role } }: Client) => [role.map, role.x, role.y];
    const use = () => zhao.ask(10004, 1, TEAM_CALL, Long.Zero, 0);
    zhao.player.bag.give(TEAM_CALL, 2, true);
    use();
    expect(zhao.last(7002)).toBe('没有可以召集的成员');
    zhao.ask(101004);
    zhao.ask(101014, Long.from(guan.player.lid));
    guan.ask(101015, 1, guan.last(101016)[0]?.groupId ?? Long.Zero);
    server.world.moveTo(zhao.player, FIELD, 20, 20);
    use();
    const { roleName, mapId } = guan.last(73038);
    expect([roleName, zhao.player.bag.total(TEAM_CALL)]).toEqual(['zhao', 1]);
    guan.leave();
    guan = new Client(server).enter('guan');
    guan.ask(73003, mapId);
    const [map, x = 0, y = 0] = place(guan);
    expect(map).toBe(mapId);
    expect(Math.hypot(x - zhao.player.x, y - zhao.player.y)).toBeLessThan(3);
    server.world.moveTo(guan.player, TOWN, 32, 37);
    guan.ask(73003, mapId);
    expect(guan.player.role.map).toBe(TOWN);
    zhao.player.bag.give(TEAM_CALL, 2, true);
    use();
    server.world.moveTo(zhao.player, TOWN, 20, 20);
    use();
    const reached = [mapId, TOWN].map(to => guan.ask(73003, to) && guan.player.role.map);
    expect(reached).toEqual([mapId, TOWN]); // the second call doesn't undo the first
});
