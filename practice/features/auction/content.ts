import { content } from '../../../content/feature';
import { NPC } from '../../../content/tables/npcIds';

/** The auction house opens from the storekeeper, and by its button. */
export default content(() => ({
    opens: { 591: { 0: 4 }, 615: { 0: 4 }, 619: { 0: 4 }, 645: { 0: 4 } },
    services: { [NPC.storekeeper]: { 拍卖行: '1#591', 黑市: '1#1470' } },
}));
