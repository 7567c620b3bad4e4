/*
 * Describes the messages of group 146, which report on a siege, and binds them to a model class.
 * The one outgoing request, 146005, carries no values. Incoming messages bring the siege map with
 * personal ranks and the player's own score, the defending union, the leaders with their outfits,
 * and a bare number for a call for help.
 */
import { list, long, opt, rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

/**
 * Message ids are the group number times 1000 plus an index, so 146 * 1000 + 2 gives 146002.
 * Entries of personScoreRank and leaderBean are wrapped in opt, so readers must allow for an
 * absent one.
 */
const crossShabakeGroup = group({
    group: 146,
    in: {
        // siege map
        146002: rec({
            sid: vint,
            unionName: string,
            personScoreRank: list(opt(rec({ roleName: string, rid: long, count: vint, rank: vint, sid: vint }))),
            selfScore: vint,
            killCount: vint,
            hasReward: list(vint),
            flagTime: long,
            bossTime: long,
            boss: vint,
        }),
        // defenders
        146003: rec({ sid: vint, unionId: long, unionName: string, openPalace: vint }),
        // siege leaders
        146004: rec({
            state: vint,
            leaderBean: list(
                opt(
                    rec({
                        rid: long,
                        position: vint,
                        windId: vint,
                        sex: vint,
                        career: vint,
                        name: string,
                        unionName: string,
                        fashionTitle: vint,
                        fashionCloth: vint,
                        fashionWeapon: vint,
                        fashionWing: vint,
                        cloth: vint,
                        weapon: vint,
                        douLi: vint,
                        dunPai: vint,
                        head: vint,
                        veil: vint,
                        sid: vint,
                        douLiFashionId: vint,
                    }),
                ),
            ),
        }),
        // call for help
        146006: vint,
    },
    out: {
        // ask siege
        146005: [],
    },
});
export class CrossShabakeModel extends messageModel(crossShabakeGroup) {}
