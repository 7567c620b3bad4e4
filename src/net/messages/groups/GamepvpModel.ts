import { list, long, nothing, opt, rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const gamepvpGroup = group({
    group: 126,
    in: {
        // match state (assumed)
        126002: rec({ matchType: vint, matchState: vint }),
        // match panel (assumed)
        126005: rec({ matchType: vint, matchState: vint, leftCount: vint, leftBuyCount: vint }),
        // contributions (assumed)
        126007: list(opt(rec({ roleId: long, contribution: vint, camp: vint }))),
        // scores (assumed)
        126008: rec({ selfScore: vint, enemyScore: vint }),
        // final ranking (assumed)
        126009: rec({
            rankList: list(opt(rec({ roleId: long, contribution: vint, camp: vint }))),
            enemyScore: vint,
            selfScore: vint,
        }),
        // battlefield open (assumed)
        126010: vint,
        // ladder result (assumed)
        126016: rec({
            winCamp: vint,
            winKillCount: vint,
            loseKillCount: vint,
            rankList: list(
                opt(rec({ roleId: long, roleName: string, camp: vint, job: vint, sex: vint, killCount: vint })),
            ),
        }),
        // ladder counts (assumed)
        126018: rec({
            leftCount: vint,
            leftBuyCount: vint,
            matchState: vint,
            recoverTime: vint,
            recHis: list(vint),
            todayWinCount: vint,
            playerBean: opt(
                rec({
                    dan: vint,
                    stars: vint,
                    rank: vint,
                    winCount: vint,
                    totalCount: vint,
                    roleName: string,
                    job: vint,
                    sex: vint,
                }),
            ),
        }),
        // battle buffs (assumed)
        126020: list(opt(rec({ rid: long, buffId: vint, endTime: vint }))),
        // ladder fight (assumed)
        126021: rec({
            duplicateInfoBean: list(
                opt(
                    rec({
                        rid: long,
                        roleName: string,
                        camp: vint,
                        team: vint,
                        KillCount: vint,
                        exist: vint,
                        reliveCount: vint,
                    }),
                ),
            ),
            qiZhiRid: long,
        }),
        // matched players (assumed)
        126022: list(opt(rec({ playerId: long, camp: vint, dan: vint, job: vint, sex: vint }))),
        // ladder (assumed)
        126025: rec({
            selfRank: vint,
            selfDan: vint,
            selfStar: vint,
            rankBean: list(opt(rec({ rank: vint, dan: vint, star: vint, roleName: string }))),
        }),
        // five teams (assumed)
        126027: rec({
            PvpTeamBean: list(
                opt(
                    rec({
                        teamId: vint,
                        leaderId: long,
                        duplicateId: vint,
                        index: vint,
                        roleCount: vint,
                        leaderName: string,
                    }),
                ),
            ),
        }),
        // five team (assumed)
        126032: rec({
            teamId: vint,
            leaderId: long,
            duplicateId: vint,
            index: vint,
            roleCount: vint,
            teamRoleBean: list(opt(rec({ id: long, nickName: string, rein: vint, level: vint, job: vint }))),
        }),
        // left five team (assumed)
        126033: nothing,
        // own camp (assumed)
        126037: vint,
        // skill offers (assumed)
        126038: rec({
            panelInfo: list(opt(rec({ rId: long, roleName: string, camp: vint, cfgId: list(vint), select: vint }))),
        }),
        // random skill (assumed)
        126040: vint,
        // ladder history (assumed)
        126042: list(opt(rec({ time: vint, teamA: list(string), teamB: list(string), result: vint, score: vint }))),
        // five achievements (assumed)
        126045: rec({ level: vint, count: vint, receiveRec: list(vint) }),
    },
    out: {
        // match: matchType (assumed)
        126001: [vint],
        // cancel match
        126003: [],
        // ask match panel: matchType
        126004: [vint],
        // buy challenge: matchType
        126006: [vint],
        // ask ladder counts
        126017: [],
        // ask ladder: always 1 (assumed)
        126024: [vint],
        // ask five teams: matchType (assumed)
        126026: [vint],
        // quit as leader: teamId (assumed)
        126028: [vint],
        // join five team: teamId (fields assumed)
        126029: [vint],
        // leave five team (fields assumed)
        126030: [],
        // remove member: memberId (assumed)
        126031: [long],
        // create five team: matchType (assumed)
        126034: [vint],
        // choose skill: cfgId, choice (assumed)
        126039: [vint, vint],
        // ask ladder history
        126041: [],
        // claim win reward: number
        126043: [vint],
        // ask ladder state
        126044: [],
        // claim five achievement: level
        126046: [vint],
    },
});
export class GamepvpModel extends messageModel(gamepvpGroup) {}
