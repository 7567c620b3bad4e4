import { list, long, opt, rec, string, type Value, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

// Assumed: the order and types of the fields.
const playerCard = rec({ rid: long, name: string, level: vint, career: vint, sex: vint, unionName: string });
export type PlayerCard = Value<typeof playerCard>;

// Assumed: the order and types of the fields.
const teamBean = rec({ groupId: long, leaderId: long, members: list(opt(playerCard)) });
export type TeamBean = Value<typeof teamBean>;

const groupGroup = group({
    group: 101,
    in: {
        // team (assumed)
        101008: rec({ groupBean: opt(teamBean) }),
        // applications (assumed)
        101011: list(opt(rec({ basicPlayerBean: opt(playerCard) }))),
        // nearby teams (fields assumed)
        101013: list(opt(teamBean)),
        // invitations (assumed)
        101016: list(opt(rec({ playerName: string, groupId: long }))),
        // nearby players (fields assumed)
        101018: list(opt(playerCard)),
        // friends to invite (fields assumed)
        101020: list(opt(playerCard)),
        // guild to invite (fields assumed)
        101022: list(opt(playerCard)),
        // player team (fields assumed)
        101024: rec({ rid: long, groupId: long }),
        // member positions (fields assumed)
        101026: list(opt(rec({ rid: long, name: string, mapId: vint, x: vint, y: vint }))),
    },
    out: {
        // ask team
        101001: [],
        // create team
        101004: [],
        // leave team: groupId (assumed)
        101006: [long],
        // accept application: always 1, roleId (assumed)
        101007: [vint, long],
        // apply to team: groupId (assumed)
        101010: [long],
        // ask nearby teams
        101012: [],
        // ask who can be invited: players nearby, friends, members of the guild (id assumed)
        101017: [],
        101019: [],
        101021: [],
        // invite: roleId (assumed)
        101014: [long],
        // answer invitation: answer, groupId (assumed)
        101015: [vint, long],
    },
});
export class GroupModel extends messageModel(groupGroup) {}
