import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { isBoughtOut, listedPacks } from '../purchases/purchases';

/** A free pack that comes at its time, or a pack for money. */
export interface TimedPack {
    fuli?: Row<'fulilibao'>;
    /** From when on it can be claimed, in seconds. */
    due?: number;
    pur?: Row<'purchase'>;
    /** 0: to come, or for sale; 1: claimable; 2: claimed, or sold out. */
    state: number;
}

const DONE = 2;

/** The first free pack of an activity that was not claimed; once all were, the last one. */
function freePack(activityId: number): TimedPack | undefined {
    const rows = cm.fulilibao[activityId];
    if (!rows || !gd.activity.getFuliRewardByActId(activityId)) return undefined;
    const [next] = gd.activity.getInTimeLibao(activityId);
    if (!next) {
        const last = Object.values(rows).reduce((a, b) => (b.id > a.id ? b : a));
        return { fuli: last, state: DONE };
    }
    const fuli = rows[next.key];
    return fuli && { fuli, due: next.value, state: gd.activity.canFuliRewardByActId(activityId, next.key) };
}

const paidPack = (pur: Row<'purchase'>): TimedPack => ({ pur, state: isBoughtOut(pur) ? DONE : 0 });

/** What can still be had, in its order, before what can't. */
export function inOrder(packs: readonly (TimedPack | undefined)[]): TimedPack[] {
    const listed = packs.filter(pack => pack !== undefined);
    return listed.sort((a, b) => Number(a.state === DONE) - Number(b.state === DONE));
}

/** The packs for money of the activities that belong to this one, also those that a player finds in bundles only. */
export const linkedPacks = ({ isNotShow, showGroup }: Row<'activitys'>): Row<'purchase'>[] =>
    isNotShow ? [] : readNumbers(showGroup).flatMap(id => Object.values(cm.purchase[id] ?? {}));

/** The free pack before those for money; bundles of others aren't among them. */
export const timedPacksOf = (activity: Row<'activitys'>): TimedPack[] =>
    inOrder([
        freePack(activity.id),
        ...linkedPacks(activity)
            .filter(({ special, show }) => !special && Logic.checkCondition(show))
            .map(paidPack),
    ]);

export const paidPacksOf = (activityId: number): TimedPack[] => inOrder(listedPacks(activityId).map(paidPack));

/** The packs that a bundle holds. */
export const packsIn = ({ special }: Row<'purchase'>, activity: Row<'activitys'>): TimedPack[] =>
    readNumbers(special).flatMap(product => {
        const found = linkedPacks(activity).filter(({ recharge }) => recharge === product);
        return found.slice(-1).map(paidPack);
    });
