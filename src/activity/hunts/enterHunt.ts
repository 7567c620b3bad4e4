import { deliverToFindNpc } from '#core/gating/deliver';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';

/** Leads to the map where an activity hunts. Who stands there already digs for this one from now on. */
export function enterHunt(hunt: Row<'activitys'> | null, place: number): void {
    gd.xunbao.xunbaoWaAct = hunt;
    gd.xunbao.clearXunbaoEntity(); // treasures of another hunt
    if (place) deliverToFindNpc(place);
    uim.hide(UIType.ActivityPop);
    gd.xunbao.sendNotif(Notif.mapHuntCountsChanged);
}
