import type { Period } from './activities/calendar';
import type { Grid } from './field/Grid';
import type { Breed } from './field/Monster';
import type { InstanceData } from './instances/Instances';
import type { Letter } from './people/Mails';

export interface Spot {
    readonly x: number;
    readonly y: number;
}
export type Place = Spot & { readonly map: number };

/** So many of a thing. */
export interface Share {
    readonly itemId: number;
    readonly count: number;
}

/** One map of the practice world and what stands on it from the start. */
export interface MapData {
    readonly id: number;
    readonly grid: Grid;
    /** Where newcomers and the revived stand. */
    readonly start: Spot;
    /** Nobody shall know whom he meets there. */
    readonly isMasked: boolean;
    readonly npcs: readonly (Spot & { readonly npcId: number; readonly mapNpcId: number; readonly name: string })[];
    readonly gates: readonly (Spot & { readonly eventId: number; readonly to: Place })[];
    readonly monsters: readonly (Spot & { readonly breed: Breed })[];
    /** What it costs to revive on the spot; `null`: nobody can. Each death makes it dearer, up to `most`. */
    readonly revival: {
        readonly money: number;
        readonly base: number;
        readonly step: number;
        readonly most: number;
    } | null;
}

/** What a role of some career has at a level, without its gear. */
export interface Growth {
    readonly hp: number;
    readonly mp: number;
    readonly attack: number;
    readonly defence: number;
    /** Experience to the next level. */
    readonly experience: number;
}

export interface SkillData {
    readonly id: number;
    /** Level at which its career learns it. */
    readonly level: number;
    readonly mp: number;
    readonly cooldown: number;
    /** Damage in parts of the attack. */
    readonly factor: number;
    readonly range: number;
    /** How far around the target others are struck too. */
    readonly radius: number;
    /** What stays on those whom it strikes. */
    readonly buff?: BuffData;
}

/** It hurts once a second, as long as it lasts. */
export interface BuffData {
    readonly id: number;
    readonly seconds: number;
    /** Damage a second in parts of the attack; no armour helps. */
    readonly factor: number;
}

export interface Loot extends Share {
    /** 0 to 1. */
    readonly chance: number;
}

/** What a thing does when it is used. */
export type Effect =
    | { readonly does: 'restore'; readonly hp: number; readonly mp: number }
    /** Gives a look of the wardrobe for so many days; 0: for ever. */
    | { readonly does: 'dress'; readonly look: number; readonly days: number }
    /** Brings a point for tempering the body. */
    | { readonly does: 'temper' }
    | { readonly does: 'goHome' | 'goAnywhere' | 'unlockCells' }
    /** Brings a position to a level of strengthening. */
    | { readonly does: 'strengthen'; readonly level: number }
    /** Lets the player put a champion's signature on gear. */
    | { readonly does: 'sign'; readonly signature: number }
    /** Gives the first thing of each group that is for the role's career and sex; 0 fits all. */
    | { readonly does: 'open'; readonly groups: readonly (readonly BoxEntry[])[] }
    /** Gives one of its prizes; the player sees them first. */
    | { readonly does: 'draw'; readonly prizes: readonly Prize[] }
    /** Leads to one of these spots, where one thing of each group lies buried. */
    | {
          readonly does: 'dig';
          readonly spots: readonly { deliverId: number; x: number; y: number }[];
          readonly groups: readonly (readonly Share[])[];
      }
    /** Gives what the player chooses, for a price. */
    | { readonly does: 'choose'; readonly choices: readonly Share[]; readonly price: Share | null };

export interface AuctionTerms {
    readonly kind: number;
    readonly start: number;
    readonly raise: number;
    readonly atOnce: number;
    readonly currency: number;
}

/** Something that may come out of a box. */
export interface Prize extends Share {
    /** The group that it belongs to. */
    readonly boxId: number;
    /** 0 to 1; those of all prizes make 1. */
    readonly chance: number;
}

export interface BoxEntry extends Share {
    readonly career: number;
    readonly sex: number;
}

export interface ItemData {
    readonly id: number;
    readonly name: string;
    readonly kind: 'currency' | 'equipment' | 'thing';
    /** How it can be auctioned, by the kind of auction: start, least raise, price to have it at once, and currency. */
    readonly auctions: readonly AuctionTerms[];
    /** The list of the bag that has it to itself, by the client's kinds of items; 0: it lies in a cell. */
    readonly section: number;
    /** How many lie in one cell. */
    readonly stack: number;
    /** The same in its bound or free form; 0: there is none. */
    readonly twin: number;
    /** A currency that cannot be handed on. */
    readonly isBound: boolean;
    /** Its grade. */
    readonly rank: number;
    /** Position on the body; 0: it can't be worn. */
    readonly slot: number;
    /** Who may wear or use it; 0: everybody. */
    readonly level: number;
    readonly career: number;
    readonly sex: number;
    readonly power: number;
    /** Which souls fit: odd ones carry those of the next number. */
    readonly gearClass: number;
    /** Of magic weapons: a piece takes one of each. */
    readonly category: number;
    /** What wearing it adds: attribute and value. */
    readonly attributes: readonly (readonly [attribute: number, value: number])[];
    /** What the furnace asks for it, and what it may bring; `null`: it can't be smelted. */
    readonly smelting: { readonly cost: readonly Share[]; readonly products: readonly Share[] } | null;
    /** What recycling it brings; empty: it can't be recycled. */
    readonly recycling: readonly Share[];
    /** Things of a group rest together, for so many ms. */
    readonly rest: { readonly group: number; readonly ms: number } | null;
    readonly effect: Effect | null;
    /** Pays for so much of a purchase in talismans that costs at least `least`. */
    readonly voucher: { readonly least: number; readonly worth: number } | null;
}

/** Something in the wardrobe: a title, clothes, the look of a weapon. */
export interface LookData {
    /** Of each kind one is worn. */
    readonly kind: number;
    /** What owning it adds: attribute and value. */
    readonly attributes: readonly (readonly [attribute: number, value: number])[];
    /** From the first level on, which costs nothing. */
    readonly levels: readonly LookLevel[];
}

interface LookLevel {
    readonly attributes: readonly (readonly [attribute: number, value: number])[];
    readonly cost: readonly Share[];
    /** The least level of the player. */
    readonly level: number;
}

/** One level of a position that can be strengthened. */
export interface Strengthening {
    /** What it adds: attribute and value. */
    readonly attributes: readonly (readonly [attribute: number, value: number])[];
    /** The next level; 0: there is none. */
    readonly next: number;
    /** 0 to 1. */
    readonly chance: number;
    readonly cost: readonly Share[];
    /** What may stand for each thing of the cost: which, and how many for one that lacks. */
    readonly substitutes: readonly (Share | undefined)[];
    /** What makes the attempt certain. */
    readonly charm: Share | undefined;
}

export type Attributes = readonly (readonly [attribute: number, value: number])[];

/** A level of something that grows: what it gives, and what the next one costs. */
export interface GrowthStep {
    /** Empty: there is no next level. */
    readonly cost: readonly Share[];
    readonly attributes: Attributes;
}

/** Everything that a player raises step by step for itself. */
export type Ascent =
    'fate' | 'refining' | 'remoulding' | 'tempering' | 'rank' | 'spirit' | 'realm' | 'elixirs' | 'sect';

export interface AscentStep extends GrowthStep {
    /** The least level of the player for the next step. */
    readonly level?: number;
    /** 0 to 1; without one the next step never fails. */
    readonly chance?: number;
    /** What each failure adds to it. */
    readonly rise?: number;
    /** By which part of its own the worn piece becomes stronger. */
    readonly ofGear?: number;
}

/** One of them: it has parts, each with a level of its own. */
export interface AscentData {
    /** Whether its parts are positions of the body, which count only while something is worn there. */
    readonly needsGear?: boolean;
    step(part: number, level: number, career: number): AscentStep | undefined;
    /** What all its parts bring together: the row that is reached. */
    total?(levels: Readonly<Record<number, number>>): { readonly id: number; readonly attributes: Attributes };
}

/** A gem that is set into a secret book. */
export interface GemData {
    /** The hole that takes it, from 0. */
    readonly hole: number;
    readonly tier: number;
    readonly attributes: Attributes;
    /** What it can become, and of how many; 0: nothing. */
    readonly next: number;
    readonly merged: number;
}

/** What the points of elixirs can be spent on. */
export interface ElixirData {
    most(type: number): number;
    groupOf(type: number): number;
    readonly resetPrice: readonly Share[];
    /** By how much the points raise what the official rank brings, from 0 on. */
    rankRaise(spread: Readonly<Record<number, number>>): number;
}

/** A gem that is fused into an outfit. */
export interface OutfitGem {
    /** 1 war souls, 2 the zodiac. */
    readonly kind: number;
    readonly type: number;
    readonly level: number;
    readonly attributes: Attributes;
    readonly fusion: readonly Share[];
    readonly split: readonly Share[];
}

export interface OutfitData {
    gem(id: number): OutfitGem | undefined;
    /** What so many levels of all gems of a kind bring; `undefined`: nothing yet. */
    suit(kind: number, levels: number): { readonly id: number; readonly attributes: Attributes } | undefined;
}

/** A fortune stick, and what it takes to have another one instead. */
export interface StickData {
    readonly weight: number;
    readonly rewards: readonly Share[];
    /** Empty: nobody gets another one. */
    readonly exchange: readonly Share[];
}

/** What workshops can make of gear. */
export interface CraftData {
    /** What a piece, or a look, becomes, and the prices from which the player chooses. */
    step(
        id: number,
    ): { readonly slot: number; readonly next: number; readonly prices: readonly (readonly Share[])[] } | undefined;
    readonly soulPrices: { readonly attach: readonly Share[]; readonly split: readonly Share[] };
    readonly chaosPrices: CraftData['soulPrices'];
    /** `undefined`: it is no divine stone. */
    divineStone(id: number): CraftData['soulPrices'] | undefined;
    /** Spirit of the pieces of some positions, and infusions of divine weapons. */
    spirit(slot: number, level: number): GrowthStep | undefined;
    infusion(slot: number, level: number): GrowthStep | undefined;
    /** What it adds that so many positions have reached a level. */
    readonly infusionSuits: readonly {
        readonly slots: readonly number[];
        readonly level: number;
        readonly count: number;
        readonly attributes: Attributes;
    }[];
    /** What a magic weapon costs, and which ones may come of it. */
    magicWeapon(id: number): { readonly cost: readonly Share[]; readonly products: readonly Share[] } | undefined;
    /** A slot for magic weapons; each is known by its id. */
    magicSlot(id: number): MagicSlot | undefined;
    readonly magicSlots: readonly MagicSlot[];
    insurance(itemId: number): { readonly cost: readonly Share[]; readonly refund: readonly Share[] } | undefined;
}

/** A place for a magic weapon in the gear of a position. */
export interface MagicSlot {
    readonly id: number;
    readonly position: number;
    /** From this level on it can be unlocked; without a price it is open. */
    readonly level: number;
    readonly price: readonly Share[];
    readonly setIn: readonly Share[];
    readonly takeOut: readonly Share[];
}

/** How one thing is made of others, or taken apart. */
export interface RecipeData {
    readonly materials: readonly Share[];
    readonly product: Share;
    /** 0 to 1, and what each failure adds to it. */
    readonly chance: number;
    readonly rise: number;
    /** What makes it certain. */
    readonly charm: Share | undefined;
    /** The same in one go from the simplest materials, for which cheaper products may stand. */
    readonly quick: {
        readonly materials: readonly Share[];
        /** From the dearest on: which, and how much of each material it stands for. */
        readonly instead: readonly { readonly itemId: number; readonly worth: readonly number[] }[];
    } | null;
}

/** How a thing is drawn from several. */
export interface RandomRecipe {
    readonly materials: readonly Share[];
    /** One of these goes in, too, where there are some. */
    readonly pieces: readonly Share[];
    readonly products: readonly Share[];
    /** What enough tries bring: the box, how much luck it takes, and how much each try adds. */
    readonly box: Share | undefined;
    readonly needed: number;
    readonly each: number;
}

/** What makes skills stronger than their own levels do. */
export interface SkillGrowthData {
    awakening(skill: number, level: number): GrowthStep | undefined;
    inscription(type: number, level: number, career: number): GrowthStep | undefined;
    readonly inscriptionTypes: readonly number[];
    /** What the sum of all awakenings gives on top, and the level that all inscriptions have. */
    awakened(sum: number): Attributes;
    inscribed(level: number): Attributes;
    /** Damage of a skill in parts of what it would be without all this. */
    damage(awakening: number, inscriptions: Readonly<Record<number, number>>): number;
}

/** Something that is sold for money. */
export interface Product {
    readonly id: number;
    /** In yuan. */
    readonly price: number;
    readonly goods: readonly Share[];
    /** The last day after the server's opening on which it is sold; `Infinity`: no activity sells it. */
    readonly until: number;
    /** How often it is sold, on a day or at all; 0: any number of times. */
    readonly most: number;
    readonly isDaily: boolean;
    /** Coins may pay for it, too. */
    readonly isForCoins: boolean;
    /** Products of one size share the gift that comes with the first of them. */
    readonly size: number;
    readonly first: readonly Share[];
    readonly later: readonly Share[];
}

/** A bargain of the mystery store. `product`: what is paid for it with money, 0: it is sold for money of the game. */
export interface MysteryOffer extends Share {
    readonly id: number;
    readonly money: number;
    readonly price: number;
    readonly product: number;
}

/** One row of a store. */
export interface Offer extends Share {
    /** What else a pack holds. */
    readonly others: readonly Share[];
    /** How much cheaper each pack of its store makes it that is sold out. */
    readonly discount: number;
    readonly id: number;
    readonly store: number;
    readonly money: number;
    /** Of the first, second … one bought on a day. */
    readonly prices: readonly number[];
    /** Most that one player may buy; 0: any number. */
    readonly most: number;
    /** Most that all players together may buy on a day; 0: any number. */
    readonly allMost: number;
    /** The guild's level that it asks for; 0: none. */
    readonly guildLevel: number;
    /** When its limit begins anew. */
    readonly period: Period;
    /** The least level of who buys it. */
    readonly level: number;
}

export interface GoalData {
    readonly id: number;
    readonly does: 'kill' | 'collect' | 'wear' | 'use' | 'recycle' | 'enterMap' | 'win' | 'defeat';
    readonly count: number;
    /** Monster, thing, position, map or battle; 0: any. */
    readonly what: number;
    readonly place: Place | null;
}

export interface TaskData {
    readonly id: number;
    /** NPCs by their place; 0: none, it is accepted or handed in anywhere. */
    readonly giver: number;
    readonly taker: number;
    readonly goals: readonly GoalData[];
    readonly rewards: readonly Share[];
    readonly experience: number;
    /** Nobody below it is sent out. */
    readonly level: number;
}

/** A task that is dealt by chance. */
export interface HuntTask extends TaskData {
    /** How often it is dealt, compared with the others. */
    readonly weight: number;
    /** What it takes to get the reward several times over. */
    readonly multiple: { readonly price: Share; readonly times: number } | null;
}

/** A kind of daily tasks. */
export interface HuntData {
    readonly tasks: readonly HuntTask[];
    /** Tasks a day, and how many of them are offered at a time. */
    readonly perDay: number;
    readonly offered: number;
    /** Another deal: so many are free each day, all others have a price. */
    readonly freeDeals: number;
    readonly deal: Share | null;
    /** The price of doing a task at once; `null`: nobody can. */
    readonly shortcut: (Share & { readonly level: number }) | null;
}

export interface WeeklyTask {
    readonly type: number;
    readonly id: number;
    /** Its field on the board, by which clients know that the reward was taken. */
    readonly mark: number;
    readonly goal: GoalData;
    readonly rewards: readonly Share[];
}

/** The board of weekly tasks, and the lines on it. */
export interface WeeklyData {
    readonly tasks: readonly WeeklyTask[];
    readonly lines: readonly (Omit<WeeklyTask, 'goal'> & { readonly fields: readonly number[] })[];
}

/** A timed activity and its goals. */
export interface ActivityData {
    readonly id: number;
    readonly group: number;
    /** The first day after the server's opening on which it runs, and the last one. */
    readonly from: number;
    readonly days: number;
    /** The last one on which it pays what was reached. */
    readonly listed: number;
    /** What it counts. */
    readonly does:
        | 'login'
        | 'level'
        | 'recharge'
        | 'online'
        | 'rechargeToday'
        | 'spendToday'
        | 'fund'
        | 'own'
        | GoalData['does'];
    /** Set: each day on which so much is reached pays the next goal. */
    readonly daily: number;
    /** Of these monsters; empty: any. */
    readonly whats: readonly number[];
    /** `id`: how clients name it where it has a table of its own. */
    readonly goals: readonly {
        readonly id: number;
        readonly type: number;
        readonly goal: number;
        /** To be recharged on the same day, besides. */
        readonly yuan: number;
        readonly rewards: readonly Share[];
    }[];
}

/** What a sum of recharges on one day brings, in cents. */
export interface DailyGift {
    readonly id: number;
    readonly money: number;
    readonly rewards: readonly Share[];
}

/** A companion, what it knows and what it wears. */
/** A player's companion at one of its levels. */
export interface CompanionData {
    readonly kind: number;
    readonly level: number;
    /** The row of the next level; 0: there is none. */
    readonly next: number;
    readonly attributes: Attributes;
    /** What the next level costs, and what it costs to have this companion instead of another one. */
    readonly food: readonly Share[];
    readonly price: readonly Share[];
    readonly playerLevel: number;
}

export interface PetData {
    readonly id: number;
    readonly arts: readonly { readonly itemId: number; readonly level: number }[];
    readonly equipment: readonly { readonly position: number; readonly itemId: number; readonly skill: number }[];
}

/** Brings experience to whoever stays. */
interface TrainingRoom {
    readonly place: Place;
    /** From a level on. */
    readonly experience: readonly (readonly [level: number, experience: number])[];
    readonly price: Share | null;
}

/** Guilds: their levels, and what members can do for them. */
export interface GuildData {
    /** Those of the neighbours. */
    readonly founded: readonly {
        readonly name: string;
        readonly announcement: string;
        readonly isOpen: boolean;
        readonly members: readonly { readonly name: string; readonly post: number }[];
    }[];
    readonly price: readonly Share[];
    readonly levels: readonly {
        /** Experience for the next one; 0: there is none. */
        readonly needed: number;
        readonly members: number;
        readonly attributes: Attributes;
        /** Post -> how many may have it. */
        readonly places: Readonly<Record<number, number>>;
    }[];
    readonly offering: { readonly cost: readonly Share[]; readonly experience: number };
    readonly donations: readonly (Share & {
        readonly id: number;
        readonly experience: number;
        readonly rewards: readonly Share[];
        /** 0: any number. */
        readonly perDay: number;
    })[];
    readonly packets: { readonly currency: number; readonly perDay: number };
    totem(
        type: number,
        level: number,
    ):
        | {
              readonly needed: number;
              readonly most: number;
              readonly guildLevel: number;
              readonly attributes: Attributes;
          }
        | undefined;
    /** What a thing is worth to a totem; 0: it does not take it. */
    totemFood(type: number, itemId: number): number;
    readonly ground: {
        /** The guild's level that opens it. */
        readonly level: number;
        readonly perWeek: number;
        /** For how many guardians an opening pays each member. */
        readonly perMember: number;
        readonly instance: number;
        readonly guardians: readonly number[];
        readonly rewards: readonly Share[];
    };
    readonly wheel: readonly (Share & { readonly id: number })[];
    /** What each turn of the wheel costs. */
    readonly spins: readonly Share[];
    /** Those of members, one of each type. */
    readonly tasks: readonly { readonly type: number; readonly task: TaskData }[];
}

/** One row of the lists of bosses. */
export interface BossListing {
    readonly id: number;
    readonly monsters: readonly number[];
    readonly maps: readonly number[];
}

/** The extreme challenge: where it takes place, what is struck there, and what that brings. */
interface ChallengeData {
    readonly instance: number;
    readonly at: Spot;
    readonly target: Breed;
    readonly level: number;
    /** Entries of a day, most that can be bought, and the price of one; and the price of a fight that is skipped. */
    readonly free: number;
    readonly most: number;
    readonly price: Share;
    readonly quick: Share;
    readonly bands: readonly { readonly above: number; readonly most: number; readonly rewards: readonly Share[] }[];
}

/** Promises a reward to whoever kills so many of each. */
export interface BountyData {
    readonly id: number;
    readonly prey: readonly { readonly monster: number; readonly count: number }[];
    readonly rewards: readonly Share[];
    /** It counts from this level on. */
    readonly level: number;
}

/** Somebody else who plays, and where. */
export interface NeighbourData {
    readonly name: string;
    readonly sex: number;
    readonly career: number;
    readonly level: number;
    readonly home: Place;
    /** The teleport that brings it back there. */
    readonly way: number;
    readonly worn: readonly number[];
    readonly pet?: PetData;
}

/** Everything that the practice world is told: the client's tables and the numbers that only a server knows. */
export interface PracticeData {
    readonly maps: readonly MapData[];
    readonly home: Place;
    /** Tasks by their type, each line in its order. */
    readonly lines: ReadonlyMap<number, readonly TaskData[]>;
    /** Daily tasks by their type. */
    readonly hunts: ReadonlyMap<number, HuntData>;
    readonly weekly: WeeklyData;
    readonly guilds: GuildData;
    /** What waits for a newcomer. */
    readonly letters: readonly Letter[];
    readonly activities: readonly ActivityData[];
    readonly dailyGifts: readonly DailyGift[];
    /** What a fund costs in talismans, and which fund a product for money is; 0: none. */
    fundPrice(activity: number): number;
    fundOf(product: number): number;
    readonly trainingRooms: readonly TrainingRoom[];
    readonly bossLists: readonly BossListing[];
    /** Maps that belong to a boss. */
    readonly bossMaps: readonly {
        readonly map: number;
        readonly mapType: number;
        readonly monster: number;
        readonly level: number;
    }[];
    readonly instances: ReadonlyMap<number, InstanceData>;
    breed(id: number): Breed | undefined;
    /** Groups of bosses that leave something only so many times a day: those that are free, and the price of more. */
    readonly bossClaims: readonly {
        readonly group: number;
        readonly monsters: readonly number[];
        readonly free: number;
        readonly most: number;
        readonly price: Share;
    }[];
    readonly bounties: readonly BountyData[];
    readonly challenge: ChallengeData;
    readonly offers: readonly Offer[];
    readonly mysteries: readonly MysteryOffer[];
    product(id: number): Product | undefined;
    /** What players get who come with their phones. */
    readonly phoneGift: readonly Share[];
    readonly newcomer: {
        readonly coins: Readonly<Record<number, number>>;
        readonly items: readonly Share[];
        /** Which of them lies on the first quick slot. */
        readonly atHand: number;
        /** Cells of the bag and of the warehouse. */
        readonly cells: number;
        readonly warehouse: number;
    };
    /** One who strolls, one who hunts, one who talks, one who strikes back. */
    readonly neighbours: readonly [NeighbourData, NeighbourData, NeighbourData, NeighbourData];
    /** Settings of what is picked up and named, all on at first. */
    readonly pickUpSettings: readonly number[];
    /** Seconds between two sayings on each channel. */
    readonly chatPauses: readonly number[];
    growth(career: number, level: number): Growth;
    /** Skills that a career can learn, by the level at which it does. */
    skillsOf(career: number): readonly SkillData[];
    skill(id: number): SkillData | undefined;
    companion(id: number): CompanionData | undefined;
    readonly crafts: CraftData;
    readonly ascents: Readonly<Record<Ascent, AscentData>>;
    readonly elixirs: ElixirData;
    readonly outfits: OutfitData;
    readonly gems: ReadonlyMap<number, GemData>;
    readonly sticks: ReadonlyMap<number, StickData>;
    /** What one more stick costs. */
    readonly stickPrice: Share;
    readonly skillGrowth: SkillGrowthData;
    /** What the levels of all glory crystals give together. */
    gloryGains(levels: number): Attributes;
    /** How often the usual yield a role earns while it is not played; 0: it earns nothing yet. */
    hostingYield(level: number): number;
    hostingPay(
        level: number,
        minutes: number,
    ): { readonly rewards: readonly Share[]; readonly errands: readonly Share[] };
    loot(monsterId: number): readonly Loot[];
    item(id: number): ItemData | undefined;
    look(id: number): LookData | undefined;
    /** What a champion's signature adds to the gear that carries it. */
    signature(id: number): readonly (readonly [attribute: number, value: number])[];
    recipe(id: number): RecipeData | undefined;
    randomRecipe(id: number): RandomRecipe | undefined;
    /** Of one of the ten positions that are strengthened. */
    strengthening(career: number, position: number, level: number): Strengthening | undefined;
    /** What it adds that all positions have reached a level. */
    strengtheningSuit(career: number, level: number): readonly (readonly [attribute: number, value: number])[];
    /** Things that are recycled together, by their group. */
    recyclingGroup(group: number): readonly number[];
    /** Where a teleport leads, the least level for it, and its price. */
    teleport(id: number): (Place & { readonly level: number; readonly price: readonly Share[] }) | undefined;
}
