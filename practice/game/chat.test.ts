/*
 * Checks chat from end to end with three clients in one practice world that is opened anew for
 * each test. A saying goes out as 6003, reaches its hearers as 6004, and a refusal comes back to
 * the speaker as 7002. The tests share the clients and the helper that speaks and collects what
 * each heard, so the clock and earlier sayings matter within a test.
 */
import { beforeEach, expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import type { GameServer } from './GameServer';
import { Client } from './testing/Client';
import { openWorld } from './testing/openWorld';

const [WORLD, GUILD, NEAR, ALLIANCE, PRIVATE] = [1, 2, 4, 7, 100];
const [FIELD, BLACKLIST] = [103, 4];

let server: GameServer;
let [speaker, near, far]: Client[] = [];

beforeEach(() => {
    server = openWorld();
    [speaker, near, far] = ['tester1', 'tester2', 'tester3'].map(name => new Client(server).enter(name));
    // The other two stay where they entered, so a saying nearby must miss this one.
    far?.stand(FIELD, 40, 22);
});

const say = (channel: number, text: string, to = 0) => {
    for (const client of [speaker, near, far]) if (client) client.heard.length = 0;
    speaker?.send(6003, Long.createLongFromNumber(to), channel, text, [], []);
    server.clock.advance(10);
    // In the order speaker, near, far; '' means that nothing was heard, and a saying delivered
    // twice would show up joined by a comma.
    return [speaker, near, far].map(client =>
        client
            ?.all(6004)
            .map(({ content }) => content)
            .join(),
    );
};

it('carries a saying to whoever can hear it, as it was typed', () => {
    const text = '<b>&"你好"</b> #1 ';
    expect(say(WORLD, text)).toEqual([text, text, text]);
    expect(speaker?.last(6004)).toMatchObject({ type: WORLD, otherMsgBean: { sendName: 'tester1' } });
    server.clock.advance(10_000);
    expect(say(NEAR, text)).toEqual([text, text, '']);
    server.clock.advance(10_000);
    expect(say(PRIVATE, text, far?.player.lid)).toEqual([text, '', text]);
});

it('says why nobody hears it', () => {
    // Elements are evaluated from left to right, so the refusal is read after the saying.
    expect([say(GUILD, '有人吗'), speaker?.last(7002)]).toEqual([['', '', ''], '你还没有加入行会']);
    expect([say(PRIVATE, '在吗', 5), speaker?.last(7002)]).toEqual([['', '', ''], '对方不在线']);
    far?.send(100004, BLACKLIST, Long.createLongFromNumber(speaker?.player.lid ?? 0), '');
    expect([say(PRIVATE, '在吗', far?.player.lid), speaker?.last(7002)]).toEqual([['', '', ''], '对方拒绝了你的私聊']);
    say(WORLD, '一'); // 5 s on this channel
    server.clock.advance(4000);
    // Tried after 10 + 4000 ms; the refused try must not restart the pause, since the next one
    // comes at 5020 ms.
    expect([say(WORLD, '二'), speaker?.last(7002)]).toEqual([['', '', ''], '发言过快，请稍候再试']);
    server.clock.advance(1000);
    expect(say(WORLD, '二')[0]).toBe('二');
});

it('carries what is said among allied guilds to all their members', () => {
    const guilds = [speaker, near].map((client, at) => {
        for (const { itemId, count } of server.data.guilds.price) client?.player.bag.give(itemId, count, true);
        client?.ask(23004, ['桃园', '常山'][at] ?? '', 1, 1, 1);
        return Long.from(server.guilds.all[at]?.id ?? 0);
    });
    // Far joins near's guild, which leaves the speaker alone in the other one: whatever they hear
    // has crossed between guilds.
    far?.ask(23001, guilds[1] ?? Long.Zero);
    expect([say(ALLIANCE, '同盟好'), speaker?.last(7002)]).toEqual([['', '', ''], '请先加入同盟！']);
    speaker?.ask(23121, guilds[1] ?? Long.Zero, 2);
    near?.ask(23123, guilds[0] ?? Long.Zero, 1);
    expect(say(ALLIANCE, '同盟好')).toEqual(['同盟好', '同盟好', '同盟好']);
});

it('shows what the speaker wears and carries', () => {
    const { player } = speaker as Client;
    player.bag.add({ itemId: 101110, count: 1, bound: false });
    const lid = Long.createLongFromNumber(player.bag.things.at(-1)?.lid ?? 0);
    speaker?.send(6003, Long.Zero, WORLD, '看！', [lid], []);
    server.clock.advance(10);
    // Arrays must match in length too, so exactly one thing is shown.
    expect(far?.last(6004).itemInfoBeans).toMatchObject([{ lid, itemId: 101110 }]);
});
