/*
 * Turns the looks, gear and companion of a role into mount attributes, and lets a player choose a
 * mount or get off. `gains` only computes from what it is handed, while the request changes the
 * role through `chooseMount`.
 */
import { companions } from '../../../content/tables/pets';
import { feature } from '../../game/feature';
import { chooseMount, isRiding, MOUNT, tellMount } from '../../game/role/mount';
import { attributesIn } from '../../sample/items';
import { mounts, RESONANCES, worthById } from './content';

/** Where mounts wear something; all four pieces of a grade bring more. */
const GEAR = [311, 312, 313, 314];
const LIFE = 1;

/**
 * The last owned mount in table order, so `mounts` has to run from worst to best; undefined if
 * none is owned.
 */
const best = (looks: Readonly<Record<number, number>>) => mounts.filter(({ id }) => id in looks).at(-1);

export default feature({
    welcome: (_server, player) => tellMount(player),
    gains({ looks, worn, companion = 0 }) {
        const mount = best(looks);
        // Without a mount or companion the level counts as 0, which fails any row that needs more
        // of it.
        const levels = [mount?.level ?? 0, companions[companion]?.level ?? 0];
        const resonance = RESONANCES.filter(({ needed }) => needed.every((least, at) => (levels[at] ?? 0) >= least));
        // The last two digits of an item's id are its grade, and the lowest of the four counts:
        // grades 3, 3, 2, 4 give 2, thus 200 life. One empty slot makes it 0.
        const grade = Math.min(...GEAR.map(slot => (worn[slot]?.itemId ?? 0) % 100));
        return [
            attributesIn(worthById.get(mount?.id ?? 0)),
            [[LIFE, 100 * Math.max(0, grade) + (resonance.at(-1)?.life ?? 0)]],
        ];
    },
    requests: {
        // Id 0 gets off and skips the ownership check; another id must be both in the table and
        // among the role's looks.
        224003({ server, player }, id) {
            if (!player || (id && !mounts.some(one => one.id === id && id in player.role.looks))) return;
            if (!id && isRiding(player.role)) server.looks.takeOff(player, player.role.wornLooks[MOUNT] ?? 0);
            chooseMount(player, id);
        },
    },
});
