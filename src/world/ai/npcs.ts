import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { Npc } from '../entities/Npc';
import type { Player } from '../entities/Player';
import { above } from '../scene/above';
import { cellsBetween } from './ranges';
import { registry } from './registry';

/** So near one begins to talk by oneself. */
const TALK = 2;
/** A talk is over once its NPC is farther away. */
export const HEARING = 5;

/** The NPC that the player goes to, once it is in view. */
function soughtNpc(): Npc | undefined {
    const sought = gd.arpgInst.findNPCid;
    if (!sought) return undefined;
    const npcs = Object.values(registry.npcs());
    return npcs.find(npc => npc.npcObject.mapnpcid === sought) ?? npcs.find(npc => npc.npcObject.npcid === sought);
}

/** Opens the talk with the NPC that the player went to. Answers whether it has arrived. */
export function greetNpc(own: Player): boolean {
    const npc = soughtNpc();
    if (!npc || cellsBetween(own, npc) > TALK) return false;
    gd.arpgInst.seek();
    gd.arpgInst.openNPCDialog(npc);
    return true;
}

/** After a teleport: on to the NPC for whose sake it was asked for. */
export function walkToNpc(own: Player): void {
    const { arpgInst, map } = gd;
    const place = arpgInst.findNPCid ? cm.mapnpc[arpgInst.findNPCid] : undefined;
    if (place?.mapid === map.curMapId && !greetNpc(own)) map.gotoStagePoint(place.x, place.y, place.mapid, true);
}

/** Closes the talk when its NPC is gone or left behind. */
export function leaveNpc(own: Player | undefined, isGone = false): void {
    const npc = gd.arpgInst.mDialogNPC;
    if (!npc || !(isGone || (own && cellsBetween(own, npc) > HEARING))) return;
    gd.arpgInst.mDialogNPC = null;
    above.closeNpcDialog();
}
