/*
 * Plays the game against its test server and checks that calls for help arrive and lead the player
 * to the right map. One role goes through three situations in turn: a member of another's guild,
 * the founder of a guild with a camp, and a player at the hour of the siege. `follow` does the
 * same in each: wait in town, read the prompt, accept it. The steps build on each other and cannot
 * be reordered.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { Long } from '#net/messages/Long';
import { playGame } from '../../../../tests/harness/game';
import type { AssistTip } from './AssistTip';

const [TOWN, FIELD, CITY, COURT] = [10010, 103, 121379, 1];
const EVERY = 300_000;
const HER_GUILD = '西凉铁骑';
const game = await playGame({ hasNeighbours: true });
const { role, server } = game;
// The level is set on the server's role and on the client's player, so that both sides agree.
role.role.level = gd.player.level = 10;
// Hands over the price of a guild in advance, for the founding later on.
for (const { itemId, count } of server.data.guilds.price) role.bag.give(itemId, count, true);
server.bagChanged(role, 0);

/** Waits in town for the next call, and follows it. */
function follow(): string[] {
    game.travel(TOWN, 32, 37);
    // Stops as soon as a prompt is open, and gives up after five minutes of game time; reading the
    // missing prompt then fails the test.
    for (let ms = 0; ms <= EVERY && !uim.getUI(UIType.AssistTip); ms += 1000) game.playUnseen(1000, 100);
    const tip = uim.getUI(UIType.AssistTip) as AssistTip;
    // Read before the tap, which closes the prompt.
    const words = [tip.txt_name.text, tip.txt_tip.text];
    game.tapOn(tip.btn_sure, 2000);
    return words;
}

it('calls the player to a member of his guild, to one of his camp, and to the siege', () => {
    const hers = server.guilds.all.find(({ name }) => name === HER_GUILD);
    server.guilds.apply(role, hers?.id ?? 0);
    game.play(500);
    expect(follow()).toEqual(['行会成员：马云禄', '在涿水原野遭遇强敌，请求支援，是否前往？']);
    expect(gd.map.curMapId).toBe(FIELD);

    server.guilds.leave(role);
    role.role.guild = undefined;
    server.guilds.found(role, '桃园义社', true, 1);
    // The camp is set directly on the guild, with no earlier exit on record.
    Object.assign(server.guilds.of(role.role) ?? {}, { camp: { type: COURT, exitAt: 0 } });
    game.play(500);
    expect(follow()).toEqual(['请求协助者：马云禄', '在涿水原野遭受敌对阵营堵截，是否前往协助？']);
    expect(gd.map.curMapId).toBe(FIELD);

    const sunday = new Date(server.date);
    // The coming Sunday, never the same day: a Wednesday adds 4 days, a Sunday adds 7. The clock
    // thus moves forward even if the test runs on a Sunday evening.
    sunday.setDate(sunday.getDate() + 7 - sunday.getDay());
    // `setHours` returns the new time in milliseconds, so the difference is the size of the jump.
    server.clock.startedAt += sunday.setHours(20, 0, 0, 0) - server.date;
    // Tells the client the new time, which it would not know from the moved server clock alone.
    gd.serv.heart(Long.createLongFromNumber(server.date));
    expect(follow()).toEqual(['跨服攻城', '本服将士正在武帝城攻城，是否前往支援？']);
    expect(gd.map.curMapId).toBe(CITY);
});
