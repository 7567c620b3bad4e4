import type { Share } from '../data';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import { REASON } from './Bag';

export const KEPT = '已投保或交易中的装备不能用作材料';

/** Takes what a recipe needs: all, or nothing if something lacks. Worn pieces go in when the bag has too few. */
export function takeMaterials(server: GameServer, player: Player, materials: readonly Share[]): boolean {
    const { bag, role } = player;
    const needed = new Map<number, number>();
    for (const { itemId, count } of materials) needed.set(itemId, (needed.get(itemId) ?? 0) + count);
    const worn = (itemId: number): number[] =>
        Object.entries(role.worn).flatMap(([position, piece]) =>
            piece.itemId === itemId && !bag.isKept(piece) ? [Number(position)] : [],
        );
    for (const [itemId, count] of needed) if (bag.total(itemId) + worn(itemId).length < count) return false;
    for (const [itemId, count] of needed) {
        const fromBag = Math.min(count, bag.total(itemId));
        bag.pay(itemId, fromBag);
        for (const position of worn(itemId).slice(0, count - fromBag)) {
            const piece = role.worn[position];
            delete role.worn[position];
            if (piece) bag.giveGems(piece);
            server.wardrobe.changed(player, position, REASON.plain);
        }
    }
    return true;
}

/** Why a recipe can't be made: clients count what is kept among the materials. */
export function shortage({ bag, role }: Player, materials: readonly Share[]): string {
    const kept = [...bag.things, ...Object.values(role.worn)].filter(piece => bag.isKept(piece));
    const isHeld = ({ itemId, count }: Share): boolean =>
        bag.total(itemId) < count && kept.some(piece => piece.itemId === itemId);
    return materials.some(isHeld) ? KEPT : '所需材料不足';
}
