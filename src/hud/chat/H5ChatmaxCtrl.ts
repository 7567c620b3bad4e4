import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { mStage } from '#core/mStage';
import { Notif, type NotifArgs } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { List } from '#kit/lists/List';
import type { Scroller } from '#kit/lists/Scroller';
import { RadioGroup } from '#kit/RadioGroup';
import { skinned } from '#kit/skins/skinned';
import { onDrag } from '#kit/touch';
import { removeTweens } from '#platform/tween';
import { catchSecondTap } from '#ui/manager/secondTap';
import { Channel } from '../model/channels';
import { ChannelButton } from './ChannelButton';
import type { ChatLine } from './ChatMessageParser';
import { ChatPagePanel } from './ChatPagePanel';
import { ChatWindow } from './ChatWindow';
import { PrivateTalks } from './PrivateTalks';
import { campTalks, isBetweenServers } from './sending';

const SLIDE = 300;
/** Between the lines and the frame around them. */
const EDGE = 4;
/** What the window needs besides the lines. */
const BESIDE_LINES = 200;
/** Least and greatest height of the system's lines above the players' ones, and where they begin. */
const [LEAST, MOST, TOP] = [100, 400, 35];
const SHOWN_CHANNELS = [0, 1, 4, 2, 5, 100, 3, 7, 6, 8];
const SEND_CHANNELS = [1, 4, 2, 5, 7, 100, 6, 8];

/** The chat window of the touch screen; it slides in from the left edge. */
export class H5ChatmaxCtrl extends skinned(ChatWindow, 'H5ChatmaxCtrlSkin') {
    /** What was typed and not sent. */
    static lastMsg = '';
    readonly INITX = -480;
    curShowType = -1;
    readonly radioDict: Record<number, ChannelButton> = {};
    readonly radioDict1: Record<number, ChannelButton> = {};
    protected override readonly isMobile = true;
    private readonly shown = new RadioGroup();
    private readonly sendTo = new RadioGroup();
    private talks: PrivateTalks | null = null;
    private isOut = false;

    override myCreated(): void {
        super.myCreated();
        this.x = this.INITX;
        this.talks = new PrivateTalks(this);
        for (const channel of SHOWN_CHANNELS)
            this.radioDict[channel] = this.grp_radio.addChild(new ChannelButton(channel, this.shown));
        for (const channel of SEND_CHANNELS)
            this.radioDict1[channel] = this.grp_sendRadio.addChild(new ChannelButton(channel, this.sendTo));
        this.hold(this.shown.onChange(channel => this.onRadioSelected(Number(channel), false)));
        this.hold(this.sendTo.onChange(channel => this.changeSelectSendType(Number(channel))));
        this.hold(onDrag(this.grp_arrow, { move: ({ y }) => this.splitAt(y) }));
        this.addAutoEventListener(() => this.changeShowOrHide(false), this.btn_close);
        this.addAutoEventListener(() => this.showSendTypes(!this.grp_sendType.visible), this.btn_sendType);
        this.addAutoEventListener(() => this.showEarlier(), this.btn_history);
    }

    override refr(): void {
        super.refr();
        if (this.curShowType < 0) this.txt_input.text = H5ChatmaxCtrl.lastMsg;
        this.changeShowOrHide(true);
        ncm.setNoticeVisible(false); // gains would cover the lines
        this.bindSubject(gd.chat, gd.player, gd.zhuansheng);
        this.begin(gd.chat.lastEnterChannel, (channel, clears) => this.onRadioSelected(channel, clears));
        this.updateRadios();
    }

    override update(...news: NotifArgs): void {
        super.update(...news);
        const [id] = news;
        if (id === Notif.privateChatChanged) {
            this.talks?.show(false);
            this.showPartner();
        } else if (id === Notif.privateChatHistoryArrived) this.talks?.showPartners();
        else if (id === Notif.mapEntered || id === Notif.rebirthChanged) this.updateRadios();
    }

    override onResize(_width: number, height: number): void {
        this.height = height;
        this.updateGrpInfo();
        if (this.isOut) this.changeShowOrHide(true); // the notch may be elsewhere now
    }

    override closed(): void {
        super.closed();
        H5ChatmaxCtrl.lastMsg = this.txt_input.text;
        ncm.setNoticeVisible(true);
        this.list.items = [];
        this.list1.items = [];
    }

    /** Slides in; or out, and closes then. */
    changeShowOrHide(isShown: boolean): void {
        this.isOut = isShown;
        removeTweens(this);
        const slide = this.tween<H5ChatmaxCtrl>(this).to({ x: isShown ? mStage.safeLeft : this.INITX }, SLIDE);
        if (isShown) return;
        catchSecondTap(this); // its X has slid away by then
        slide.call(() => {
            this.closeUI();
            const panel = uim.getUI(UIType.ChatPagePanel);
            if (panel instanceof ChatPagePanel && panel.grpPageIsShow) panel.showOrHideGrpPage();
        });
    }

    /** Shows the lines of a channel. `clears`: what was typed and not sent is forgotten. */
    onRadioSelected(channel: number, clears: boolean): void {
        for (const scroller of [this.scroller, this.scroller1]) scroller.stop();
        this.shown.selectedValue = channel;
        if (clears) this.txt_input.text = '';
        if (channel !== this.curShowType) {
            this.curShowType = gd.chat.lastEnterChannel = channel;
            this.showNewest();
        }
        this.changeSelectSendType(channel);
        this.talks?.show(channel === Channel.private && !gd.chat.talkToId);
    }

    /** Chooses where things are said; channels that only show lines leave the last choice. */
    changeSelectSendType(channel: number): void {
        const { chat } = gd;
        const chosen = this.radioDict1[channel]?.visible ? channel : chat.lastSendMsgChannel;
        this.sendTo.selectedValue = this.curSendType = chat.lastSendMsgChannel = chosen;
        this.btn_sendType.label = Logic.getType(chosen);
        this.setPause(chosen);
        this.showSendTypes(false);
        this.showPartner();
    }

    protected override get scrollers(): readonly Scroller[] {
        return [this.scroller, this.scroller1];
    }

    protected override get shownChannel(): number {
        return this.curShowType;
    }

    protected override send(): void {
        if (this.curSendType === Channel.private && !gd.chat.talkToId) this.talks?.show(true);
        else super.send();
    }

    /** The camp's and the other servers' channels come and go. */
    private updateRadios(): void {
        const offers = { [Channel.otherServers]: isBetweenServers(), [Channel.camp]: campTalks() };
        for (const [channel, isOffered] of Object.entries(offers)) {
            for (const radio of [this.radioDict[Number(channel)], this.radioDict1[Number(channel)]])
                if (radio) radio.visible = isOffered;
            if (!isOffered && this.curSendType === Number(channel)) this.changeSelectSendType(Channel.world);
            if (!isOffered && this.curShowType === Number(channel)) this.onRadioSelected(Channel.all, false);
        }
    }

    protected override updateMsg(): void {
        const lines = gd.chat.chatMsgDic[this.curShowType] ?? [];
        const isUpper = ({ type }: ChatLine): boolean =>
            this.curShowType !== Channel.all || type === Channel.system || type === Channel.news;
        (this.list as List<ChatLine>).items = lines.filter(isUpper);
        (this.list1 as List<ChatLine>).items = lines.filter(line => !isUpper(line));
        this.updateGrpInfo();
        this.markRead();
    }

    /** Shares the height between the two lists, where both are shown. */
    private updateGrpInfo(): void {
        const { grp_list, scroller, scroller1, grp_arrow } = this;
        const isShared = this.curShowType === Channel.all;
        const height = this.height - BESIDE_LINES;
        const upper = isShared ? Math.min(gd.chat.startHight, height - LEAST) : height;
        grp_list.height = height;
        scroller.height = upper - 2 * EDGE;
        scroller1.visible = grp_arrow.visible = isShared;
        grp_arrow.y = upper - 10;
        Object.assign(scroller1, { y: upper + 12, height: height - upper - 12 - EDGE });
    }

    private splitAt(y: number): void {
        gd.chat.startHight = Math.max(LEAST, Math.min(MOST, y - TOP));
        this.updateGrpInfo();
    }

    private showSendTypes(isShown: boolean): void {
        this.grp_sendType.visible = isShown;
    }

    /** Whom the player talks to. */
    private showPartner(): void {
        const { talkToId, talkToName } = gd.chat;
        this.txt_private.visible = this.curSendType === Channel.private;
        this.txt_private.text = talkToId ? Lang.get('对 {0} 说（点击更换）', talkToName) : Lang.get('点击选择私聊对象');
    }
}
