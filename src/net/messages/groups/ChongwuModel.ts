import { vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const chongwuGroup = group({
    group: 239,
    in: {
        // companion
        239001: vint,
    },
    out: {
        // raise companion
        239002: [],
        // choose companion: configId
        239003: [vint],
        // change companion: configId
        239004: [vint],
        // ask companion
        239005: [],
    },
});
export class ChongwuModel extends messageModel(chongwuGroup) {}
