import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { GameEvent, GameEventCenter } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { PlatformManager } from '#core/PlatformManager';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { BagModel } from '../messages/groups/BagModel';
import type { Takers } from './Takers';

/** The operator's platform: orders to pay, shares, memberships. */
export const PlatFormControl: Takers = {
    44002: order =>
        pay(order.goods_id, order.money, order.money_type, order.cp_trade_sn, order.time, order.sign, order.level),
    44004: () => refreshButton(27),
    44007: order =>
        pay(
            '0',
            null,
            null,
            order.order_id,
            order.timestamp,
            order.pay_sign,
            null,
            null,
            null,
            order.nonce_str,
            order.packageStr,
            order.sign_type,
        ),
    44008: ({ shareCount, lastShareTime }) => {
        gd.player.shareCount = shareCount;
        gd.player.lastShareTime = lastShareTime;
        refreshButton(28);
    },
    44010: order => {
        const row = cm.recharge[order.goodsId];
        pay(
            order.goodsId,
            row?.rmb,
            'CNY',
            order.order_id,
            serverSeconds(),
            null,
            gd.player.level,
            gd.player.vipLevel,
            row?.yuanbao,
        );
    },
    44011: taken => {
        gd.player.isAndiGet = taken === 1;
        refreshButton(29);
    },
    44015: order => pay(order.goodsId, cm.recharge[order.goodsId]?.rmb, 'rmb', order.orderId, serverSeconds(), '', 0),
    44022: data => gd.operData.updateMemberInfo(data),
    44023: data => gd.operData.updateShareState(data),
    44026: data => gd.operData.updateReceiveInfo(data),
    44028: data => gd.operData.updateWxShareInfo(data),
    44031: data => gd.operData.updateQuibPlatInfo(data),
};

/** The platform's gifts and the daily sign-in. */
export const OperControl: Takers = {
    139001: data => gd.operData.getOperRewardInfo(data),
    139003: () => refreshButton(10020),
    139004: data => gd.operData.getOperLv(data),
    139006: data => gd.operData.getOperOnlineTime(data),
    139008: data => gd.operData.getOperBuff(data),
    139009: ({ level, extra, normalLevel }) => {
        gd.operData.operLv = level;
        gd.operData.operVipExtra = extra;
        gd.operData.operNormalLv = normalLevel;
    },
    139010: data => gd.operData.getOperRewardInfo(data),
    139014: data => gd.operData.getCrazyReward(data),
    139017: data => gd.operData.setPlatformGift(data),
    285002: data => gd.operData.updateSignInfo(data),
};

/** What the player has paid for. */
export const RechargeControl: Takers = {
    39002: data => gd.recharge.setRechargeIds(data),
    39004: () => {},
    39006: () => {},
    39007: () => gd.recharge.payCallBack(),
    39011: data => gd.recharge.updataPurchaseInfo(data),
    39015: data => gd.recharge.updatavipfuliInfo(data),
    39017: data => gd.recharge.updataPersonalTailorInfo(data),
    39019: () => gd.angler.checkFirstCharge(),
    39021: () => {
        uim.show(UIType.FriendPop, new UIData(null, 0));
    },
    39103: data => gd.recharge.setDoubleRechargeInfo(data),
    39106: data => {
        gd.recharge.setDayPayInfo(data);
        gd.angler.checkDailyCharge();
    },
    39108: data => {
        gd.recharge.setLeiChong(data);
        gd.recharge.setDayPayInfo(data, false);
        gd.recharge.checkShowSuperVip();
        gd.angler.checkDailyCharge();
    },
};

/** Privilege cards and what they allow. */
export const PrivilegeControl: Takers = {
    10064: data => gd.privilege.updatePrivilege(data),
    231002: ({ beanList, cid }) => {
        gd.privilege.updateInfo(beanList);
        gd.angler.updateAnglerChange();
        if (cid !== RECYCLING_CARD || !gd.privilege.zidonghuishou) return;
        BagModel.ins().send36(-1, 0, true);
        gd.bag.autoRecycleBoo = true;
        gd.bag.sendNotif(Notif.recycleChoiceChanged);
    },
};

/** The stores. */
export const StoreControl: Takers = {
    16003: data => gd.store.updateStore(data),
    16004: data => gd.store.changeStore(data),
    16006: data => gd.store.changeStore2(data),
    16010: bargain => {
        if (!bargain) return;
        gd.store.storeBargain[bargain.storeId] = bargain.price;
        gd.store.sendNotif(Notif.storeBargainArrived, bargain);
        gd.angler.sendNotif(Notif.redDotsChanged);
    },
    16012: data => gd.store.updataStoreBargain(data),
    16015: data => gd.store.updateGouWuCheItems(data),
};

/** Limits for minors. */
export const FcmControl: Takers = {
    34001: state => {
        gd.fcm.statue = Boolean(state);
        gd.fcm.sendNotif(Notif.playTimeLimitChanged);
        GameEventCenter.Instance.dispatcher(state ? GameEvent.removeActivityButton : GameEvent.addActivityButton, 9);
    },
    34003: data => {
        gd.fcm.settime(data);
        gd.fcm.sendNotif(Notif.playTimeLimitChanged);
    },
    34004: open => {
        gd.fcm.fcmOpen = Boolean(open);
        gd.fcm.sendNotif(Notif.playTimeLimitChanged);
    },
    34005: data => gd.fcm.changeBindIdentityState(data),
    34006: data => {
        gd.fcm.isAdult = data;
    },
};

/** The goals of the VIP levels. */
export const GoalVipControl: Takers = {
    121002: data => gd.goalVipData.updateData(data),
    121004: data => gd.goalVipData.changeRewardState(data),
    121005: data => gd.goalVipData.changeGoalInfo(data),
};

/** The free VIP levels. */
export const FreeVipControl: Takers = {
    287006: data => gd.freeVipData.refreshData(data),
};

/** The privilege card that recycles equipment by itself. */
const RECYCLING_CARD = 2;

/** What stands behind the fourth value is for platforms that want it. */
function pay(goodsId: string | number, money: unknown, currency: unknown, orderId: unknown, ...more: unknown[]): void {
    PlatformManager.Instance.paySDK(String(goodsId), money, currency, String(orderId), ...more);
}

const serverSeconds = (): number => Math.round(DateUtil.serverNow() / 1000);

const refreshButton = (id: number): void => GameEventCenter.Instance.dispatcher(GameEvent.refreshActivityButton, id);
