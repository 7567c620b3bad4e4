/** Townsfolk; each stands on one place, which has the same number. */
export const NPC = {
    magistrate: 101,
    colonel: 102,
    strategist: 103,
    horseTrader: 104,
    smith: 105,
    physician: 106,
    innkeeper: 107,
    storekeeper: 108,
    recycler: 109,
    courier: 110,
    maiden: 111,
    westGuard: 112,
    eastGuard: 113,
    scout: 121,
    elder: 122,
    farmer: 123,
    hunter: 124,
    fieldCourier: 125,
    tomb: 9901,
} as const;

/** Those who lead players into instances. */
export const HERALD = { drillmaster: 161, marshal: 162, gatekeeper: 163 } as const;
