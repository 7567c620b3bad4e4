/*
 * Sets a divine stone into a piece of gear and takes it out again. Both ways find the piece by the
 * place a client names, check everything that could refuse, and only then charge and move the
 * stone between bag and piece. They end in `change`, which writes the stone's id on the piece and
 * tells the client, with 0 for a piece without one.
 */
import { Long } from '#net/messages/Long';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { Belonging } from '../Role';
import { CARRIER, pieceAt } from './chaosGems';

/** A piece as clients name it. */
interface Place {
    lid: number;
    /**
     * Passed to `pieceAt` to find the piece, and sent back to the client as `type`.
     */
    source: number;
    slot: number;
}

function change(server: GameServer, player: Player, piece: Belonging, source: number, tiTanGemId: number): void {
    server.crafts.refine(player, piece, { tiTanGemId });
    player.session.send(13073, { type: source, lid: Long.createLongFromNumber(piece.lid), tiTanGemId });
}

export function setStone(server: GameServer, player: Player, { lid, source, slot }: Place, stoneId: number): void {
    const { session, bag } = player;
    const piece = pieceAt(player, lid, source, slot);
    const [stone] = bag.spare(stoneId);
    const prices = server.data.crafts.divineStone(stoneId);
    // Only gear of the class CARRIER takes such a stone, and an id without prices isn't one.
    if (!piece || !stone || !prices || server.data.item(piece.itemId)?.gearClass !== CARRIER)
        return session.refuse('该神石不能镶嵌在此装备上');
    if (piece.refined?.tiTanGemId) return session.refuse('该装备已经镶嵌神石');
    // Comes after all checks, so a refused request costs nothing.
    if (!server.chargeAll(player, prices.attach)) return;
    bag.remove(stone, 1);
    change(server, player, piece, source, stoneId);
}

export function splitStone(server: GameServer, player: Player, { lid, source, slot }: Place): void {
    const { session, bag } = player;
    const piece = pieceAt(player, lid, source, slot);
    const stone = piece?.refined?.tiTanGemId;
    const prices = server.data.crafts.divineStone(stone ?? 0);
    if (!piece || !stone || !prices) return session.refuse('该装备没有镶嵌神石');
    // Asked before the charge: with a full bag the player would otherwise pay and have no room for
    // the stone.
    if (!bag.takes([{ itemId: stone, count: 1 }], true)) return session.refuse('背包空间不足');
    if (!server.chargeAll(player, prices.split)) return;
    bag.give(stone, 1, true);
    change(server, player, piece, source, 0);
}
