import { bool, list, long, nothing, opt, rec, skipped, string, type Value, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';
import { bagItem } from '../records/BagItem';
import { platformBadge } from '../records/PlatformBadge';

// Assumed: the order and types of the fields.
const guildSummary = rec({
    unionId: long,
    unionName: string,
    zhenYing: vint,
    unionLevel: vint,
    leaderName: string,
    unionNum: vint,
    augmentCount: vint,
    enterLevel: vint,
    autoEnter: vint,
    applyState: vint,
    bean: opt(platformBadge),
    extraBean: opt(platformBadge),
});
export type GuildSummary = Value<typeof guildSummary>;

// Assumed: the order and types of the fields.
const guildMember = rec({
    id: long,
    memberName: string,
    memberLevel: vint,
    position: vint,
    career: vint,
    offlineTime: long,
});
export type GuildMember = Value<typeof guildMember>;

// Assumed: the order and types of the fields.
export const guildSetting = rec({ settingType: vint, value: vint, limitLevel: vint });
export type GuildSetting = Value<typeof guildSetting>;

// Assumed: the order and types of the fields.
const guildInfo = rec({
    unionInfo: opt(
        rec({
            unionId: long,
            unionName: string,
            unionLevel: vint,
            juyiExp: vint,
            announcement: string,
            leaderName: string,
            unionNum: vint,
        }),
    ),
    positionInfo: opt(rec({ master: vint, master2: vint, numberTree: vint, numberFour: vint })),
    leftCoinDonateCount: vint,
    leftItemDonateCount: vint,
    unionEventBean: list(
        opt(
            rec({
                recordTime: vint,
                announceId: vint,
                operate: string,
                target: string,
                oldPosition: vint,
                newPosition: vint,
                oldLevel: vint,
                newLevel: vint,
                removeExp: vint,
            }),
        ),
    ),
    contribution: long,
    contributionHistory: long,
    allianceId: long,
    memberInfo: list(opt(guildMember)),
    unionSetting: list(opt(guildSetting)),
});
export type GuildInfo = Value<typeof guildInfo>;

// Assumed: the order and types of the fields.
const assistCall = rec({
    recordId: long,
    seekerId: long,
    seekerName: string,
    mapId: vint,
    x: vint,
    y: vint,
    time: vint,
});
export type AssistCall = Value<typeof assistCall>;

const unionGroup = group({
    group: 23,
    in: {
        // guild list state (fields assumed)
        23002: list(opt(rec({ unionId: long, applyState: vint }))),
        // guild list (assumed)
        23003: rec({ unionInfo: list(opt(guildSummary)), type: vint }),
        // guild (assumed)
        23005: guildInfo,
        // applications (assumed)
        23012: list(opt(rec({ id: long, memberName: string, memberLevel: vint }))),
        // guild created (assumed)
        23013: long,
        // left guild (assumed)
        23015: nothing,
        // guild announcement (assumed)
        23016: string,
        // position changed (fields assumed)
        23017: rec({ id: long, position: vint }),
        // guild activity (fields assumed)
        23021: rec({ activePoint: vint, infos: list(opt(rec({ key: vint, value: vint }))) }),
        // guild setting (assumed)
        23024: guildSetting,
        // activity hint (assumed)
        23025: vint,
        // application hint (assumed)
        23026: vint,
        // guild bosses (fields assumed)
        23028: list(opt(rec({ monsterId: vint, state: vint, time: vint }))),
        // guild challenge (fields assumed)
        23030: rec({ challengeId: vint, state: vint, count: vint }),
        // next challenge (assumed)
        23031: vint,
        // challenge ranks (fields assumed)
        23033: list(opt(rec({ rank: vint, unionId: long, unionName: string, score: vint }))),
        // donations reset (assumed)
        23034: nothing,
        // red packet grabbed (assumed)
        23038: rec({ money: vint }),
        // red packets (assumed)
        23040: rec({
            todayCount: vint,
            todayMoney: vint,
            todayMoneyCount: vint,
            unionRedPackBeanList: list(
                opt(
                    rec({
                        redPackId: long,
                        name: string,
                        money: vint,
                        content: string,
                        sendTime: vint,
                        surplusRedPack: vint,
                        isGet: bool,
                        isNull: bool,
                    }),
                ),
            ),
            unionRedPackRecordBean: list(opt(rec({ robber: string, money: vint, robTime: vint }))),
        }),
        // rank rewards (fields assumed)
        23043: list(vint),
        // red packets changed (fields assumed)
        23047: vint,
        // summons (fields assumed)
        23052: rec({ rid: long, roleName: string, mapId: vint, x: vint, y: vint }),
        // invitation (fields assumed)
        23057: rec({ unionId: long, unionName: string, roleName: string }),
        // removed from guild (assumed)
        23060: nothing,
        // storage (fields assumed)
        23062: list(opt(bagItem)),
        // storage added (fields assumed)
        23064: list(opt(bagItem)),
        // storage removed (fields assumed)
        23066: list(opt(bagItem)),
        // storage changed (fields assumed)
        23068: list(opt(bagItem)),
        // storage log (fields assumed)
        23070: list(opt(rec({ time: vint, roleName: string, type: vint, itemId: vint, count: vint }))),
        // join cooldown (assumed)
        23071: vint,
        // guild boss (fields assumed)
        23074: rec({ monsterId: vint, hp: long, maxHp: long, state: vint }),
        // boss summoned (fields assumed)
        23076: rec({ monsterId: vint, mapId: vint }),
        // guild skills (fields assumed)
        23077: list(opt(rec({ id: vint, level: vint }))),
        // guild skill (fields assumed)
        23079: rec({ id: vint, level: vint }),
        // help calls (assumed)
        23087: list(opt(assistCall)),
        // help call state (fields assumed)
        23089: rec({ recordId: long, state: vint }),
        // help call (assumed)
        23091: rec({ type: vint, infos: opt(assistCall) }),
        // helpers (fields assumed)
        23109: list(opt(rec({ rid: long, roleName: string }))),
        // own help call (assumed)
        23110: opt(assistCall),
        // reserved
        23111: skipped,
        // reserved
        23113: skipped,
        // reserved
        23114: skipped,
        // guild map (fields assumed)
        23115: rec({ mapId: vint, state: vint, endTime: vint }),
        // reserved
        23117: skipped,
        // alliance requests (fields assumed)
        23122: list(opt(rec({ unionId: long, unionName: string, time: vint }))),
        // quiz food (fields assumed)
        23124: rec({ itemId: vint, count: vint }),
        // relations (assumed)
        23125: list(opt(rec({ unionId: long, type: vint, time: long }))),
        // cross server guilds (fields assumed)
        23127: list(opt(guildSummary)),
        // capacity extension (assumed)
        23129: vint,
        // guild experience (assumed)
        23131: rec({ juyiLevel: vint, juyiExp: vint }),
        // escort result (assumed)
        23132: rec({ escortUnionId: long, robEscortUnionId: long, cfgId: vint }),
        // escort (assumed)
        23134: rec({ escortUnionId: long, cfgId: vint, arrive: vint }),
        // donations (assumed)
        23137: list(opt(rec({ configId: vint, donateCount: vint }))),
    },
    out: {
        // apply: unionId (assumed)
        23001: [long],
        // create guild: name, always 1, autoAccept, levelLimit (assumed)
        23004: [string, vint, vint, vint],
        // change announcement: text (assumed)
        23006: [string],
        // filter guild list: filter (assumed)
        23008: [vint],
        // ask guild
        23010: [],
        // answer application: roleIds, answer (assumed)
        23018: [list(long), vint],
        // change post: roleId, position, -1 to send the member away (id assumed)
        23019: [long, vint],
        // change guild setting: settingType 1 admission, 2 who may call all members (value 2 assumed), value, levelLimit
        23023: [vint, vint, vint],
        // send red packet: kind, amount, wish, shares (assumed)
        23036: [vint, vint, string, vint],
        // grab red packet: redPackId (assumed)
        23037: [long],
        // ask red packets
        23039: [],
        // dissolve guild
        23059: [],
        // invite to the guild: roleId (id assumed)
        23056: [long],
        // enter guild map
        23072: [],
        // declare war (1) or offer an alliance (2): unionId, kind (id assumed)
        23121: [long, vint],
        // answer an offer of alliance: unionId, 1 agree, 0 refuse (id assumed)
        23123: [long, vint],
        // unused
        23128: [],
        // offer: count
        23130: [vint],
        // start escort: level
        23133: [vint],
        // ask escort
        23135: [],
        // ask donations
        23136: [],
        // donate: configId, count
        23138: [vint, vint],
    },
});
export class UnionModel extends messageModel(unionGroup) {}
