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
        waiting.push(...lines.slice(lines.map(isKnown).lastIndexOf(true) + 1));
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

function isKnown(line: ChatMessage): boolean {
    const known = [...waiting, ...(gd.chat.chatMsgDic[line.type] ?? [])];
    return known.some(other => textOf(other) === textOf(line));
}

/** Once a second, until nothing is left. */
function showSome(): void {
    if (!waiting.length) {
        SecondTimerUtil.instance.removeTask(task);
        task = 0;
    }
    for (const line of waiting.splice(0, MOST_AT_ONCE)) gd.chat.onRecivedMsg(line, false, false);
}
