import { vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const guanzhiGroup = group({
    group: 286,
    in: {
        // official rank
        286003: vint,
    },
    out: {
        // ask official rank
        286001: [],
        // raise official rank
        286002: [],
    },
});
export class GuanzhiModel extends messageModel(guanzhiGroup) {}
