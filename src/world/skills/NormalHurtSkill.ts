import { SkillBase } from './SkillBase';

/** A cast that hurts. */
export class NormalHurtSkill extends SkillBase {
    override type = 1;
}
