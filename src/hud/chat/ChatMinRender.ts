import { ChatMsgBaseRender } from './ChatMsgBaseRender';

/** A line of the main screen's chat strip. */
export class ChatMinRender extends ChatMsgBaseRender {
    protected override readonly lineWidth = 300;
    protected override readonly lineSpacing = 6;
}
