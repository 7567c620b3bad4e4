/*
 * Sets up scenes that show the windows of the five-against-five battles with fixed data. Scenes
 * put messages through receive or write straight into gd. Some open a window through uim, the
 * panel is added to the given place, and the two results rely on their messages alone. The
 * player's uid decides whose view is seen, so scenes that depend on it set it first.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { Group } from '#kit/Group';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { Kf5v5Panel } from './Kf5v5Panel';

const UID = 3;
const FIVE_MATCH = 15;
const NAMES = ['赵子龙', '徐庶', '马云禄', '邢道荣', '刘贤', '陈应', '杨龄', '单经', '严纲', '李堪'];
const long = Long.createLongFromNumber;

const panel = (place: Group, matchState: number): void => {
    gd.player.uid = long(UID);
    receive(126005, { matchType: FIVE_MATCH, matchState, leftCount: 2, leftBuyCount: 3 });
    const view = place.addChild(Object.assign(new Kf5v5Panel(), { x: 190, y: 98 }));
    view.show();
};

/**
 * Team and leader share the number at + 1: index 0 gives team 1 led by player 1.
 */
const team = (at: number) => ({ teamId: at + 1, leaderId: long(at + 1), duplicateId: 51001, index: 0 });

function joinTeam(): void {
    // Player 1 leads team(0), so his own row gets the leave button and the two others the one to
    // send them away.
    gd.player.uid = long(1);
    const members = NAMES.slice(0, 3).map((nickName, at) => ({
        id: long(at + 1),
        nickName,
        rein: at,
        level: 9 - at,
        job: 1 + at,
    }));
    receive(126032, { ...team(0), roleCount: members.length, teamRoleBean: members });
    uim.show(UIType.Kf5v5TeamDialog, new UIData({ lookOtherTeam: false }));
}

/**
 * Returns a function, so that nothing is received until the scene is run. Player 3 has index 2 and
 * hence team 1, which makes 1 a victory and 2 a defeat.
 */
const result = (winTeam: number) => (): void => {
    gd.player.uid = long(UID);
    receive(144003, { redScore: 300, blueScore: 214 });
    receive(144006, {
        winTeam,
        end: true,
        playerInfoBeans: NAMES.map((name, at) => ({
            rid: long(at + 1),
            name,
            team: 1 + (at % 2),
            killCount: at,
            score: 13 * at,
            escape: 0,
            MVP: Number(at === 4),
        })),
    });
};

export default windowScene('Kf5v5', {
    usual: place => panel(place, 0),
    searching: place => panel(place, 1),
    'own team': joinTeam,
    'other teams': () => {
        // Removes the team that the scene of the own team may have left in gd.
        gd.honourbattle.teamInfo = null;
        uim.show(UIType.Kf5v5TeamDialog, new UIData({ lookOtherTeam: true }));
        const teams = NAMES.slice(0, 4).map((leaderName, at) => ({ ...team(at), leaderName, roleCount: 1 + at }));
        receive(126027, { PvpTeamBean: teams });
    },
    victory: result(1),
    defeat: result(2),
    rewards: () => void uim.show(UIType.Kf5v5RewardPop),
    achievements: () => {
        receive(126045, { level: 2, count: 12, receiveRec: [] });
        gd.task.dailyTaskDic = {
            4412: { id: 4412, type: 4412, state: 3, goalDataList: [{ goalId: 4412, curCount: 1 }] },
        };
        uim.show(UIType.Kf5v5AchievementPop);
    },
    skills: () => {
        gd.player.uid = long(UID);
        // Odd and even indexes split ten fighters into two camps of five, and select runs through
        // 0, 1, 2, so that undecided fighters occur as well.
        const choices = NAMES.map((roleName, at) => ({
            rId: long(at + 1),
            roleName,
            camp: 1 + (at % 2),
            cfgId: [1, 2, 3],
            select: at % 3,
        }));
        gd.honourbattle.myBuffPanelInfo = choices[UID - 1] ?? null;
        gd.honourbattle.allBuffPanelInfo = Object.fromEntries(choices.map(choice => [choice.rId.toString(), choice]));
        uim.show(UIType.ChooseNewSkillPop);
    },
});
