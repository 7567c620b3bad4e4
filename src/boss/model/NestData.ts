/*
 * Keeps what is known about party instances: the kill list with its scores, the player's team, the
 * list of teams, the rewards and the progress of the run. Kill list, team and progress are stored
 * first and then announced, while the list of teams is stored without a notification.
 */
import type { In, NestTeam } from '#core/contracts/messages';
import type { NestContract } from '#core/contracts/NestContract';
import { DataBase } from '#core/DataBase';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';

const NO_SCORE = -1;

/** Instances that a party fights: who takes part, how the run stands, and what it has brought. */
export class NestData extends DataBase implements NestContract {
    getKillListData = false;
    killList: In<83002>['duplicateId'] = [];
    nowscore = 0;
    /** "instance#score" */
    scoreList: string[] | null = null;
    imCaptain = false;
    teamData: NestTeam | null = null;
    teamList: In<83004> = [];
    /** What each member has won. */
    rewardinfo: In<83018> | null = null;
    /** How far the present run is. */
    progress: In<83017> | null = null;

    setKillList({ duplicateId, currentScore, rewardScore }: In<83002>): void {
        // Tells an empty kill list that has arrived from one that has not come yet.
        this.getKillListData = true;
        this.killList = duplicateId;
        this.nowscore = currentScore;
        this.scoreList = rewardScore;
        this.sendNotif(Notif.nestKillListArrived);
    }

    getScoreById(id: number): number {
        // With "3#120" in the list, id 3 gives 120. An id that is not listed, or a list that has
        // not arrived, gives -1, which stays distinct from a real score of 0.
        const entry = this.scoreList?.map(text => text.split('#').map(Number)).find(([of]) => of === id);
        return entry?.[1] ?? NO_SCORE;
    }

    setTeamList(record: In<83004>): void {
        this.teamList = record;
    }

    setTeamInfo(record: NestTeam): void {
        const { uid } = gd.player;
        // Worked out anew from each team record, so a change of leader is picked up; it is set
        // before the notification because listeners may read it.
        this.imCaptain = record.leaderId.equals(uid);
        this.teamData = record;
        if (record.membersInfo.some(member => member?.id.equals(uid)))
            ncm.err(Lang.get('加入队伍成功！'), getCol(TextStyle.good));
        this.sendNotif(Notif.nestTeamArrived);
    }

    updateProgress(record: In<83017>): void {
        this.progress = record;
        this.sendNotif(Notif.nestRunState, record);
    }
}
