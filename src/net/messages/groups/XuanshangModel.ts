/*
 * Defines group 108, in which a type number links requests and answers: send2, send3 and send8
 * pass it, and 108001, 108004, 108007 and 108012 bring it back with their data. 108005 goes by
 * mapId and monsterId instead.
 */
import { bool, list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

/**
 * A send method is named by its id less the group times 1000: 108008 - 108000 = 8 gives send8,
 * which takes a vint and then a bool.
 */
const xuanshangGroup = group({
    group: 108,
    in: {
        // bounties
        108001: list(
            opt(
                rec({
                    type: vint,
                    killInfoList: list(vint),
                    hasDraw: bool,
                    killCount: list(opt(rec({ key: vint, value: vint }))),
                }),
            ),
        ),
        // monster counts
        108004: rec({
            countList: list(opt(rec({ mapId: vint, count: vint, sumCount: vint, isAlive: vint }))),
            type: vint,
        }),
        // revive times
        108005: list(opt(rec({ mapId: vint, bossInfo: list(opt(rec({ monsterId: vint, reliveTime: vint }))) }))),
        // type counts
        108007: list(opt(rec({ totalCount: vint, liveCount: vint, type: vint }))),
        // pinned types
        108009: list(vint),
        // counts by monster
        108012: rec({ countList: list(opt(rec({ mapId: vint, monsterId: vint, count: vint }))), type: vint }),
    },
    out: {
        // claim bounty: type
        108002: [vint],
        // ask monster counts: type
        108003: [vint],
        // ask type counts
        108006: [],
        // pin type: type, pinned
        108008: [vint, bool],
    },
});
export class XuanshangModel extends messageModel(xuanshangGroup) {}
