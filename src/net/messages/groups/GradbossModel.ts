import { list, long, opt, rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const gradbossGroup = group({
    group: 157, // assumed for the requests
    in: {
        // damage ranks (assumed)
        157002: rec({
            unionRankList: list(opt(rec({ rank: vint, unionId: long, unionName: string, totalHurt: long }))),
            playerRankList: list(opt(rec({ rank: vint, rId: long, roleName: string, totalHurt: long }))),
        }),
        // event result (fields assumed)
        157005: rec({
            unionRankList: list(opt(rec({ rank: vint, unionId: long, unionName: string, totalHurt: long }))),
            playerRankList: list(opt(rec({ rank: vint, rId: long, roleName: string, totalHurt: long }))),
        }),
        // record of the guild lord (fields assumed)
        157006: vint,
        // boss stages (assumed)
        157008: rec({ continueTime: long, boss1dieTime: long, boss2dieTime: long, boss3dieTime: long }),
    },
    out: {
        // enter guild boss
        157001: [],
    },
});
export class GradbossModel extends messageModel(gradbossGroup) {}
