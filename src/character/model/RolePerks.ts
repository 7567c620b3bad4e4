import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import type { Dict } from '#core/Dict';
import { GameEvent, GameEventCenter } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import { globalNumber, globalText } from '#core/globalValue';
import { uim } from '#core/late';
import { mergedSellType } from '#core/logic/stores';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { readNumbers } from '#core/text/lists';
import { RoleRecord } from './RoleRecord';

/** The attribute that tells how many ingots a blow brings. */
const HIT_INGOTS = 310;
const HIT_REWARD = { plain: 43021, recharged: 43412, recharges: 43413 };
const RECHARGE_PATROL = 100001;
const VIP_STORE_BUTTON = 32;
const FIRST_SELL_TYPE = 5;

/** "1#5", "2#7" */
const pairs = (list: readonly string[]): Dict<number> => Object.fromEntries(list.map(text => readNumbers(text)));

/** What the role has bought: its VIP level, recharges, cards and trials. */
export abstract class RolePerks extends RoleRecord {
    vipLevel = 0;
    vipExp = 0;
    /** Goods of the VIP store that were bought already. */
    vipAwardDic: Dict<number> = {};
    /** How many of them belong to the first and to the merged servers' sell type. */
    canBuy1 = 0;
    canBuy2 = 0;
    freeVipAwardDic: Dict<number> = {};
    /** Recharge -> how often it was made. */
    rechargeInfo: Dict<number> = {};
    teQuanCardInfo: Dict<number> = {};
    yuekaInfo: { cardId: number } | null = null;
    ZZyuekaInfo: { cardId: number } | null = null;
    tiyanTimeInfo: In<8070> | null = null;
    daoDaoYuanBaoNum = 0;

    changeVipInfo({ curLevel, curExp }: In<28005>): void {
        this.keepVip(curLevel, curExp);
        gd.angler.checkHefuStore(true);
        this.sendNotif(Notif.vipLevelChanged);
    }

    setVipInfo({ level, exp }: In<28006>): void {
        this.keepVip(level, exp);
        this.sendNotif(Notif.vipLevelChanged);
    }

    setVipAwardArr(list: number[]): void {
        const bought = (sellId: number): number => list.filter(id => cm.store[id]?.sellId === sellId).length;
        this.canBuy1 = bought(FIRST_SELL_TYPE);
        this.canBuy2 = bought(mergedSellType());
        this.vipAwardDic = Object.fromEntries(list.map(id => [id, 1]));
        gd.angler.checkHefuStore(true);
        GameEventCenter.Instance.dispatcher(GameEvent.refreshActivityButton, VIP_STORE_BUTTON);
        this.sendNotif(Notif.vipAwardsChanged);
    }

    vipFreeAwardArr(list: number[]): void {
        for (const id of list) this.freeVipAwardDic[id] = 1;
        this.sendNotif(Notif.freeVipAwardsChanged);
    }

    /** Ingots that each blow brings. */
    getDDYBNum(): number {
        const isRecharged = readNumbers(globalText(HIT_REWARD.recharges)).some(id => this.rechargeInfo[id]);
        return globalNumber(isRecharged ? HIT_REWARD.recharged : HIT_REWARD.plain);
    }

    updateDDYB({ daoDaoYuanBao, daoDaoAttr }: In<8063>): void {
        this.daoDaoYuanBaoNum = daoDaoYuanBao.toNumber();
        this.attribute[HIT_INGOTS] = daoDaoAttr.toNumber();
    }

    updateTiyanTimeInfo(record: In<8070>): void {
        this.tiyanTimeInfo = record;
        const now = Math.floor(DateUtil.serverNow() / 1000);
        if (Math.max(record.rangePickEndTime, record.autoRecyclingEndTime) > now) uim.show(UIType.TequanButtonCtrl);
        this.sendNotif(Notif.trialTimesChanged);
    }

    updateRechargeInfo(list: string[]): void {
        this.rechargeInfo = pairs(list);
        const recharge = Number(cm.patrolMap[RECHARGE_PATROL]?.param);
        gd.autopatrol.isRechargeXunhang = (this.rechargeInfo[recharge] ?? 0) > 0;
        this.sendNotif(Notif.productCountsChanged);
    }

    updateTeQuanCardInfo(list: string[]): void {
        this.teQuanCardInfo = pairs(list);
    }

    private keepVip(level: number, exp: number): void {
        this.vipLevel = level;
        this.vipExp = exp;
        this.keep('vip', level);
    }
}
