import { list, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const linggentianmingGroup = group({
    group: 233,
    in: {
        // destinies
        233011: rec({ LingGenTianMingCidList: list(vint), goalsCidList: list(vint) }),
        // destiny activated
        233012: vint,
        // destiny title taken
        233013: vint,
    },
    out: {
        // ask destinies
        233001: [],
        // activate destiny: id
        233002: [vint],
        // claim destiny title: area
        233003: [vint],
    },
});
export class LinggentianmingModel extends messageModel(linggentianmingGroup) {}
