/*
 * Turns one list of timed events into two client tables keyed by event id: one with the hours,
 * weekdays and days of the server on which an event runs, the other with the level, rewards and
 * text that announce it. Both are computed from the same entries, so an hour changed in the list
 * moves the timetable and the announcement together. A button and an entry in opens stand beside
 * them. It supplies data alone and starts no event.
 */
import { content } from '../../../content/feature';
import { ITEM } from '../../../content/tables/items/ids';
import { NUMBERS } from '../luckyNumbers/content';

/**
 * In minutes, so that 19 * HOUR + 30 is 1170, half past seven in the evening.
 */
const HOUR = 60;
/**
 * Takes the place of a missing lastDay, since each timetable row carries a number in
 * serviceFinish.
 */
const FOR_EVER = 99_999;
/**
 * Day numbers joined by '#'; an event on a single day has just its number, such as '6'.
 */
const ON_ALL_DAYS = '1#2#3#4#5#6#7';

/**
 * One entry feeds a row in both tables. The id is the key there, so it must be unique: of two
 * entries with the same id the later would replace the earlier.
 */
interface Event {
    /** As the client knows it: 1 and 9 are the sieges. */
    id: number;
    /**
     * Also opens the announcement's text, ahead of the hours.
     */
    name: string;
    icon: string;
    /** Minutes after midnight. */
    from: number;
    /**
     * Counted like `from`, and on the same day: clock doesn't wrap at midnight, so 1500 would read
     * 25:00.
     */
    to: number;
    /** Of the week. */
    days: string;
    /** Of the server; none: it never ends. */
    lastDay?: number;
    /** From which the link leads there: nobody is called to what he can't enter yet. */
    level: number;
    /**
     * Copied unchanged into both tables.
     */
    link: string;
    /**
     * Item ids without counts, joined by '&' for display; nothing is paid out from here.
     */
    things: readonly number[];
    about: string;
}

/**
 * The order matters: an entry's position plus one becomes its sequence, so the first gets 1 and
 * the last 6. The tables can't carry that order themselves, because an object lists whole-number
 * keys by size, which puts 1 and 9 ahead of 31.
 */
const EVENTS: readonly Event[] = [
    {
        id: 31,
        name: '首领来袭',
        icon: 'art_skull',
        from: 12 * HOUR,
        to: 12 * HOUR + 30,
        days: ON_ALL_DAYS,
        level: 8,
        link: '2#151',
        things: [ITEM.dragonSoul, ITEM.runeStone, ITEM.lingfu],
        about: '黄巾副将邓茂率部来犯，速往河东高岗迎敌。',
    },
    {
        id: 32,
        name: '假日首领',
        icon: 'art_swords',
        from: 18 * HOUR,
        to: 18 * HOUR + 30,
        days: ON_ALL_DAYS,
        level: 7,
        link: '2#158',
        things: [ITEM.weaponSoul, ITEM.skillBook, ITEM.lingfu],
        about: '渠帅何仪现身故垒，击败者得其所藏。',
    },
    {
        id: 33,
        name: '红包首领',
        icon: 'art_packet',
        from: 19 * HOUR + 30,
        to: 20 * HOUR,
        days: ON_ALL_DAYS,
        level: 4,
        link: '2#156',
        things: [ITEM.lingfu, ITEM.boundGold, ITEM.officerBox],
        about: '刘辟身藏红包来到卧牛山寨，在场者人人有份。',
    },
    {
        id: 34,
        name: '幸运开奖',
        icon: 'art_chest',
        from: 20 * HOUR,
        to: 20 * HOUR + 15,
        days: '1#2#3#4#5',
        level: 4,
        link: `1#536#100#${NUMBERS}`,
        things: [ITEM.lingfu, ITEM.treasureBox, ITEM.ingots],
        about: '当日所购号码一同开奖，花落谁家？',
        lastDay: 14,
    },
    {
        id: 1,
        name: '王城争霸',
        icon: 'art_castle',
        from: 20 * HOUR,
        to: 21 * HOUR,
        days: '6',
        level: 6,
        link: '1#1445#1',
        things: [ITEM.treasureBox, ITEM.ingots, ITEM.militaryOrder],
        about: '各路行会争夺王城，占领者分享城中财富。',
    },
    {
        id: 9,
        name: '跨服皇城',
        icon: 'art_crown',
        from: 20 * HOUR,
        to: 20 * HOUR + 30,
        days: '7',
        level: 6,
        link: '1#1449',
        things: [ITEM.spiritBox, ITEM.ingots, ITEM.militaryOrder],
        about: '各区行会会战皇城，胜者号令天下。',
    },
];

/**
 * 1170 gives 19:30. The minutes are padded, so 1200 gives 20:00 and not 20:0; the hours are not.
 */
const clock = (minutes: number): string => `${Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`;

/** What takes place at fixed hours, and the button that announces the next of it. */
export default content(() => ({
    tables: {
        dailyActivityTime: Object.fromEntries(
            EVENTS.map(({ id, name, icon, from, to, days, link, lastDay = FOR_EVER }) => [
                id,
                {
                    id,
                    name,
                    icon,
                    startTime: from,
                    overTime: to,
                    weekday: days,
                    link,
                    serviceStart: 1,
                    serviceFinish: lastDay,
                    mergeTime: '0',
                },
            ]),
        ),
        dailyActivityShow: Object.fromEntries(
            EVENTS.map(({ id, name, icon, from, to, level, link, things, about }, at) => [
                id,
                {
                    activityId: id,
                    sequence: at + 1,
                    icon,
                    showConditions: `${level}`,
                    links: link,
                    showReward: things.join('&'),
                    descShow: `${name}　${clock(from)}～${clock(to)}<br>${about}`,
                },
            ]),
        ),
        activebuttons: {
            1002: { id: 1002, group: 0, index: 90, icon: 5, name: '活动预告', showCondition: '4' },
        },
    },
    opens: { 390: { 3: 3 } },
}));
