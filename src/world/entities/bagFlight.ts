/** The picture of a thing, and where it lies on the stage. */
export interface FlyingThing {
    x: number;
    y: number;
    /** The item's icon, or an effect in its place. */
    icon?: string | number;
    iconEff?: number;
    /** It lay on the map, and flies below the windows. */
    isLoot?: boolean;
}

/** Lets things fly into the bag. The main screen has the bag; the entry fills this in. */
export const bagFlight: { add3(thing: FlyingThing): void } = { add3() {} };
