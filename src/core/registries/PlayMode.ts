/** What the own player does by himself: `autoFightType` of `gd.arpgInst`. */
export const PlayMode = {
    fight: 1,
    /** Walks a way that was planned for him. */
    goes: 2,
    byHand: 3,
    /** Keeps beside his cart. */
    escort: 4,
    /** Stands still while the line is lost. */
    suspended: 50,
} as const;

/** How the bought patrol stands: `changeMap` of `gd.autopatrol`. */
export const PatrolState = {
    /** At its place, or on the way there. */
    underWay: 1,
    /** Sent home to be healed. */
    healing: 2,
    /** Well again, or revived, at home. */
    revived: 3,
} as const;
