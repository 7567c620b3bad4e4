/*
 * Gallery scenes of the windows that offer something by themselves: limited offers, packs from a
 * store, first recharges and the gifts of three days. The scenes bring their own table rows, so
 * they don't depend on which activities the tables hold. Each scene lends the rows, sets up the
 * player, plays the server's messages and only then shows its window. The last one puts a teaser
 * straight on the stage instead.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { clock } from '#platform/clock';
import { list } from '#store/window/StorePop.scene';
import { type LentRows, lendRows } from '../../../tests/harness/rows';
import { becomeSmith } from '../../../tests/harness/smith';
import { FirstChargeDialog2 } from '../buttons/FirstChargeDialog2';
import { tellGoals } from '../testGoals';

/**
 * Spread into each lent activity, so that all of them run over the same time.
 */
const TIME = { timeType: 1, startTime: 1, overTime: 7, showStartTime: 1, showOverTime: 7 };
/**
 * OFFERS is the first of six ids in a row, 990100 to 990105. An activity's purchases and goals are
 * found under the same id.
 */
const [OFFERS, FIRST, THREE_DAYS] = [990_100, 17020, 173001];
const [GROUP, LANDS, FIRST_GROUP] = [6100, 25, 737];
/**
 * The store is named by the param of the offer of goods and filled by list, so both must use the
 * same id.
 */
const PACK_STORE = 139;
const REWARDS = '3022812#10&2#100&106030#1&105030#1';

/**
 * A pack's id is also the id of its recharge: pack 1 for 6 points to row 1 of the recharge table,
 * which has the same price.
 */
const pack = (id: number, rmb: number, desc = '') => ({ id, rmb, time: 3, reward: REWARDS, recharge: id, desc });
const rows: LentRows = {
    activitys: {
        ...Object.fromEntries(
            ['关羽', '张飞', '赵云'].map((name, at) => {
                // Gives 990100, 990101 and 990102, the keys under which purchase holds the packs
                // of each general.
                const id = OFFERS + at;
                const about = { name, param: `1#${name}`, description: '名将相助，限时特惠，数量有限，售完即止。' };
                return [id, { id, group: GROUP, showType: 554, ...about, ...TIME }];
            }),
        ),
        [OFFERS + 3]: { id: OFFERS + 3, group: GROUP, showType: 555, param: String(PACK_STORE), ...TIME },
        [OFFERS + 4]: { id: OFFERS + 4, group: LANDS, showType: 650, description: '2650', ...TIME },
        [OFFERS + 5]: { id: OFFERS + 5, group: GROUP, showType: 550, activityType: 990_100, ...TIME },
        [FIRST]: { id: FIRST, group: FIRST_GROUP, showType: 0, ...TIME },
    },
    purchase: {
        [OFFERS]: { 1: pack(1, 6), 2: pack(2, 30) },
        [OFFERS + 1]: { 3: pack(3, 68) },
        [OFFERS + 2]: { 4: pack(4, 98) },
        [OFFERS + 4]: { 5: pack(5, 6, '涿郡'), 6: pack(6, 30, '洛阳'), 7: pack(7, 98, '长安') },
    },
    activitygoals: {
        [OFFERS + 5]: [{ id: OFFERS + 5, type: 1, goal: 3000, showReward: REWARDS }],
        [FIRST]: [600, 3000, 9800].map(goal => ({ id: FIRST, type: 1, goal, showReward: REWARDS })),
    },
    activityQiYuCfg: {
        [THREE_DAYS]: [1, 2, 3].map(day => ({ id: day, group: 1, day, reward: REWARDS })),
    },
    recharge: { 1: { id: 1, rmb: 6, name: '灵符礼包' }, 2: { id: 2, rmb: 30, name: '元宝礼包' } },
};

const open =
    (uiType: number, data = new UIData(), tell = (): void => {}): SceneState =>
    place => {
        // The rows must be lent first, as the steps after it may look them up.
        lendRows(place, rows);
        becomeSmith({ 2: 300 });
        // Told before the scene's own messages, so a scene such as "first day" can tell other
        // goals for FIRST afterwards.
        tellGoals({ [OFFERS + 5]: [1200], [FIRST]: [3000, 1] });
        tell();
        uim.show(uiType, data);
    };

/** Recharged so many days ago, with these gifts taken. */
const threeDays = (days: number, rewardList: number[]) => () => {
    // Goes back from now by whole days in milliseconds; 0 days is a recharge made just now.
    const rechargeTime = Long.createLongFromNumber(clock.date - days * 86_400_000);
    // The highest day taken, and 1 when none is: without the 1, an empty list would give
    // -Infinity.
    const cfgId = Math.max(1, ...rewardList);
    receive(4195, { activityId: THREE_DAYS, rewardList, rechargeTime, cfgId, rechargeCount: 600 });
};

/**
 * "nothing left" asks for show type 551, which none of the lent activities has.
 */
export default windowScene('Pops', {
    generals: open(UIType.ActivityLimitSur, new UIData(undefined, 554, GROUP)),
    goods: open(UIType.ActivityLimitSur, new UIData(undefined, 555, GROUP), () => list(PACK_STORE, { 172: 1 })),
    'nothing left': open(UIType.ActivityLimitSur, new UIData(undefined, 551, GROUP)),
    lands: open(UIType.ActivityDaLuBaoDian),
    surprise: open(UIType.ActivityXianShiJingXi, new UIData(undefined, OFFERS + 5)),
    'two rows of a store': open(UIType.MilingStore, new UIData({ type: 1, store: PACK_STORE })),
    'two products': open(UIType.MilingStore, new UIData({ type: 2, store: '1#2' })),
    'first recharges': open(UIType.FirstChargeDialog),
    'first day': open(UIType.FirstChargeDialog, new UIData(), () => tellGoals({ [FIRST]: [0] })),
    'third day': open(UIType.FirstChargeDialog, new UIData(), () => tellGoals({ [FIRST]: [9800, 2] })),
    'before three days': open(UIType.SanRiHaoLiAlertDialog),
    'three days': open(UIType.SanRiHaoLiAlertDialog, new UIData(), threeDays(0, [])),
    'three days later': open(UIType.SanRiHaoLiAlertDialog, new UIData(), threeDays(0, [1])),
    // Opens no window and skips the common setup, so it lends the rows and sets the career itself.
    reminder: place => {
        lendRows(place, rows);
        gd.player.career = 1;
        const teaser = place.addChild(new FirstChargeDialog2());
        teaser.x = teaser.y = 200;
        teaser.show();
    },
});
