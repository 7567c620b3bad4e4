import { OtherRoleXiaZhuangPop } from './OtherRoleXiaZhuangPop';

/** Another player's zodiac outfit, opened where its window among the sets is closed. */
export class OtherRolePop_sx extends OtherRoleXiaZhuangPop {}
