import type { BuffAdded } from '#core/contracts/messages';
import type { SkillHurt } from '../skills/SkillHurt';

/** A cast that is laid ready for `EntitySkillFsm`. */
export class SkillResult {
    /** 0: nothing is laid ready. */
    skillId = 0;
    level = 1;
    /** '' without a target. */
    targetId = '';
    gridX = 0;
    gridY = 0;
    /** Game time. */
    releaseTime = 0;
    showHurt = false;
    hurtList: SkillHurt[] | null = null;
    bufferList: readonly (BuffAdded | null)[] | null = null;
}
