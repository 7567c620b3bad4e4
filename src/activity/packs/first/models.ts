import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { readNumbers } from '#core/text/lists';
import type { Group } from '#kit/Group';
import type { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';

const MODELS = 32102;

/** The effects that show what the first recharges bring to the player's career, day by day. */
export const modelsOfCareer = (): readonly number[] =>
    readNumbers(globalText(MODELS).split('&')[gd.player.career - 1] ?? '').filter(Boolean);

/** Plays an effect around a place; its row may move it. */
export function showModel(
    model: UISceneEffectAnimation,
    group: Group,
    id: number,
    place: { x: number; y: number },
): void {
    model.init(group, id);
    const { x = 0, y = 0 } = model.config ?? {};
    Object.assign(group, { x: place.x + x, y: place.y + y });
}
