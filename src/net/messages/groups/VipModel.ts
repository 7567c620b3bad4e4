import { list, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const vipGroup = group({
    group: 28,
    in: {
        // vip changed
        28005: rec({ curExp: vint, curLevel: vint }),
        // vip
        28006: rec({ level: vint, exp: vint }),
        // vip store bought
        28007: list(vint),
        // free vip taken
        28008: list(vint),
    },
    out: {
        // clean red name: choice
        28069: [vint],
        // unused
        28070: [],
    },
});
export class VipModel extends messageModel(vipGroup) {}
