import { BagEquipRender } from './BagEquipRender';

/** A thing that can be shown in the chat. */
export class ChatBagEquipRender extends BagEquipRender {
    protected override readonly shape = { scale: 0.86, count: { y: 31, width: 46 } };
}
