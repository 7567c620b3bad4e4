import { list, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const sectskillGroup = group({
    group: 246,
    in: {
        // sect skills
        246002: list(vint),
    },
    out: {
        // ask sect skills
        246001: [],
        // raise sect skill: group
        246003: [vint],
    },
});
export class SectskillModel extends messageModel(sectskillGroup) {}
