import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import type { Control } from '#kit/Control';
import { RoleModel } from '#net/messages/groups/RoleModel';
import { travelFrom } from '#ui/travelFrom';

type Step = Row<'zhuansheng'>;

/** What changes how a step looks: it can be taken on some continents only. */
export const STEP_NEWS: readonly number[] = [Notif.rebirthChanged, Notif.bagChanged, Notif.mapEntered];

/** The player's own row, and the one that follows. */
export function rebirthSteps(): [now?: Step, next?: Step] {
    const now = cm.zhuansheng[gd.zhuansheng.cfgId];
    return [now, cm.zhuansheng[now?.nextId ?? 0]];
}

/** The continent on which the player stands; 0: none. */
export const landHere = (): number => cm.map[gd.map.curMapId]?.landid ?? 0;

/** What a step costs: one or two prices, of which the player pays one. */
export const pricesOf = (row: Step | undefined): string[] => (row?.costitem ? row.costitem.split('|') : []);

/** Takes the next step for the price with this number, counted from 1, if the player stands where that is possible. */
export function takeStep(price: number, isThere: (next: Step) => boolean, isPaid = true): void {
    const [, next] = rebirthSteps();
    if (!next) return;
    if (!isThere(next)) ncm.err(Lang.get('请前往第{0}大陆升级!', next.landid));
    else if (isPaid) RoleModel.ins().send9(price);
}

/** Leads from a page to where the next step can be taken. */
export const goToLand = (page: Control): void => {
    const [, next] = rebirthSteps();
    if (next) travelFrom(page, next.deliverid);
};
