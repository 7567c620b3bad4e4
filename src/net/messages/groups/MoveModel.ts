import { vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const moveGroup = group({
    group: 68, // assumed for the requests
    in: {},
    out: {
        // walk: x, y, sequence (assumed)
        68001: [vint, vint, vint],
        // run: x, y, sequence (assumed)
        68002: [vint, vint, vint],
    },
});
export class MoveModel extends messageModel(moveGroup) {}
