import { nothing, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const crossyijiGroup = group({
    group: 216,
    in: {
        // ruins tip
        216002: nothing,
        // stamina reward
        216005: vint,
    },
    out: {
        // enter ruins
        216001: [],
        // claim stamina
        216003: [],
        // ask stamina
        216004: [],
    },
});
export class CrossyijiModel extends messageModel(crossyijiGroup) {}
