import { beforeEach, expect, it } from 'vitest';
import { Html } from '#core/Html';
import { Setting } from '#core/registries/Setting';
import type { OutId, Request } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';
import { EntityInfoType } from '#world/plates/EntityInfoType';
import { FIELD } from '../../content/tables/places';
import { MELEE } from '../../practice/features/campMelee/content';
import { COURT, LAKES } from '../../practice/features/camps/content';
import { ROAD } from '../../practice/features/guildEscort/content';
import type { Game } from '../../tests/harness/client';
import { playTogether } from '../../tests/harness/game';

const [TEAM_MODE, AGREED, WAR] = [1, 1, 1];
const [zhao, ma, zhang] = await playTogether([
    { user: 'tester1', name: '赵子龙' },
    { user: 'tester2', name: '马孟起' },
    { user: 'tester3', name: '张文远' },
]);
const people = [zhao, ma, zhang];
const { server } = zhao;

const id = ({ role }: Game): Long => Long.from(role.lid);
const guildOf = ({ role }: Game) => server.guilds.of(role.role) ?? expect.fail('There is no guild');

function ask<Id extends OutId>({ role, play }: Game, request: Id, ...args: Request<Id>): void {
    role.session.request(request, ...args);
    play(500);
}

/** The colour of somebody's name, as somebody else sees it. */
const colour = (seer: Game, seen: Game): number | undefined =>
    seer.people[seen.role.lid]?._entityInfo?.getText(EntityInfoType.NICKNAME)?.color;

for (const { role } of people) {
    role.role.level = 60;
    for (const { itemId, count } of server.data.guilds.price) role.bag.give(itemId, 5 * count, true);
}
ask(zhao, 23004, '桃园义社', 1, 1, 1);
ask(ma, 23001, Long.from(guildOf(zhao).id));
ask(zhang, 23004, '辽东铁骑', 1, 1, 1);

beforeEach(() => {
    for (const [at, { travel }] of people.entries()) travel(FIELD, 47 + 2 * at, 21);
});

it('goes on with an own escort beside that of the guild', () => {
    const treasure = () => [...(server.world.fields.get(ROAD)?.monsters.values() ?? [])].find(({ guild }) => guild);
    const cart = () => ma.gd.yabiao.lid.toNumber();
    ask(ma, 105001, 1);
    const own = cart();
    zhao.travel(ROAD, 5, 5);
    ask(zhao, 23133, 1);
    ma.play(4000);
    expect([own > 0, cart()]).toEqual([true, own]);
    ma.travel(ROAD, 6, 5);
    ma.play(4000);
    expect(cart()).toBe(treasure()?.lid);
    ma.travel(FIELD, 47, 21);
    expect(cart()).toBe(own);
    const lost = treasure() ?? expect.fail('There is no treasure');
    server.world.fights.deaths.fell(server.world.fieldOf(zhao.role), Object.assign(lost, { hp: 0 }), zhang.role);
    ma.play(500);
    expect([ma.gd.union.unionYaBiaoResult?.cfgId, cart()]).toEqual([1, own]);
});

it('shows in the melee who is on which side, whatever becomes of guilds', () => {
    ask(zhao, 262001, COURT, 0);
    ask(zhang, 262001, LAKES, 0);
    for (const one of [zhao, zhang]) {
        ask(one, 73003, MELEE);
        one.travel(MELEE, 20, 18);
    }
    const before = colour(zhao, zhang);
    ask(zhao, 23121, Long.from(guildOf(zhang).id), WAR); // all members are shown anew to whoever sees them
    expect([before, colour(zhao, zhang)]).toEqual([Html.New165, Html.New165]);
    server.instances.leave(zhao.role);
    zhao.play(1500);
    expect(colour(zhao, zhao)).toBe(Html.New101);
});

it('hides friends for as long as they are friends', () => {
    const isDrawn = (): boolean => Boolean(ma.people[zhao.role.lid]?.animal?.view.parent);
    ask(ma, 8023, Setting.hideFriends, 1, 0, 1, -1);
    ask(ma, 67029, TEAM_MODE);
    const before = isDrawn();
    ask(zhao, 101004);
    ask(zhao, 101014, id(ma));
    const { groupId = Long.Zero } = zhao.gd.group.myTeam ?? {};
    ask(ma, 101015, AGREED, groupId);
    const together = isDrawn();
    ask(zhao, 101006, groupId);
    expect([before, together, isDrawn()]).toEqual([true, false, true]);
});

it('sees no friends any more in the members of a guild that one has left', () => {
    const before = colour(ma, zhao);
    ask(ma, 23059);
    expect([before, colour(ma, zhao)]).toEqual([Html.New101, Html.New166]);
});
