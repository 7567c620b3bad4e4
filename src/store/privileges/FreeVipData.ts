/*
 * Keeps what the server last told about the levels, and works out which gifts wait. refreshData
 * builds a new list from the sorted config rows, merges in the states known before, and sends the
 * notification that windows redraw on. After that it recomputes the hint, which rests on calls and
 * canBuy and so also on the player's bag and conditions.
 */
import { cm } from '#core/cm';
import type { FreeVipContract } from '#core/contracts/FreeVipContract';
import type { In } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { madeOf } from '#core/madeOf';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { FreevipModel } from '#net/messages/groups/FreevipModel';

export const GiftState = { locked: 0, ready: 1, taken: 2 } as const;

/** One level, its gifts and how far the player is. */
export interface FreeVipLevel {
    cfg: Row<'freevip'>;
    unlocked: boolean;
    exp: number;
    freegiftState: number;
    paygiftState: number;
}

/**
 * Object.values makes a new array, so sorting it leaves the table as it was.
 */
const ordered = madeOf('freevip', table => Object.values(table).sort((a, b) => a.lv - b.lv));

/** The privileges that players reach without money, by feeding things. */
export class FreeVipData extends DataBase implements FreeVipContract {
    /** One for each level after the first; absent until the server has told. */
    data: FreeVipLevel[] | undefined;
    isHint = false;

    get fmtConfig(): Row<'freevip'>[] {
        return ordered();
    }

    override sendLoginReq(): void {
        FreevipModel.ins().send3();
    }

    refreshData({ cfgId, exp, freeVipFreeGift, freeVipPayGift }: In<287006>): void {
        // A player at 0 counts as being at level 1.
        const reached = Math.max(1, cfgId);
        const row = cm.freevip[reached];
        if (!row) return;
        // These are only ever switched on here: a row without them leaves what an earlier one
        // gave.
        if (row.cangku > 0) gd.privilege.cangku = true;
        if (row.autoUseItem) gd.privilege.use = row.autoUseItem;
        const known = this.data;
        this.data = this.fmtConfig.slice(1).map(cfg => {
            const { id } = cfg;
            const before = known?.find(level => level.cfg.id === id);
            const least = id <= reached ? GiftState.ready : GiftState.locked;
            // A state never falls: the highest of the known state and the new one wins. With level
            // 3 reached, its gift is 1, or 2 once its id is listed, and it stays 2 if a later
            // answer omits the id.
            const stateOf = (taken: readonly number[], state: number = GiftState.locked): number =>
                Math.max(state, taken.includes(id) ? GiftState.taken : least);
            // One level beyond the reached one is unlocked: at 3, level 4 can be worked on while
            // its gifts are still locked.
            return {
                cfg,
                unlocked: id <= reached + 1,
                exp,
                freegiftState: stateOf(freeVipFreeGift, before?.freegiftState),
                paygiftState: stateOf(freeVipPayGift, before?.paygiftState),
            };
        });
        this.sendNotif(Notif.freeVipChanged);
        const hadHint = this.isHint;
        // checkHint must stand first, since || would otherwise skip it and leave isHint stale. The
        // old value counts too, so that a hint that has just gone out is also passed on.
        if (this.checkHint() || hadHint) gd.angler.updateAnglerChange();
    }

    checkHint(): boolean {
        this.isHint = this.data?.some(level => this.calls(level)) ?? false;
        return this.isHint;
    }

    /** Whether a level has a gift for the player now. */
    calls(level: FreeVipLevel): boolean {
        return level.freegiftState === GiftState.ready || this.canBuy(level);
    }

    canBuy({ cfg, paygiftState }: FreeVipLevel): boolean {
        // Being ready is not enough: the conditions and the present price, costGift, must be met
        // as well.
        return (
            paygiftState === GiftState.ready &&
            Logic.checkCondition(cfg.conditions) &&
            Logic.checkCostSome(cfg.costGift)
        );
    }
}
