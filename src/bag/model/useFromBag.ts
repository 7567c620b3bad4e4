import { cm } from '#core/cm';
import type { BagItem, Long } from '#core/contracts/messages';
import type { GridData } from '#core/contracts/types';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { FakevipModel } from '#net/messages/groups/FakevipModel';
import type { BagUse } from './BagUse';
import { ItemUseType } from './kinds';

const BAD_MARK = 3;
const RENAME_CARD = 2001147;
const GUILD_RETURN = 20445514;
const DAILY_PILL = 950053;
const LINK_ITEM = 44;
const REMEMBERED_TYPES = 66;
const USED_DESPITE_LINK = 29501;
const BODY_PILLS = 42959;
const NO_MARKED_PIECE = 1292;

/** A thing in the bag that the player wants to use. */
export interface Used {
    itemId: number;
    lid: Long;
    count: number;
    row: Row<'item'>;
}

type Rule = (bag: BagUse, used: Used) => void;

const use = (bag: BagUse, { itemId, lid }: Used, count: number): void => bag.sendReqUseItem(count, itemId, 0, lid);
const useAll: Rule = (bag, used) => use(bag, used, used.count);
const parameter = ({ row }: Used): string => String(row[ITEM.useParameter]);
const opens =
    (uiType: number, data?: (used: Used) => unknown): Rule =>
    (_bag, used) => {
        uim.show(uiType, new UIData(data?.(used)));
    };

/** Use type -> what a tap does. */
const BY_TYPE: Dict<Rule> = {
    [ItemUseType.goalVipCard]: activateVip,
    [ItemUseType.markRemover]: chooseMarked,
    [ItemUseType.exchange]: exchange,
    [ItemUseType.unusable]: () => ncm.err(Lang.get('该物品不能直接使用')),
    [ItemUseType.manyAtOnce]: opens(UIType.BatchItemUseAlert, ({ itemId }) => itemId),
    [ItemUseType.titleCard]: takeTitle,
    [ItemUseType.giftBag]: opens(UIType.GiftBagPop, ({ row }) => row),
    [ItemUseType.paidGiftBag]: opens(UIType.GiftBagPop, ({ row }) => row),
    [ItemUseType.levelBound]: useAll,
    [ItemUseType.exchangeWindow]: opens(UIType.HaocheduihuanPop),
};

/** Uses a thing, opens the window that belongs to it, or follows its link: whatever a tap on it means. */
export function useFromBag(bag: BagUse, cell: GridData | BagItem): void {
    const row = 'config' in cell ? cell.config : cm.item[cell.itemId];
    if (!row || !cell.lid) return;
    const { itemId, lid, count } = cell;
    const used: Used = { itemId, lid, count, row };
    const useType = row[ITEM.useType];
    const link = row[ITEM.link];
    if (itemId === RENAME_CARD && js_gameVars.disableChangeNameCard) return ncm.err(Lang.get('功能维护中!'));
    if (row[ITEM.category] === LINK_ITEM) {
        if (Logic.checkCondition(row[ITEM.condition], true)) follow(link);
        return;
    }
    if (readNumbers(globalText(REMEMBERED_TYPES)).includes(useType)) bag.bagUseItem = itemId;
    if (bag.union_zhls.includes(itemId)) return bag.useUnionZHL(itemId, lid);
    if (bag.ifUsedAndTurnTo(useType)) {
        use(bag, used, row[ITEM.usedSingly] ? 1 : count);
        return follow(link);
    }
    if (row[ITEM.usedSingly]) return use(bag, used, 1);
    const rule = BY_TYPE[useType];
    if (rule) return rule(bag, used);
    if (!link) return useWithinLimit(bag, used);
    if (readNumbers(globalText(USED_DESPITE_LINK)).includes(itemId)) return useAll(bag, used);
    if (itemId !== GUILD_RETURN) return follow(link);
    if (!gd.union.haveUnion) follow(link);
    useAll(bag, used);
}

/** Follows a thing's link, out of the bag if it leads to a place. */
function follow(link: string): void {
    if (Logic.checkLinkOpen2(link)) uim.hide(UIType.BagPop);
}

function activateVip(_bag: BagUse, used: Used): void {
    const target = Number(parameter(used));
    const { lv } = gd.goalVipData;
    const before = cm.killVip[target - 1];
    if (lv >= target) ncm.err(Lang.get('已经激活了'));
    else if (lv === target - 1) FakevipModel.ins().send8(target);
    else if (before) ncm.err(`${Lang.get('请先激活 ')}${before.name}`);
}

/** The pieces whose bad mark this thing can take away, the highest rank first. */
function chooseMarked(bag: BagUse, used: Used): void {
    const [position, maximum = 0] = readNumbers(parameter(used));
    const rankOf = (item: BagItem): number => cm.item[item.itemId]?.[ITEM.rank] ?? 0;
    const candidates = Object.values(bag.bagDic).filter(item => {
        const slot = cm.item[item.itemId]?.[ITEM.slot];
        const rank = rankOf(item);
        const fits = slot && slot === position && rank && rank <= maximum;
        return fits && Logic.getExtraValue(BAD_MARK, item.extraType, item.extraValue) === 1;
    });
    if (!candidates.length) return ncm.err(Lang.getId(NO_MARKED_PIECE));
    candidates.sort((a, b) => rankOf(b) - rankOf(a));
    uim.show(UIType.ItemTargetPop, new UIData(used.itemId, candidates));
}

function exchange(bag: BagUse, used: Used): void {
    const fields = readNumbers(parameter(used));
    if (fields.length !== 2) return;
    const times = Math.floor(used.count / (fields[0] || 1));
    if (times > 0) use(bag, used, times);
    else ncm.err(Lang.get('材料数量不足'));
}

function takeTitle(bag: BagUse, used: Used): void {
    useAll(bag, used);
    const condition = used.row[ITEM.condition];
    if (!Logic.checkCondition(condition)) return ncm.err(Logic.getConditionRow(condition)?.name ?? '');
    const title = cm.title[readNumbers(parameter(used))[0] ?? 0];
    if (title) uim.show(UIType.CosplayPop, new UIData(title.id, title.type));
}

/** Some things can only be used so often a day. */
function useWithinLimit(bag: BagUse, used: Used): void {
    const { danyaoData, MAX_USE_COUNT } = gd.cuitiData;
    const isPill = globalText(BODY_PILLS).split(/[#&|]/).includes(String(used.itemId));
    const pills = isPill && danyaoData ? MAX_USE_COUNT - danyaoData.usageCount : used.count;
    const uses = (used.itemId === DAILY_PILL ? bag.itemSurplusNum[used.itemId] : undefined) ?? used.count;
    const count = Math.min(used.count, pills, uses);
    if (count > 0) use(bag, used, count);
    else ncm.err(Lang.get('今日次数已用完，明日再来！'));
}
