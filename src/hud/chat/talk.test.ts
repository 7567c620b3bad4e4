import { afterEach, expect, it } from 'vitest';
import { gd } from '#core/gd';
import { ncm, provide, uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { Vars } from '#core/Vars';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Long } from '#net/messages/Long';
import { clock } from '#platform/clock';
import { PERSON_ACTIONS } from '#ui/people/personActions';
import { AudioManager } from '#ui/sound/AudioManager';
import { playGame } from '../../../tests/harness/game';
import type { H5HomeUIDownCtrl } from '../bars/H5HomeUIDownCtrl';
import { ChatLineRender } from './ChatLineRender';
import type { ChatMaxCtrl } from './ChatMaxCtrl';
import { ChatMessageParser, type Places } from './ChatMessageParser';
import type { ChatPagePanel } from './ChatPagePanel';
import { PAGES } from './ChatWindow';
import { H5ChatmaxCtrl } from './H5ChatmaxCtrl';
import { checkWords, pauseLeft } from './sending';

const [SAY, TELL_PLACE] = [6003, 6011];
const [WORLD, GUILD, SYSTEM, NEAR, ALLIANCE, PRIVATE] = [1, 2, 3, 4, 7, 100];

js_gameVars.mobileUI = true;
const game = await playGame();
AudioManager.Instance.isSoundMute = true;
const errors: string[] = [];

afterEach(() => {
    Object.assign(js_gameVars, { disableChat: false });
    Vars.debug = false;
    errors.length = 0;
});

const line = (content: string, type = WORLD) => ({
    type,
    content,
    itemInfoBeans: [],
    bean: null,
    extraBean: null,
    otherMsgBean: { sendUid: Long.createLongFromNumber(77), sendName: '<u>张飞</u>' },
});

it('says things on the chosen channel, pauses, and shows the lines of each channel', () => {
    const chat = uim.show(UIType.H5ChatmaxCtrl);
    if (!(chat instanceof H5ChatmaxCtrl)) return expect.fail('There is no chat');
    const said = () => game.sent.filter(([id]) => id === SAY).map(([, to, ...words]) => [String(to), ...words]);
    game.sent.length = 0;
    chat.onRadioSelected(0, true);
    chat.txt_input.write('大家 好');
    chat.setInputTxt('赞');
    game.play(500);
    const send = () => {
        const { x, y } = chat.btn_send.toStage(20, 20);
        game.screen.tap(x, y);
        game.play(300);
    };
    send();
    expect(said()).toEqual([['0', WORLD, '大家 好#赞', [], []]]);
    expect([chat.txt_input.text, chat.btn_send.label, chat.btn_send.enabled]).toEqual(['', '5', false]);
    expect(gd.chat.chatMsgDic[WORLD]?.at(-1)).toMatchObject({ content: '大家 好#赞' });

    chat.txt_input.write('还在吗');
    send(); // too early
    expect(said()).toHaveLength(1);
    uim.hide(UIType.H5ChatmaxCtrl);
    game.play(5500);
    const again = uim.show(UIType.H5ChatmaxCtrl) as H5ChatmaxCtrl;
    expect([again.txt_input.text, again.btn_send.label]).toEqual(['还在吗', '发送']);
    again.onRadioSelected(NEAR, false);
    gd.chat.onRecivedMsg(line('世界之声'));
    game.play(100);
    expect(again.list.items.source.every(shown => (shown as { type: number }).type === NEAR)).toBe(true);
    again.onRadioSelected(0, false);
    gd.chat.onRecivedAnnouce2({ type: SYSTEM, content: '系统之声' });
    game.play(100);
    expect([again.list, again.list1].map(list => (list.items.source.at(-1) as { content: string }).content)).toEqual([
        '系统之声',
        '世界之声',
    ]);
});

it('leaves those alone who read older lines, and tells them of new ones', () => {
    const chat = uim.show(UIType.H5ChatmaxCtrl) as H5ChatmaxCtrl;
    chat.onRadioSelected(WORLD, true);
    for (let index = 0; index < 31; index++) gd.chat.onRecivedMsg(line(`第${index}句`));
    game.play(500);
    const { scroller, list, btn_newMsg } = chat;
    const last = () => (list.items.source.at(-1) as { content: string }).content;
    expect([last(), scroller.scrollY, btn_newMsg.visible]).toEqual(['第30句', scroller.endY, false]);

    scroller.scrollY = 40;
    game.play(100);
    gd.chat.onRecivedMsg(line('新的一句'));
    game.play(100);
    expect([last(), scroller.scrollY, btn_newMsg.visible]).toEqual(['第30句', 40, true]);
    const { x, y } = btn_newMsg.toStage(30, 20);
    game.screen.tap(x, y);
    game.play(100);
    expect([last(), scroller.scrollY, btn_newMsg.visible]).toEqual(['新的一句', scroller.endY, false]);
});

it('reminds of what is said to the guild, but not while the player reads it', () => {
    const chat = uim.show(UIType.H5ChatmaxCtrl) as H5ChatmaxCtrl;
    const bar = uim.getUI(UIType.H5HomeUIDownCtrl) as H5HomeUIDownCtrl;
    const isReminded = (channel: number): boolean => {
        chat.onRadioSelected(channel, false);
        gd.chat.onRecivedMsg(line('集合', GUILD));
        game.play(100);
        return bar.siliao.visible;
    };
    expect([WORLD, GUILD, NEAR].map(isReminded)).toEqual([true, false, true]);
});

it.each([
    { to: 20, height: 100 },
    { to: 300, height: 265 },
    { to: 600, height: 400 },
])('gives the lines of the system $height when the divider is drawn to $to', ({ to, height }) => {
    const chat = uim.show(UIType.H5ChatmaxCtrl) as H5ChatmaxCtrl;
    chat.onRadioSelected(0, true);
    game.play(400);
    const { x, y } = chat.grp_arrow.toStage(100, 12);
    game.screen.press(x, y);
    game.screen.move(x, to);
    game.screen.release(x, to);
    expect(gd.chat.startHight).toBe(height);
});

it.each([
    { rule: 'drops what chat does not take', typed: '你%好', text: '你好' },
    { rule: 'says nothing without words', typed: '%%', error: '发言内容不能为空' },
    { rule: 'takes every word for a word', typed: 'constructor', text: 'constructor' },
    { rule: 'is closed for maintenance', typed: '你好', closed: true, error: '功能维护中!' },
    { rule: 'needs an alliance', typed: '你好', channel: ALLIANCE, error: '请先加入同盟！' },
    { rule: 'needs somebody to talk to', typed: '你好', channel: PRIVATE, error: '请先选择私聊对象' },
    { rule: "takes developers' words as words", typed: '@wuza', text: '@wuza' },
    { rule: "takes developers' words as commands in debug mode", typed: '@wuza', debug: true, error: '关闭脏区域渲染' },
    { rule: 'shows the tools of the game masters to nobody else', typed: '@qv908', text: '@qv908' },
])('$rule', ({ typed, text = null, error, channel = WORLD, closed = false, debug = false }) => {
    const notices = ncm;
    provide({ ncm: Object.assign(Object.create(notices), { err: (said: string) => errors.push(said) }) });
    js_gameVars.disableChat = closed;
    Vars.debug = debug;
    expect([checkWords(typed, channel, true), errors]).toEqual([text, error ? [error] : []]);
    provide({ ncm: notices });
});

it('rounds what is left of a pause to the nearest second', () => {
    gd.chat.lastSendMsgTime = clock.now - 3000;
    const at = (passed: number): number => {
        gd.chat.lastSendMsgTime = clock.now - passed;
        return pauseLeft(10);
    };
    expect([3000, 9500, 9600].map(at)).toEqual([7, 1, 0]);
});

it('shows what players write as it was typed, in one piece, with emojis in its place', () => {
    const emojis: Places = [];
    const runs = ChatMessageParser.parser(line('看\n<b>我</b>#赞！#没有'), emojis, [], 18, []);
    expect(runs.map(({ text, link }) => [text.trim(), link])).toEqual([
        ['<u>张飞</u>', 'role|77|<u>张飞</u>'],
        ['：看 <b>我</b>', undefined],
        ['', undefined],
        ['！#没有', undefined],
    ]);
    expect(emojis).toEqual([['<u>张飞</u>：看 <b>我</b>'.length, '赞']]);
});

it('gives each line the height of what it holds', () => {
    const cell = new ChatLineRender();
    const heightOf = (content: string, more = {}): number => {
        cell.data = { ...line(content), ...more };
        return cell.height;
    };
    const plain = heightOf('短');
    expect(heightOf('长'.repeat(30))).toBe(plain * 3);
    expect(heightOf('#赞')).toBe(ChatMessageParser.EmojiWH);
    const shown = { itemId: 2001, lid: Long.createLongFromNumber(3), extraType: [], extraVlaue: [] };
    expect(heightOf('药#赞', { itemInfoBeans: [shown] })).toBe(ChatMessageParser.ItemWH);
    expect(heightOf('短')).toBe(plain);
    const place = new Group();
    place.visible = false;
    place.addChild(cell);
    heightOf('在看不见的地方');
    expect(cell.rect0.width).toBeGreaterThan(7 * 18);
    cell.dispose();
});

it('breaks lines between emojis, never within one', () => {
    const cell = new ChatLineRender();
    cell.data = line('#赞'.repeat(30));
    const emojis = cell.children.filter(part => part instanceof Image && String(part.source).startsWith('emoji_'));
    const first = emojis.filter((emoji, at) => at > 0 && emoji.y !== emojis[at - 1]?.y);
    expect(emojis.filter(({ x }) => x + 28 > cell.width)).toEqual([]);
    expect(first.map(({ x }) => x)).toEqual([1, 1, 1]);
    cell.dispose();
});

it.each([
    { where: 'in an alliance without one', channel: ALLIANCE },
    { where: 'in private without a partner', channel: PRIVATE },
    { where: 'during maintenance', channel: WORLD, closed: true },
])('shows neither things nor places $where', ({ channel, closed = false }) => {
    const chat = uim.show(UIType.H5ChatmaxCtrl) as H5ChatmaxCtrl;
    game.play(6000);
    gd.chat.talkToId = null;
    chat.onRadioSelected(channel, true);
    js_gameVars.disableChat = closed;
    game.sent.length = 0;
    chat.doSend('药', [Long.createLongFromNumber(3)]);
    chat.sendPlace();
    expect([game.sent.filter(([id]) => id === SAY || id === TELL_PLACE), chat.btn_send.enabled]).toEqual([[], true]);
    uim.hide(UIType.H5ChatmaxCtrl);
});

it('tells the place also when that was tapped in vain while the pages still slid in', () => {
    const chat = uim.show(UIType.H5ChatmaxCtrl) as H5ChatmaxCtrl;
    chat.onRadioSelected(WORLD, true);
    game.play(6000);
    const panel = uim.getUI(UIType.ChatPagePanel) as ChatPagePanel;
    panel.showOrHideGrpPage(PAGES.emoji);
    game.sent.length = 0;
    for (const wait of [300, 500]) {
        game.play(wait);
        const { x, y } = panel.grp_tabs.children[PAGES.place]?.toStage(50, 20) ?? { x: 0, y: 0 };
        game.screen.tap(x, y);
    }
    game.play(600);
    expect([game.sent.filter(([id]) => id === TELL_PLACE).length, panel.grpPageIsShow]).toEqual([1, false]);
    uim.hide(UIType.H5ChatmaxCtrl);
});

it('says to the world what is typed below the lines of the system, on desktop pages', () => {
    const chat = uim.show(UIType.ChatMaxCtrl) as ChatMaxCtrl;
    chat.onRadioSelected(SYSTEM);
    game.play(11_000);
    game.sent.length = 0;
    chat.doSend('大家好');
    expect(game.sent.filter(([id]) => id === SAY).map(([, , channel]) => channel)).toEqual([WORLD]);
    uim.hide(UIType.ChatMaxCtrl);
});

it('begins at the newest line of a channel that is chosen beside the lines of all', () => {
    for (let index = 0; index < 31; index++) gd.chat.onRecivedMsg(line(`第${index}句`));
    gd.chat.lastEnterChannel = 0;
    const chat = uim.show(UIType.H5ChatmaxCtrl) as H5ChatmaxCtrl;
    game.play(600);
    const { x = 0, y = 0 } = chat.radioDict[WORLD]?.toStage(20, 20) ?? {};
    game.screen.tap(x, y);
    game.play(300);
    expect([chat.curShowType, chat.isLookingMsg, chat.scroller.scrollY]).toEqual([WORLD, false, chat.scroller.endY]);
    uim.hide(UIType.H5ChatmaxCtrl);
});

it('shows the newest lines again when the chat of desktop pages gets small', () => {
    const chat = uim.show(UIType.ChatMaxCtrl) as ChatMaxCtrl;
    chat.onRadioSelected(WORLD);
    for (let index = 0; index < 31; index++) gd.chat.onRecivedMsg(line(`第${index}句`));
    chat.changeHeight();
    game.play(300);
    chat.scroller.scrollY = 40;
    game.play(100);
    const isReading = chat.isLookingMsg;
    chat.changeHeight();
    game.play(300);
    expect([isReading, chat.isLookingMsg, chat.scroller.scrollY]).toEqual([true, false, chat.scroller.endY]);
    uim.hide(UIType.ChatMaxCtrl);
});

it('folds the channels of desktop pages at a click on the map', () => {
    const chat = uim.show(UIType.ChatMaxCtrl) as ChatMaxCtrl;
    const isShown = () => chat.grp_channels.visible;
    game.tapOn(chat.btn_channel);
    const unfolded = isShown();
    game.screen.tap(700, 400);
    expect([unfolded, isShown()]).toEqual([true, false]);
    uim.hide(UIType.ChatMaxCtrl);
});

it('answers whoever spoke last in private when the reminder is tapped', () => {
    uim.hide(UIType.H5ChatmaxCtrl);
    const sendUid = Long.createLongFromNumber(78);
    gd.chat.onRecivedMsg({ ...line('在吗', PRIVATE), otherMsgBean: { sendUid, sendName: '关羽' } });
    game.play(300);
    const { siliao } = uim.getUI(UIType.H5HomeUIDownCtrl) as H5HomeUIDownCtrl;
    const { x, y } = siliao.toStage(23, 23);
    game.screen.tap(x, y);
    game.play(400);
    const chat = uim.getUI(UIType.H5ChatmaxCtrl) as H5ChatmaxCtrl;
    expect([chat.curSendType, gd.chat.talkToName, chat.grp_private.visible]).toEqual([PRIVATE, '关羽', false]);
    uim.hide(UIType.H5ChatmaxCtrl);
});

it('begins a private talk with whom a menu offers', () => {
    const uid = Long.createLongFromNumber(77);
    PERSON_ACTIONS.私聊({ uid, name: '张飞' });
    const chat = uim.getUI(UIType.H5ChatmaxCtrl) as H5ChatmaxCtrl;
    expect([chat.curSendType, gd.chat.talkToId, gd.chat.talkToName]).toEqual([100, uid, '张飞']);
    uim.hide(UIType.H5ChatmaxCtrl);
});
