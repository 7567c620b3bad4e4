/** Places that a ranking rewards alike. */
export interface Band {
    start: number;
    end: number;
    /** What a place takes while nobody holds it. */
    rankNeed: number;
}

/** A place of a ranking and who holds it. */
export interface Place<B, H> {
    rank: number;
    band: B;
    holder: H | null;
}

/** Every place of the bands, in their order. */
export function placesOf<B extends Band, H extends { rank: number }>(
    bands: readonly B[],
    holders: readonly (H | null)[],
): Place<B, H>[] {
    const held = new Map(holders.map(holder => [holder?.rank, holder]));
    return bands.flatMap(band =>
        Array.from({ length: Math.max(0, band.end - band.start + 1) }, (_, at) => {
            const rank = band.start + at;
            return { rank, band, holder: held.get(rank) ?? null };
        }),
    );
}

/** What the place before the own one takes, or the last place for those without one; 0: nobody is before. */
export function nextScore<B extends Band, H>(
    places: readonly Place<B, H>[],
    own: Place<B, H> | undefined,
    scoreOf: (holder: H) => number,
): number {
    const next = places[(own ? places.indexOf(own) : places.length) - 1];
    if (!next) return 0;
    return next.holder ? scoreOf(next.holder) : next.band.rankNeed;
}
