import { list, long, opt, rec, skipped, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const duplicateGroup = group({
    group: 71,
    in: {
        // instance (assumed)
        71001: rec({ cfgId: vint, dupstate: vint, createTime: vint, endTime: vint }),
        // reserved
        71005: skipped,
        // reserved
        71006: skipped,
        // reserved
        71009: skipped,
        // reserved
        71010: skipped,
        // reserved
        71012: skipped,
        // reserved
        71013: skipped,
        // reserved
        71014: skipped,
        // reserved
        71015: skipped,
        // reserved
        71016: skipped,
        // reserved
        71018: skipped,
        // reserved
        71019: skipped,
        // reserved
        71020: skipped,
        // reserved
        71021: skipped,
        // reserved
        71023: skipped,
        // reserved
        71026: skipped,
        // reserved
        71028: skipped,
        // reserved
        71030: skipped,
        // reserved
        71031: skipped,
        // reserved
        71038: skipped,
        // reserved
        71039: skipped,
        // instance counts (assumed)
        71043: list(opt(rec({ duplicateId: vint, count: vint }))),
        // instance count (assumed)
        71045: rec({ duplicateId: vint, count: vint }),
        // reserved
        71046: skipped,
        // waiting welfare (assumed)
        71050: vint,
        // morale boosts (assumed)
        71051: rec({ guwuTimes: vint, myGoldTimes: vint, myDiamondCount: vint }),
        // maze boss (assumed)
        71053: vint,
        // wave (assumed)
        71056: rec({ monsterTimes: vint, monsterCount: vint }),
        // wine tables (assumed)
        71057: list(string),
        // treasure book (assumed)
        71059: rec({
            bookItemid: vint,
            bookDugIndexs: list(vint),
            bookReward: list(opt(rec({ itemId: list(vint), count: list(vint) }))),
        }),
        // instance boss, 1 killed (assumed)
        71060: vint,
        // reserved
        71061: skipped,
        // fire monkey (assumed)
        71064: rec({ wave: vint, nextWaveTime: vint, buffOwner: long, skillOwner: string }),
        // reserved
        71065: skipped,
        // reserved
        71066: skipped,
        // abyss ranks (assumed)
        71071: rec({ ranks: list(opt(rec({ rank: vint, name: string, hurt: long }))) }),
        // abyss elite wave (assumed)
        71076: rec({ result: vint, endTime: vint }),
        // reserved
        71078: skipped,
        // reserved
        71080: skipped,
        // abyss runs (assumed)
        71082: list(opt(rec({ time: long, roleName: string, groupTeamName: list(string) }))),
    },
    out: {
        // enter instance: duplicateId (assumed)
        71002: [vint],
        // leave instance
        71003: [],
        // ask instance count: duplicateId (assumed)
        71044: [vint],
        // buy strength: 1 for gold, 2 for diamonds (assumed)
        71052: [vint],
        // chase fire monkey
        71063: [],
        // enter abyss: entry
        71077: [vint],
        // card turned
        71079: [],
        // ask abyss runs
        71081: [],
    },
});
export class DuplicateModel extends messageModel(duplicateGroup) {}
