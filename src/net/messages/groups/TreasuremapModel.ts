import { list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const treasuremapGroup = group({
    group: 106,
    in: {
        // dig place
        106002: rec({ deliverId: vint, x: vint, y: vint }),
        // dig reward
        106003: list(opt(rec({ itemId: vint, count: vint }))),
        // map count
        106004: vint,
        // map store
        106007: rec({ randomCfgId: list(vint), buyItem: list(vint) }),
    },
    out: {
        // buy map item: configId
        106005: [vint],
        // ask map store
        106006: [],
    },
});
export class TreasuremapModel extends messageModel(treasuremapGroup) {}
