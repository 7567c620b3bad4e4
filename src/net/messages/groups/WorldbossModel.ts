/*
 * Describes group 209, which only receives: 209001 and 209002 share one layout, a list of ranks
 * followed by selfHurt. Since out is empty, messageModel adds no send method.
 */
import { list, long, opt, rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const worldbossGroup = group({
    group: 209,
    in: {
        // damage ranks
        209001: rec({
            playerRankList: list(opt(rec({ roleName: string, totalHurt: long, rank: vint, rId: long }))),
            selfHurt: long,
        }),
        // final damage ranks
        209002: rec({
            playerRankList: list(opt(rec({ roleName: string, totalHurt: long, rank: vint, rId: long }))),
            selfHurt: long,
        }),
    },
    out: {},
});
export class WorldbossModel extends messageModel(worldbossGroup) {}
