import { vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const fenghaoGroup = group({
    group: 202,
    in: {
        // title rank
        202002: vint,
        // title rank raised
        202004: vint,
    },
    out: {
        // raise title rank: always 1
        202003: [vint],
    },
});
export class FenghaoModel extends messageModel(fenghaoGroup) {}
