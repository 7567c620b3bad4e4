import type { Attributes } from '../data';

/** Posts by their rank; who has at least the second one leads. */
export const POST = { leader: 20, vice: 15, first: 10, second: 5, member: 0 } as const;

/** What a guild remembers, by its kind. */
export const NEWS = { founded: 122, joined: 123, admitted: 124, promoted: 125, left: 126, expelled: 127, risen: 128 };

export interface GuildEvent {
    recordTime: number;
    announceId: number;
    operate: string;
    target: string;
    oldPosition: number;
    newPosition: number;
    oldLevel: number;
    newLevel: number;
}

export interface RedPacket {
    id: number;
    giver: string;
    money: number;
    content: string;
    /** In seconds. */
    sentAt: number;
    /** What nobody has taken yet, share by share. */
    shares: number[];
    takers: { uid: number; name: string; money: number; at: number }[];
}

/** What is kept of a guild. */
export interface GuildRecord {
    id: number;
    name: string;
    level: number;
    /** Towards the next level. */
    exp: number;
    announcement: string;
    members: { uid: number; post: number }[];
    /** Those who have asked to join. */
    applicants: number[];
    /** Whoever has the level joins at once, or has to ask. */
    isOpen: boolean;
    minLevel: number;
    /** From which post on members may call all others: 0 everybody, 1, 2 leaders. */
    callers?: number;
    /** The newest first. */
    events: GuildEvent[];
    /** Guild -> war (1) or alliance (2), and until when, in ms. */
    relations: Record<number, { type: number; until: number }>;
    /** Guilds that want an alliance, and since when, in seconds. */
    suitors?: Record<number, number>;
    totems: Record<number, { level: number; exp: number }>;
    packets: RedPacket[];
    /** The treasure ground: how often it was opened in a week, and when last, in seconds. */
    ground: { week: number; used: number; openedAt: number };
    /** The day on which its treasure was last sent on its way, and whether it has arrived. */
    escort?: { day: number; cfgId: number; arrived: boolean };
    /** The siege in which it has won the castle last, in ms. */
    castle?: number;
    /** When the siege began in which it has taken the city between servers, in ms, and which spoils it has given away. */
    city?: { since: number; given: number[] };
    /** 1 the court, 2 the rivers and lakes, 0 none; and when it has left one, in ms. */
    camp?: { type: number; exitAt: number };
    league?: LeagueEntry;
}

/** How a guild takes part in one season of the league. */
export interface LeagueEntry {
    season: number;
    isQualified: boolean;
    /** Who fights, and the list that is being edited. */
    members: number[];
    edited: number[];
    changes: number;
    /** Its own bouts, by their stage: won or lost. */
    bouts: Record<number, boolean>;
    /** What its place has brought has been paid. */
    isPaid?: boolean;
    /** How its audition has ended; nothing: it has not fought there. */
    audition?: boolean;
}

/** What a role has to do with guilds. */
export interface GuildLife {
    /** It has left one and may not join another before, in seconds. */
    barredUntil: number;
    contribution: number;
    contributedEver: number;
    /** What follows is of this day. */
    day: number;
    /** Kind -> donations. */
    donations: Record<number, number>;
    /** Given away in red packets. */
    given: number;
    packets: number;
    /** Prizes of the wheel that it has won. */
    prizes: number[];
    /** What guardians of the treasure ground have left for it since an opening, in seconds. */
    ground?: { openedAt: number; spoils: number };
    /** What the guild adds to its attributes. */
    gains: Attributes;
}

export const newGuildLife = (): GuildLife => ({
    barredUntil: 0,
    contribution: 0,
    contributedEver: 0,
    day: 0,
    donations: {},
    given: 0,
    packets: 0,
    prizes: [],
    gains: [],
});

export const leaderOf = ({ members }: GuildRecord): number =>
    members.find(({ post }) => post === POST.leader)?.uid ?? 0;
