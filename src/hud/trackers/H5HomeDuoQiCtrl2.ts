import { OccupationReward } from './OccupationReward';

/** The player's own score in the guilds' fight for land. */
export class H5HomeDuoQiCtrl2 extends OccupationReward {}
