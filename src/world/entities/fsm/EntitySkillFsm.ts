import type { Entity } from '../Entity';
import { EntityState } from './EntityFSM';
import { TimedFsm } from './TimedFsm';

/** Casts what `prepareSkillData` has laid ready; lasts as long as `enter` is told. */
export class EntitySkillFsm extends TimedFsm {
    static readonly Instance = new EntitySkillFsm();

    getState(): number {
        return EntityState.skill;
    }

    override enter(entity: Entity, duration = 0): void {
        super.enter(entity, duration);
        entity.onEnterSkill();
    }

    override exit(entity: Entity): void {
        entity.endSkill();
    }
}
