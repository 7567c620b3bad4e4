/*
 * Declares message group 89, whose incoming aura tier is a bare number and not a record.
 */
import { vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const shenbingGroup = group({
    group: 89,
    in: {
        // aura tier
        89011: vint,
    },
    out: {
        // unused: value
        89010: [vint],
    },
});
export class ShenbingModel extends messageModel(shenbingGroup) {}
