/*
 * Registers gallery scenes of the chat window and the panel beside it. chatter feeds announcements
 * and messages of several channels into the game, open then shows the window with given arguments,
 * and page builds on open to slide in one page of the panel.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { Group } from '#kit/Group';
import { receive, windowScene } from '#main/gallery';
import { blankAnswer } from '#net/messages/catalogue';
import { blank } from '#net/messages/codecs';
import { type LinkedItem, linkedItem } from '#net/messages/groups/ChatModel';
import { Long } from '#net/messages/Long';
import { fill } from '../main/Hud.scene';
import { ChatPagePanel } from './ChatPagePanel';
import { PAGES, type Page } from './ChatWindow';

const SWORD = 101130;

/**
 * Fills a blank 6004 message and passes it to receive. Only an itemId other than 0 attaches an
 * item, as the line about the sword does.
 */
function say(type: number, sender: number, sendName: string, content: string, itemId = 0): void {
    const message = { ...blankAnswer(6004), type, content };
    message.otherMsgBean = { sendUid: Long.createLongFromNumber(sender), sendName };
    const lid = Long.createLongFromNumber(5);
    if (itemId) message.itemInfoBeans = [{ ...(blank(linkedItem) as LinkedItem), lid, itemId }];
    receive(6004, message);
}

/** What a lively evening looks like. */
export function chatter(): void {
    gd.chat.onRecivedAnnouce(['3', '<b>张飞</b>', '40']);
    gd.chat.onRecivedAnnouce2({ type: 3, content: '渠帅程远志率众而来，各路义士速往涿水东岸！' });
    say(1, 2, '赵子龙', '有人一起去打黄巾贼吗？');
    say(4, 3, '黄忠', '同去同去！#抱拳#大笑');
    say(1, 2, '赵子龙', '青釭剑', SWORD);
    say(2, 4, '诸葛孔明', '今夜亥时攻城，所有人准时到城门口集合，带足药品，听号令行事，切勿擅自出击。');
    say(1, 1, '云瑶', '收到#赞');
    say(100, 3, '黄忠', '<font color="#ff0000">兄弟</font>，借点钱');
    gd.chat.onRecivedAnnouce(['6309', '3', '黄忠', '103', '32', '41', '4']);
}

/**
 * The arguments have the form that begin in ChatWindow reads: 3, 1 chooses channel 1, and 2 with
 * an id and a name starts a private talk.
 */
const open =
    (...args: unknown[]) =>
    (place: Group): void => {
        fill(place);
        chatter();
        uim.show(UIType.H5ChatmaxCtrl, new UIData(undefined, ...args));
    };

const page =
    (number: Page) =>
    (place: Group): void => {
        open()(place);
        // A panel that has just been created is hidden, so the toggle slides it in.
        const panel = uim.show(UIType.ChatPagePanel);
        if (panel instanceof ChatPagePanel) panel.showOrHideGrpPage(number);
    };

export default windowScene('H5ChatmaxCtrl', {
    everything: open(),
    world: open(3, 1),
    private: open(2, Long.createLongFromNumber(3), '黄忠'),
    // Leaves out chatter, so this scene adds no lines of its own.
    empty: place => {
        fill(place);
        uim.show(UIType.H5ChatmaxCtrl);
    },
    'whom to name': page(PAGES.at),
    emojis: page(PAGES.emoji),
    things: page(PAGES.bag),
});
