import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { emIns } from '#core/late';
import type { Row } from '#core/tables/Row';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import type { MonsterObject } from '#world/entities/objects/MonsterObject';

const WIDTH = 177;
const CROSS_SERVER = 2;

/** Whether the player's cart goes between servers. */
export const isElsewhere = (): boolean => gd.yabiao.emsType === CROSS_SERVER;

/** What the table says of the player's cart. */
export function ownCart(): Row<'biaoche'> | undefined {
    const { emsType, emsId, emsIdKf } = gd.yabiao;
    return emsType ? cm.biaoche[isElsewhere() ? emsIdKf : emsId] : undefined;
}

/** How many carts the player has escorted today, how many he may, and how many he has robbed. */
export function escortsToday(): [done: number, most: number, robbed: number] {
    const { yabiao } = gd;
    return isElsewhere()
        ? [yabiao.emsNumKf, yabiao.emsMaxNumKf, yabiao.kfRobCount]
        : [yabiao.emsNum, yabiao.emsMaxNum, yabiao.localRobCount];
}

/** The cart that the player follows, while it is in view. */
export const cartInView = (): MonsterObject | undefined =>
    (emIns.getEntity(gd.yabiao.lid.toString()) as { fighterObject?: MonsterObject } | undefined)?.fighterObject;

export function showHealth(bar: Image, label: Label, health: number, most: number): void {
    bar.width = most ? WIDTH * Math.min(1, health / most) : 0;
    label.text = `${health}/${most}`;
}
