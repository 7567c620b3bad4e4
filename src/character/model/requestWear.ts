/*
 * Turns the wish to wear something from the bag into requests. A thing missing from the bag or the
 * table ends it silently, and a wrong career ends it with a notice. A sealed thing is sent after
 * the player agrees, an ordinary one at once, both to the given position. A soul gem goes by its
 * own slot and that slot's twin instead.
 */
import { CallBack3 } from '#core/CallBack3';
import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import type { Long } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { late, ncm } from '#core/late';
import { secondSlot } from '#core/logic/slots';
import { ITEM } from '#core/tables/item';
import { EquipModel } from '#net/messages/groups/EquipModel';
import type { WornEquipment } from './WornEquipment';

const SOUL_GEM = 2;
const SEALED = 2633;
const GEM_KIND = 1000;

/** Asks the server to put on a thing from the bag. */
export function requestWear(player: WornEquipment, kind: number, roleId: Long, position: number, lid: Long): void {
    const item = gd.bag.bagDic[lid.toString()];
    const row = item && cm.item[item.itemId];
    if (!item || !row) return;
    // A career of 0 in the table fits everyone.
    if (row[ITEM.career] && row[ITEM.career] !== player.career) {
        if (Capability.mobileUI) ncm.err(Lang.get('职业不符合！'));
        else ncm.mouseErr(Lang.get('职业不符合！'));
        return;
    }
    gd.bag.updatecck(item.lid);
    const send = (at: number): void => EquipModel.ins().send17(kind, roleId, at, lid);
    if (item.fengyin) {
        const { AlertDialog } = late;
        const answer = (button: number): void => {
            if (AlertDialog.isAgreed(button)) send(position);
        };
        AlertDialog.showAlert(
            Lang.getId(SEALED),
            '',
            [Lang.get('取消'), Lang.get('确定')],
            new CallBack3(answer, null),
        );
        return;
    }
    if (row[ITEM.equipClass] !== SOUL_GEM) return send(position);
    const own = row[ITEM.slot];
    const worn = player.equipInfo[own];
    if (!worn) send(own);
    const twin = secondSlot(own);
    const attach = (at: number): void => EquipModel.ins().send91(at, lid, GEM_KIND);
    if (!twin) return attach(own);
    if (!player.equipInfo[twin]) return send(twin);
    // A piece without a gem counts as rank 0. A gem of rank 5 replaces one of rank 3 in the own
    // slot, while an equal rank goes to the twin.
    const oldRank = cm.item[worn?.gemId ?? 0]?.[ITEM.rank] ?? 0;
    attach(row[ITEM.rank] > oldRank ? own : twin);
}
