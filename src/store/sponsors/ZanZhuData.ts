import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { ZanZhuDuiHuanInfo } from '#core/contracts/types';
import type { ZanZhuContract } from '#core/contracts/ZanZhuContract';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { readNumbers } from '#core/text/lists';

/** Settings: points and yuan for coins, and points for ingots. */
const FOR_COINS = 42963;
const FOR_INGOTS = 42964;

const nameOf = (id: number): string => cm.item[id]?.[ITEM.plainName] ?? '';

function ruleOf(pay: string, gain: string): ZanZhuDuiHuanInfo {
    const [dianItemId = 0, dianCount = 0] = readNumbers(pay);
    const [itemId = 0, itemCount = 0] = readNumbers(gain);
    return { dianItemId, dianCount, dianName: nameOf(dianItemId), itemId, itemCount, itemName: nameOf(itemId) };
}

/** What sponsors exchange, and the first drops that are rewarded. */
export class ZanZhuData extends DataBase implements ZanZhuContract {
    /** In yuan. */
    duiHuanRechargeLeft = 0;
    /** Of today. */
    exchangedItem2 = 0;
    private _geRenDataDic: Dict<Dict<{ cfgId: number; state: number }>> = {};
    private duiHuan1MessageCache: ZanZhuDuiHuanInfo | undefined;
    private duiHuan2MessageCache: ZanZhuDuiHuanInfo | undefined;

    updateRMBInfoMessage({ recharge, yuanBao }: In<10053>): void {
        this.duiHuanRechargeLeft = recharge;
        this.exchangedItem2 = yuanBao;
        this.sendNotif(Notif.sponsorExchangeChanged);
    }

    updateRMBExchangeMessage({ decVal }: In<10055>): void {
        this.duiHuanRechargeLeft -= decVal;
        this.sendNotif(Notif.sponsorExchangeChanged);
    }

    updateGeRen({ activityID, rewards }: In<4192>): void {
        const states = this.getGeRenData(activityID);
        for (const reward of rewards ?? []) if (reward) states[reward.cfgId] = reward;
        this.sendNotif(Notif.personalFirstDropsChanged);
    }

    /** Points and yuan for coins. */
    getDuiHuan1Message(): ZanZhuDuiHuanInfo | undefined {
        const [pay, yuan, gain] = globalText(FOR_COINS).split('&');
        if (pay && gain) this.duiHuan1MessageCache ??= { ...ruleOf(pay, gain), chongZhi: Number(yuan) };
        return this.duiHuan1MessageCache;
    }

    /** Points for ingots. */
    getDuiHuan2Message(): ZanZhuDuiHuanInfo | undefined {
        const [pay, gain] = globalText(FOR_INGOTS).split('&');
        if (pay && gain) this.duiHuan2MessageCache ??= ruleOf(pay, gain);
        return this.duiHuan2MessageCache;
    }

    /** How many ingots a day the player may take. */
    getYuanBaoMax(): number {
        const open = Object.values(cm.yuanBaoDuiHuan).filter(({ condition }) => Logic.checkCondition(condition));
        return Math.max(0, ...open.map(({ yuanbaomax }) => yuanbaomax));
    }

    /** Whether the player holds something that is taken back. */
    getHuiShouRedHint(): boolean {
        return Object.values(cm.rmbHuiShou).some(
            ({ condition, itemid }) => Logic.checkCondition(condition) && gd.bag.getCount(itemid, true) > 0,
        );
    }

    getGeRenData(activityId: number): Dict<{ cfgId: number; state: number }> {
        const states = this._geRenDataDic[activityId] ?? {};
        this._geRenDataDic[activityId] = states;
        return states;
    }

    getGeRenShouBaoState(activityId: number, cfgId: number): number {
        return this.getGeRenData(activityId)[cfgId]?.state ?? 0;
    }

    /** The list of ways to grow never points there. */
    getGeRenShouBaoHint(_activityId: number): boolean {
        return false;
    }
}
