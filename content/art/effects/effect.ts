/*
 * Paints one frame of an effect: the films of four groups are joined into one table, and the film
 * for the kind draws on a fresh light, which is then developed.
 */
import type { Effect, EffectKind } from '../data/effects';
import type { Picture } from '../render/draw';
import { BLOWS } from './blows';
import type { Film } from './Film';
import { dice, Light } from './Light';
import { PLACES } from './places';
import { SIGNS } from './signs';
import { SPELLS } from './spells';

const FILMS: Readonly<Record<EffectKind, Film>> = { ...PLACES, ...SPELLS, ...BLOWS, ...SIGNS };

/** One frame of an effect. */
export function drawEffect({ look, frames, solid }: Effect, frame: number, direction: number): Picture {
    const film = FILMS[look.kind];
    const { width, height, x, y } = film;
    // Solid effects are taken at the start of a frame and others at its middle: frame 0 of 8 gives
    // t 0 or 0.0625.
    const moment = { t: (frame + (solid ? 0 : 0.5)) / frames, frame, look, direction };
    // A restless film gets a new seed per frame; any other keeps its sparks in place.
    const random = dice(look.kind.length * 77 + (film.restless ? frame * 13 : 0) + 5);
    const light = new Light(width, height, x, y, random, solid);
    film.draw(light, moment);
    return light.develop();
}
