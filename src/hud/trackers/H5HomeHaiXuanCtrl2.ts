import { OccupationReward } from './OccupationReward';

/** The player's own score in the league's audition, which is fought for the same strongholds. */
export class H5HomeHaiXuanCtrl2 extends OccupationReward {}
