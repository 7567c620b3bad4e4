/*
 * Declares group 43 as receive-only: an announcement arrives as a type with text, a restart notice
 * as a bare string.
 */
import { rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const backGroup = group({
    group: 43,
    in: {
        // server announcement
        43023: rec({ type: vint, content: string }),
        // restart notice
        43106: string,
    },
    out: {},
});
export class BackModel extends messageModel(backGroup) {}
