import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import type { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { dress } from '../window/ownFigure';

/** Dresses a figure like the player who is looked at. `instead`: position -> the item to show there. */
export function dressLikeOther(figure: UIPlayerAnimation, instead: Dict<number> = {}): void {
    const { otherPlayer, otherPlayerEquip } = gd.player;
    if (!otherPlayer) return;
    const { sex, fashionCloth: fashionId, fashionWeapon: weaponId, douLiFashionId: douliId } = otherPlayer;
    dress(figure, { sex, fashionId, weaponId, douliId }, at => instead[at] ?? otherPlayerEquip[at]?.itemId ?? 0);
}
