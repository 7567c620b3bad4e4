import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import type { BagItem, Long } from '#core/contracts/messages';
import type { GridData } from '#core/contracts/types';
import { UnionConst } from '#core/contracts/UnionContract';
import { quickGetItem } from '#core/costs/quickGetItem';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { late, ncm, uim } from '#core/late';
import { meetsLevel } from '#core/logic/power';
import { baseLayer } from '#core/MainLayer';
import { Notif } from '#core/Notif';
import { UILayer, UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { BagModel } from '#net/messages/groups/BagModel';
import { MapModel } from '#net/messages/groups/MapModel';
import { Long as LongValue } from '#net/messages/Long';
import { gameArea } from '#ui/gameArea';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { BagChecks } from './BagChecks';
import { ItemKind, ItemUseType } from './kinds';
import { useFromBag } from './useFromBag';

const GUILD_RENAME_CARD = 970;
/** This thing opens a window of its own. */
const OPENS_WINDOW = { itemId: 4611, uiType: 672 };
const CREDIT = 43;
const ALERT = { confirmUse: 103, wheel: 144, insure: 155, noMoney: 80, noCredit: 198 };
const INSURED_TRADE = 2607;
const CHARACTER_WINDOW = 501;
/** The count window drops things in this mode. */
const DROPPING = 3;
/** Things that give something when they are used, and lead somewhere afterwards. */
const USED_THEN_LINKED: readonly number[] = [ItemUseType.box, ItemUseType.rechargeCard];

/** Using, wearing, dropping and trading what lies in the bag: what is asked, refused, or sent to the server. */
export class BagUse extends BagChecks {
    /** The last thing used whose use type the settings want to know of. */
    bagUseItem = 0;
    /** Thing -> how often it can still be used today. */
    itemSurplusNum: Dict<number> = {};
    union_zhls = [1075, 1076, 1076];
    /** Ask before a ticket of the lucky wheel is used. */
    luckWheelUseTip2 = true;
    /** The piece that is being worn or dropped. */
    nowcck: Long | undefined;

    useItem(cell: GridData | BagItem): void {
        useFromBag(this, cell);
    }

    /** The last step before the request; some things ask first, or open their window instead. */
    sendReqUseItem(count: number, itemId: number, param = 0, lid: Long = LongValue.Zero, forced = false): void {
        const row = cm.item[itemId];
        if (!row) return;
        const send = (times = count): void => BagModel.ins().send4(times, itemId, lid, param);
        const parameter = String(row[ITEM.useParameter]);
        if (itemId === OPENS_WINDOW.itemId) return void uim.show(OPENS_WINDOW.uiType);
        if (itemId === GUILD_RENAME_CARD) return this.renameGuild(itemId);
        switch (row[ITEM.useType]) {
            case ItemUseType.confirmed: {
                const [item = '', text = ''] = parameter.split('#');
                return ask(ALERT.confirmUse, [text, nameOf(item)], send);
            }
            case ItemUseType.wheelTicket:
                return this.askForWheel(parameter, send);
            case ItemUseType.ingotHeaven:
                return askForHeaven(itemId);
            case ItemUseType.stripBox:
                return void uim.show(UIType.BagDialBoxDialogPop, new UIData({ id: itemId, lid }));
            case ItemUseType.wheelBox:
                return void uim.show(UIType.BagLuckBoxDialogPop, new UIData({ id: itemId, lid }));
            case ItemUseType.insurance: {
                const worn = gd.player.getEquipByPos(readNumbers(parameter)[0] ?? 0);
                return worn ? ask(ALERT.insure, [nameOf(worn.itemId)], send) : send();
            }
            case ItemUseType.single:
                return send(1);
            case ItemUseType.manyAtOnce:
                if (this.getCount(itemId, true) > count) uim.show(UIType.BatchItemUseAlert, new UIData(itemId));
                else send();
                return;
            case ItemUseType.notWhileExchanging:
                if (forced || !uim.getUI(UIType.BagRandomBoxDialogPop)) send();
                return;
            case ItemUseType.signature:
                return hasSignature(itemId) ? ncm.err(Lang.get('已获得该签名')) : send();
        }
        this.showUseItemEff(itemId);
        send();
    }

    /** Uses as many as a prompt offers: whoever agrees to it, or lets it act by itself, is not asked for a number. */
    useOffered(count: number, itemId: number): void {
        if (cm.item[itemId]?.[ITEM.useType] === ItemUseType.manyAtOnce)
            BagModel.ins().send4(count, itemId, LongValue.Zero, 0);
        else this.sendReqUseItem(count, itemId);
    }

    /** Some things burst in the middle of the screen. */
    showUseItemEff(itemId: number): void {
        const row = cm.item[itemId];
        const useType = row?.[ITEM.useType];
        const bursts = useType === ItemUseType.centreEffect || useType === ItemUseType.centreEffect2;
        if (!bursts || row?.[ITEM.kind] !== ItemKind.thing || !Logic.itemConditon(row)) return;
        const effect = Number(row[ITEM.effectModel]);
        const { width, height } = gameArea();
        const place = { x: Math.floor(width / 2), y: Math.floor(height / 2) - 100 };
        if (effect)
            Object.assign(new UISceneEffectAnimation(), place).init(
                baseLayer.getLayerByUIType(UILayer.alerts),
                effect,
                100,
                undefined,
                1,
            );
    }

    showUseOverEffect(itemId: number): void {
        if (cm.item[itemId]?.[ITEM.useType] === ItemUseType.opensVip) uim.show(UIType.FreeVipPop);
    }

    wearEquip(row: Row<'item'> | undefined, lid: Long): void {
        if (!row) return;
        const position = Logic.checkSubType(row[ITEM.slot]);
        const barred = Logic.conditionShenEquip(position);
        if (barred !== null) return ncm.err(barred);
        if (!meetsLevel(row)) return ncm.err(Lang.get(row[ITEM.level] ? '角色等级不足' : '转生等级不足'));
        if (row[ITEM.sex] && row[ITEM.sex] !== gd.player.sex) return ncm.err(Lang.get('角色性别不符'));
        gd.player.wearEquip(1, gd.player.uid, position, lid);
        const [, uiType, , page] = readNumbers(row[ITEM.link]);
        if (uiType === CHARACTER_WINDOW) gd.player.sendNotif(Notif.wearLinkOpened, page ?? 0);
        else Logic.checkLinkOpen2(row[ITEM.link]);
    }

    sendReqGiveUpItem(itemId: number, lid: Long, count: number): void {
        if (isInsured(lid)) return ncm.err(Lang.get('此装备处于在保状态,弃保后才可丢弃!'));
        if (count > 1) return void uim.show(UIType.BagCountAlert, new UIData(DROPPING, itemId, lid, -1, count));
        this.nowcck = lid;
        MapModel.ins().send46(lid, count);
    }

    sendReqTradeItem(lid: Long | null | undefined, itemId: number, count: number): void {
        if (!lid) return;
        if (isInsured(lid)) ncm.err(Lang.getId(INSURED_TRADE));
        else BagModel.ins().send29(lid, itemId, count);
    }

    /** Tells that something lacks, and where it can be had. */
    showLack(itemId: number): void {
        if (js_gameVars.banshu) return ncm.err(Lang.get('暂未开放'));
        if (itemId === 2 || itemId === 6) ask(ALERT.noMoney, [], Logic.openPay);
        else if (itemId === CREDIT) ask(ALERT.noCredit, [], Logic.openPay);
        else if (cm.item[itemId]?.[ITEM.ways]) quickGetItem(itemId);
        else ncm.err(Lang.get('道具不足'));
        this.sendNotif(Notif.itemShortage);
    }

    updatecck(lid: Long): void {
        this.nowcck = lid;
    }

    useUnionZHL(itemId: number, lid: Long): void {
        if (gd.union.haveUnion) this.sendReqUseItem(1, itemId, 0, lid);
        else ncm.err(Lang.get('还未加入行会，请先加入行会再使用！'));
    }

    ifUsedAndTurnTo(useType: number): boolean {
        return USED_THEN_LINKED.includes(useType);
    }

    /** Records the uses left today; the number only falls. */
    updateItemUseNum(itemId: number, remaining: number): void {
        this.itemSurplusNum[itemId] = Math.min(this.itemSurplusNum[itemId] || remaining, remaining);
    }

    private renameGuild(itemId: number): void {
        const { union } = gd;
        if (union.unionPosition && union.getUnionPosition() === UnionConst.UNION_HZ)
            uim.show(UIType.UnionRenameDialog, new UIData(undefined, itemId));
        else ncm.err(Lang.get('会长才能使用行会改名卡'));
    }

    private askForWheel(prizes: string, send: () => void): void {
        if (!this.luckWheelUseTip2) return ncm.err(Lang.get('您已选择不再使用奖券，重新登录后可用'));
        const entries = prizes.split(';').map(entry => readNumbers(entry));
        const sum = entries.reduce((total, [, count = 0]) => total + count, 0);
        const { AlertDialog } = late;
        const startCallBack = (answer: number): void => {
            if (AlertDialog.isAgreed(answer)) return send();
            if (answer === AlertDialog.CLOSE_SELECT || answer === AlertDialog.CANCEL_SELECT)
                this.luckWheelUseTip2 = false;
        };
        const total = Html.numToWan1(sum) + nameOf(entries[0]?.[0] ?? 0);
        AlertDialog.showAlertById(ALERT.wheel, new CallBack3(startCallBack), [total]);
    }
}

const nameOf = (itemId: number | string): string => cm.item[itemId]?.[ITEM.name] ?? '';
const isInsured = (lid: Long): boolean => Boolean(gd.insure.insureEquip[lid.toString()]);

/** Asks by one of the alerts of the table, and goes on if the player agrees. */
function ask(alert: number, values: string[], agreed: () => void): void {
    const { AlertDialog } = late;
    const answered = (answer: number): void => {
        if (AlertDialog.isAgreed(answer)) agreed();
    };
    AlertDialog.showAlertById(alert, new CallBack3(answered), values);
}

function askForHeaven(itemId: number): void {
    const { AlertDialog } = late;
    const answered = (answer: number): void => {
        if (answer !== AlertDialog.CANCEL) uim.show(UIType.YuanBaoTianTang1, new UIData(itemId));
    };
    const buttons = [Lang.get('取消'), Lang.get('确定')];
    AlertDialog.showAlert(Lang.get('是否开启元宝天堂副本'), '', buttons, new CallBack3(answered));
}

function hasSignature(itemId: number): boolean {
    const { qianmingByItemIdDic, curQianMingInfo } = gd.qianming;
    const signature = qianmingByItemIdDic[itemId]?.id;
    return signature !== undefined && Boolean(curQianMingInfo?.activiedList.includes(signature));
}
