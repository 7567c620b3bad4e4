import { OtherRolePop } from './OtherRolePop';

/** The same for somebody of the rankings. */
export class OtherRolePopByRank extends OtherRolePop {}
