import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import type { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';

const SCALE = 1.44;
/** Where the figure stands on its stage. */
export const FEET = { x: 266, y: 452 };
const POSITION = { weapon: 1, clothes: 5, shield: 402, hat: 401, helmet: 4, ornament: 406, further: 319 };

/** Dresses a figure like the player. `instead`: position -> the item to show there; 0 shows none. */
export function dressLikeOwn(figure: UIPlayerAnimation, instead: Dict<number> = {}): void {
    const { sex, equipInfo, fashionId, weaponId, douliId } = gd.player;
    const at = (position: number): number => instead[position] ?? equipInfo[position]?.itemId ?? 0;
    const { weapon, clothes, shield, hat, helmet, ornament, further } = POSITION;
    const head = at(hat) || at(helmet);
    const seen = [at(weapon), at(clothes), at(shield), head, at(ornament), at(further)] as const;
    figure.init2(sex, ...seen, fashionId, weaponId, douliId, SCALE);
}
