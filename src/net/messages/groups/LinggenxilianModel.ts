import { list, opt, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';
import { lingGenXiLianBean } from '../records/LingGenXiLianBean';

const linggenxilianGroup = group({
    group: 223,
    in: {
        // root lines
        223003: lingGenXiLianBean,
        // all root lines
        223005: list(opt(lingGenXiLianBean)),
    },
    out: {
        // refine root: position, kind, lockedLines
        223001: [vint, vint, list(vint)],
        // take new lines: position
        223002: [vint],
        // ask root lines
        223004: [],
        // unused: value
        223006: [vint],
    },
});
export class LinggenxilianModel extends messageModel(linggenxilianGroup) {}
