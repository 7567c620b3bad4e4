import { bool, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const slaveGroup = group({
    group: 86,
    in: {
        // summon state (assumed)
        86002: vint,
        // summon buff (assumed)
        86003: rec({ buffId: vint, endTime: vint }),
        // summon revival (assumed)
        86004: vint,
        // summon exists (assumed)
        86005: rec({ skillId: vint, exist: bool }),
    },
    out: {
        // order summon: order (assumed)
        86001: [vint],
    },
});
export class SlaveModel extends messageModel(slaveGroup) {}
