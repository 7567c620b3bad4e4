import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import type { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';

const SCALE = 1.44;
/** Where the figure stands on its stage. */
export const FEET = { x: 266, y: 452 };

/** A body, and the looks that cover what it wears. */
interface Looks {
    sex: number;
    fashionId: number;
    weaponId: number;
    douliId: number;
}

/** Shows somebody. `worn`: the item at a position; 0: none. */
export function dress(figure: UIPlayerAnimation, looks: Looks, worn: (position: number) => number): void {
    const { sex, fashionId, weaponId, douliId } = looks;
    const head = worn(401) || worn(4);
    figure.init2(sex, worn(1), worn(5), worn(402), head, worn(406), worn(319), fashionId, weaponId, douliId, SCALE);
}

/** After these the player looks different, whatever gear is worn. */
export const OWN_LOOK_NEWS: readonly number[] = [Notif.sexChanged, Notif.titleWorn, Notif.titleTakenOff];

/** Dresses a figure like the player. `instead`: position -> the item to show there; 0 shows none. */
export const dressLikeOwn = (figure: UIPlayerAnimation, instead: Dict<number> = {}): void =>
    dress(figure, gd.player, at => instead[at] ?? gd.player.equipInfo[at]?.itemId ?? 0);
