import type { Share } from '../data';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { Belonging } from '../Role';
import { REASON } from './Bag';

/** Takes what a recipe needs: all, or nothing if something lacks. Worn pieces go in when the bag has too few; gems come back. */
export function takeMaterials(server: GameServer, player: Player, materials: readonly Share[]): boolean {
    const { bag, role } = player;
    const needed = new Map<number, number>();
    for (const { itemId, count } of materials) needed.set(itemId, (needed.get(itemId) ?? 0) + count);
    const worn = (itemId: number): number[] =>
        Object.keys(role.worn)
            .map(Number)
            .filter(position => role.worn[position]?.itemId === itemId);
    for (const [itemId, count] of needed) if (bag.total(itemId) + worn(itemId).length < count) return false;
    for (const [itemId, count] of needed) {
        const fromBag = Math.min(count, bag.total(itemId));
        const pieces = bag.things.filter(thing => thing.itemId === itemId && thing.refined);
        bag.pay(itemId, fromBag);
        for (const piece of pieces) if (!bag.things.includes(piece)) giveGems(player, piece);
        for (const position of worn(itemId).slice(0, count - fromBag)) {
            const piece = role.worn[position];
            delete role.worn[position];
            if (piece) giveGems(player, piece);
            server.wardrobe.changed(player, position, REASON.plain);
        }
    }
    return true;
}

/** Takes one piece of the bag; its gems stay. */
export function consume(player: Player, piece: Belonging): void {
    player.bag.remove(piece, 1);
    giveGems(player, piece);
}

function giveGems({ bag }: Player, { refined }: Belonging): void {
    for (const gem of [refined?.gemId, refined?.tiTanGemId, refined?.hunDunGemId]) if (gem) bag.give(gem, 1, true);
}
