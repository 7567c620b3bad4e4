import type { Answer } from '#net/messages/catalogue';
import type { Due } from './activities/due';
import type { AscentData, Attributes, GoalData, Share } from './data';
import type { Player } from './field/Player';
import type { Fighter } from './field/things';
import type { GameServer } from './GameServer';
import type { GuildRecord } from './guilds/records';
import type { Handlers } from './handlers';
import type { RunKind } from './instances/RunKind';
import type { Belonging, Role } from './Role';

/** A role's row on the boards of the best players. */
export type Ranked = NonNullable<NonNullable<Answer<26002>['rankDataBean']>[number]>;

/** What a player does, as activities and tasks count it. */
export type Deed = GoalData['does'] | 'recharge' | 'rechargeToday' | 'spendToday';

/** A store that decides by itself what it offers to whom. */
export interface OwnStore {
    /** Tells the player what it offers now. */
    open(server: GameServer, player: Player): void;
    offers(player: Player, row: number, count: number): boolean;
}

/** What one feature adds to the practice world. But for `start` and `midnight`, all of it is called for players in the game only. */
export interface Feature {
    requests?: Handlers;
    /** Instances and battlefields by their row of `duplicate`, and event maps by their map. */
    runs?: Readonly<Record<number, RunKind>>;
    events?: Readonly<Record<number, RunKind>>;
    /** What it raises step by step, by names of its own; see `ascend`. */
    ladders?: Readonly<Record<string, AscentData>>;
    /** Runs once for each world, for what goes on by itself. */
    start?(server: GameServer): void;
    /** The world's first moment on a new day, before any player's own: ranks and pays everybody, also who is away. */
    midnight?(server: GameServer): void;
    /** What a client hears when its role enters. */
    welcome?(server: GameServer, player: Player): void;
    /** What may open a window, for which the client must know by then whom it plays and where. */
    entered?(server: GameServer, player: Player): void;
    /** The player's first moment on a new day: when it enters, or at midnight. */
    newDay?(server: GameServer, player: Player): void;
    /** Rewards in tables of its own that the player can fetch. What a new day takes away comes by letter: it asks for yesterday, too. */
    due?(server: GameServer, player: Player): readonly Due[];
    /** What it adds to a role's attributes, besides what the ladders give. */
    gains?(role: Role): readonly Attributes[];
    /** What was spent on a thing, and comes back when that is recycled. */
    returned?(thing: Belonging): readonly Share[];
    /** What others see of it when they look at somebody more closely. */
    seen?(role: Role): Partial<Answer<6007>>;
    /** What the boards of the best players tell of it. */
    ranked?(role: Role): Partial<Ranked>;
    /** The player has done something. `what`: monster, thing, map, or the money that was spent. */
    did?(server: GameServer, player: Player, deed: Deed, what: number, times: number): void;
    /** How many times over bosses leave their things for the player; once, unless a feature says more. */
    spoils?(server: GameServer, player: Player): number;
    /** The player has cast a skill; `target`: at whom. */
    cast?(server: GameServer, player: Player, skill: number, target: Fighter | undefined): void;
    /** The player has felled another one outside of all battles. */
    slew?(server: GameServer, player: Player, victim: Player): void;
    /** The player has handed in a task. */
    finished?(server: GameServer, player: Player, task: number): void;
    /** Why nobody may leave a guild now. */
    binds?(server: GameServer, guild: GuildRecord): string | undefined;
    /** The player has joined a guild, or is no longer in one. */
    guildChanged?(server: GameServer, player: Player): void;
    /** The player has bought so many of a store's row. */
    bought?(server: GameServer, player: Player, row: number, count: number): void;
    /** Whether a product would bring the player nothing, mostly since he has what it opens. */
    owns?(player: Player, product: number): boolean;
    /** The player has paid money for a product; by then its goods are handed over. */
    paid?(server: GameServer, player: Player, product: number, yuan: number): void;
    /** Its gifts for what is recharged on one day, in the order in which they are shown. */
    dayGifts?(server: GameServer, player: Player): Answer<39108>['infos'];
    /** The player has said something on a channel. */
    said?(server: GameServer, player: Player, channel: number, text: string): void;
    /** What the operator's web service answers by its path; `null`: it never does. */
    pages?: Readonly<Record<string, (server: GameServer, query: URLSearchParams) => string | null>>;
    /** How far the player is in an activity that only this feature counts; `undefined`: it isn't one of its own. */
    progress?(server: GameServer, player: Player, activity: number): number | undefined;
    /** Claims a reward that lies in tables of its own; false: the activity is none of those. */
    claims?(server: GameServer, player: Player, activity: number, goal: number): boolean;
    /** Whether a pass of the player's doubles what the goals of an activity pay, and which of these it has paid for. */
    doubles?(player: Player, activity: number): { taken: readonly number[] } | undefined;
    /** Stores, by their numbers, that don't offer all of their rows to everybody. */
    stores?: Readonly<Record<number, OwnStore>>;
    /** Things that it lets players use: answers how many were used up; 0: it did not work. `param`: as the client sent it. */
    uses?: Readonly<Record<number, (server: GameServer, player: Player, times: number, param: number) => number>>;
}

/** Only so that its file is checked. */
export const feature = (own: Feature): Feature => own;
