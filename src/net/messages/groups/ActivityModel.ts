import { bool, list, long, nothing, opt, rec, string, type Value, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';
import { itemCountBean } from '../records/ItemCountBean';

// Assumed: the order and types of the fields.
const activityGoalBean = rec({
    goal: vint,
    goalType: vint,
    rewardState: vint,
    rewardState2: vint,
    leftCount: vint,
    now: vint,
    total: vint,
});
export type ActivityGoalBean = Value<typeof activityGoalBean>;

// Assumed: the order and types of the fields.
const rankFigureBean = rec({
    sex: vint,
    weapon: vint,
    cloth: vint,
    wing: vint,
    fashionCloth: vint,
    fashionWeapon: vint,
    douLiFashionId: vint,
});
export type RankFigureBean = Value<typeof rankFigureBean>;

// Assumed: the order and types of the fields.
const firstDropBean = rec({ recycleCfgId: vint, times: vint, status: vint, playNames: list(string) });

const activityGroup = group({
    group: 4,
    in: {
        // goal changed (assumed)
        4002: rec({
            group: vint,
            activityId: vint,
            goal: vint,
            type: vint,
            leftCount: vint,
            state: vint,
            state2: vint,
        }),
        // group state (assumed)
        4004: rec({
            groupId: vint,
            activities: list(opt(rec({ activityId: vint, goalBean: list(opt(activityGoalBean)) }))),
        }),
        // rankings (assumed)
        4005: rec({
            groupId: vint,
            rankInfoBeanList: list(
                opt(
                    rec({
                        activityId: vint,
                        rankInfoList: list(
                            opt(rec({ rank: vint, roleName: string, rid: long, param: long, rein: vint })),
                        ),
                        firstRoleBean: opt(rankFigureBean),
                        secondRoleBean: opt(rankFigureBean),
                        thirdRoleBean: opt(rankFigureBean),
                    }),
                ),
            ),
            selfData: vint,
        }),
        // weekly recharge (assumed)
        4006: rec({ activityId: vint, totalNum: vint }),
        // final reward (assumed)
        4008: rec({ activityId: vint, state: vint }),
        // goal progress (assumed)
        4012: rec({
            group: vint,
            activityId: vint,
            goal: vint,
            type: vint,
            now: vint,
            state: vint,
            state2: vint,
            total: vint,
        }),
        // daily rebate days (fields assumed)
        4013: rec({ activityId: vint, days: vint }),
        // taken and ignored (assumed)
        4014: nothing,
        // activity row changed (fields assumed)
        4015: list(opt(rec({ activityId: vint, column: string, value: string }))),
        // luck treasure (assumed)
        4016: nothing,
        // hunt gifts (assumed)
        4017: rec({ activityId: vint, num: vint }),
        // currency spent (assumed)
        4018: rec({ activityId: vint, num: vint }),
        // login days (assumed)
        4019: rec({ activityId: vint, num: vint }),
        // merged boss points (fields assumed)
        4020: rec({ activityId: vint, jiFen: vint }),
        // boss kills (fields assumed)
        4021: rec({ groupId: vint, kills: list(opt(rec({ activityId: vint, count: vint }))) }),
        // own rank value (assumed)
        4028: rec({ activityId: vint, rankParam: vint }),
        // dial state (assumed)
        4029: rec({ activityId: vint, wheelNum: vint }),
        // ask group again (assumed)
        4033: nothing,
        // seven day goals (fields assumed)
        4034: list(opt(rec({ day: vint, key: vint, goalBean: list(opt(activityGoalBean)) }))),
        // delayed (fields assumed)
        4036: rec({ activityId: vint }),
        // condition activities (assumed)
        4037: list(opt(rec({ activityId: vint, beginTime: vint, endTime: vint }))),
        // lucky dial reward (fields assumed)
        4039: rec({ activityId: vint, rewardIndex: vint }),
        // siege guild (fields assumed)
        4041: rec({ unionId: long, unionName: string, leaderName: string }),
        // paid fund (fields assumed)
        4050: rec({ activityId: vint, state: vint, rewardList: list(vint) }),
        // hand in counts (assumed)
        4064: list(opt(rec({ recycleCfgId: vint, times: vint }))),
        // first drops (assumed)
        4065: list(opt(firstDropBean)),
        // hand in count (assumed)
        4066: rec({ recycleCfgId: vint, times: vint }),
        // investment marker (assumed)
        4068: rec({ activityId: vint, show: bool }),
        // contract level (assumed)
        4070: vint,
        // investments bought (assumed)
        4071: list(vint),
        // hand in log (assumed)
        4072: list(opt(rec({ cfgId: vint, name: string }))),
        // god blessing (fields assumed)
        4073: vint,
        // god blessing done (assumed)
        4074: nothing,
        // fourfold day (assumed)
        4076: rec({ activityId: vint, specialDay: vint }),
        // first drop (assumed)
        4078: firstDropBean,
        // hunt sum (assumed)
        4079: rec({ activityId: vint, huntCount: vint }),
        // suit power (fields assumed)
        4082: rec({ activityId: vint, power: vint }),
        // divine weapon power (fields assumed)
        4083: rec({ activityId: vint, power: vint }),
        // boss points (assumed)
        4084: rec({ activityId: vint, jiFen: vint, alreadyRewardList: list(vint) }),
        // recharge doubling (assumed)
        4085: rec({ activityId: vint, currentDrawRewardCount: vint, totalRechargeCount: vint }),
        // recharge wheel (assumed)
        4087: rec({
            activityId: vint,
            thisIndex: vint,
            canDrawCount: vint,
            extraRechargeCount: vint,
            alreadyExtractIndex: list(vint),
            roundTimes: vint,
            totalRound: vint,
            reward: list(opt(itemCountBean)),
            preReward: list(string),
            beans: list(opt(rec({ name: string, items: list(string) }))),
        }),
        // operator button (assumed)
        4092: vint,
        // unlimited reward (fields assumed)
        4093: rec({ activityId: vint, rewardList: list(vint) }),
        // one gift (assumed)
        4095: rec({ activityId: vint, state: vint, totalRechargeCount: vint }),
        // reload tables (assumed)
        4096: string,
        // tells the activity windows (fields assumed)
        4098: vint,
        // burden (fields assumed)
        4099: rec({ activityId: vint, state: vint }),
        // hall of fame (assumed)
        4101: rec({
            period: vint,
            type: vint,
            rankList: list(
                opt(
                    rec({
                        rank: vint,
                        name: string,
                        score: vint,
                        unionName: string,
                        serverName: string,
                        simpleInfo: opt(rankFigureBean),
                    }),
                ),
            ),
            myRank: vint,
            myScore: vint,
        }),
        // offer store (fields assumed)
        4102: rec({ activityId: vint, storeIds: list(vint) }),
        // master goals (fields assumed)
        4106: list(opt(rec({ activityId: vint, day: vint, group: vint, goalBean: opt(activityGoalBean) }))),
        // master goal (fields assumed)
        4108: rec({ activityId: vint, day: vint, group: vint, goalBean: opt(activityGoalBean) }),
        // master totals taken (assumed)
        4109: list(vint),
        // master gifts taken (assumed)
        4110: list(vint),
        // surprise gifts (assumed)
        4111: rec({
            activityId: vint,
            giftBean: list(opt(rec({ cfgId: vint, rewardCount: vint }))),
            tokenBean: list(opt(rec({ cfgId: vint, state: vint }))),
        }),
        // weekend master (fields assumed)
        4113: rec({ activityId: vint, rewardList: list(vint) }),
        // daily gifts (assumed)
        4114: rec({
            activityId: vint,
            totalCount: vint,
            giftBean: list(opt(rec({ cfgId: vint, rewardCount: vint }))),
            tokenBean: list(opt(rec({ cfgId: vint, state: vint }))),
            count: vint,
            rewardList: list(vint),
        }),
        // jade pendant level (assumed)
        4116: vint,
        // hunt count (assumed)
        4117: vint,
        // merge bounties (assumed)
        4118: rec({
            activityId: vint,
            tasks: list(opt(rec({ id: vint, cfgId: vint, status: vint, process: vint, goal: vint }))),
        }),
        // merge bounty (assumed)
        4119: rec({
            activityId: vint,
            task: opt(rec({ id: vint, cfgId: vint, status: vint, process: vint, goal: vint })),
        }),
        // command order (fields assumed)
        4122: rec({ activityId: vint, state: vint }),
        // single recharges (assumed)
        4123: rec({ activityId: vint, infoList: list(opt(rec({ id: vint, CanReward: vint }))) }),
        // special boss time (assumed)
        4125: vint,
        // exchange counts (assumed)
        4126: rec({ beanList: list(opt(rec({ cfgId: vint, changeCount: vint }))) }),
        // collections (assumed)
        4128: list(opt(rec({ awardIds: list(vint), CollectNum: vint }))),
        // contest stages (assumed)
        4131: list(
            opt(rec({ cfgId: vint, complete: vint, taskData: list(opt(rec({ complete: vint, count: vint }))) })),
        ),
        // hunt counts (assumed)
        4141: rec({ groupCounts: list(opt(rec({ count: vint }))) }),
        // hunt ended (assumed)
        4142: rec({ groupCounts: list(opt(rec({ count: vint }))), rewardId: list(vint) }),
        // contest targets (assumed)
        4147: list(opt(rec({ id: vint, count: vint }))),
        // seven day gifts (assumed)
        4149: list(opt(rec({ key: string, state: vint }))),
        // online time (assumed)
        4150: rec({ activityId: vint, onlineTime: vint, rewardCfgIds: list(vint) }),
        // tells the activity windows (fields assumed)
        4153: vint,
        // investments (assumed)
        4163: list(opt(rec({ state: vint, days: vint }))),
        // contest points (assumed)
        4164: list(opt(rec({ pointKey: string, state: vint }))),
        // dragon beads (assumed)
        4166: list(string),
        // turned cards (assumed)
        4169: rec({ activityId: vint, FanPaiInfoBean: list(opt(rec({ index: vint, rewardIndex: vint }))) }),
        // group buy (fields assumed)
        4174: rec({ activityId: vint, count: vint, state: vint }),
        // card turned (assumed)
        4175: rec({ activityId: vint, FanPaiInfoBean: opt(rec({ index: vint, rewardIndex: vint })) }),
        // treasure house (assumed)
        4177: rec({
            activityId: vint,
            index: vint,
            count: vint,
            rewardInfo: list(opt(rec({ rewardIndex: vint, state: vint }))),
            usedCount: vint,
        }),
        // advancement gifts (assumed)
        4181: rec({ totalCount: vint, count: vint, todayRecharge: vint }),
        // advancement road (assumed)
        4186: rec({
            dailyPoint: vint,
            totalPoint: vint,
            rewardDrawList: list(vint),
            dailyTaskInfoList: list(opt(rec({ id: vint, progress: vint, target: vint }))),
        }),
        // recharge fund (assumed)
        4187: rec({
            activityId: vint,
            rewardList: list(vint),
            rechargeTime: long,
            cfgId: vint,
            rechargeCount: vint,
            roundDay: vint,
            lastTime: long,
        }),
        // great hero (assumed)
        4190: rec({ receiveRec: list(vint), count: vint, level: vint }),
        // personal sponsorship (assumed)
        4192: rec({ activityID: vint, rewards: list(opt(rec({ cfgId: vint, state: vint }))) }),
        // encounter gift (assumed)
        4195: rec({ activityId: vint, rewardList: list(vint), rechargeTime: long, cfgId: vint, rechargeCount: vint }),
        // sword fund (assumed)
        4198: list(string),
        // sponsor challenge (assumed)
        4200: rec({ reCharge: vint, rewardDrawList: list(vint) }),
        // draw milestones (assumed)
        4203: rec({ activityId: vint, times: vint, params: list(string) }),
        // siege revelry claims (assumed)
        4205: vint,
        // chosen numbers (assumed)
        4207: rec({ selfNums: list(vint), bigRewardNums: list(opt(rec({ num: vint, name: string }))) }),
        // free equipment (assumed)
        4208: rec({ activityId: vint, buyList: list(vint) }),
        // hunt rewards taken (assumed)
        4210: rec({ activityId: vint, rewardList: list(vint) }),
        // score wheel (assumed)
        4213: rec({
            activityId: vint,
            thisIndex: vint,
            alreadyExtractIndex: list(vint),
            scores: list(opt(rec({ index: vint, count: vint, lastGetTime: long }))),
            round: vint,
            endDay: long,
        }),
        // sacrifice (assumed)
        4214: rec({ taskInfo: list(opt(rec({ order: vint, count: vint }))) }),
        // condition results (assumed)
        4218: list(opt(rec({ key: vint, value: vint }))),
        // ingot heaven (assumed)
        4222: rec({ mapCreateTime: vint, cid: vint }),
        // blessing progress (assumed)
        4225: rec({ activityId: vint, progress: vint, rewardList: list(vint) }),
        // pick wheel (assumed)
        4229: rec({
            activityId: vint,
            beans: list(opt(rec({ time: long, name: string, cfgId: vint }))),
            bean: list(opt(rec({ key: vint, value: vint }))),
            useCount: vint,
        }),
        // pick wheel result (assumed)
        4230: rec({ activityId: vint, cfgId: vint }),
        // pick wheel records (assumed)
        4231: rec({ activityId: vint, beans: list(opt(rec({ time: long, name: string, cfgId: vint }))) }),
        // activity end (assumed)
        4234: rec({ activityId: vint, time: vint }),
        // emperor boss (assumed)
        4235: rec({ isAlive: vint }),
        // pass unlocked (assumed)
        4238: rec({ result: vint }),
        // million tasks (assumed)
        4241: rec({
            activityId: vint,
            bean: list(opt(rec({ key: string, value: string }))),
            alreadyRewardList: list(vint),
            type: vint,
        }),
        // value cards (assumed)
        4244: list(opt(rec({ type: vint, cfgId: vint, beginTime: vint, endTime: vint, reward: list(vint) }))),
        // golden eggs (assumed)
        4247: rec({
            activityId: vint,
            count: vint,
            rechargeCount: vint,
            zaJinDanRewardBean: list(
                opt(rec({ index: vint, reward: list(opt(rec({ itemId: vint, itemCount: vint }))) })),
            ),
        }),
        // chosen packs (assumed)
        4249: rec({
            activityId: vint,
            buyTimes: list(opt(rec({ key: vint, value: vint }))),
            selectReward: list(opt(rec({ key: vint, value: vint }))),
        }),
        // talisman count (assumed)
        4250: rec({ activityId: vint, count: vint }),
        // platform recharge (assumed)
        4253: rec({
            activityId: vint,
            rechargeCount: vint,
            time: vint,
            pexaReward: list(opt(rec({ goal: vint, rewardState: vint }))),
        }),
        // ball draw (assumed)
        4256: rec({
            availableCount: vint,
            rechargeMoney: vint,
            dianQiuRandomBeanList: list(opt(rec({ cfgId: vint, randomNumber: vint }))),
            randomNumber: vint,
            obtainCount: vint,
        }),
        // lucky boss (assumed)
        4259: rec({
            activityId: vint,
            reward: list(opt(rec({ key: vint, value: vint }))),
            nextTime: vint,
            myKill: vint,
            received: vint,
            monsterId: vint,
            haveCount: vint,
        }),
        // new year prayer (assumed)
        4264: rec({
            received: vint,
            word: list(vint),
            reward: list(opt(rec({ key: vint, value: vint }))),
            freeCount: vint,
        }),
        // battle pass (assumed)
        4267: rec({
            activityId: vint,
            openActivityLoginDay: vint,
            rewardList: list(vint),
            moneyInvestment: vint,
            rmbInvestment: vint,
        }),
        // tower fund (assumed)
        4269: rec({ alreadyPass: list(string), round: vint, senior: bool, rewardList: list(vint) }),
        // car exchange (assumed)
        4273: rec({ maxDuiHuanCount: vint, curDuiHuanCount: vint, getedCount: long }),
        // daily kills (assumed)
        4275: rec({ muti: vint, autoReward: vint, autoReset: vint }),
        // crit wheel (assumed)
        4280: rec({
            activityId: vint,
            currentIndex: vint,
            rechargeCount: vint,
            rewardIndex: list(vint),
            rewardList: list(vint),
            allBeans: list(opt(rec({ name: string, cfgId: vint, time: long }))),
        }),
        // activity states (assumed)
        4283: list(opt(rec({ key: vint, value: vint }))),
        // timed welfare (assumed)
        4284: rec({ activityId: vint, datas: list(vint), timingData: list(opt(rec({ key: vint, value: vint }))) }),
        // server naming (assumed)
        4287: rec({
            rechargeProgress: vint,
            opened: bool,
            hasGuanMingPower: bool,
            required: bool,
            guanMingName: string,
        }),
        // lucky digits (assumed)
        4289: rec({ luckyNumber: vint, numberList: list(vint) }),
        // summoned boss (assumed)
        4293: rec({ activityId: vint, alreadyCount: vint }),
    },
    out: {
        // claim goal: activityId, goalType, goal, always 1 (assumed)
        4001: [vint, vint, vint, vint],
        // ask group: groupId (assumed)
        4003: [vint],
        // ask ranking: activityId (assumed)
        4027: [vint],
        // buy investment: activityId (assumed)
        4067: [vint],
        // hand in: configId (assumed)
        4077: [vint],
        // draw wheel: activityId (assumed)
        4088: [vint],
        // ask hall of fame: period, type (assumed)
        4100: [vint, vint],
        // claim one gift: activityId (assumed)
        4105: [vint],
        // claim merge bounty: configId (assumed)
        4120: [vint],
        // exchange: configId
        4127: [vint],
        // exchange hunt: configId, activityType
        4136: [vint, vint],
        // hunt: activityId, kind
        4138: [vint, vint],
        // hunt shown: activityId, always 1
        4139: [vint, vint],
        // claim online reward: configId
        4151: [vint],
        // ask online time: activityId
        4152: [vint],
        // claim dragon beads: activityId, milestone count
        4165: [vint, vint],
        // buy direct: activityId, left
        4167: [vint, vint],
        // turn card: activityId, index
        4168: [vint, vint],
        // claim direct reward: activityId, order
        4170: [vint, vint],
        // open treasure house: activityId, keyKind, boxNumber
        4176: [vint, vint, vint],
        // claim treasure house step: activityId, index
        4178: [vint, vint],
        // ask treasure house: activityId
        4179: [vint],
        // ask advancement road
        4184: [],
        // advance: step
        4185: [vint],
        // claim recharge fund: activityId, configId
        4188: [vint, vint],
        // claim hero layer: activityId, layer
        4191: [vint, vint],
        // claim sponsorship: activityId, configId
        4193: [vint, vint],
        // claim all sponsorship: activityId
        4194: [vint],
        // claim three day gift: activityId, configId
        4196: [vint, vint],
        // claim fund: activityId, configId
        4197: [vint, vint],
        // claim recharge challenge: activityId, configId
        4201: [vint, vint],
        // claim draw milestone: activityId, count
        4202: [vint, vint],
        // ask draw milestones: activityId
        4204: [vint],
        // claim chosen weapon: activityId, choice
        4206: [vint, vint],
        // claim hunt reward: activityId, configId
        4209: [vint, vint],
        // ask hunt rewards: activityId
        4211: [vint],
        // claim boss points: activityId
        4212: [vint],
        // sacrifice: activityId, phase, order, count
        4215: [vint, vint, vint, vint],
        // ask boss points: activityId
        4216: [vint],
        // ask store offers
        4217: [],
        // open ingot heaven: activityId, configId
        4219: [vint, vint],
        // enter ingot heaven: activityId
        4220: [vint],
        // ask ingot heaven: activityId
        4221: [vint],
        // claim blessing: activityId, stageId
        4223: [vint, vint],
        // ask blessing: activityId
        4224: [vint],
        // ask pick wheel: activityId
        4226: [vint],
        // spin pick wheel: activityId, group
        4227: [vint, vint],
        // ask pick wheel records: activityId
        4228: [vint],
        // claim second goal reward: activityId, goalType, goal, always 1
        4232: [vint, vint, vint, vint],
        // ask activity end: activityId
        4233: [vint],
        // ask sacrifice: activityId
        4236: [vint],
        // ask pass state: activityId
        4237: [vint],
        // ask million tasks: activityId
        4239: [vint],
        // claim million task: taskId, activityId
        4240: [vint, vint],
        // claim value card: dayId, activityId
        4242: [vint, vint],
        // ask value cards: activityId
        4243: [vint],
        // ask golden eggs: activityId
        4245: [vint],
        // smash egg: activityId, configId, index
        4246: [vint, vint, vint],
        // buy chosen pack: activityId, configId, choice
        4248: [vint, vint, vint],
        // ask rank value: activityId
        4251: [vint],
        // ask platform recharge: activityId
        4252: [vint],
        // claim platform recharge: activityId, goal
        4254: [vint, vint],
        // ask ball draw: activityId
        4255: [vint],
        // draw ball: activityId, configId
        4257: [vint, vint],
        // claim login make up: activityId, goalType, goal
        4258: [vint, vint, vint],
        // claim lucky boss: activityId
        4260: [vint],
        // ask lucky boss: activityId
        4261: [vint],
        // unused: value
        4262: [vint],
        // pray: activityId, index
        4263: [vint, vint],
        // claim prayer: activityId
        4265: [vint],
        // claim pass reward: configId
        4266: [vint],
        // buy pass: activityId
        4268: [vint],
        // claim tower fund: activityId, configId
        4270: [vint, vint],
        // ask tower fund: activityId
        4271: [vint],
        // ask car exchange
        4272: [],
        // exchange car: configId
        4274: [vint],
        // recycle cars
        4276: [],
        // ask crit wheel: activityId
        4277: [vint],
        // spin crit wheel: activityId
        4278: [vint],
        // claim crit wheel day: activityId, configId
        4279: [vint, vint],
        // ask activity state: activityId, always 1
        4281: [vint, vint],
        // ask condition activity: activityId
        4282: [vint],
        // claim server naming
        4285: [],
        // ask server naming
        4286: [],
        // ask lucky digits: activityId
        4288: [vint],
        // propose server name: activityId, name
        4290: [vint, string],
        // open pet egg: activityId, index
        4291: [vint, vint],
        // summon boss: activityId
        4292: [vint],
        // ask summoned boss: activityId
        4294: [vint],
    },
});
export class ActivityModel extends messageModel(activityGroup) {}
