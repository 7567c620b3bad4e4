import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { deliverToFindNpc } from '#core/gating/deliver';
import { ncm } from '#core/late';
import type { Row } from '#core/tables/Row';

/** Goes where an event takes place, which is open only while it runs; answers whether the player may. */
export function goToEvent(
    event: Row<'activitys'>,
    go = (): unknown => deliverToFindNpc(Number(event.link), true),
): boolean {
    const isOpen = ActivityTimeUtil.checkActivityState(event);
    if (isOpen) go();
    else ncm.err('活动暂未开启！');
    return isOpen;
}
