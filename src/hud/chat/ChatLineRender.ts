import { ChatMsgBaseRender } from './ChatMsgBaseRender';

/** A line of the touch screen's chat window. */
export class ChatLineRender extends ChatMsgBaseRender {
    protected override readonly lineWidth = 346;
}
