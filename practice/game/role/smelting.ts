import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import { REASON } from './Bag';
import { takeMaterials } from './materials';

/** The setting by which the furnace works by itself. */
const AUTOMATIC = 2006;

/** The furnace asks its price for each piece, and gives something for it; answers why it doesn't. */
export function smelt(server: GameServer, player: Player, lids: ReadonlySet<number>): string {
    const { bag } = player;
    const pieces = bag.things.flatMap(thing => {
        const smelting = server.data.item(thing.itemId)?.smelting;
        return smelting && lids.has(thing.lid) && !bag.isKept(thing) ? [{ thing, ...smelting }] : [];
    });
    if (!pieces.length) return '请先放入装备到熔炉';
    const price = pieces.flatMap(({ cost }) => cost);
    const gains = pieces.flatMap(({ products }) => products[Math.floor(server.random() * products.length)] ?? []);
    if (!bag.takes(gains, true)) return '背包空间不足';
    if (!takeMaterials(server, player, price)) return '所需材料不足';
    for (const { thing } of pieces) bag.useUp(thing, 1);
    for (const { itemId, count } of gains) bag.give(itemId, count, true);
    server.bagChanged(player, REASON.plain);
    return '';
}

/** Piece by piece, as far as the player can pay for it. */
export function smeltByItself(server: GameServer, player: Player): void {
    if (!player.role.settings[AUTOMATIC]?.state) return;
    for (const { lid } of [...player.bag.things]) if (smelt(server, player, new Set([lid])) === '所需材料不足') return;
}
