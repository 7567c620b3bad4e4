import { list, long, nothing, opt, rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const platformGroup = group({
    group: 44,
    in: {
        // pay order (assumed)
        44002: rec({
            goods_id: string,
            money: vint,
            money_type: string,
            cp_trade_sn: long,
            time: vint,
            sign: string,
            level: vint,
        }),
        // refresh activity button 27 (assumed)
        44004: nothing,
        // mini game pay order (assumed)
        44007: rec({
            order_id: string,
            timestamp: string,
            pay_sign: string,
            nonce_str: string,
            packageStr: string,
            sign_type: string,
        }),
        // share counters (assumed)
        44008: rec({ shareCount: vint, lastShareTime: vint }),
        // goods order (assumed)
        44010: rec({ goodsId: vint, order_id: string }),
        // platform reward taken (assumed)
        44011: vint,
        // second kind of goods order (assumed)
        44015: rec({ goodsId: vint, orderId: string }),
        // platform member (assumed)
        44022: rec({ bind_mobile: vint, is_adult: vint }),
        // share state (assumed)
        44023: vint,
        // received (assumed)
        44026: rec({ configId: list(vint), titles: list(vint) }),
        // share rewards (assumed)
        44028: list(opt(rec({ configId: vint, rewardedCount: vint, canGetReward: long }))),
        // platform vip (assumed)
        44031: rec({ lid: long, platVip: vint }),
    },
    out: {
        // ask pay order: rechargeId (assumed)
        44009: [vint],
        // report user: fuid
        44027: [string],
        // report share
        44029: [],
        // report platform vip: vipLevel, extension, kind, gameId, loginType
        44030: [vint, string, vint, string, vint],
    },
});
export class PlatformModel extends messageModel(platformGroup) {}
