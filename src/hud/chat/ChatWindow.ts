import { gd } from '#core/gd';
import { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { isMiniGame } from '#core/settings';
import { ITEM } from '#core/tables/item';
import type { Button } from '#kit/Button';
import type { Scroller } from '#kit/lists/Scroller';
import { needs } from '#kit/skins/skinned';
import type { TextInput } from '#kit/TextInput';
import { Long } from '#net/messages/Long';
import { clock } from '#platform/clock';
import { adapterFunction } from '#platform/host';
import { UIBase } from '#ui/UIBase';
import { Channel } from '../model/channels';
import { checkWords, isHeard, pauseLeft, pauseOf, remember, say, sharePlace } from './sending';

const SEND = '发送';
/** First argument that a chat window is opened with. */
const Start = { text: 1, private: 2, channel: 3 } as const;
/** Rounding of places. */
const SLACK = 4;
/** An emoji is added to at most so many characters. */
const ROOM = 32;

/** The pages beside the chat: to name somebody, emojis, things to show, and the player's place. */
export const PAGES = { at: 0, emoji: 1, bag: 2, place: 3 } as const;
export type Page = (typeof PAGES)[keyof typeof PAGES];

interface PagePanel {
    turnTo(page: Page): boolean;
    showOrHideGrpPage(page?: Page): void;
}
const isPagePanel = (view: object): view is PagePanel => 'showOrHideGrpPage' in view;

interface Parts {
    txt_input: TextInput;
    btn_send: Button;
    btn_pos: Button;
    btn_bag: Button;
    btn_emoji: Button;
    btn_at: Button;
    /** There is more than the player sees while he reads older lines. */
    btn_newMsg: Button;
}

/** What both chat windows share: the newest lines, saying something, and the pause after it. */
export abstract class ChatWindow extends needs<Parts>()(UIBase) {
    /** The channel on which things are said. */
    curSendType = 1;
    /** Length of the pause after a line, in seconds. */
    sendMsgCD = 10;
    /** The player reads older lines: new ones wait. */
    isLookingMsg = false;
    protected readonly isMobile: boolean = false;
    private stopPause: (() => void) | null = null;
    /** Steps back through what was said; 0: none yet. */
    private stepsBack = 0;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.send, this.btn_send);
        this.hold(this.txt_input.onEnter(() => this.send()));
        this.addAutoEventListener(this.sendPlace, this.btn_pos);
        this.addAutoEventListener(this.showNewest, this.btn_newMsg);
        this.addAutoEventListener(() => this.openPage(PAGES.at), this.btn_at);
        this.addAutoEventListener(() => this.openPage(PAGES.emoji), this.btn_emoji);
        this.addAutoEventListener(() => this.openPage(PAGES.bag), this.btn_bag);
        for (const scroller of this.scrollers) {
            this.hold(scroller.onLayout(() => this.followLines(scroller)));
            // a hidden one only loses its lines
            this.hold(scroller.onScroll(() => scroller.visible && this.checkLooking()));
        }
    }

    override refr(): void {
        super.refr();
        this.stopPause = null;
        this.startPause();
        this.isLookingMsg = this.btn_newMsg.visible = false;
    }

    override update(...[id, line]: NotifArgs): void {
        if (id === Notif.chatLineArrived) {
            if (this.shownChannel !== Channel.all && line.type !== this.shownChannel) return;
            if (this.isLookingMsg) this.btn_newMsg.visible = true;
            else this.redraw(this.updateMsg);
        } else if (id === Notif.ownChatLine) this.isLookingMsg = this.btn_newMsg.visible = false;
        else if (id === Notif.chatLineRemoved) this.redraw(this.updateMsg);
    }

    /** Puts an emoji behind what is typed. */
    setInputTxt(emojiName: string): void {
        if ([...this.txt_input.text].length <= ROOM) this.addText(`#${emojiName}`);
    }

    /** Puts a text behind what is typed. */
    addText(text: string): void {
        const { txt_input } = this;
        txt_input.write(txt_input.text + text);
    }

    /** Says something, or shows things of the bag and worn ones. */
    doSend(text: string, lids: Long[] = [], positions: number[] = []): void {
        if (!isHeard(this.curSendType) || this.hasToWait()) return;
        say(this.curSendType, text, lids, positions);
        gd.chat.lastSendMsgTime = clock.now;
        this.startPause();
    }

    /** Those that show the lines. */
    protected abstract get scrollers(): readonly Scroller[];

    protected abstract get shownChannel(): number;

    /** Shows the lines of the channel. */
    protected abstract updateMsg(): void;

    /** What is being read asks for no answer by a reminder. */
    protected markRead(): void {
        const { siliaoDic } = gd.chat;
        if (siliaoDic[this.shownChannel] === undefined) return;
        delete siliaoDic[this.shownChannel];
        gd.chat.sendNotif(Notif.privateChatWaiting);
    }

    protected showNewest(): void {
        this.isLookingMsg = this.btn_newMsg.visible = false;
        this.updateMsg();
    }

    /** Begins as the window was opened: with a text, a partner or a channel; without any, on `usual`. */
    protected begin(usual: number, choose: (channel: number, clears: boolean) => void): void {
        const { data, args } = this.opd;
        const [kind, first, second = ''] = args;
        if (kind === Start.text) {
            choose(Number(first), true);
            const texts = String(second).split('|');
            this.txt_input.text = texts[Math.floor(Math.random() * texts.length)] ?? '';
        } else if (kind === Start.private && first instanceof Long) {
            Object.assign(gd.chat, { talkToId: first, talkToName: String(second) });
            choose(Channel.private, false);
        } else if (kind === Start.channel) choose(Number(first), false);
        else if (kind === undefined || this.shownChannel < 0) choose(usual, false);
        if (data instanceof BagEquipGridData) this.showItem(data);
    }

    /** Says what is typed. */
    protected send(): void {
        const text = checkWords(this.txt_input.text, this.curSendType, this.isMobile);
        if (text === null) return;
        const check = isMiniGame() ? adapterFunction('checkMsg') : null;
        if (check) check(text, () => this.sendChecked(text));
        else this.sendChecked(text);
    }

    /** Shows what was said before, the newest text first. */
    protected showEarlier(steps = 1): void {
        const { sendMsgHistory: said } = gd.chat;
        if (!said.length) return ncm.err(Lang.get('还没有发言记录'));
        this.stepsBack = Math.max(1, Math.min(said.length, this.stepsBack + steps));
        const text = said[said.length - this.stepsBack];
        if (text) this.txt_input.text = text;
    }

    /** For another channel. */
    protected setPause(channel: number): void {
        this.sendMsgCD = pauseOf(channel);
        this.startPause();
    }

    private openPage(page: Page): void {
        const panel = uim.getUI(UIType.ChatPagePanel) ?? uim.show(UIType.ChatPagePanel);
        if (isPagePanel(panel) && !panel.turnTo(page)) panel.showOrHideGrpPage(page);
    }

    /** The tip of an item has a button that shows it here. */
    private showItem({ config, lid, index }: BagEquipGridData): void {
        const isWorn = gd.player.equipInfo[index]?.lid?.equals(lid);
        if (config) this.doSend(config[ITEM.name], lid && !isWorn ? [lid] : [], isWorn ? [index] : []);
    }

    private followLines(scroller: Scroller): void {
        const { end } = scroller.axes.y;
        if (!this.isLookingMsg && scroller.scrollY < end) scroller.scrollY = end;
    }

    /** Whoever has scrolled back reads; at the newest line he is done. */
    private checkLooking(): void {
        this.isLookingMsg = this.scrollers.some(
            ({ visible, scrollY, axes }) => visible && scrollY < axes.y.end - SLACK,
        );
        if (!this.isLookingMsg && this.btn_newMsg.visible) this.showNewest();
    }

    private sendChecked(text: string): void {
        if (this.hasToWait()) return;
        this.doSend(text);
        remember(text);
        this.stepsBack = 0;
        if (!this.isDisposed) this.txt_input.text = '';
    }

    /** Tells where the player stands. */
    sendPlace(): void {
        if (!isHeard(this.curSendType) || this.hasToWait()) return;
        sharePlace(this.curSendType);
        gd.chat.lastSendMsgTime = clock.now;
        this.startPause();
    }

    private hasToWait(): boolean {
        const left = pauseLeft(this.sendMsgCD);
        if (left > 0) ncm.err(Lang.get('{0}秒后才能再次发言', left));
        return left > 0;
    }

    /** Nothing can be said until the pause is over; it outlives the window. */
    private startPause(): void {
        if (!this.inView) return;
        const isOver = this.showPause();
        if (!isOver) this.stopPause ??= this.every(1000, () => this.showPause());
    }

    private showPause(): boolean {
        const left = pauseLeft(this.sendMsgCD);
        const isOver = left <= 0;
        for (const button of [this.btn_send, this.btn_pos, this.btn_bag]) button.enabled = isOver;
        this.btn_send.label = isOver ? Lang.get(SEND) : String(left);
        if (isOver) {
            this.stopPause?.();
            this.stopPause = null;
        }
        return isOver;
    }
}
