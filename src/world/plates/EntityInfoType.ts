/** Parts of a name plate. */
export const EntityInfoType = {
    ALL: 0,
    BLOODBAR: 1,
    BLOODVALUE: 2,
    INNERBAR: 3,
    NICKNAME: 4,
    UNIONNAME: 5,
    NONSENSE: 6,
    /** Military rank. */
    JUNXIANNAME: 7,
    TIME: 8,
    TITLE: 9,
    NAMEBG: 10,
    MONSTERNAME: 11,
    /** Shield. */
    LEIDUN: 12,
} as const;

/** How the parts lie over each other, from the bottom up. */
export const SORTRULE: readonly number[] = [
    EntityInfoType.BLOODVALUE,
    EntityInfoType.NICKNAME,
    EntityInfoType.JUNXIANNAME,
    EntityInfoType.UNIONNAME,
    EntityInfoType.MONSTERNAME,
];
