import { DeliverModel } from '#net/messages/groups/DeliverModel';
import { DreamLandModel } from '#net/messages/groups/DreamLandModel';
import { DuplicateModel } from '#net/messages/groups/DuplicateModel';
import { PlayModel } from '#net/messages/groups/PlayModel';
import { cm } from '../cm';
import { checkCostItems1 } from '../costs/costs';
import { gd } from '../gd';
import { ncm } from '../late';

/** Map type -> how a map of many players is entered. */
const ENTRIES: Readonly<Record<number, (mapId: number, deliverId: number) => void>> = {
    22: mapId => DreamLandModel.ins().send2(mapId),
    24: mapId => PlayModel.ins().send3(mapId),
    25: mapId => PlayModel.ins().send3(mapId),
    26: mapId => PlayModel.ins().send3(mapId),
    27: mapId => PlayModel.ins().send3(mapId),
    34: (_mapId, deliverId) => DeliverModel.ins().send1(deliverId),
};

/** Asks for a teleport, after which the player walks to its NPC; answers whether a request went out. */
export function deliverToFindNpc(deliverId: number, showErr = false): boolean {
    const row = cm.deliver[deliverId];
    if (!row) {
        if (showErr) ncm.err(`deliverId不存在：${deliverId}`);
        return false;
    }
    if (row.cost && !checkCostItems1(row.cost, true, showErr)) return false;
    const play = row.duplicate ? cm.mapPlay[row.toMapId] : undefined;
    if (play) {
        const enter = ENTRIES[play.mapType];
        if (enter) enter(row.toMapId, deliverId);
        else ncm.err(`deliver不支持进入此多人副本：${row.toMapId}`);
        return enter !== undefined;
    }
    if (row.duplicate) gd.activity.deliverId = deliverId;
    if (row.duplicate && cm.duplicate[deliverId]) DuplicateModel.ins().send2(deliverId);
    else DeliverModel.ins().send1(deliverId);
    if (row.toNpcId) gd.arpgInst.findNPCid = row.toNpcId;
    return true;
}
