import { list, long, nothing, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const rechargeGroup = group({
    group: 39,
    in: {
        // used rows
        39002: list(vint),
        // row states
        39004: list(opt(rec({ rechargeId: vint, state: vint }))),
        // old daily recharge
        39006: rec({
            infos: list(opt(rec({ cfgId: vint, sequence: vint, state: vint }))),
            dayTotalRecharge: vint,
            lifeTotalRecharge: vint,
        }),
        // paid
        39007: nothing,
        // purchases
        39011: list(opt(rec({ cfgId: vint, state: vint, count: vint }))),
        // vip welfare
        39015: list(opt(rec({ cfgId: vint, state: vint, hasBuyTimes: vint }))),
        // chosen recharges
        39017: rec({
            actId: vint,
            optionRechargeInfoList: list(
                opt(rec({ cfgId: vint, itemIndex1: vint, itemIndex2: vint, state: vint, count: vint })),
            ),
        }),
        // first recharges
        39019: list(opt(rec({ rewardType: vint, curPos: vint }))),
        // open mail
        39021: nothing,
        // double recharge
        39103: rec({ rechargeTimes: vint, endTime: long, alreadyReward: list(vint) }),
        // daily recharge
        39106: rec({
            infos: list(opt(rec({ cfgId: vint, sequence: vint, state: vint }))),
            dayTotalRecharge: vint,
            lifeTotalRecharge: vint,
            dayRealTotalRecharge: vint,
            lifeRealTotalRecharge: vint,
        }),
        // cumulative recharge
        39108: rec({
            infos: list(opt(rec({ cfgId: vint, sequence: vint, state: vint }))),
            dayTotalRecharge: vint,
            lifeTotalRecharge: vint,
            dayRealTotalRecharge: vint,
            lifeRealTotalRecharge: vint,
        }),
    },
    out: {
        // ask recharges
        39001: [],
        // claim daily gift: configId (assumed)
        39005: [vint],
        // pay with vouchers: rechargeId
        39104: [vint],
        // ask daily recharge: always 0
        39105: [vint],
        // claim recharge reward: configId
        39107: [vint],
    },
});
export class RechargeModel extends messageModel(rechargeGroup) {}
