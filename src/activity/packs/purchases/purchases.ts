import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';

type Pack = Row<'purchase'>;

const [SOME, NONE] = [50, 49];

/** How many more of a pack may be bought; a record above the limit makes it less than 0. */
export const leftOf = ({ id, time }: Pack): number => time - (gd.recharge.PurchaseInfo[id]?.count ?? 0);

/** Whether the player has bought all of it; without a record nobody knows. */
export const isBoughtOut = (pack: Pack): boolean =>
    gd.recharge.PurchaseInfo[pack.id] !== undefined && leftOf(pack) === 0;

/** The packs of an activity as their table has them; sold-out ones keep their place. */
export const listedPacks = (activityId: number): Pack[] =>
    Object.values(cm.purchase[activityId] ?? {}).filter(({ show }) => Logic.checkCondition(show));

/** The packs that an activity sells for money: in their order, sold-out ones last. */
export function packsOf(activityId: number): Pack[] {
    const packs = listedPacks(activityId);
    const soldOut = new Map(packs.map(pack => [pack.id, Number(leftOf(pack) <= 0)]));
    const order = ({ id }: Pack): number => soldOut.get(id) ?? 0;
    return packs.sort((a, b) => order(a) - order(b) || a.index - b.index);
}

/** "3/5", in colour. */
export const countText = (pack: Pack): string =>
    Html.str(`${leftOf(pack)}/${pack.time}`, getCol(leftOf(pack) > 0 ? SOME : NONE));

/** Pays for it, or tells what the player lacks. */
export function buyPack({ condition, recharge }: Pack): void {
    if (Logic.checkCondition(condition)) Logic.toPay(recharge);
    else ncm.err(Logic.getConditionListShow(condition));
}
