import { list, long, nothing, opt, rec, string, type Value, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

// Assumed: the order and types of the fields.
const nestTeam = rec({
    teamId: long,
    leaderId: long,
    duplicateId: vint,
    membersInfo: list(opt(rec({ id: long, name: string, level: vint, career: vint }))),
});
export type NestTeam = Value<typeof nestTeam>;

const rewards = list(opt(rec({ uid: long, cfgId: vint, roleName: string })));

const nestGroup = group({
    group: 83,
    in: {
        // kill list (assumed)
        83002: rec({ duplicateId: list(vint), currentScore: vint, rewardScore: list(string) }),
        // teams (fields assumed)
        83004: list(opt(nestTeam)),
        // team (assumed)
        83006: nestTeam,
        // team gone (assumed)
        83012: nothing,
        // team closed (assumed)
        83015: nothing,
        // run over (assumed)
        83016: rewards,
        // progress (assumed)
        83017: rec({ wave: vint, totalWave: vint, totalCount: vint, killCount: vint }),
        // card rewards (assumed)
        83018: rewards,
    },
    out: {},
});
export class NestModel extends messageModel(nestGroup) {}
