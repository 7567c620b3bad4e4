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

/** Asks for a teleport that nothing stands against; it may lead to an NPC. */
export function teleport(deliverId: number, npcId = 0): void {
    gd.arpgInst.headFor(npcId);
    DeliverModel.ins().send1(deliverId);
}

/** Flies to a cell of this map. `price` 1: for a flying horse. */
export function flyTo(x: number, y: number, price: 0 | 1): void {
    gd.arpgInst.headFor();
    DeliverModel.ins().send4(x, y, price);
}

export function flyToMap(x: number, y: number, mapId: number): void {
    gd.arpgInst.headFor();
    DeliverModel.ins().send5(x, y, mapId);
}

interface Purpose {
    /** The monster that the player comes for: if he fights by himself, he begins with it. */
    prey?: number;
    /** Out of an instance, or once he is back from one, he goes on to whom he was going before. */
    goesOn?: boolean;
}

/** Asks for a teleport, after which the player walks to its NPC, if it has one; answers whether a request went out. */
export function deliverToFindNpc(
    deliverId: number,
    showErr = false,
    { prey = 0, goesOn = Boolean(cm.deliver[deliverId]?.duplicate) }: Purpose = {},
): boolean {
    const row = cm.deliver[deliverId];
    if (!row) {
        if (showErr) ncm.err(`deliverId不存在：${deliverId}`);
        return false;
    }
    if (row.cost && !checkCostItems1(row.cost, true, showErr)) return false;
    const play = row.duplicate ? cm.mapPlay[row.toMapId] : undefined;
    const enter = play && ENTRIES[play.mapType];
    if (play && !enter) {
        ncm.err(`deliver不支持进入此多人副本：${row.toMapId}`);
        return false;
    }
    const { arpgInst } = gd;
    const npcId = enter ? 0 : row.toNpcId;
    if (goesOn) arpgInst.seek(npcId || arpgInst.findNPCid);
    else arpgInst.headFor(npcId);
    if (prey) arpgInst.comeFor(prey);
    if (enter) enter(row.toMapId, deliverId);
    else {
        if (row.duplicate) gd.activity.deliverId = deliverId;
        if (row.duplicate && cm.duplicate[deliverId]) DuplicateModel.ins().send2(deliverId);
        else DeliverModel.ins().send1(deliverId);
    }
    return true;
}
