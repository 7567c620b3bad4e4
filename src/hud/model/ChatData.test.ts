import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import type { ChatMessage } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { provide } from '#core/late';
import { Notif } from '#core/Notif';
import { row } from '#core/tables/Row';
import { blankAnswer, decodeRequest, type OutId } from '#net/messages/catalogue';
import { InBuffer } from '#net/messages/InBuffer';
import { Long } from '#net/messages/Long';
import { wire } from '#net/messages/wire';
import { clock } from '#platform/clock';
import { ChatData } from './ChatData';
import { CHANNEL_CONTENT_COLOR } from './channels';

const [ME, FRIEND, PEST] = [7, 8, 9].map(Long.from) as [Long, Long, Long];
const shown: [where: string, text: string][] = [];
const news: [id: number, data?: unknown][] = [];
let chat: ChatData;

const line = (type: number, content: string, sendUid?: Long): ChatMessage => ({
    ...blankAnswer(6004),
    type,
    content,
    otherMsgBean: sendUid ? { sendUid, sendName: '某人' } : null,
});
const texts = (channel: number) => chat.chatMsgDic[channel]?.map(({ content }) => content) ?? [];
const told = () => news.splice(0).map(([id]) => id);
const announcement = (id: number, announce: string, channel: string, more = {}): void => {
    cm.announce[id] = row('announce', { announce, channel, sychannel: '2', ...more });
};

beforeEach(() => {
    shown.length = news.length = 0;
    for (const table of [cm.announce, cm.global, cm.conditions, cm.symbol, cm.map])
        for (const key of Object.keys(table)) delete table[key];
    const show = (where: string) => (text: string) => shown.push([where, text]);
    provide({
        ncm: Object.assign(Object.create(null), {
            err: show('error'),
            showAnnouce: show('rolling'),
            showAnnounce3: show('large'),
            showSpecialAnnouce: show('special'),
        }),
    });
    gd.player.uid = ME;
    gd.friend.isInHeiMingDan = role => role.equals(PEST);
    chat = gd.chat = new ChatData();
    chat.addObserver({ update: (id, data) => news.push(data === undefined ? [id] : [id, data]) });
});

afterEach(() => {
    Capability.mobileUI = false;
});

it('keeps the last 31 lines of a channel, and of all but one together', () => {
    for (let n = 1; n <= 40; n++) chat.onRecivedMsg(line(1, String(n)));
    chat.onRecivedMsg(line(9, 'apart'));
    chat.onRecivedMsg(line(5, 'team'));
    chat.onRecivedMsg(line(1, 'older'), false, true);
    expect([texts(1).length, texts(1)[0], texts(1)[1], texts(1).at(-1)]).toEqual([31, 'older', '11', '40']);
    expect([texts(0).length, texts(0)[0], texts(0).at(-1), texts(9)]).toEqual([31, 'older', 'team', ['apart']]);
    expect(chat.chatArr.map(({ content }) => content)).toEqual(['38', '39', '40']);
});

it.each([
    { says: 'I, to all', message: line(1, 'x', ME), news: [Notif.ownChatLine, Notif.chatLineArrived], waits: {} },
    { says: 'a friend, to me', message: line(100, 'x', FRIEND), news: [Notif.chatLineArrived, 759], waits: { 100: 1 } },
    {
        says: 'a friend, to the guild',
        message: line(2, 'x', FRIEND),
        news: [Notif.chatLineArrived, 759],
        waits: { 2: 1 },
    },
    { says: 'a friend, to all', message: line(1, 'x', FRIEND), news: [Notif.chatLineArrived, 759], waits: {} },
    { says: 'the server', message: line(9, 'x'), news: [Notif.chatLineArrived, Notif.systemChatLine], waits: {} },
    { says: 'a pest, to all', message: line(1, 'x', PEST), news: [], waits: {} },
    { says: 'a pest, to the guild', message: line(2, 'x', PEST), news: [Notif.chatLineArrived, 759], waits: { 2: 1 } },
    { says: 'who is not heard, to me', message: line(100, 'x', PEST), news: [], waits: {} },
])('hears what $says says', ({ message, news: wanted, waits }) => {
    chat.banedPlayers[PEST.toString()] = true;
    chat.onRecivedMsg(message);
    expect([told(), chat.siliaoDic, texts(message.type).length]).toEqual([wanted, waits, wanted.length ? 1 : 0]);
});

it('removes a line everywhere', () => {
    Capability.mobileUI = true;
    for (const text of ['a', 'b', 'a']) chat.onRecivedMsg(line(1, text));
    told();
    chat.removeMsg('a');
    expect([texts(0), texts(1), chat.chatArr.length, told()]).toEqual([['b'], ['b'], 1, [Notif.chatLineRemoved]]);
});

it('takes only some characters', () => {
    cm.symbol[1] = row('symbol', { symbol: '!' });
    expect(chat.checkMsgSpecialSymbol('A-b 7!?汉\u9fa6,"\'<😀')).toBe('Ab7!汉,"\'');
});

describe('an announcement', () => {
    it('goes where its row says, with whatever players are called', () => {
        announcement(1, '{a}击败了{b}，{b}！', '4#5#6#1');
        const text = '&lt;u&gt;{b}击败了$&amp;，！';
        chat.onRecivedAnnouce(['1', '<u>{b}', '$&']);
        expect([shown, texts(1), texts(0)]).toEqual([
            [
                ['rolling', text],
                ['large', text],
                ['special', text],
            ],
            [text],
            [text],
        ]);
        Capability.mobileUI = true;
        chat.onRecivedAnnouce(['1', 'A', 'B', 'C']);
        expect([shown.length, texts(2)]).toEqual([3, ['A击败了B，C！']]);
        chat.onRecivedAnnouce(['5', 'A']);
        expect(shown[3]).toEqual(['error', '公告id 5 不存在']);
    });

    it('is shown only to whom it is meant for', () => {
        cm.conditions[1] = row('conditions', { conditionType: 1, conditionParam: '10' });
        cm.global[42786] = row('global', { value: '1|2#3' });
        gd.player.level = 9;
        announcement(1, 'one', '1', { showconditions: '1' });
        announcement(2, 'two', '1');
        announcement(4, 'four', '1');
        announcement(3895, '{u}{a}', '1');
        const all = () => {
            for (const id of ['1', '2', '4']) chat.onRecivedAnnouce([id]);
            for (const role of [ME, FRIEND]) chat.onRecivedAnnouce(['3895', role.toString(), 'name']);
            return texts(1);
        };
        expect(all()).toEqual(['four', 'name']);
        gd.player.level = 10;
        expect(all()).toEqual(['four', 'name', 'one', 'two', 'four', 'name']);
    });

    it('may mean more than it says', () => {
        const calls: unknown[] = [];
        gd.bag.updateJiaoxie = (...args) => calls.push(args);
        gd.activity.setRenHuangBossState = state => calls.push(state);
        cm.map[5] = row('map', { killname: '神秘人' });
        gd.map.curMapId = 5;
        announcement(10355, '{a}败于{b}', '1');
        announcement(10549, '', '');
        announcement(3850, '', '');
        announcement(3939, 'BOSS', '');
        announcement(3886, '{u}{a}倍', '1');
        announcement(6309, '{u}我在{m}', '99#4');
        chat.onRecivedAnnouce(['10355', 'A', 'B']);
        chat.onRecivedAnnouce(['10549', '20', '60']);
        chat.onRecivedAnnouce(['3850']);
        expect([texts(1), calls]).toEqual([['A败于神秘人'], [[20, 60], 1]]);
        told();
        chat.onRecivedAnnouce(['3939']);
        expect(news.splice(0)).toEqual([[Notif.bossAnnouncement, 'BOSS']]);
        chat.onRecivedAnnouce(['3886', ME.toString(), '5']);
        expect([gd.activity.baojiAnnounce, texts(1).length]).toEqual(['5倍', 1]);
        chat.onRecivedAnnouce(['6309', ME.toString(), '77', '2']);
        expect([texts(2), shown]).toEqual([[Html.str('我在77', CHANNEL_CONTENT_COLOR[2])], [['rolling', '我在77']]]);
        expect(told()).toEqual([Notif.ownChatLine, Notif.chatLineArrived]);
    });
});

it('forgets a call for help after half a minute', () => {
    const pending = clock.pending;
    announcement(1, '救命', '11');
    chat.onRecivedAnnouce(['1']);
    clock.advance(15_000);
    chat.onRecivedAnnouce2({ type: 11, content: '快来' });
    const calls = () => Object.values(chat.xiezhuInfo).map(({ chat: text }) => text);
    expect([calls(), told(), clock.pending - pending]).toEqual([['救命', '快来'], [736, 736], 1]);
    clock.advance(14_999);
    expect(calls()).toEqual(['救命', '快来']);
    clock.advance(1);
    expect([calls(), told()]).toEqual([['快来'], [736]]);
    clock.advance(18_000);
    expect([calls(), clock.pending - pending]).toEqual([[], 0]);
    chat.onRecivedAnnouce(['1']);
    expect([calls(), clock.pending - pending]).toEqual([['救命'], 1]);
});

it('remembers whom the player looks at and talks to', () => {
    const sent: unknown[] = [];
    wire.send = (id, bytes) => sent.push([id, ...(decodeRequest(id as OutId, new InBuffer(bytes)) as unknown[])]);
    chat.sendGetPlayerInfo(FRIEND, 1);
    expect([sent, chat.from, chat.LookUnion]).toEqual([[[6006, FRIEND]], 1, false]);
    chat.storageFindPrivateChatRoleInfo({ ...blankAnswer(6016), uid: FRIEND, name: '友' });
    expect([chat.talkToId, chat.talkToName, told()]).toEqual([FRIEND, '友', [Notif.privateChatChanged]]);
});
