import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { ITEM } from '#core/tables/item';
import { MapModel } from '#net/messages/groups/MapModel';
import { clock } from '#platform/clock';
import { registry } from '../ai/registry';

/** Seconds that a drop lies before the pet fetches it. */
const LIES = 2;

/** The pet asks for the own drops that have lain for a while, as many as the bag can hold. */
export function fetchByPet(): void {
    const { group, player, bag } = gd;
    if (group.myTeam && !group.myTeam.groupId.isZero()) return;
    const now = DateUtil.serverNow() / 1000;
    const fetched = Object.values(registry.drops()).flatMap(({ gameObject: drop }) => {
        const isWanted = player.checkPinkuUp(Number(drop.dropdata?.[ITEM.id]));
        if (!isWanted || !drop.ownerId.equals(player.uid) || now - drop.dropTime <= LIES) return [];
        drop.pickUping = true;
        drop.pickUpTime = clock.now;
        return drop;
    });
    const asked = fetched.slice(0, Math.max(0, bag.emptyItemGridCount));
    for (const drop of asked) bag.reachFor(drop);
    if (asked.length) MapModel.ins().send69(asked.map(({ id }) => id));
}
