/*
 * Declares message group 291: two requests without fields ask for and raise the faction, and
 * 291004 brings its type and level.
 */
import { rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const mojinGroup = group({
    group: 291,
    in: {
        // faction
        291004: rec({ type: vint, level: vint }),
    },
    out: {
        // ask faction
        291001: [],
        // unused: first, second
        291002: [vint, vint],
        // raise faction
        291003: [],
    },
});
export class MojinModel extends messageModel(mojinGroup) {}
