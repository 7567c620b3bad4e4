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

/** Lets things fly into the bag, one after the other (`add`) or at once (`add3`), or to a point of the stage (`add2`). The main screen fills this in. */
export const bagFlight: {
    add(things: FlyingThing | readonly FlyingThing[]): void;
    add2(things: readonly FlyingThing[], x: number, y: number): void;
    add3(thing: FlyingThing): void;
} = { add() {}, add2() {}, add3() {} };
