/*
 * Sets gems into gear and takes them out again. Both ways find the piece, check everything that
 * can refuse, charge the price and only then move the gem and rewrite the piece. A gem number of 0
 * stands for an empty piece, which can be inlaid again.
 */
import { Long } from '#net/messages/Long';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { Belonging } from '../Role';

const WORN = 0;
/** Classes of gear. */
export const CARRIER = 1;
export const CHAOS_GEM = 8;

/** The piece that a client means: at a position of the body, or in the bag. */
export function pieceAt({ role, bag }: Player, lid: number, source: number, slot: number): Belonging | undefined {
    const piece = source === WORN ? role.worn[slot] : bag.find(lid);
    // A position may hold another piece by now, so the id must match as well.
    return piece?.lid === lid ? piece : undefined;
}

function setGem(server: GameServer, player: Player, piece: Belonging, hunDunGemId: number): void {
    server.crafts.refine(player, piece, { hunDunGemId });
    player.session.send(13081, { uniqueId: Long.createLongFromNumber(piece.lid), hunDunGemId });
}

export function inlayGem(
    server: GameServer,
    player: Player,
    ...[lid, gemId, source, slot]: [lid: number, gemId: number, source: number, slot: number]
): void {
    const { session, bag } = player;
    const piece = pieceAt(player, lid, source, slot);
    const [gem] = bag.spare(gemId);
    const [carrier, kind] = [server.data.item(piece?.itemId ?? 0), server.data.item(gemId)];
    // Slot and sex must be equal on both sides; a gem without a sex does not fit a piece that has
    // one.
    const fits =
        carrier?.gearClass === CARRIER &&
        kind?.gearClass === CHAOS_GEM &&
        carrier.slot === kind.slot &&
        carrier.sex === kind.sex;
    if (!piece || !gem || !fits) return session.refuse('该魔将不能镶嵌在此装备上');
    if (piece.refined?.hunDunGemId) return session.refuse('该装备已经镶嵌魔将');
    // The last step that can refuse; the gem is taken only once the price is paid.
    if (!server.chargeAll(player, server.data.crafts.chaosPrices.attach)) return;
    bag.remove(gem, 1);
    setGem(server, player, piece, gemId);
}

export function splitGem(server: GameServer, player: Player, lid: number, source: number, slot: number): void {
    const { session, bag } = player;
    const piece = pieceAt(player, lid, source, slot);
    const gemId = piece?.refined?.hunDunGemId;
    if (!piece || !gemId) return session.refuse('该装备没有镶嵌魔将');
    // Room is checked before charging, so that nobody pays for a gem that cannot be returned.
    if (!bag.takes([{ itemId: gemId, count: 1 }], true)) return session.refuse('背包空间不足');
    if (!server.chargeAll(player, server.data.crafts.chaosPrices.split)) return;
    // The gem comes back bound, whatever it was before.
    bag.give(gemId, 1, true);
    setGem(server, player, piece, 0);
}
