/*
 * Sets up the states in which the pages of these offers are shown, both for the gallery and for
 * the tests beside it. Each state opens an activity with table rows made for it, and most then
 * receive a server message as if the player had already recharged, chosen or bought something. The
 * tests rely on the ids, prices and counts here, so a change to one has to be made in both places.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { list } from '#store/window/StorePop.scene';
import { becomeSmith } from '../../../../tests/harness/smith';
import { openActivity, SCENE_ACTIVITY } from '../../testGoals';

const PACK_STORE = 139;
const ROBES = [1101, 1103];
const OTHERS = [SCENE_ACTIVITY + 1, SCENE_ACTIVITY + 2];

const before = (): void => becomeSmith({ 2: 300 });
/**
 * Returns a function, so that the message arrives when the scene calls it and not while the states
 * are being listed. The count is in cents.
 */
const unlocked =
    (state: number, totalRechargeCount: number, activityId = SCENE_ACTIVITY) =>
    () =>
        receive(4095, { activityId, state, totalRechargeCount });

/**
 * The recharge is in cents too: 600 shows as 6 yuan.
 */
const fold = (activityid: number, name: string, recharge: number) => ({
    activityid,
    name,
    recharge,
    moneyType: 2,
    offprice: 10,
    reward: '3022812#10&2#100&106030#1',
});
/** Those of the sample world stay away. */
const alone = (showType: number) =>
    Object.fromEntries(
        Object.values(cm.activitys)
            .filter(row => row.showType === showType)
            .map(({ id }) => [id, { id }]),
    );
/**
 * The tables are read inside the inner function, when the state is shown, since alone needs cm to
 * be filled. The rows from alone come first, and the two of OTHERS are added after them. Only
 * SCENE_ACTIVITY gets a recharge record, so the other two packs stand at 0 and stay locked.
 */
const oneYuan =
    (state: number): SceneState =>
    place =>
        openActivity(5566, {
            row: { name: '一元礼包' },
            rows: {
                activitys: {
                    ...alone(5566),
                    ...Object.fromEntries(
                        OTHERS.map(id => [id, { id, showType: 5566, timeType: 1, startTime: 1, overTime: 7 }]),
                    ),
                },
                onefold: {
                    [SCENE_ACTIVITY]: fold(SCENE_ACTIVITY, '壮士礼包', 600),
                    [OTHERS[0] ?? 0]: fold(OTHERS[0] ?? 0, '将校礼包', 3000),
                    [OTHERS[1] ?? 0]: fold(OTHERS[1] ?? 0, '至尊礼包', 9800),
                },
            },
            before,
            after: unlocked(state, 600),
        })(place);

const CHOICES = '2#100|3022812#5|104030#1|106030#1';
/**
 * Three packs that differ in what the message below says of them: the first has a choice, the
 * second none, the third is sold out.
 */
const choose = (after?: () => void) =>
    openActivity(20008, {
        row: { name: '自选礼包' },
        rows: {
            libaozixuan: {
                [SCENE_ACTIVITY]: [
                    { id: 1, count: 2, money: 6, reward: '2#60', extraReward: CHOICES, recharge: 1 },
                    { id: 2, count: 1, money: 30, reward: '101130#1', extraReward: `${CHOICES}|105030#1`, recharge: 2 },
                    { id: 3, count: 1, money: 98, reward: '3022812#50', extraReward: CHOICES, recharge: 3 },
                ],
            },
        },
        before,
        after() {
            // Pack 3 was bought once and its count is 1, so nothing is left of it. The values of
            // selectReward count from 1: value 2 for pack 1 is the second choice, at index 1.
            receive(4249, {
                activityId: SCENE_ACTIVITY,
                buyTimes: [{ key: 3, value: 1 }],
                selectReward: [
                    { key: 1, value: 2 },
                    { key: 3, value: 4 },
                ],
            });
            // Runs after the message, so that a state that builds on it finds the purchases and
            // choices in place.
            after?.();
        },
    });

const robes = (param: string, bought: Readonly<Record<number, number>> = {}) =>
    openActivity(21072, {
        row: { name: '时装殿堂', param },
        // The page finds its looks by model, so the models of the two ROBES are taken from the
        // title table, the first number of each, and joined by "&" as updateInfo splits them.
        before() {
            before();
            const looks = ROBES.map(look => String(cm.title[look]?.model ?? '').split('#')[0]);
            const row = cm.activitys[SCENE_ACTIVITY];
            if (row) row.timeText = looks.join('&');
        },
        after: () => list(PACK_STORE, bought),
    });

/**
 * Group 1 puts the gear in the list. The row with id 1 below is written without a group and serves
 * as the headline instead.
 */
const gear = (id: number, name: string, recharge: number, reward: string) => ({
    id,
    activityId: SCENE_ACTIVITY,
    group: 1,
    name,
    recharge,
    rechargeId: id,
    reward,
    tips: '<font color="#8c2018">价格全数以灵符返还</font>',
});

export default windowScene('Offers', {
    'one locked gift': openActivity(998, {
        row: { name: '充值好礼', param: '6#171', description: '累计充值6元，即可购买超值礼包。' },
        before,
        after: unlocked(0, 100),
    }),
    'one of several': oneYuan(1),
    'taken of several': oneYuan(2),
    'with a choice': choose(),
    choosing: choose(() => {
        const libaozixuanCfg = cm.libaozixuan[SCENE_ACTIVITY]?.[1];
        // Asks for the choice as a tap on the second pack would, but with its third reward, at
        // index 2, already chosen.
        gd.activity.sendNotif(Notif.chosenPackAsked, { libaozixuanCfg, buyCount: 0, index: 2 });
    }),
    robes: robes('171#172'),
    'one robe sold out': robes('171', { 171: 1 }),
    'gear that pays itself': openActivity(48, {
        row: { name: '神装返还', description: '5|10||150%' },
        rows: {
            actFreeEquip: {
                [SCENE_ACTIVITY]: [
                    { id: 1, activityId: SCENE_ACTIVITY, reward: '101130#1|105030#1' },
                    gear(2, '赤炎刀', 30, '101130#1'),
                    gear(3, '鎏金护腕', 68, '105030#1'),
                    gear(4, '神行靴', 98, '107030#1'),
                    gear(5, '玉带', 128, '106030#1'),
                ],
            },
        },
        before,
        after: () => receive(4208, { activityId: SCENE_ACTIVITY, buyList: [2] }),
    }),
});
