import { rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const firechinesedragonGroup = group({
    group: 208,
    in: {
        // floor boss died
        208003: rec({ duplicateId: vint, rewardState: vint }),
    },
    out: {
        // next floor
        208001: [],
        // claim floor reward: duplicateId
        208002: [vint],
    },
});
export class FirechinesedragonModel extends messageModel(firechinesedragonGroup) {}
