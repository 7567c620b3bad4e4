import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { constants } from '#core/constants';
import type { ChatContract } from '#core/contracts/ChatContract';
import type { ChatMessage, In, Long } from '#core/contracts/messages';
import type { CustomChatOb } from '#core/contracts/types';
import { DataBase } from '#core/DataBase';
import { DateUtil } from '#core/DateUtil';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { readNumbers } from '#core/text/lists';
import { ChatModel } from '#net/messages/groups/ChatModel';
import { clock, type Timer } from '#platform/clock';
import { ChatAnnounce } from './ChatAnnounce';
import { CHANNEL_CONTENT_COLOR, Channel } from './channels';

type Line = ChatMessage | CustomChatOb;

/** "condition|id#id": announcements that only some players see. */
const HIDDEN_ANNOUNCEMENTS = 42786;
/** Announcements that mean more than they say. */
const News = {
    killed: 10355,
    ownIsQuiet: 3895,
    place: 6309,
    disarmed: 10549,
    emperorBoss: 3850,
    outburst: 3886,
    bosses: [3939, 3940] as readonly number[],
};
/** Where an announcement may go besides the channels. */
const Route = { rolling: 4, large: 5, special: 6, assist: 11, named: 99 } as const;
/** The channels of the small chat box, and how many lines it holds. */
const BOXED: readonly number[] = [1, 2, 3, 7, 8, 100];
const BOX_SIZE = 3;
const ASSIST_SWEEP = 2000;
const ASSIST_LIFE = 30_000;
const LETTER = /[A-Za-z0-9\u4e00-\u9fa5,"']/;

/** What was said, by channel, and what the chat windows remember between two openings. */
export class ChatData extends DataBase implements ChatContract {
    /** Channel -> its lines, the oldest first. */
    chatMsgDic: Dict<Line[]> = {};
    /** The last lines of the small chat box. */
    chatArr: Line[] = [];
    /** Channels in which somebody waits for an answer: 1. */
    siliaoDic: Dict<number> = {};
    /** Role -> its private words are not heard. */
    banedPlayers: Dict<boolean> = {};
    /** Calls for help; `time` in ms of the server. */
    xiezhuInfo: Dict<{ time: number; chat: string }> = {};
    platformShareNum = 0;
    privateChatHistoryRoleValues: In<6018> = [];
    /** From where the player last looked at somebody, and whether as a member of a guild. */
    from = 0;
    LookUnion = false;

    lastSendMsgTime = 0;
    lastEnterChannel = 0;
    lastSendMsgChannel = 1;
    sendMsgHistory: string[] = [];
    chatHeighterBool = false;
    startHight = 200;
    talkToId: Long | null = null;
    talkToName = '';
    private xiezhuTimer: Timer | null = null;
    private lastCall = 0;

    /** Whether there is nothing in a message that could be shown. */
    checkMesg({ content, itemInfoBeans }: ChatMessage): boolean {
        return !content && !itemInfoBeans.length;
    }

    onRecivedMsg(message: Line, _flag = false, prepend = false): void {
        const { type } = message;
        const sender = 'otherMsgBean' in message ? message.otherMsgBean?.sendUid : undefined;
        if (sender && type === Channel.private && this.banedPlayers[sender.toString()]) return;
        if (sender && (type === Channel.world || type === Channel.all) && gd.friend.isInHeiMingDan(sender)) return;
        this.file(type, message, prepend);
        if (type !== Channel.all && type !== Channel.apart) this.file(Channel.all, message, prepend);
        if (!prepend && BOXED.includes(type)) this.chatArr = [...this.chatArr, message].slice(-BOX_SIZE);
        const isOwn = sender?.equals(gd.player.uid);
        if (isOwn) this.sendNotif(Notif.ownChatLine);
        this.sendNotif(Notif.chatLineArrived, message);
        if (type === Channel.apart) this.sendNotif(Notif.systemChatLine);
        if (!sender || isOwn) return;
        if (type === Channel.private || type === Channel.guild) this.siliaoDic[type] = 1;
        this.sendNotif(Notif.privateChatWaiting);
    }

    /** An announcement of the server: its id, then what its text names. */
    onRecivedAnnouce(list: string[]): void {
        const rest = [...list];
        const id = Number(rest[0]);
        const row = cm.announce[id];
        if (row && (!Logic.checkCondition(row.showconditions) || isHidden(id) || !this.takeNote(id, rest))) return;
        const text = ChatAnnounce.getContent(rest);
        if (!row || text === undefined) return;
        if (News.bosses.includes(id)) this.sendNotif(Notif.bossAnnouncement, text);
        if (id === News.outburst && isMe(list[1])) {
            gd.activity.baojiAnnounce = text;
            return;
        }
        for (const route of readNumbers(Capability.mobileUI ? row.sychannel : row.channel)) {
            if (this.showNotice(route, text)) continue;
            const type = route === Route.named ? Number(rest.pop()) : route;
            const content = id === News.place ? Html.str(text, CHANNEL_CONTENT_COLOR[type]) : text;
            this.onRecivedMsg({ type, content });
        }
    }

    /** A notice of the operator, or of a trade or a fight. */
    onRecivedAnnouce2({ type, content }: CustomChatOb): void {
        if (!this.showNotice(type, content)) this.onRecivedMsg({ type, content });
    }

    removeMsg(text: string): void {
        const others = (lines: Line[]): Line[] => lines.filter(({ content }) => content !== text);
        for (const [channel, lines] of Object.entries(this.chatMsgDic)) this.chatMsgDic[channel] = others(lines);
        if (Capability.mobileUI) this.chatArr = others(this.chatArr);
        this.sendNotif(Notif.chatLineRemoved);
    }

    /** The signs that chat takes beside letters. */
    get symbol(): string[] {
        return Object.values(cm.symbol).map(({ symbol }) => symbol);
    }

    /** The text without the characters that chat does not take. */
    checkMsgSpecialSymbol(text: string): string {
        const { symbol } = this;
        return text
            .split('')
            .filter(sign => LETTER.test(sign) || symbol.includes(sign))
            .join('');
    }

    /** Somebody calls for help; the call is forgotten after half a minute. */
    updateXiezhuInfo(call: { time: number; chat: string }): void {
        this.xiezhuInfo[++this.lastCall] = call;
        this.xiezhuTimer ??= clock.every(ASSIST_SWEEP, () => this.forgetCalls());
        this.sendNotif(Notif.assistCallsChanged);
    }

    /** Asks who somebody is. */
    sendGetPlayerInfo(roleId: Long, from: number, guildLook = false): void {
        this.from = from;
        this.LookUnion = guildLook;
        ChatModel.ins().send6(roleId);
    }

    updatePrivateChatHistoryData(record: In<6018>): void {
        this.privateChatHistoryRoleValues = record;
        this.sendNotif(Notif.privateChatHistoryArrived);
    }

    /** The one whom the player has looked for is whom he talks to now. */
    storageFindPrivateChatRoleInfo({ uid, name }: In<6016>): void {
        this.talkToId = uid;
        this.talkToName = name;
        this.sendNotif(Notif.privateChatChanged);
    }

    /** Does what comes with an announcement; answers whether it is shown, too. */
    private takeNote(id: number, list: string[]): boolean {
        const [, first = '', second = ''] = list;
        if (id === News.ownIsQuiet) return !isMe(first);
        if (id === News.killed) list[2] = cm.map[gd.map.curMapId]?.killname || second;
        if (id === News.place && isMe(first)) this.sendNotif(Notif.ownChatLine);
        if (id === News.disarmed) gd.bag.updateJiaoxie(Number(first), Number(second));
        if (id === News.emperorBoss) gd.activity.setRenHuangBossState(1);
        return true;
    }

    /** Shows a text outside the chat, if that is where it goes. */
    private showNotice(route: number, text: string): boolean {
        if (route === Route.rolling) ncm.showAnnouce(text);
        else if (route === Route.large) ncm.showAnnounce3(text);
        else if (route === Route.special) ncm.showSpecialAnnouce(text);
        else if (route === Route.assist) this.updateXiezhuInfo({ time: DateUtil.serverNow(), chat: text });
        else return false;
        return true;
    }

    private file(channel: number, message: Line, prepend: boolean): void {
        const lines = (this.chatMsgDic[channel] ?? []).slice(-constants.CHAT_MSG_MAX_LEN);
        this.chatMsgDic[channel] = prepend ? [message, ...lines] : [...lines, message];
    }

    private forgetCalls(): void {
        const calls = Object.entries(this.xiezhuInfo);
        if (!calls.length) {
            clock.cancel(this.xiezhuTimer);
            this.xiezhuTimer = null;
        }
        for (const [key, { time }] of calls) {
            if (DateUtil.serverNow() - time < ASSIST_LIFE) continue;
            delete this.xiezhuInfo[key];
            this.sendNotif(Notif.assistCallsChanged);
        }
    }
}

const isMe = (role: string | undefined): boolean => role === gd.player.uid.toString();

function isHidden(id: number): boolean {
    const [condition, ids = ''] = globalText(HIDDEN_ANNOUNCEMENTS).split('|');
    return readNumbers(ids).includes(id) && !Logic.checkCondition(condition);
}
