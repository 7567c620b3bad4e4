/*
 * Sets up the gallery states of the guild window, one for each page that a guest or a member can
 * reach. Most states are built by open, which runs a preparation and then shows the window with
 * the arguments a link would carry. States whose message must come after the window is open are
 * written out by hand. The tests use these states by name and count on their data.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { beMember, GUILDS, held, listGuilds, longAgo, packets } from './testGuild';

/**
 * The first argument is the tab, counted from 0, and the second the activity, also from 0: (2, 3)
 * opens the third tab, and UnionAct adds 1 to reach activity 4, the donations.
 */
const open =
    (prepare: () => void, ...args: number[]): SceneState =>
    () => {
        prepare();
        uim.show(UIType.UnionPop, new UIData(undefined, ...args));
    };
/**
 * Membership comes first, then whatever else the state needs.
 */
const asMember =
    (more: () => void = () => {}) =>
    (): void => {
        beMember();
        more();
    };

/** What the guild's shop sells. */
const NOTHING_BOUGHT = {
    dayBuyNum: 0,
    weekBuyNum: 0,
    lifeBuyNum: 0,
    serverDayBuyNum: 0,
    serverLifeBuyNum: 0,
    buyState: 0,
    isDiscount: 0,
    serverMonthNum: 0,
};
/**
 * Each id gets its own copy of NOTHING_BOUGHT, so the shop opens with nothing bought yet.
 */
const SOLD = [1490, 1491, 1492, 1493, 1494, 1495];

export default windowScene('UnionPop', {
    'without a guild': () => {
        uim.show(UIType.UnionPop);
        listGuilds();
    },
    info: open(asMember()),
    members: open(asMember(), 1),
    'red packets': open(asMember(packets), 2, 0),
    offering: open(asMember(held), 2, 1),
    'treasure ground': () => {
        beMember();
        uim.show(UIType.UnionPop, new UIData(undefined, 2, 2));
        receive(264004, { totalCount: 3, usedCount: 1, todayCount: 0, myCount: 0, openTime: longAgo(600), bossIdx: 0 });
    },
    treasure: open(asMember(held), 2, 4),
    donations: open(asMember(held), 2, 3),
    totems: () => {
        beMember();
        held();
        receive(292003, {
            totemList: [
                { type: 1, level: 2, exp: 30 },
                { type: 2, level: 5, exp: 0 },
            ],
            count: 0,
        });
        uim.show(UIType.UnionPop, new UIData(undefined, 2, 5));
    },
    shop: () => {
        beMember();
        held();
        uim.show(UIType.UnionPop, new UIData(undefined, 2, 6));
        receive(16003, {
            state: 0,
            nextFreshTime: 0,
            storeClassId: 149,
            storeInfo: SOLD.map(storeId => ({ ...NOTHING_BOUGHT, storeId })),
        });
    },
    'other guilds': () => {
        beMember();
        // A negative age lies ahead: 3000 seconds from now, in milliseconds for this message,
        // while openTime above stays in seconds.
        const time = longAgo(-3000) * 1000;
        receive(23125, [{ unionId: GUILDS[1]?.unionId ?? 0, type: 1, time }]);
        uim.show(UIType.UnionPop, new UIData(undefined, 3));
        listGuilds();
    },
});
