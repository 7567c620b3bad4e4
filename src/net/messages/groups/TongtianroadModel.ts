import { rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const tongtianroadGroup = group({
    group: 235,
    in: {
        // heaven road
        235004: rec({ configId: vint, yestConfigId: vint, receive: vint }),
        // stage result
        235005: rec({ configId: vint, success: vint }),
    },
    out: {
        // ask heaven road
        235001: [],
        // challenge stage
        235002: [],
        // claim daily reward
        235003: [],
    },
});
export class TongtianroadModel extends messageModel(tongtianroadGroup) {}
