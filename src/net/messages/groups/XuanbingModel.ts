/*
 * Defines group 265, whose one incoming message is a bare vint and not a record; send1 and send2
 * carry nothing.
 */
import { vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const xuanbingGroup = group({
    group: 265,
    in: {
        // mystic weapon
        265003: vint,
    },
    out: {
        // ask mystic weapon
        265001: [],
        // unused
        265002: [],
    },
});
export class XuanbingModel extends messageModel(xuanbingGroup) {}
