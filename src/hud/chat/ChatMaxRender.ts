import { ChatMsgBaseRender } from './ChatMsgBaseRender';

/** A line of the chat beside the desktop's bottom bar. */
export class ChatMaxRender extends ChatMsgBaseRender {
    protected override readonly lineWidth = 560;
    protected override readonly lineSpacing = 6;
}
