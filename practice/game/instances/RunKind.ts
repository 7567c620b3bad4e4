import type { Share, Spot } from '../data';
import type { Monster } from '../field/Monster';
import type { Player } from '../field/Player';
import type { Fighter } from '../field/things';
import type { Dweller } from './Crowd';
import type { Run } from './Run';
import type { Seat } from './Seat';

export interface Side {
    readonly seats: number;
    /** Where its players begin and come back; the start of the map if not given. */
    readonly start?: Spot;
    /** Champions take the seats that stay free. */
    readonly bots?: boolean;
}

/** Somebody who stands there from the beginning. One player's instance is won when all have fallen who are against him. */
export interface Stand {
    readonly breed: number;
    readonly at: Spot;
    /** 0: against all players; else on the side of that number. */
    readonly side?: number;
    /**
     * The side loses whose ward falls. Guards stay where they are and strike whoever comes near. A cart only goes the
     * `way` that its kind gives it.
     */
    readonly role?: 'ward' | 'guard' | 'cart';
    /** How far a guard strikes, in cells. */
    readonly reach?: number;
}

/** Monsters that come together; the next wave follows when all of them have fallen. */
export interface Wave {
    readonly breed: number;
    readonly count: number;
    readonly from: Spot;
    /** They march along these places and fight whom they meet. */
    readonly way?: readonly Spot[];
}

/**
 * One kind of instances, battlefields or event maps. Its map, level, duration and waves are those of its row in the
 * table `duplicate`; everything else stands here.
 */
export interface RunKind {
    /** Entries a day; not given: as many as one likes. */
    readonly perDay?: number;
    readonly price?: Share;
    /** Refuses somebody for a reason of its own. */
    readonly whyNot?: (player: Player) => string | undefined;

    /** Not given: one player, alone. Players of different sides are enemies. */
    readonly sides?: readonly [Side, ...Side[]];
    readonly stands?: readonly Stand[];
    /** For event maps: who lives there and returns. */
    readonly crowd?: readonly Dweller[];
    /** Where the waves of its row appear; else at the start of the map. */
    readonly wavesFrom?: Spot;
    /** Along which places they march; not given: they stay where they appear. */
    readonly marches?: readonly Spot[];
    /** Besides those that the row names. */
    readonly waves?: readonly Wave[];
    /** Whether somebody joins a run that goes on; not given: battles take everybody, all else only the own party. */
    welcomes?(run: Run, player: Player): boolean;
    /** On which side somebody has to fight; else where most room is. */
    sideOf?(run: Run, player: Player): number;
    /** The first wave waits for `run.begin()`; with `called` each of them does. */
    readonly waits?: boolean;
    readonly called?: boolean;

    /** What a fallen player, a boss or any other monster brings to the side that felled it. */
    readonly points?: { readonly kill?: number; readonly boss?: number; readonly monster?: number };
    /** The first side with so many points wins. Otherwise the last wave, a fallen ward or the end of the time decides. */
    readonly goal?: number;
    readonly won?: readonly Share[];
    readonly lost?: readonly Share[];

    /** 5 seconds after death at the own start, unless it says more. `most`: who falls more often is out. */
    readonly revival?: { readonly after?: number; readonly at?: 'start' | 'never' | 'home'; readonly most?: number };
    /** For how many seconds the seat of somebody is kept whose line was cut. */
    readonly keeps?: number;

    /** Sends its counts to one who takes part: on entering, after each change and every three seconds. */
    tell?(run: Run, player: Player): void;
    /** The first player has come, or `run.begin()` was called. */
    begun?(run: Run): void;
    /** Where a champion goes, if not to the middle between the sides. */
    leads?(run: Run, champion: Player): Spot | undefined;
    everySecond?(run: Run): void;
    /** A player has hurt somebody; the fallen are told after it. */
    struck?(run: Run, target: Fighter, by: Seat, damage: number): void;
    /** Somebody has fallen. `by`: the seat of the player who did it. */
    fell?(run: Run, fallen: Monster | Player, by: Seat | undefined): void;
    /** Players of one side fight each other as their fight modes say. */
    readonly isLawless?: boolean;
    /** Whether a player may strike a monster of his own side. */
    robs?(player: Player, monster: Monster): boolean;
    /** Whether somebody may not leave now. */
    holds?(player: Player): boolean;
    /** Somebody has gone by his own will. */
    left?(player: Player): void;
    /** It is over, and paid. */
    ended?(run: Run, player: Player, hasWon: boolean): void;
}
