import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';

const [UID, COIN] = [7, 90];
const NAMES = ['赵子龙', '徐庶', '马云禄', '邢道荣', '刘贤', '陈应'];
const now = (): number => Math.floor(DateUtil.serverNow() / 1000);

/** The player's record on the ladder. */
function record(matchState = 0, dan = 4): void {
    gd.player.uid = Long.from(UID);
    gd.player.roleName = '赵子龙';
    receive(126018, {
        leftCount: 2,
        leftBuyCount: 3,
        matchState,
        recoverTime: now(),
        recHis: [1],
        todayWinCount: 2,
        playerBean: { dan, stars: 3, rank: 5, winCount: 12, totalCount: 19, roleName: '赵子龙', job: 1, sex: 1 },
    });
}

const fighters = NAMES.map((roleName, at) => ({
    roleId: Long.from(UID + at),
    playerId: Long.from(UID + at),
    roleName,
    camp: at < 3 ? 1 : 2,
    dan: 3,
    job: 1 + (at % 3),
    sex: 1 + (at % 2),
    killCount: (at * 5) % 7,
}));

const page =
    (tab: number, prepare = (): void => {}): SceneState =>
    () => {
        record();
        prepare();
        uim.show(UIType.XiuLuoPop, new UIData(undefined, tab));
    };

const result = (winCamp: number) => (): void => {
    record();
    gd.honourbattle.myCamp = 1;
    receive(126016, { winCamp, winKillCount: 9, loseKillCount: 4, rankList: fighters });
};

/** Tasks of the day: done, under way, taken. */
function achieve(): void {
    receive(257002, { level: 3, count: 26, receiveRec: [1] });
    const states = { 4401: [3, 1], 4402: [4, 1], 4403: [2, 3], 4404: [2, 1] };
    gd.task.dailyTaskDic = Object.fromEntries(
        Object.entries(states).map(([key, [state = 0, curCount = 0]]) => {
            const id = Number(key);
            return [id, { id, type: id, state, goalDataList: [{ goalId: id, curCount }] }];
        }),
    );
}

export default windowScene('XiuLuoPop', {
    usual: page(0),
    'a new rank': () => {
        gd.player.settingDic[3019] = { id: 3019, state: true, state1: false, value: 4, value2: 0 };
        record();
        uim.show(UIType.XiuLuoPop);
    },
    medal: page(2, () => {
        gd.bag.coins[COIN] = 500;
        receive(256002, 18);
    }),
    'medal at its end': page(2, () => receive(256002, 51)),
    achievements: page(3, achieve),
    'rewards of levels': () => {
        achieve();
        uim.show(UIType.XiuLuoAchievementReward);
    },
    searching: () => {
        record(1);
        uim.show(UIType.XiuLuoPiPeiPop);
    },
    found: () => {
        record();
        receive(126022, fighters);
    },
    victory: result(1),
    defeat: result(2),
    ranking: () => {
        record();
        const rankBean = NAMES.map((roleName, at) => ({ rank: at + 1, dan: 6 - at, star: 3, roleName }));
        receive(126025, { selfRank: 5, selfDan: 4, selfStar: 3, rankBean });
        uim.show(UIType.XiuLuoRankPop);
    },
    battles: () => {
        record();
        const battle = (at: number, result: number) => ({
            time: now() - 4000 * at,
            teamA: NAMES.slice(0, 3),
            teamB: NAMES.slice(3),
            result,
            score: 9 - at,
        });
        receive(126042, [battle(1, 1), battle(2, 0), battle(3, 1)]);
        uim.show(UIType.XiuLuoReportPop);
    },
    'no battles': () => void uim.show(UIType.XiuLuoReportPop),
    'rewards of the season': () => void uim.show(UIType.XiuLuoRewardPop),
    gifts: () => void uim.show(UIType.XiuLuoGiftPop),
});
