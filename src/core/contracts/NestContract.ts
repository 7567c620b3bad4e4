import type { DataBase } from '#core/DataBase';
import type { In, NestTeam } from './messages';

/** What other code asks of `gd.nest`. */
export interface NestContract extends DataBase {
    teamData: NestTeam | null;
    rewardinfo: In<83018> | null;
    progress: In<83017> | null;

    setKillList(record: In<83002>): void;
    setTeamInfo(record: NestTeam): void;
    setTeamList(record: In<83004>): void;
    updateProgress(record: In<83017>): void;
    getScoreById(id: number): number;
}
