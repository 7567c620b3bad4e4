/*
 * Defines group 274. 274004 carries seven numbers, and 274005 brings two rank lists in one
 * message, the first by rid with killPlayerCount, the second by unionId with score. Entries of
 * both lists are optional, so a user of them must expect gaps. send1 carries nothing and send3 one
 * configId.
 */
import { list, long, opt, rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const zhenyingluandouGroup = group({
    group: 274,
    in: {
        // melee rewards
        274002: list(vint),
        // melee state
        274004: rec({
            taskDestoryFlag: vint,
            taskKillMonster: vint,
            taskKillPlayer: vint,
            UnionScore: vint,
            myKillPlayer: vint,
            myZhenYingKillPlayer: vint,
            theyZhenYingKillPlayer: vint,
        }),
        // melee ranks
        274005: rec({
            killPlayerRank: list(opt(rec({ rank: vint, rid: long, name: string, killPlayerCount: vint }))),
            unionScoreRank: list(opt(rec({ rank: vint, unionId: long, name: string, score: vint }))),
        }),
        // unused
        274006: vint,
    },
    out: {
        // join melee
        274001: [],
        // claim melee reward: configId
        274003: [vint],
    },
});
export class ZhenyingluandouModel extends messageModel(zhenyingluandouGroup) {}
