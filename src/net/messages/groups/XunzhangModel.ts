/*
 * Defines group 256: 256002 is a bare vint, and both requests, send1 and send3, go out without
 * arguments.
 */
import { vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const xunzhangGroup = group({
    group: 256,
    in: {
        // medal
        256002: vint,
    },
    out: {
        // ask medal
        256001: [],
        // raise medal
        256003: [],
    },
});
export class XunzhangModel extends messageModel(xunzhangGroup) {}
