import { Long } from '#net/messages/Long';

/** What stands on the map, as data: cells (`gridX`) and scene pixels (`x`). */
export class GameObject {
    id = Long.Zero;
    uid = '';
    /** 3 drop, 4 monster, 5 townsfolk, 6 player, 7 creature of a player. */
    type = 0;
    /** 1 own side, 2 monsters and drops, 3 other players. */
    group = 0;
    name = '';
    x = 0;
    y = 0;
    gridX = 0;
    gridY = 0;
    /** The cell on which it came into view. */
    bornX = 0;
    bornY = 0;
}
