import { list, nothing, opt, rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const bossGroup = group({
    group: 30,
    in: {
        // drop counts
        30003: list(opt(rec({ group: vint, count: vint }))),
        // drop count
        30004: opt(rec({ group: vint, count: vint })),
        // extra drop counts
        30005: list(opt(rec({ group: vint, count: vint }))),
        // extra drop count
        30006: opt(rec({ group: vint, count: vint })),
        // ownership counts
        30016: rec({
            beans: list(opt(rec({ affiliationCount: vint, monsterType: vint }))),
            buyBeans: list(opt(rec({ bugAffiliationCount: vint, monsterType: vint }))),
        }),
        // unused
        30020: nothing,
        // assist counts
        30022: list(string),
    },
    out: {
        // unused: value
        30001: [vint],
        // buy ownership: monsterType
        30017: [vint],
        // ask ownership counts
        30018: [],
        // ask assist counts
        30021: [],
    },
});
export class BossModel extends messageModel(bossGroup) {}
