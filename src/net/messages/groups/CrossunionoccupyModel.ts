/*
 * Describes group 218: incoming union and personal rankings with the player's own scores, incoming
 * stronghold holders, and outgoing requests to claim a reward or report a capture.
 */
import { list, long, opt, rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

/**
 * Outgoing values are positional: 218003 takes npcId as a string, then unionId as a long, then
 * started as a vint.
 */
const crossunionoccupyGroup = group({
    group: 218,
    in: {
        // occupation ranks
        218002: rec({
            unionBean: list(opt(rec({ unionName: string, score: vint, rank: vint, sid: vint }))),
            personBean: list(opt(rec({ roleName: string, score: vint, rank: vint, sid: vint }))),
            selfScore: vint,
            selfUnionScore: vint,
            hasReward: list(vint),
        }),
        // strongholds
        218004: rec({ npcunionName: list(string), rid: long }),
    },
    out: {
        // claim reward: configId
        218001: [vint],
        // capture: npcId, unionId, started
        218003: [string, long, vint],
    },
});
export class CrossunionoccupyModel extends messageModel(crossunionoccupyGroup) {}
