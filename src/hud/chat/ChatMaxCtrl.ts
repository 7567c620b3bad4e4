/*
 * Shows the desktop chat window, with its channel choice, its two heights and its input line. A
 * choice arrives through the radio group at `onRadioSelected`, which sets the channel for reading
 * and sending and then reloads the lines. The height flag lives in `gd.chat`, and the last channel
 * in a static field, so both outlast the window. Whatever changes the room for lines ends in
 * `showHeight`.
 */
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { List } from '#kit/lists/List';
import type { Scroller } from '#kit/lists/Scroller';
import { RadioGroup } from '#kit/RadioGroup';
import { skinned } from '#kit/skins/skinned';
import { gameArea } from '#ui/gameArea';
import { Channel } from '../model/channels';
import { ChannelButton } from './ChannelButton';
import type { ChatLine } from './ChatMessageParser';
import { ChatWindow } from './ChatWindow';
import { isBetweenServers } from './sending';

/**
 * Also the order of the buttons; the channel between servers is missing here because it is
 * inserted separately.
 */
const CHANNELS = [0, 1, 4, 2, 5, 7, 100, 3];
const HEIGHTS = { low: 96, high: 550 };
/** What is left free around the lines. */
const LINES = { below: 44, above: 14, aboveFew: 6 };
/** Height of the line that tells whom the player talks to. */
const PARTNER = 22;
/** Distances from the bottom bar's left edge and from the lower edge. */
const [BESIDE, ABOVE] = [274, 9];
/** What is typed, on the light background that shows meanwhile, and else. */
const [TYPING, READING] = [0x000000, 0xffffff];

/** The chat of the desktop, beside the bottom bar. */
export class ChatMaxCtrl extends skinned(ChatWindow, 'ChatMaxCtrlSkin') {
    /** The channel that was shown last. */
    static lastEnterChannel = 0;
    /** The channel that is shown. */
    _curSelect = -1;
    /**
     * Holds the buttons made from `CHANNELS` only, without `crossServer`.
     */
    readonly radioArr: ChannelButton[] = [];
    private readonly channels = new RadioGroup();
    private readonly crossServer = new ChannelButton(Channel.otherServers, this.channels);

    override myCreated(): void {
        super.myCreated();
        for (const channel of CHANNELS)
            this.radioArr.push(this.grp_radio.addChild(new ChannelButton(channel, this.channels)));
        // Inserted after the loop, at index 1, so that the button added first does not have to
        // make way for it.
        this.grp_radio.addChildAt(this.crossServer, 1);
        this.hold(this.channels.onChange(channel => this.onRadioSelected(Number(channel))));
        const { txt_input } = this;
        // Press and focus both switch to typing, but only a lost focus switches back.
        this.hold(txt_input.on('press', () => this.showTyping(true)));
        this.hold(txt_input.onFocus(isFocused => this.showTyping(isFocused)));
        this.addAutoEventListener(() => this.showChannels(!this.grp_channels.visible), this.btn_channel);
        this.addAutoEventListener(() => this.showChannels(false), this.rect_outside);
        this.addAutoEventListener(() => this.showEarlier(1), this.btn_back);
        this.addAutoEventListener(() => this.showEarlier(-1), this.btn_forward);
        this.addAutoEventListener(this.changeHeight, this.btn_chat);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.chat, gd.player);
        this.begin(ChatMaxCtrl.lastEnterChannel, channel => this.onRadioSelected(channel));
        this.showHeight();
        this.updateCrossServer();
    }

    override update(...news: NotifArgs): void {
        super.update(...news);
        const [id] = news;
        if (id === Notif.mapEntered) this.updateCrossServer();
        else if (id === Notif.privateChatChanged) this.showPartner();
    }

    override onResize(_width: number, height: number): void {
        const bar = uim.getUI(UIType.HomeUiDownCtrl);
        this.x = (bar?.x ?? 0) + BESIDE;
        // Keeps the lower edge 9 above the bottom of the area: at a height of 800 the low window
        // of 96 stands at 695.
        this.y = height - this.height - ABOVE;
    }

    /** Shows more lines, or makes room again. */
    changeHeight(): void {
        // Flipped first, because `showHeight` and the branch below read the new value.
        gd.chat.chatHeighterBool = !gd.chat.chatHeighterBool;
        this.showHeight();
        this.scroller.stop();
        if (gd.chat.chatHeighterBool) this.updateMsg();
        else this.showNewest(); // nobody reads older lines in so little room
    }

    onRadioSelected(channel: number): void {
        this.scroller.stop();
        this.txt_input.text = '';
        this.channels.selectedValue = channel;
        this.btn_channel.label = Logic.getType(channel) ? '' : Lang.get('综合');
        this.btn_channel.icon.source = Logic.getType(channel) ? `word_liaotian_${channel}` : '';
        this.showChannels(false);
        // Choosing the shown channel again still clears the input and closes the choice, but
        // leaves the lines and the sending channel alone.
        if (channel !== this._curSelect) {
            this._curSelect = ChatMaxCtrl.lastEnterChannel = channel;
            this.curSendType = channel === Channel.system ? Channel.world : channel; // only the server speaks there
            this.setPause(this.curSendType);
            this.showNewest();
        }
        // Comes after `_curSelect` is set, which decides whether the partner's line shows. It also
        // runs for an unchanged channel, as the partner may be another one.
        this.showPartner();
    }

    protected override get scrollers(): readonly Scroller[] {
        return [this.scroller];
    }

    protected override get shownChannel(): number {
        return this._curSelect;
    }

    protected override updateMsg(): void {
        // A channel without any lines yet has no entry, so the list is emptied instead of keeping
        // those of the previous channel.
        (this.list as List<ChatLine>).items = gd.chat.chatMsgDic[this._curSelect] ?? [];
        this.markRead();
    }

    /**
     * The window grows upwards: the lower edge is taken from the old height before the new one is
     * set. From 695 with a height of 96 that edge is 791, so the high window starts at 241.
     */
    private showHeight(): void {
        const { chatHeighterBool: isHigh } = gd.chat;
        const bottom = this.y + this.height;
        this.height = isHigh ? HEIGHTS.high : HEIGHTS.low;
        this.y = bottom - this.height;
        this.btn_chat.visible = isHigh;
        // With a partner shown, 66 stay free below, which leaves the high window 550 - 66 - 14 =
        // 470 for lines; the low one without a partner has 96 - 44 - 6 = 46.
        const below = LINES.below + (this.txt_private.visible ? PARTNER : 0);
        this.scroller.bottom = below; // lines stand at its foot
        this.scroller.maxHeight = this.height - below - (isHigh ? LINES.above : LINES.aboveFew);
    }

    /** A click beside them closes them. */
    private showChannels(isShown: boolean): void {
        this.grp_channels.visible = isShown;
        // The negative position cancels the window's own, so that the area catching clicks starts
        // at the parent's corner. It depends on where the window stands and is therefore worked
        // out at each call.
        Object.assign(this.rect_outside, { x: -this.x, y: -this.y, ...gameArea(), visible: isShown });
        if (isShown) this.raise();
    }

    /** The channel between servers comes and goes with such maps. */
    private updateCrossServer(): void {
        this.crossServer.visible = isBetweenServers();
        // The shown channel must not lose its button, so the window moves to the channel for all,
        // which also clears the input.
        if (!this.crossServer.visible && this._curSelect === Channel.otherServers) this.onRadioSelected(Channel.all);
    }

    private showPartner(): void {
        const { talkToId, talkToName } = gd.chat;
        this.txt_private.visible = this._curSelect === Channel.private && talkToId !== null;
        this.txt_private.text = Lang.get('对 {0} 说', talkToName);
        // Must follow the change of visibility, since the height left for lines depends on it.
        this.showHeight();
    }

    private showTyping(isTyping: boolean): void {
        this.img_input.visible = isTyping;
        this.txt_input.background.visible = !isTyping;
        this.txt_input.label.color = isTyping ? TYPING : READING;
    }
}
