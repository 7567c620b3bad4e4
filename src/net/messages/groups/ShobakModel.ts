/*
 * Declares the siege messages of group 40 and builds the model class from them. Incoming layouts
 * range from a bare vint or a list of strings to records that hold several lists, and the role
 * record is declared apart because one message uses it three times. The group lists what can
 * arrive and what can be sent, but nothing in it ties an answer to its request.
 */
import { list, long, opt, rec, string, type Value, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

/**
 * Fills the three podium places of 40004, where `opt` lets a place be without a role. The role id
 * is a `long`, as in the other records of this group, while the fashion and equipment fields are
 * vints.
 */
const shobakRoleBean = rec({
    rid: long,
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
    douLiFashionId: vint,
});
/**
 * Derived from the codec, so the static type follows the field list above and needs no edit of its
 * own.
 */
export type ShobakRoleBean = Value<typeof shobakRoleBean>;

/**
 * Time fields differ in width: in 40004 `nextStartTime` is a vint but `rewardDealLineTime` a long,
 * as is `deadTime` in 40018, so giving them one type would change the layouts. The reward rows of
 * 40004 and 40018 have the same two fields but are declared separately; a change to one does not
 * reach the other.
 */
const shobakGroup = group({
    group: 40,
    in: {
        // siege ranks
        40002: rec({
            rankInfos: list(
                opt(rec({ rank: vint, unionName: string, leaderName: string, personalName: string, score: vint })),
            ),
            type: vint,
            shoBakUnion: string,
        }),
        // siege podium
        40004: rec({
            state: vint,
            leaderBean: opt(shobakRoleBean),
            secondBean: opt(shobakRoleBean),
            thirdBean: opt(shobakRoleBean),
            nextStartTime: vint,
            rewardDealLineTime: long,
            rewardState: list(opt(rec({ itemId: vint, state: vint }))),
            fiveState: vint,
            count: vint,
        }),
        // running ranks
        40006: rec({
            unionInfos: list(opt(rec({ rank: vint, unionName: string, score: vint }))),
            personInfos: list(
                opt(
                    rec({
                        rid: long,
                        level: vint,
                        unionLevel: vint,
                        rank: vint,
                        roleName: string,
                        score: vint,
                        career: vint,
                    }),
                ),
            ),
            systemScoreInfos: list(opt(rec({ rid: long, rank: vint, roleName: string, score: vint }))),
        }),
        // siege score
        40007: rec({ hasReward: list(vint), personScore: vint }),
        // warlord guild
        40009: rec({ unionId: long, unionName: string, openPalace: vint }),
        // siege cooldown
        40010: vint,
        // enemies
        40012: list(opt(rec({ rid: long, name: string, career: vint, sex: vint, x: vint, y: vint, unionId: long }))),
        // siege history
        40016: list(string),
        // siege rewards
        40018: rec({
            type: vint,
            roleId: long,
            rewardState: list(opt(rec({ itemId: vint, state: vint }))),
            deadTime: long,
        }),
    },
    out: {
        // ask siege
        40003: [],
        // claim siege reward: configId
        40008: [vint],
        // enter palace: target
        40014: [vint],
        // ask siege history
        40015: [],
        // give siege reward: memberId, unionId, reward, type
        40017: [long, long, vint, vint],
        // ask siege rewards
        40019: [],
    },
});
export class ShobakModel extends messageModel(shobakGroup) {}
