/*
 * Finds the followed cart among the entities in view and draws the health of one as a bar with its
 * numbers.
 */
import { gd } from '#core/gd';
import { emIns } from '#core/late';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import type { MonsterObject } from '#world/entities/objects/MonsterObject';

const WIDTH = 177;

/** The cart that the player follows, while it is in view. */
export const cartInView = (): MonsterObject | undefined =>
    (emIns.getEntity(gd.yabiao.lid.toString()) as { fighterObject?: MonsterObject } | undefined)?.fighterObject;

/**
 * 50 of 200 gives a quarter of the width, 44.25. More health than `most` stops at the full width,
 * and a `most` of 0 gives an empty bar instead of a division by zero.
 */
export function showHealth(bar: Image, label: Label, health: number, most: number): void {
    bar.width = most ? WIDTH * Math.min(1, health / most) : 0;
    label.text = `${health}/${most}`;
}
