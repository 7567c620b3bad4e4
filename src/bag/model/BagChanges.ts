import { cm } from '#core/cm';
import type { BagItem, In, Long } from '#core/contracts/messages';
import type { DropObject } from '#core/contracts/types';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { noMarks } from '#core/recycling/marks';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { clock, type Timer } from '#platform/clock';
import { log } from '#platform/log';
import { isUsedByPrivilege, quickLink } from '#ui/slots/quickUse';
import { present } from './BagContents';
import { BagPrompts } from './BagPrompts';
import { ItemKind, ItemUseType } from './kinds';
import { Loot } from './Loot';
import { PIECE_LISTS, type Piece, type PieceList, putPiece, takePiece } from './pieces';
import { showLines } from './showLines';

const KEY_COOLDOWN = 1000;
const COOLDOWN_OF_ITEM = 2;
/** It is never used by itself, whatever its row says. */
const NEVER_AUTO = 405;
/** Reasons for a change. */
const [QUIET, CARDS_TAKEN, DRAWN, BLOW_INGOTS] = [27, 29, 825, 1018];
const BLOW_INGOTS_BEAT = 800;

/** What a known entry takes from its new record; it stays in its cell. */
const CHANGING = [
    'bind',
    'count',
    'extraType',
    'extraValue',
    'itemId',
    'time',
    'business',
    'itemStarBean',
    'healStoneBean',
    'jingLianLevel',
    'refineSoulLevel',
    'jiPinBean',
    'ziZhiBean',
    'longHunMix',
    'chaoticPowerLevel',
    'birthChartLevel',
] as const satisfies readonly (keyof BagItem)[];
const ALL_PIECE_LISTS: readonly PieceList[] = [...Object.values(PIECE_LISTS), 'neidanList'];

/** What one entry of the bag went through in a change. */
interface Move {
    item: BagItem;
    row: Row<'item'>;
    /** How many more there are now. */
    amount: number;
    isNew: boolean;
}

/** Applies what the server says has changed, and lets the player see it. */
export abstract class BagChanges extends BagPrompts {
    /** A thing that is used as soon as it arrives. */
    autouseId = 0;
    /** Key items that are still cooling down, until when on the millisecond clock. */
    itemCDs: Dict<number> = {};
    /** Things whose stack shrank where the player sees it. */
    costItemIds: number[] = [];
    private readonly loot = new Loot();
    recycleMarks = { ...noMarks(), loot: this.loot };
    /** Lines that wait for the end of an animation. */
    private showArrs2: string[] = [];
    /** Runs after news of ingots from blows. */
    private beat: Timer | null = null;
    /** What the news say that wait for it. */
    private waiting: boolean | undefined;

    /** The player picks something up. */
    reachFor(drop: DropObject): void {
        this.loot.reachFor(drop);
    }

    override setBagInfo(record: In<10002>): void {
        this.loot.forget();
        super.setBagInfo(record);
        this.loot.recall(this.bagDic);
    }

    change(record: In<10003>, gainEffects = true, prompts = true): void {
        this.showArrs = [];
        const gains: Dict<number> = {};
        const gain = (itemId: number, amount: number): void => {
            if (amount > 0) gains[itemId] = (gains[itemId] ?? 0) + amount;
        };
        const coins = present(record.coinList);
        for (const { itemId, count } of coins) gain(itemId, count.toNumber() - this.getCount(itemId));
        this.takeCoins(coins, true);
        this.changePieces(record);
        const moves = present(record.itemList).flatMap(item => this.applyItem(item) ?? []);
        const lost = record.removedIdList.flatMap(id => this.removeLid(id) ?? []);
        for (const { item, amount } of moves) this.loot.came(item, amount);
        for (const lid of record.removedIdList) this.loot.left(lid.toString());
        if (moves.length || lost.length) this.loot.keep(this.bagDic);
        this.emptyItemGridCount = record.emptyFastGridCount;

        if (coins.length) this.sendNotif(Notif.currenciesChanged);
        for (const move of moves) {
            gain(move.item.itemId, move.amount);
            this.react(move, record.action, gainEffects, prompts);
        }
        for (const item of lost) this.tellLoss(item, record.action);
        if (record.action === DRAWN) this.showArrs2.push(...this.showArrs);
        else showLines(record.action, this.showArrs, gains);
        gd.angler.prepareCheck('checkHasItemCanBeUse');
        this.recycleWhenFull();
        this.tell(record.action, present(record.itemList).length > 0 || record.removedIdList.length > 0);
    }

    /** Shows the lines that were kept back. */
    showErrArrs2(): void {
        showLines(0, this.showArrs2, {});
        this.showArrs2 = [];
    }

    storageCostItems(itemId: number): void {
        if (!this.costItemIds.includes(itemId)) this.costItemIds.push(itemId);
    }

    /** Whether a cell is to show that some of its stack has just gone; each loss is shown once. */
    checkIsCostByItemId(itemId: number, gridIndex: number): boolean {
        const at = this.costItemIds.indexOf(itemId);
        if (at < 0 || !this.itemList.some(item => item.itemId === itemId && item.gridIndex === gridIndex)) return false;
        this.costItemIds.splice(at, 1);
        return true;
    }

    protected abstract recycleWhenFull(): void;

    private changePieces(record: In<10003>): void {
        const lists: (readonly [kind: number, pieces: Piece[]])[] = [
            [ItemKind.mentalArt, present(record.rockList)],
            [ItemKind.gem, present(record.baoShiList)],
            [ItemKind.beastBook, present(record.shouJueList)],
            [ItemKind.chart, present(record.tuLuBean)],
            ...present(record.otherbagList).map(
                ({ typeID, itemsList }) => [typeID, present<Piece>(itemsList)] as const,
            ),
        ];
        for (const [kind, pieces] of lists) {
            const list = PIECE_LISTS[kind];
            for (const piece of list ? pieces : []) {
                const itemId = piece.configId ?? piece.itemId ?? 0;
                const row = cm.item[itemId];
                if (!row || !list) continue;
                const amount = row[ITEM.kind] === kind ? putPiece(this[list], piece) : 1;
                if (amount > 0) this.addLine(itemId, true);
            }
        }
    }

    /** Takes a new entry, or the new state of a known one. */
    private applyItem(now: BagItem): Move | undefined {
        const row = cm.item[now.itemId];
        const held = this.bagDic[now.lid.toString()];
        if (!held || !row)
            return this.addItem(now) && row ? { item: now, row, amount: now.count, isNew: true } : undefined;
        if (row[ITEM.kind] !== ItemKind.thing && row[ITEM.kind] !== ItemKind.equipment) {
            log.warn(`错误的类型${row[ITEM.kind]}`);
            return undefined;
        }
        const amount = now.count - held.count;
        this.changeItemCount(held, now);
        Object.assign(held, Object.fromEntries(CHANGING.map(field => [field, now[field]])));
        if (amount < 0) {
            this.coolDown(row);
            const isSeen = now.gridIndex >= this.handItemGridStartIndex || uim.getUI(UIType.BagPop);
            if (isSeen) this.storageCostItems(now.itemId);
        }
        return { item: held, row, amount, isNew: false };
    }

    /** Answers the entry of the bag that is gone; pieces of growth systems go without a word. */
    private removeLid(lid: Long): BagItem | undefined {
        const item = this.bagDic[lid.toString()];
        if (item) this.dropItem(item);
        else for (const list of ALL_PIECE_LISTS) takePiece(this[list], lid);
        return item;
    }

    /** What follows from a gain: it is used, told, offered. */
    private react({ item, row, amount, isNew }: Move, action: number, gainEffects: boolean, prompts: boolean): void {
        const isSame = amount === 0 && item.count > 0;
        if (prompts && (isNew || isSame || quickLink(row))) this.checkEquipGet(row, item);
        if (amount > 0 && !this.useAtOnce(item, row, gainEffects)) {
            if (gainEffects) this.addLine(item.itemId, true, times(amount));
            this.useByPrivilege(item, row);
        }
        if ((amount > 0 || isSame) && action !== QUIET) this.checkTip(row, item, amount || item.count);
    }

    /** Some things are used as soon as they arrive. */
    private useAtOnce({ itemId, count }: BagItem, row: Row<'item'>, gainEffects: boolean): boolean {
        if (this.autouseId === itemId) {
            this.autouseId = 0;
            this.sendReqUseItem(1, itemId);
            return true;
        }
        if (!gainEffects || row[ITEM.autoUse] !== 1 || itemId === NEVER_AUTO) return false;
        this.sendReqUseItem(count, itemId);
        return true;
    }

    private useByPrivilege({ itemId, count, lid }: BagItem, row: Row<'item'>): void {
        if (!isUsedByPrivilege(itemId) || !Logic.check_item_can_be_use(row, lid)) return;
        const uses = Math.min(count, this.itemSurplusNum[itemId] ?? count);
        if (uses > 0) this.sendReqUseItem(uses, itemId);
    }

    private tellLoss({ itemId, count }: BagItem, action: number): void {
        const row = cm.item[itemId];
        if (!row) return;
        this.coolDown(row);
        if (row[ITEM.useType] === ItemUseType.rechargeCard && action !== CARDS_TAKEN) {
            const recharge = cm.recharge[readNumbers(String(row[ITEM.useParameter]))[2] ?? 0];
            if (recharge) uim.offer(UIType.RechargeCardPop, new UIData(recharge.rmb * count));
        }
        this.addLine(itemId, false, times(count));
    }

    /** Things on keys rest for a second after each use. */
    private coolDown(row: Row<'item'>): void {
        const itemId = row[ITEM.id];
        if (gd.player.itemKeys[itemId] === undefined || !row[ITEM.hasCoolDown]) return;
        this.itemCDs[itemId] = clock.now + KEY_COOLDOWN;
        gd.player.sendNotif(Notif.cooldownStarted, { type: COOLDOWN_OF_ITEM, param: itemId });
    }

    /** Ingots from blows would redraw the bag all the time: their news wait for each other. */
    private tell(action: number, hasItems: boolean): void {
        if (action === BLOW_INGOTS && this.beat) {
            this.waiting = this.waiting || hasItems;
            return;
        }
        clock.cancel(this.beat);
        this.beat = null;
        const news = this.waiting || hasItems;
        this.waiting = undefined;
        if (action === BLOW_INGOTS)
            this.beat = clock.after(BLOW_INGOTS_BEAT, () => {
                this.beat = null;
                if (this.waiting === undefined) return;
                const late = this.waiting;
                this.waiting = undefined;
                this.sendNotif(Notif.bagChanged, late);
            });
        this.sendNotif(Notif.bagChanged, news);
    }
}

const times = (count: number): string => (count > 1 ? `*${count}` : '');
