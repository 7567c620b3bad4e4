/** NPCs whose menus do something of their own (numbers assumed). */
export const NpcId = {
    /** In the palace of the castle. */
    sbkhg: 9911,
    /** Keeps the pictures that players collect. */
    tujianNpc: 9912,
    /** At the castle's entrance. */
    SBKEntrance: 9913,
} as const;
