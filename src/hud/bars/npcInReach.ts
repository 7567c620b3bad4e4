/*
 * Searches the NPCs in the registry for the closest one within `HEARING`, and gives null when
 * there is none or no own player.
 */
import { HEARING } from '#world/ai/npcs';
import { cellsBetween } from '#world/ai/ranges';
import { registry } from '#world/ai/registry';
import type { Npc } from '#world/entities/Npc';

/** The nearest NPC that has a short word for its service. */
export function npcInReach(): Npc | null {
    const { own } = registry;
    if (!own) return null;
    let [found, least]: [Npc | null, number] = [null, HEARING];
    for (const npc of Object.values(registry.npcs())) {
        const distance = cellsBetween(own, npc);
        // `HEARING` itself still counts, and of two equally near the later one wins.
        if (distance <= least && npc.npcObject.config.little) [found, least] = [npc, distance];
    }
    return found;
}
