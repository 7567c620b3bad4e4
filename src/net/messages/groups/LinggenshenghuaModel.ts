/*
 * Declares group 236, which reports sublimation and feeds it. In 236002 the outer level is a list,
 * while level inside an entry is a number. 236003 sends several lids for one position at once.
 */
import { list, long, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const linggenshenghuaGroup = group({
    group: 236,
    in: {
        // sublimation
        236002: rec({ level: list(opt(rec({ type: vint, level: vint, exp: vint }))), useCount: vint }),
    },
    out: {
        // ask sublimation
        236001: [],
        // feed: lids, position
        236003: [list(long), vint],
    },
});
export class LinggenshenghuaModel extends messageModel(linggenshenghuaGroup) {}
