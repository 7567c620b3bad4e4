/*
 * Raises looks by paying further cards and adds the attributes that come from those levels and
 * from suits. raise changes the stored level, and growth.shape then works out the player's
 * attributes anew, for which gains supplies its share.
 */
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { REASON } from '../../game/role/Bag';
import { cardLevel, lookCards } from '../../game/role/lookCards';
import { attributesIn, shares } from '../../sample/items';
import { MOST, suitLooks, suits } from './content';

const suitRows = Object.values(suits);
const looksOf = (suit: number): number[] =>
    (suitRows.find(row => row.suitId === suit && row.titleid)?.titleid ?? '').split('#').map(Number);

/** One more card makes a look stronger. */
function raise(server: GameServer, player: Player, id: number): void {
    const { role, bag, session } = player;
    const [card] = shares(suitLooks[id]?.needItem);
    const level = cardLevel(role, id);
    // Everything that can refuse is checked before a card is paid: an unknown look, one the role
    // does not have, or one already at the top.
    if (!card || role.looks[id] === undefined || level >= MOST) return session.refuse('无法继续升级');
    if (!bag.pay(card.itemId, 1)) return session.refuse('材料不足');
    // The new level must be stored before growth.shape runs, since gains reads it. At level 1
    // gains multiplies by 0, at level 3 by 2.
    lookCards(role)[id] = level + 1;
    server.bagChanged(player, REASON.plain);
    session.send(33012, { titleId: id, level: level + 1 });
    server.growth.shape(player);
}

export default feature({
    /** The looks themselves count once; here is what further cards and suits add. */
    gains: role => [
        ...Object.keys(role.looks).map(id =>
            attributesIn(suitLooks[Number(id)]?.attribute).map(
                ([attribute, value]) => [attribute, value * (cardLevel(role, Number(id)) - 1)] as const,
            ),
        ),
        ...suitRows.flatMap(({ suitId = 0, suitCount = 0, attribute }) =>
            looksOf(suitId).filter(id => id in role.looks).length >= suitCount ? [attributesIn(attribute)] : [],
        ),
    ],
    requests: {
        33011({ server, player }, id) {
            if (player) raise(server, player, id);
        },
    },
});
