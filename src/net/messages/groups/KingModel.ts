import { list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const kingGroup = group({
    group: 271,
    in: {
        // emperor heart
        271003: list(opt(rec({ type: vint, subType: vint, level: vint }))),
    },
    out: {
        // ask emperor heart
        271001: [],
        // raise emperor heart: type, subType
        271002: [vint, vint],
    },
});
export class KingModel extends messageModel(kingGroup) {}
