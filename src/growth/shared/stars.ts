import { Image } from '#kit/Image';
import type { Component } from '#kit/skins/Component';

const TEN = 10;

/** The star pictures of a view, which are numbered from `first` on. */
export const starsOf = (view: Component, name: string, first = 1, count = TEN): Image[] =>
    Array.from({ length: count }, (_, at) => view.part(Image, name + (first + at)));

/** Levels light stars one after the other. Once all are lit, the next tier begins, behind which the old one still shows. */
export function showStars(stars: readonly Image[], level: number, pictureOf: (tier: number) => string): void {
    const [tier, lit] = [Math.floor(level / stars.length), level % stars.length];
    for (const [at, star] of stars.entries()) star.source = pictureOf(at < lit ? tier + 1 : tier);
}
