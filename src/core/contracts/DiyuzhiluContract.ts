/*
 * Keeps three server records apart, each nullable and each with its own update method, so holding
 * one says nothing about the other two.
 */
import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.diyuzhilu`. */
export interface DiyuzhiluContract extends DataBase {
    diyuzhiluInfo: In<252004> | null;
    diyuzhiluRankInfo: In<252006> | null;
    wudichengjindiInfo: In<255002> | null;

    updateDiyuzhiluInfo(record: In<252004>): void;
    updateDiyuzhiluRankInfo(record: In<252006>): void;
    updateWudichengjindiInfo(record: In<255002>): void;
}
