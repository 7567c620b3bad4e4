import { vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const cheatcheckGroup = group({
    group: 85,
    in: {
        // sanction end (assumed)
        85003: vint,
    },
    out: {
        // ask sanction
        85002: [],
        // decline buy out
        85004: [],
    },
});
export class CheatcheckModel extends messageModel(cheatcheckGroup) {}
