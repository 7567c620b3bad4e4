/*
 * Describes group 252: requests to enter, claim a reward or ask for the current state, and
 * incoming messages with the player's own progress and two rankings.
 */
import { list, long, opt, rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

/**
 * Both rankings share one entry shape, whose score is a long, while the player's own jiFen and
 * killCount are vints.
 */
const diyuzhiluGroup = group({
    group: 252,
    in: {
        // hell road
        252004: rec({ jiFen: vint, killCount: vint, reward: list(vint) }),
        // hell road ranks
        252006: rec({
            jiFenRank: list(opt(rec({ ranking: vint, uid: long, name: string, score: long }))),
            killRank: list(opt(rec({ ranking: vint, uid: long, name: string, score: long }))),
        }),
    },
    out: {
        // enter hell road
        252001: [],
        // claim reward: configId
        252002: [vint],
        // ask hell road
        252003: [],
    },
});
export class DiyuzhiluModel extends messageModel(diyuzhiluGroup) {}
