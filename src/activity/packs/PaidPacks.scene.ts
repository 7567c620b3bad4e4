/*
 * Gallery scenes of activities that sell packs or reward recharges, each opened in the common
 * window by its group and activity id. A scene first plays the server's messages into the game and
 * then shows the window, so the page finds its data when it is first drawn. The small helpers each
 * build one kind of message.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { clock } from '#platform/clock';
import { tellGoals } from '../testGoals';

const [BARGAINS, RECHARGES, OPENING] = [51, 53, 1];
const now = (): number => Math.floor(clock.date / 1000);

/** A page of a window of activities; `tell`: what the server has said before. */
const open =
    (group: number, id: number, tell: () => void = () => {}): SceneState =>
    () => {
        // These goals are the base for each scene that uses open; tell runs after them and can add
        // to them.
        tellGoals({ 1121: [3000, 1], 53041: [12_000, 1] });
        tell();
        uim.show(UIType.ActivityPop, new UIData(undefined, group, id));
    };

/**
 * Each pair is a pack's id and how often it was bought, so [530_210, 3] reports three purchases of
 * that pack.
 */
const bought = (...packs: readonly (readonly [id: number, count: number])[]) =>
    receive(
        39011,
        packs.map(([cfgId, count]) => ({ cfgId, state: 0, count })),
    );
/**
 * All three timers end at the same second. With 0 they end right now, with 290 in a little under
 * five minutes.
 */
const free = (activityId: number, datas: number[], inSeconds: number) =>
    receive(4284, {
        activityId,
        datas,
        timingData: [1, 2, 3].map(key => ({ key, value: now() + inSeconds })),
    });
const counted = (count: number, rewardList: number[]) =>
    receive(4114, { activityId: 53021, totalCount: 0, giftBean: [], tokenBean: [], count, rewardList });

export default windowScene('PaidPacks', {
    'with milestones': open(RECHARGES, 53021, () => {
        bought([530_210, 3], [530_211, 1]);
        counted(4, [1]);
    }),
    'of two kinds': open(RECHARGES, 53022, () => bought([530_221, 2])),
    'twice as much': open(RECHARGES, 53023, () => bought([530_230, 1])),
    'a free one now': open(RECHARGES, 53031, () => free(53031, [1], 0)),
    'a free one later': open(RECHARGES, 53031, () => free(53031, [1], 290)),
    limited: open(RECHARGES, 53032, () => bought([530_320, 2])),
    bundles: open(RECHARGES, 53033, () => free(53033, [], 300)),
    'an offer': open(BARGAINS, 51021),
    'talismans and money': open(BARGAINS, 51022, () => bought([510_240, 3])),
    'many at once': open(BARGAINS, 51023),
    'sums of a week': open(RECHARGES, 53041),
    'sums of a day': open(OPENING, 1121),
    'how a day pays back': () => {
        // Shows a window of its own without any activity, so it does not go through open.
        tellGoals({});
        uim.show(UIType.RebateDescPop);
    },
    'a wheel': open(RECHARGES, 53051, () =>
        receive(4280, {
            activityId: 53051,
            currentIndex: 0,
            rechargeCount: 3,
            rewardIndex: [],
            rewardList: [1],
            allBeans: ['关云长', '赵子龙'].map((name, at) => ({
                name,
                cfgId: 2 + at,
                time: Long.createLongFromNumber(at),
            })),
        }),
    ),
});
