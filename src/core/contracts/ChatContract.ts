/*
 * Describes a chat store whose plain fields any holder may write, next to methods that take server
 * records typed by message number. No method hands back a stored list, so readers go to the fields
 * directly.
 */
import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { ChatMessage, In, Long } from './messages';
import type { CustomChatOb } from './types';

/** What other code asks of `gd.chat`. */
export interface ChatContract extends DataBase {
    /**
     * Each list may mix both record shapes, so narrow an entry before using a member that only one
     * shape has.
     */
    chatMsgDic: Dict<(ChatMessage | CustomChatOb)[]>;
    siliaoDic: Dict<number>;
    /**
     * updateXiezhuInfo passes no key, so the implementation has to settle which entry a record
     * belongs to.
     */
    xiezhuInfo: Dict<{ time: number; chat: string }>;
    symbol: string[];
    sendMsgHistory: string[];
    platformShareNum: number;
    lastSendMsgTime: number;
    lastEnterChannel: number;
    from: number;
    privateChatHistoryRoleValues: In<6018>;
    LookUnion: boolean;
    chatHeighterBool: boolean;
    lastSendMsgChannel: number;
    startHight: number;
    /**
     * Nullable while talkToName is not, so test the id to learn whether someone is addressed.
     */
    talkToId: Long | null;
    talkToName: string;

    checkMsgSpecialSymbol(text: string): string;
    onRecivedAnnouce(list: string[]): void;
    onRecivedAnnouce2(record: CustomChatOb): void;
    /** 6010: each of its messages. */
    onRecivedMsg(message: ChatMessage, flag?: boolean, prepend?: boolean): void;
    removeMsg(value: string): void;
    /** From: a value of E_LookOtherPlayer_From. */
    sendGetPlayerInfo(roleId: Long, from: number, guildLook?: boolean): void;
    updatePrivateChatHistoryData(record: In<6018>): void;
    checkMesg(message: ChatMessage): boolean;
    updateXiezhuInfo(record: { time: number; chat: string }): void;
    storageFindPrivateChatRoleInfo(record: In<6016>): void;
}
