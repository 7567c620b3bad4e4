import type { BagItem } from '#net/messages/records/BagItem';
import type { Period } from './activities/calendar';
import type { ChallengeNotes } from './bosses/Challenge';
import type { BossNotes } from './bosses/notes';
import type { PetData, Place } from './data';
import type { GuildLife } from './guilds/records';
import type { Mail } from './people/Mails';
import type { Idle } from './role/Hosting';

/** What workshops have made of a single piece of gear, as clients are told it. */
export type Refinement = Partial<
    Pick<
        BagItem,
        | 'gemId'
        | 'tiTanGemId'
        | 'hunDunGemId'
        | 'chaoticPowerLevel'
        | 'birthChartLevel'
        | 'jingLianLevel'
        | 'refineSoulLevel'
        | 'magicWeaponAttributeRate'
        | 'longHunMix'
    >
>;

/** A thing in a bag, in the warehouse or worn. */
export interface Belonging {
    lid: number;
    itemId: number;
    count: number;
    bound: boolean;
    /** Where it lies, counted from 0. */
    cell: number;
    refined?: Refinement;
    /** Of pieces that lie in lists of their own. */
    piece?: { level: number; data: { key: number; value: number }[] };
}

export interface Setting {
    state: boolean;
    state1: boolean;
    value: number;
    value2: number;
}

/** How far a line of tasks has come. */
export interface TaskProgress {
    id: number;
    state: number;
    /** Goal -> what has been counted since the task was accepted. */
    counts: Record<number, number>;
}

/** The daily tasks of one type, as they were dealt last. */
export interface Hunt {
    /** The day since 1970 for which the counts stand. */
    day: number;
    /** Tasks and free deals left on it. */
    left: number;
    freeDeals: number;
    tasks: TaskProgress[];
}

/** The weekly tasks: what was counted in a week, and the marks of rewards that were taken. */
export interface WeeklyProgress {
    week: number;
    counts: Record<number, number>;
    taken: number[];
}

/** What a role has done for activities. */
interface ActivityProgress {
    /** The last day on which it came, and on how many it did. */
    day: number;
    logins: number;
    /** Activity -> what was counted. */
    counts: Record<number, number>;
    /** Activity -> goals whose rewards were taken. */
    taken: Record<number, number[]>;
    /** Activity -> when the last one was, in seconds since 1970. */
    takenAt?: Record<number, number>;
    /** Gifts for today's recharges that were taken. */
    gifts?: number[];
}

/** What a player has paid. */
export interface Paid {
    products: number[];
    /** Those of which it has had the first gift. */
    sizes: number[];
    /** Yuan, ever and on the day with this number; and coins that were taken in place of money. */
    ever: number;
    coins: number;
    day: number;
    today: number;
    coinsToday: number;
    /** Pack -> how many on that day, and ever. */
    packs?: Record<number, number>;
    packsEver?: Record<number, number>;
}

/** What is kept of a role between two visits. */
export interface Role {
    uid: number;
    name: string;
    sex: number;
    career: number;
    createdAt: number;
    level: number;
    /** Towards the next level. */
    exp: number;
    hp: number;
    mp: number;
    map: number;
    x: number;
    y: number;
    /** Currency -> amount. */
    coins: Record<number, number>;
    bag: Belonging[];
    bagCells: number;
    warehouse: Belonging[];
    warehouseCells: number;
    /** Position on the body -> what is worn there. */
    worn: Record<number, Belonging>;
    /** Look of the wardrobe -> until when it is owned, in seconds since 1970; 0: for ever. */
    looks: Record<number, number>;
    /** Look -> the level that it has been raised to; without one, the first. */
    lookLevels?: Record<number, number>;
    /** Kind of look -> the one that is worn. */
    wornLooks: Record<number, number>;
    /** Position -> how far it is strengthened, and how many attempts have failed since. */
    strength: Record<number, { level: number; blessing: number }>;
    /** Position of a divine weapon -> how far it is infused. */
    infusions: Record<number, number>;
    /** Slot for magic weapons that was unlocked -> what is set into it; `null`: nothing. */
    magicSlots?: Record<number, { itemId: number; rate: number } | null>;
    /** Pieces that are insured, by their ids. */
    insured: number[];
    /** Recipe -> what failures have added to its chance, from 0 to 1. */
    recipeLuck: Record<number, number>;
    /** Signatures that the player may use, and position -> the one on its gear. */
    signatures: { active: number[]; worn: Record<number, number> };
    /** What the player has raised -> part -> level. */
    ascents: Record<string, Record<number, number>>;
    /** How often the next step has failed by now, by what was to be raised and its part. */
    setbacks: Record<string, Record<number, number>>;
    /** Position of a secret book -> hole -> gem. */
    gems: Record<number, Record<number, number>>;
    /** Elixirs swallowed on a day, and points that are not spread yet. */
    elixirs: { day: number; used: number; free: number };
    /** The stick that was drawn (0: none), and how many were drawn and bought on a day. */
    sticks: { day: number; drawn: number; used: number; bought: number };
    /** Recipe -> how near its box is. */
    blessings: Record<number, number>;
    /** Skill -> level. */
    skills: Record<number, number>;
    /** The companion that others see. */
    pet?: PetData;
    /** The row of the companion that the player raises. */
    companion?: number;
    /** Skill -> how far it has been awakened. */
    awakenings: Record<number, number>;
    /** Type of inscription -> level. */
    inscriptions: Record<number, number>;
    settings: Record<number, Setting>;
    /** Key -> what lies on it. */
    keys: Record<number, { type: number; param: number }>;
    /** When it was left, in seconds since 1970; 0: it is being played. */
    leftAt: number;
    idle: Idle;
    /** Type of task -> how far its line has come. */
    tasks: Record<number, TaskProgress>;
    /** Type of daily tasks -> what was dealt. */
    hunts: Record<number, Hunt>;
    weekly: WeeklyProgress;
    bosses?: BossNotes;
    challenge?: ChallengeNotes;
    /** Where it stood before it entered an instance; it comes back there. */
    outside?: Place | null;
    activities: ActivityProgress;
    /** Store row -> how many were bought, ever and in the last day, week and month with a purchase. */
    bought: Record<number, { ever: number; spans?: Partial<Record<Period, [number: number, count: number]>> }>;
    paid?: Paid;
    /** Store rows that will be paid for together, and how often that was done on the day with this number. */
    cart?: { rows: number[]; day: number; bought: number };
    /** What the mystery store has drawn on the day with this number, and what was bought of it. */
    mystery?: { day: number; offers: number[]; bought: number[] };
    /** Parts of its payments during the test that have come back, and the day of the last one. */
    rebate?: { draws: number; day: number };
    /** It has had what players of phones get. */
    hasPhoneGift?: boolean;
    /** Where the treasure map that was used last leads. */
    treasure?: { itemId: number; deliverId: number; x: number; y: number } | undefined;
    /** What features keep, by their names. */
    features?: Record<string, unknown>;
    guild?: GuildLife;
    /** List -> the ids of those on it. */
    people?: Record<number, number[]>;
    /** The newest first. */
    mails?: Mail[];
    /** Things that the player has ticked for recycling; -1: it runs by itself. */
    recycling: number[];
}

export interface Account {
    name: string;
    lastUid: number;
    roles: Role[];
}
