/*
 * Builds the guild data of the practice world: two founded guilds, the tables of levels, donations
 * and tasks, and the rules of totems, treasure ground and wheel. Most of it is computed on load;
 * `totem` and `totemFood` answer on call. Many values are texts in `guildSettings`, read by
 * `setting` and then split by `shares` or by hand.
 */
import {
    donations,
    guildActivities,
    guildLevels,
    guildSettings,
    totemGains,
    totems,
    wheelPrizes,
} from '../../content/tables/guilds';
import { guildTasks } from '../../content/tables/guildTasks';
import { ITEM } from '../../content/tables/items/ids';
import { GUILD_GROUND } from '../../content/tables/places';
import { neighbours } from '../../content/tables/practice';
import { tables } from '../../content/tables/tables';
import type { GuildData } from '../game/data';
import { attributesIn, shares } from './items';
import { goalOf } from './tasks';

const { conditions } = tables;

/**
 * A missing setting reads as an empty text, which becomes an empty list in `shares` and 0 in
 * `Number`.
 */
const setting = (id: number): string => guildSettings[id] ?? '';
/**
 * Takes numbers as well as texts for keys, and gives 0 if the condition isn't found.
 */
const levelIn = (condition: unknown): number => Number(conditions[String(condition ?? '')]?.conditionParam ?? 0);
/**
 * Neighbours are taken by place and the first is skipped, so reordering that list changes who
 * belongs to which guild.
 */
const [, huntress, talker, guard] = neighbours;
/**
 * The numbers of `POSTS` are both the members' `post` and the keys of `places`; they must stay the
 * same in both. Post 20 has no entry in `places`.
 */
const [GROUND, POSTS] = [3, { vice: 15, first: 10, second: 5 }];
/** What one offering is worth, and how often a week the treasure ground opens. */
const [OFFERING_WORTH, GROUND_A_WEEK] = [10, 3];
/** As many guardians stand there. */
const SPOILS_OF_GROUND = 3;

/** Guilds as the game server knows them. */
export const guilds: GuildData = {
    founded: [
        {
            name: '陈留义从',
            announcement: '同心协力，共讨黄巾！每日记得供奉。',
            isOpen: false,
            members: [
                { name: guard.name, post: 20 },
                { name: talker.name, post: POSTS.vice },
            ],
        },
        {
            name: '西凉铁骑',
            announcement: '来者皆是兄弟。',
            isOpen: true,
            members: [{ name: huntress.name, post: 20 }],
        },
    ],
    price: shares(setting(3)),
    levels: Object.values(guildLevels).map(row => ({
        needed: row.needGodl ?? 0,
        members: row.member ?? 0,
        attributes: attributesIn(row.buff),
        places: {
            [POSTS.vice]: row.numberTwo ?? 0,
            [POSTS.first]: row.numberThree ?? 0,
            [POSTS.second]: row.numberFour ?? 0,
        },
    })),
    offering: { cost: shares(setting(42864)), experience: OFFERING_WORTH },
    donations: Object.values(donations).map(({ id = 0, itemid, unionexp, reward, times = 0 }) => {
        // Only the first item of a donation counts; one without an item gets id 0.
        const [{ itemId, count } = { itemId: 0, count: 1 }] = shares(itemid);
        return { id, itemId, count, experience: Number(unionexp), rewards: shares(reward), perDay: times };
    }),
    packets: { currency: ITEM.lingfu, perDay: Number(setting(41724)) },
    totem(type, level) {
        const row = totems[type]?.[level];
        if (!row) return undefined;
        // A row without `nextlevel` needs 0, whatever its cost says, since nothing follows it.
        return {
            needed: row.nextlevel ? (row.cost ?? 0) : 0,
            most: row.quantity ?? 0,
            guildLevel: levelIn(row.condition),
            attributes: totemGains(type, level),
        };
    },
    totemFood(type, itemId) {
        // Entries read "type&item#…&worth" and are parted by "|". With "1&500#1&20|2&501#1&30",
        // type 1 and item 500 give 20.
        const entries = setting(43494)
            .split('|')
            .map(entry => entry.split('&'));
        // Both type and item must match; any other pairing is worth 0.
        const entry = entries.find(([of, food]) => Number(of) === type && Number(food?.split('#')[0]) === itemId);
        return Number(entry?.[2] ?? 0);
    },
    ground: {
        level: levelIn(guildActivities[GROUND]?.condition1),
        perWeek: GROUND_A_WEEK,
        perMember: SPOILS_OF_GROUND,
        instance: GUILD_GROUND,
        guardians: setting(43180).split('#').map(Number),
        rewards: setting(43181)
            .split('#')
            .map(id => ({ itemId: Number(id), count: 5 })),
    },
    wheel: Object.entries(wheelPrizes).flatMap(([id, { item }]) =>
        shares(item).map(share => ({ id: Number(id), ...share })),
    ),
    spins: shares(setting(43190).replaceAll('|', '&')),
    tasks: Object.values(guildTasks).map(({ id = 0, type = 0, rewards }) => ({
        type,
        task: { id, giver: 0, taker: 0, goals: [goalOf(id)], rewards: shares(rewards), experience: 0, level: 1 },
    })),
};
