import { vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const cureGroup = group({
    group: 110, // assumed for the requests
    in: {
        // cooldown (assumed)
        110003: vint,
        // cure count (assumed)
        110004: vint,
    },
    out: {
        // ask cure
        110001: [],
        // cure: choice (assumed)
        110002: [vint],
    },
});
export class CureModel extends messageModel(cureGroup) {}
