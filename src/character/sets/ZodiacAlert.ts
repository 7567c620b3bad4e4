import { RoleXiaZhuangPop } from './RoleXiaZhuangPop';

/** The player's zodiac outfit, opened where its window among the sets is closed. */
export class ZodiacAlert extends RoleXiaZhuangPop {}
