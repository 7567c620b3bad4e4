import { list, long, nothing, opt, rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const userGroup = group({
    group: 1,
    in: {
        // role list (assumed)
        1002: rec({
            randomRoleName: string,
            uid1: long,
            roleName1: string,
            level1: vint,
            sex1: vint,
            career1: vint,
            uid2: long,
            roleName2: string,
            level2: vint,
            sex2: vint,
            career2: vint,
            lastLoginUid: long,
        }),
        // random role name (assumed)
        1005: string,
        // enter game (assumed)
        1006: rec({ uid: long, uidStr: string, createClient: vint, serverTime: long }),
        // heartbeat (assumed)
        1010: long,
        // version error (assumed)
        1011: string,
        // role renamed (assumed)
        1013: string,
        // desktop reward state (assumed)
        1014: vint,
        // favourite reward state (assumed)
        1016: vint,
        // role created (assumed)
        1018: rec({ uid: long, roleName: string, sex: vint, level: vint, career: vint }),
        // phone reward state (assumed)
        1021: vint,
        // invite code (assumed)
        1025: string,
        // code refused (assumed)
        1026: vint,
        // show invite button (assumed)
        1027: vint,
        // enter accepted (assumed)
        1029: nothing,
        // need invite code (assumed)
        1033: vint,
        // random guild name (assumed)
        1103: string,
    },
    out: {
        // login: loginName, serverId, platform, client, always empty, userIp, middleVersion, channel, subChannel, isAdult, token (assumed)
        1001: [string, vint, vint, vint, string, string, vint, string, string, vint, string],
        // create role: name, sex, career (assumed)
        1003: [string, vint, vint],
        // ask random name: sex (assumed)
        1004: [vint],
        // back to role list
        1007: [],
        // enter game
        1008: [],
        // heartbeat
        1009: [],
        // open web page
        1017: [],
        // claim phone reward
        1020: [],
        // ask invite code
        1024: [],
        // try enter game: uid (assumed)
        1028: [long],
        // create role with code: name, sex, career, inviteCode
        1034: [string, vint, vint, string],
        // ask random guild name
        1102: [],
        // special report: key, time
        1105: [string, string],
        // login params: params, always empty
        1106: [list(opt(rec({ key: string, value: string }))), string],
    },
});
export class UserModel extends messageModel(userGroup) {}
