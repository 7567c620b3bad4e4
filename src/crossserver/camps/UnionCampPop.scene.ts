/*
 * Gallery scenes for the camp window and the small windows around it: tasks, loading, tips and the
 * melee. A scene first puts the state it needs into `gd` and `cm`, partly by assignment and partly
 * by feeding server messages through `receive`, and then opens its window with `uim.show`. `enter`
 * sets up the guild and the camps, and `page`, `task` and `fight` build on it. Changes to the
 * shared `cm` tables are undone when the scene is disposed of, so that they do not leak into the
 * next one.
 */
import { cm } from '#core/cm';
import type { GuildMember } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import type { Group } from '#kit/Group';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';

/**
 * Has to reach the position that `UnionCampPanel` asks for, or its join and leave buttons only
 * answer with an error.
 */
const VICE = 15;
const BRICK = 2001;

/**
 * Type 0 stands for no camp. By the panel's sums, 120 against 150 gives the court 44 percent;
 * neither side has twice the other, so both can be joined, and the buffer of 1 lets the weaker
 * court show its mark.
 */
function enter(type = 0, jingYun = 120, shenFeng = 150): void {
    Object.assign(gd.player, { uid: Long.from(1), roleName: '赵子龙' });
    gd.union.unionMemberList = [{ id: Long.from(1), memberName: '赵子龙', position: VICE } as GuildMember];
    receive(262002, { type, lastExit: Long.Zero });
    receive(262004, { jingYun, jingYunCount: 3, shenFeng, shenFengCount: 3, buffer: 1 });
}

const page =
    (tab: number, prepare: () => void = enter): SceneState =>
    place => {
        // The window's entry in `open_level` is taken out for as long as the scene lasts. It is
        // kept here first, since the table is shared; if there was none, nothing is put back.
        const closed = cm.open_level[UIType.UnionCampPop];
        delete cm.open_level[UIType.UnionCampPop];
        place.onDispose(() => closed && Object.assign(cm.open_level, { [UIType.UnionCampPop]: closed }));
        // Runs before the window opens, so that its first drawing already finds the state.
        prepare();
        uim.show(UIType.UnionCampPop, new UIData(undefined, tab));
    };

const task =
    (kind: number): SceneState =>
    () => {
        enter(1);
        uim.show(UIType.ZhenYingTaskPop, new UIData(undefined, kind));
    };

/** The melee with its monsters: those of the lakes have fallen, so their boss has come. */
function fight(place: Group): void {
    // Five rows for each camp, with ids shifted by 10 times the type: 1211 to 1214 and 1311 for
    // type 1, 1221 to 1224 and 1321 for type 2. The fifth, with `type2` 2, is the boss.
    const points = [1, 2].flatMap(type =>
        [1201, 1202, 1203, 1204, 1301].map((monsterid, at) => ({
            monsterid: monsterid + 10 * type,
            type,
            type2: at === 4 ? 2 : 1,
            pointx: 10,
            pointy: 10,
        })),
    );
    // The whole table is swapped for the ten rows above, and the old one comes back on disposal.
    const before = cm.zhenYingLuanDouPoint;
    cm.zhenYingLuanDouPoint = Object.fromEntries(points.map((one, at) => [at, row('zhenYingLuanDouPoint', one)]));
    place.onDispose(() => {
        cm.zhenYingLuanDouPoint = before;
    });
    enter(1);
    receive(274004, {
        taskDestoryFlag: 0,
        taskKillMonster: 25,
        taskKillPlayer: 1,
        UnionScore: 3,
        myKillPlayer: 1,
        myZhenYingKillPlayer: 8,
        theyZhenYingKillPlayer: 5,
    });
    // The keys repeat the monster ids of the rows. Type 1 gets 0, 25, 50 and 75 by its index, type
    // 2 gets 0 for its four, and both bosses have 100.
    const hpList = points.map(({ monsterid, type, type2 }, at) => ({
        key: monsterid,
        value: type2 === 2 ? 100 : type === 1 ? 25 * at : 0,
    }));
    receive(251004, { mapCfgId: 160088, hpList, monsterList: [], monsterTimeList: [] });
}

export default windowScene('UnionCampPop', {
    choosing: page(0),
    'in a camp': page(0, () => enter(2, 100, 250)),
    prestige: page(1, () => {
        enter(1);
        // By task id: its state, then how far its goal has come. The goal takes the task's own id.
        const states = { 5531: [4, 1], 5532: [2, 4], 5533: [3, 3] };
        gd.task.dailyTaskDic = Object.fromEntries(
            Object.entries(states).map(([key, [state = 0, curCount = 0]]) => {
                const id = Number(key);
                return [id, { id, type: id, state, goalDataList: [{ goalId: id, curCount }] }];
            }),
        );
        receive(261002, { level: 1, isRequired: false, isLevelUp: false });
    }),
    'prestige without a camp': page(1, () => {
        enter();
        receive(261002, { level: 0, isRequired: true, isLevelUp: false });
    }),
    equipment: page(2),
    strengthening: page(4),
    'bricks, from afar': task(1),
    'spying, on the site': task(4),
    'under way': () => {
        const run = row('zhenyingbanzhuan', { id: 1, menuid: 1, cd: 60, lqcd: 60, limit: 10 });
        uim.show(UIType.ZhenYingLoading, new UIData(run));
    },
    'would be replaced': () => void uim.show(UIType.ZhenYingTips, new UIData(BRICK)),
    held: () => {
        enter(1);
        // The key 2 must be the same as the second value handed to the window, which ties the 30
        // seconds to that entry.
        gd.zhenying.banzhuanTime = { 2: DateUtil.serverNow() + 30_000 };
        uim.show(UIType.ZhenYingTips2, new UIData([BRICK, 2]));
    },
    'handing in': () =>
        void uim.show(
            UIType.ZhenYingTaskFinish,
            new UIData(row('task', { item: `${BRICK}#1`, rewards: '407#5&1#100' })),
        ),
    'nothing to hand in': () => void uim.show(UIType.ZhenYingTaskFinish, new UIData(null, 2)),
    'over the melee': place => {
        fight(place);
        uim.show(UIType.ZhenYingLuanDouTitle);
    },
    "the melee's tasks": place => {
        fight(place);
        uim.show(UIType.ZhenYingLuanDouTaskPop);
    },
    "the melee's rewards": () => void uim.show(UIType.ZhenYingLuanDouRewardPop),
});
