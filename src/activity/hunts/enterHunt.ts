import { deliverToFindNpc } from '#core/gating/deliver';
import { gd } from '#core/gd';
import { LocalCache } from '#core/LocalCache';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { leaveActivities } from '../framework/leaveActivities';

/** What the device remembers: the activity whose hunt the role joined last. */
export const JOINED_HUNT = 'joinedHunt';

/** Leads to the map where an activity hunts. Who stands there already digs for this one from now on. */
export function enterHunt(hunt: Row<'activitys'> | null, place: number): void {
    leaveActivities(); // its page may name another hunt as it closes
    gd.xunbao.xunbaoWaAct = hunt;
    gd.xunbao.clearXunbaoEntity(); // treasures of another hunt
    if (hunt) LocalCache.getInstance().set(JOINED_HUNT, hunt.id);
    if (place) deliverToFindNpc(place);
    gd.xunbao.sendNotif(Notif.mapHuntCountsChanged);
}
