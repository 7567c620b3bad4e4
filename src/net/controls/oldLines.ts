import { gd } from '#core/gd';
import { SecondTimerUtil } from '#core/SecondTimerUtil';
import type { ChatMessage } from '../messages/groups/ChatModel';

const MOST_AT_ONCE = 4;
let waiting: ChatMessage[] = [];
let task = 0;

/** What was said before the player came; it appears little by little. */
export const oldLines = {
    /** The oldest first. Whoever comes back may be sent those again that he has read. */
    add(lines: readonly ChatMessage[]): void {
        const channels = [...new Set(lines.map(({ type }) => type))];
        const unread = new Set(channels.flatMap(channel => unreadOf(channel, lines)));
        waiting.push(...lines.filter(line => unread.has(line)));
        task ||= SecondTimerUtil.instance.addSecondTask({ exec: showSome });
    },

    /** They were said to another role. */
    forget(): void {
        waiting = [];
    },
};

type Line = (typeof gd.chat.chatMsgDic)[number][number];

const textOf = (line: Line): string =>
    `${('otherMsgBean' in line && line.otherMsgBean?.sendUid) || ''} ${line.content}`;

/** What follows on the lines that the player knows. One may have been said often, so those before it must be the same, too. */
function unreadOf(channel: number, lines: readonly ChatMessage[]): ChatMessage[] {
    const said = lines.filter(({ type }) => type === channel);
    const known = [...(gd.chat.chatMsgDic[channel] ?? []), ...waiting]
        .filter(line => line.type === channel && 'otherMsgBean' in line) // the game's own news stand between them
        .map(textOf);
    let [read, longest] = [0, 0];
    for (let end = 1; end <= said.length; end++) {
        const length = sameEnd(said.slice(0, end).map(textOf), known);
        if (length > longest) [read, longest] = [end, length];
    }
    return said.slice(read);
}

/** How many texts are the same at the end of both. */
function sameEnd(some: readonly string[], others: readonly string[]): number {
    let length = 0;
    while (length < some.length && some.at(-1 - length) === others.at(-1 - length)) length++;
    return length;
}

/** Once a second, until nothing is left. */
function showSome(): void {
    if (!waiting.length) {
        SecondTimerUtil.instance.removeTask(task);
        task = 0;
    }
    for (const line of waiting.splice(0, MOST_AT_ONCE)) gd.chat.onRecivedMsg(line, false, false);
}
