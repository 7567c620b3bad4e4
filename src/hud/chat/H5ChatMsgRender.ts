import { ChatMsgBaseRender } from './ChatMsgBaseRender';

/** A chat line in a window of its own, as calls for help are shown. */
export class H5ChatMsgRender extends ChatMsgBaseRender {
    protected override readonly lineWidth = 440;
}
