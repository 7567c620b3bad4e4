import { ActivityTimeUtil } from '../ActivityTimeUtil';
import { cm } from '../cm';
import { checkCondition } from '../conditions/checkCondition';
import type { BagItem, MailBean } from '../contracts/messages';
import type { EquipGridData } from '../contracts/types';
import { checkCostItems, checkCostSome } from '../costs/costs';
import { DateUtil } from '../DateUtil';
import { checkOpenLevel } from '../gating/openLevel';
import { gd } from '../gd';
import { globalText } from '../globalValue';
import { getCurSevenDailyAId } from '../logic/activities';
import { check_item_can_be_use } from '../logic/power';
import { mergedSellType } from '../logic/stores';
import { js_gameVars } from '../settings';
import { ITEM } from '../tables/item';
import type { Row } from '../tables/Row';
import { readCost } from '../text/lists';

/** Claimable. */
const READY = 1;
const TAKEN = 2;

const rowOf = (item: BagItem | EquipGridData): Row<'item'> | undefined => cm.item[item.itemId];
const classOf = (item: BagItem | EquipGridData): number => rowOf(item)?.[ITEM.equipClass] ?? 0;
const slotOf = (item: BagItem | EquipGridData): number => rowOf(item)?.[ITEM.slot] ?? 0;

/** What the player wears of some equipment classes. */
const worn = (...classes: number[]): EquipGridData[] =>
    Object.values(gd.player.equipInfo).filter(piece => classes.includes(classOf(piece)));

/** The price of a forging step: the first of its alternatives, or the second column. */
const forgingCost = (row: Row<'equipDuanzao'>): string => row.selectableCost.split('|')[0] || row.selectableCost2;
/** At the end of its chain a piece has no price: nothing can be forged any more. */
const canPay = (price: string): boolean => price !== '' && checkCostItems(price);
const forgingRows = (slot: number): Row<'equipDuanzao'>[] => cm.equipDuanzao[slot] ?? [];

/** Whether the next rebirth can be paid. */
export function canRebirth(): boolean {
    const row = cm.zhuansheng[gd.zhuansheng.cfgId];
    return Boolean(row?.nextId) && checkCondition(row?.condition) && checkCostSome(row?.costitem.split('|')[0]);
}

/** Whether a reward for today's recharges waits. */
export const hasRechargeReward = (): boolean => gd.recharge.dayPayRewards.some(({ state }) => state === READY);

/** Whether somebody of the guild gave something that the player has not taken yet. */
export const hasRedPacket = (): boolean =>
    gd.union.haveUnion && gd.union.unionRedPackList.some(({ isGet, isNull }) => !isGet && !isNull);

/** Whether merged servers offer something to the player's VIP level that was not bought yet. */
export function canBuyMergedGoods(): boolean {
    if (!gd.serv.hefuCount) return false;
    const sellId = mergedSellType();
    return Object.values(cm.store).some(
        row => row.sellId === sellId && !gd.player.vipAwardDic[row.id] && checkCondition(row.buyCondition),
    );
}

const APTITUDE = 404;

/** Whether the bag has a better aptitude book than the one that is used. */
export function hasBetterAptitude(): boolean {
    const rank = rowOf(gd.player.equipInfo[APTITUDE] ?? ({ itemId: 0 } as BagItem))?.[ITEM.rank] ?? -1;
    return gd.bag.itemList.some(item => {
        const row = rowOf(item);
        return row?.[ITEM.slot] === APTITUDE && row[ITEM.kind] === 3 && row[ITEM.rank] > rank;
    });
}

const CHAOS_SOULS = 42881;

/** Whether a soul gem in the bag fits a worn piece that has none. */
export function canSocketSoul(): boolean {
    const { itemList, equipList } = gd.bag;
    const { sex } = gd.player;
    const free = (kind: number): EquipGridData[] => worn(kind).filter(piece => !piece.gemId);
    const plain = free(1);
    const fits = (item: BagItem): boolean => {
        const row = rowOf(item);
        return plain.some(piece => slotOf(piece) === row?.[ITEM.slot]) && (!row?.[ITEM.sex] || row[ITEM.sex] === sex);
    };
    if (plain.length > 0) {
        if (itemList.some(item => classOf(item) === 2)) return true;
        if (equipList.some(item => classOf(item) === 2 && fits(item))) return true;
    }
    const slots = worn(3, 5).map(slotOf);
    const has = (kind: number): boolean =>
        equipList.some(item => classOf(item) === kind && slots.includes(slotOf(item)));
    if (free(3).length > 0 && has(4)) return true;
    return free(5).length > 0 && checkCondition(globalText(CHAOS_SOULS)) && has(6);
}

export const canSocketTitan = (): boolean =>
    worn(1).some(piece => !piece.tiTanGemId) && gd.bag.itemList.some(item => classOf(item) === 10);

const CHAOS_PRICE = 43215;

/** `undefined`: the setting is missing, so nothing is known. */
export function canSocketChaos(): boolean | undefined {
    const [price] = readCost(globalText(CHAOS_PRICE));
    if (!price) return undefined;
    if (gd.bag.getCount(price.id, true) < price.count) return false;
    const gems = gd.bag.equipList.filter(item => classOf(item) === 8);
    return worn(1).some(
        piece =>
            !piece.hunDunGemId &&
            gems.some(gem => slotOf(gem) === slotOf(piece) && rowOf(gem)?.[ITEM.sex] === rowOf(piece)?.[ITEM.sex]),
    );
}

/** Mail that is unread, or holds what was not taken. */
export const hasMail = (mails: readonly MailBean[]): boolean =>
    mails.some(({ state, items }) => state === 0 || (items !== '' && state !== TAKEN));

/** Whether the first look that can be raised now can be paid; only that one counts. */
export function canForgeLook(): boolean {
    const { titleDic } = gd.fame;
    const row = forgingRows(0).find(
        ({ id, nextLv, showCondition }) => titleDic[id] && nextLv && !titleDic[nextLv] && checkCondition(showCondition),
    );
    return row !== undefined && checkCostItems(forgingCost(row));
}

/** Whether a worn divine weapon can be raised. */
export function canForgeWeapon(): boolean {
    return Object.keys(cm.equipDuanzao).some(slot => {
        for (const row of forgingRows(Number(slot))) {
            if (row.type2 !== 3 || !checkCondition(row.showCondition)) return false;
            if (row.id === gd.player.equipInfo[slot]?.itemId && canPay(row.selectableCost2)) return true;
        }
        return false;
    });
}

/** Whether the piece worn in a slot can be raised. */
export function canForge(slot: number): boolean {
    const itemId = gd.player.equipInfo[slot]?.itemId;
    return (
        itemId !== undefined &&
        forgingRows(slot).some(
            row => row.id === itemId && checkCondition(row.showCondition) && canPay(forgingCost(row)),
        )
    );
}

/** Whether a goal of the first seven days, or a reward for their number, waits. */
export function hasSevenDaysReward(): boolean {
    const id = getCurSevenDailyAId();
    const activity = cm.activitys[id];
    if (!activity || !checkCondition(activity.conditions)) return false;
    const goals = Object.entries(gd.activity.sevenDic)
        .filter(([day]) => Number(day) + activity.startTime - 1 <= gd.serv.openDay)
        .flatMap(([, byKey]) => Object.values(byKey).flat());
    if (goals.some(goal => goal.rewardState === READY)) return true;
    const done = goals.filter(goal => goal.rewardState === TAKEN).length;
    return [1, 2, 3].some(reward => {
        const row = cm.sevenreward[id]?.[reward];
        return row !== undefined && gd.activity.sevenGift[id]?.[reward] === undefined && row.index <= done;
    });
}

const bonusRows = (type: number): Row<'platformbonus'>[] =>
    Object.values(cm.platformbonus[Number(js_gameVars.qudao) || 0]?.[type] ?? {});

const SHARING = 22;
const BUFF = 15;

/** Whether sharing has something to give: the share itself, or its gift. */
export function canShare(): boolean {
    const [row] = bonusRows(SHARING);
    return row !== undefined && (gd.chat.platformShareNum === 0 || !gd.operData.checkGiftReceived(row.id));
}

export function hasBuffGift(): boolean {
    const [row] = bonusRows(BUFF);
    return row !== undefined && !gd.operData.checkGiftReceived(row.id);
}

/** Whether the player has not signed in today. */
export function canSignIn(): boolean {
    const signs = gd.operData.signInfo;
    if (!signs) return false;
    const days = Object.values(cm.yueduqiandao);
    if (signs.dayNum === days[days.length - 1]?.day) return false;
    const today = new Date(DateUtil.serverNow()).getDate();
    return !signs.signInBean.some(sign => sign && sign.date % 100 === today);
}

export const canStrengthen = (): boolean =>
    Object.values(gd.player.strengthInfo).some(({ index, level }) => {
        const cost = cm.buweiQianghua[index]?.[level]?.consumeItem; // at the top there is none
        return Boolean(cost) && checkCostItems(cost);
    });

export function canRiseInRank(): boolean {
    const row = cm.guanzhi[gd.guanzhi.guanzhiLevel + 1];
    return row !== undefined && checkCondition(row.condition) && gd.guanzhi.checkCost();
}

/** Whether some recipe can be made; `kind` tells the page of the window. */
export function canCompound(kind: number): boolean {
    const range = COMPOUND_PAGES[kind];
    return Object.values(cm.compound).some(groups => {
        const first = Object.values(groups)[0]?.[0];
        if (!first || (range && !range(first))) return false;
        return Object.values(groups).some(recipes => recipes.some(recipe => gd.bag.checkCompoundInGroup(recipe)));
    });
}

type Recipe = Row<'compound'>;
const COMPOUND_PAGES: Readonly<Record<number, (first: Recipe) => boolean>> = {
    0: ({ type }) => type <= 99 || type === 500,
    1: ({ type }) => type >= 100 && type <= 199,
    2: ({ type }) => type >= 300 && type <= 399,
    4: ({ type }) => type >= 400 && type <= 499,
    1000: ({ type, page1 }) => type === 1 && page1 === 1,
    1001: ({ type, page1 }) => type === 1 && page1 === 2,
};

const HIDDEN_RECIPES = '1000';

/** Whether anything in the bag can be compounded. */
export const canCompoundAny = (): boolean =>
    Object.entries(cm.compound).some(
        ([type, groups]) =>
            type !== HIDDEN_RECIPES && Object.values(groups).some(recipes => gd.bag.checkCompound(recipes)),
    );

/** Whether the bag holds something that is offered for quick use and can be used. */
export const hasUsableItem = (): boolean =>
    gd.bag.itemList.some(item => {
        const row = rowOf(item);
        return Boolean(row?.[ITEM.quickUse]) && check_item_can_be_use(row, item.lid);
    });

/** Rows of single pieces that were handed in, of one activity. */
export const hasSingleReward = (activityId: number): boolean =>
    Object.values(gd.activity.singleLimitArr ?? {}).some(
        ({ status, recycleCfgId }) => status === READY && cm.huishouQuanFu[recycleCfgId]?.activityId === activityId,
    );

/** Which of the activities for handing in equipment can be served: single piece, suit, personal piece. */
export function recycleDots(): { arm: boolean; suit: boolean; personal: boolean } {
    const dots = { arm: false, suit: false, personal: false };
    const runs = (id: number): boolean => ActivityTimeUtil.checkActivityState(cm.activitys[id]);
    const open = { 420: runs(420), 421: runs(421), 418: runs(418) } as Record<number, boolean>;
    for (const row of Object.values(cm.huishouQuanFu)) {
        const record = gd.activity.RecycleArr?.[row.id];
        if (!open[row.activityId] || !record || row.count <= record.times) continue;
        const key = row.activityId === 420 ? 'arm' : row.activityId === 421 ? 'suit' : 'personal';
        if (dots[key] || !checkCondition(row.condition)) continue;
        const items = row.equipId.split('#').map(Number);
        dots[key] = items.every(id => gd.bag.getCount(id, true) > 0);
    }
    return dots;
}

/** Whether a window, or a tab of it, is open for red dots. */
export const isOpen = (uiType: number, tab = 0): boolean => checkOpenLevel(uiType, tab);
