import type { ChatMessage } from '#core/contracts/messages';
import type { CustomChatOb } from '#core/contracts/types';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { TextLayout } from '#platform/text/TextLayout';
import { PLAIN, type TextRun } from '#platform/text/TextRun';
import { CHANNEL_CONTENT_COLOR } from '../model/channels';
import { EMOJIS } from './emojis';

export type ChatLine = ChatMessage | CustomChatOb;

/** A list of where in the text something stands, and what. */
export type Places = [at: number, name: string][];

/** Never broken at the end of a line. */
const BLANK = '\u00a0';
const CODE = new RegExp(`#(${[...EMOJIS].sort((a, b) => b.length - a.length).join('|')})`, 'g');
const [NAME, PLAIN_TEXT] = [0xe8bc62, 0xf4ecd8];

/** Turns chat lines into what a text field shows. */
export class ChatMessageParser {
    /** Heights of lines with emojis, with an item, and with the sender's membership. */
    static readonly EmojiWH = 32;
    static readonly ItemWH = 52;
    static readonly VipH = 32;
    static readonly CHANNEL_CONTENT_COLOR = CHANNEL_CONTENT_COLOR;
    static readonly CHANNEL_BG_COLOR: Dict<number> = {
        0: 0xffffff,
        1: 0xf7e700,
        2: 0xffffff,
        3: 0xdc0000,
        4: 0xffffff,
        5: 0xffffff,
        6: 0x00ffff,
        7: 0xc8e6a0,
        8: 0x9932cc,
        10: 0xffffff,
        100: 0xffffff,
    };

    static readonly colorOf = (channel: number): number => CHANNEL_CONTENT_COLOR[channel] ?? PLAIN_TEXT;

    /**
     * The text of a line, with blanks where something else is drawn: `emojis` and `items` get their places.
     * @param room widths that stay free before the text: of the channel's picture, of the membership
     */
    static parser(line: ChatLine, emojis: Places, items: number[], size: number, room: readonly number[]): TextRun[] {
        const runs: TextRun[] = room.filter(Boolean).map(width => ({ text: blanks(width, size) }));
        let length = runs.reduce((sum, { text }) => sum + text.length, 0);
        const add = (run: TextRun): void => {
            runs.push(run);
            length += [...run.text].length;
        };
        const addText = (run: TextRun): void => {
            const parts = run.text.split(CODE); // every second one is a code's word
            for (const [index, text] of parts.entries()) {
                if (index % 2) {
                    emojis.push([length, text]);
                    add({ text: blanks(ChatMessageParser.EmojiWH - 2, size) });
                } else if (text) add({ ...run, text });
            }
        };
        const sender = 'otherMsgBean' in line ? line.otherMsgBean : null;
        const shown = 'itemInfoBeans' in line ? line.itemInfoBeans[0] : null;
        if (sender) {
            const isOwn = sender.sendUid.equals(gd.player.uid);
            const name = { text: inOneLine(sender.sendName), color: NAME };
            add(isOwn ? name : { ...name, link: `role|${sender.sendUid}|${sender.sendName}` });
            addText({ text: `：${inOneLine(line.content)}` }); // as it was typed: players write no markup
        } else for (const run of Html.toEle(line.content)) addText(run);
        if (shown) {
            items.push(length);
            add({ text: blanks(ChatMessageParser.ItemWH + 4, size) });
        }
        return runs;
    }

    /** Where a character stands: how far right in its line, and in which line; `null` when it is not there. */
    static findLineAndOffset(at: number, layout: TextLayout): [x: number, line: number] | null {
        const place = layout.placeOf(at);
        return place && [place.x, place.line];
    }

    /** The picture of a channel's name; '' for those without one. */
    static channelPicture = (channel: number): string => (Logic.getType(channel) ? `word_liaotian_${channel}` : '');
}

/** Players can't begin lines of their own, which might pass for somebody else's. */
const inOneLine = (text: string): string => text.replace(/[\r\n]+/g, ' ');

/** As many blanks as fill a width. */
function blanks(width: number, size: number): string {
    const one = new TextLayout([{ text: BLANK }], { ...PLAIN, size }).width;
    return BLANK.repeat(Math.ceil(width / Math.max(1, one)));
}
