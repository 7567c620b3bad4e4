import { type ILimitedPoolItem, LimitedPool } from '../scene/LimitedPool';

/** What a blow does to one entity. */
export class SkillHurt implements ILimitedPoolItem {
    private static readonly pool = new LimitedPool<SkillHurt>(SkillHurt, 200);
    /** The uid of who is struck. */
    id = '';
    /** The kind of number that shows it. */
    plus = 0;
    effectValue = 0;
    hurt = 0;

    static create(id: string, plus: number, effectValue: number, hurt: number): SkillHurt {
        return Object.assign(SkillHurt.pool.pop(), { id, plus, effectValue, hurt });
    }

    dispose(): void {
        SkillHurt.pool.push(this);
    }

    returnToPool(): void {
        this.id = '';
        this.plus = this.effectValue = this.hurt = 0;
    }

    disposePermanent(): void {}
}
