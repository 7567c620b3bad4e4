/** The numbers of the practice world that are no table rows. Times in milliseconds, distances in cells. */
export const rules = {
    tick: 50,
    /** How late each message leaves, as on a near line. */
    latency: 40,
    /** For so long the places wait that somebody has in a team, an instance or a search, when his line is lost. */
    lineWaits: 60_000,
    view: { columns: 36, rows: 30, margin: 2 },

    walkSpeed: 3.4,
    runSpeed: 3.7,
    monsterSpeed: 1.48,
    /** A step may take this much less than its figure needs. */
    stepGrace: 0.8,
    /** On a poor line steps come late, and the next ones right behind them: so many ms too early. */
    stepJitter: 450,

    attackInterval: 700,
    /** The attribute from which the client reckons that interval. */
    attackSpeed: 429,
    attackGrace: 70,
    /** Casts come as unevenly as steps. */
    castJitter: 300,
    leastDamage: 0.9,
    mostDamage: 1.1,
    criticalChance: 0.1,
    criticalFactor: 1.8,

    wanderRange: 4,
    sightRange: 5,
    chaseRange: 12,
    monsterBlow: 1500,
    /** Whoever is struck from safe ground, beside its home, does not heal between two blows. */
    monsterAlarm: 2000,
    monsterReturn: 10_000,

    dropDelay: 500,
    dropOwned: 30_000,
    dropLies: 120_000,
    /** Most that falls from a common monster. */
    mostDrops: 3,
    /** So many drops belong to a neighbour. */
    neighbourShare: 0.1,
    pickUpRange: 2,

    /** How near one must stand to talk to somebody. On the page talks end 5 cells away, after the step that leads there. */
    talkRange: 8,
    healPause: 60_000,
    /** How often training rooms bring experience, and how far around their middle. */
    training: { every: 10_000, range: 2 },
    /** What the healer takes before that. */
    cure: { money: 2, price: 10 },

    /** Elixirs that a body takes a day; the client says so, too. */
    elixirs: 20,
    /** Fortune sticks a day: free ones, and how many more are sold. */
    sticks: { free: 3, sold: 5 },

    /** Mana comes back bit by bit: every so many ms, so much of the whole. */
    recovery: { every: 2000, share: 0.04 },
    autoRevive: 15_000,
    /** The skill that everybody knows, monsters too. */
    basicAttack: 10101,
    corpseLies: 3000,
    saveEvery: 1000,
} as const;

/** Milliseconds that a figure of `speed` needs from cell to cell; the client moves it by the same rule. */
export const stepTime = (dx: number, dy: number, speed: number): number =>
    Math.hypot(48 * dx, 32 * dy) / (0.06 * speed);

/** Direction of a step: 0 up, then clockwise. */
export function directionOf(dx: number, dy: number): number {
    const DIRECTIONS = [
        [7, 0, 1],
        [6, 4, 2],
        [5, 4, 3],
    ];
    return DIRECTIONS[Math.sign(dy) + 1]?.[Math.sign(dx) + 1] ?? 4;
}
