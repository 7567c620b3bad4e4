import type { GameTime } from '#core/GameTime';
import { SkinConfig } from '../avatar/SkinConfig';
import { DirectionUtil } from '../map/DirectionUtil';
import { type EffectTarget, isInScene } from './EffectTarget';
import { NormalEffect } from './NormalEffect';

/** The cast that a bullet belongs to. */
export interface BulletOwner {
    /** New for every bullet: one that lands late, when its cast is long over, is ignored. */
    bindex: number;
    flyComplete(): void;
}

/** In pixels a millisecond: the longest shot takes 0.4 s. */
const SPEED = 0.9;
const SHORTEST = 60;
/** Where a figure is hit, above its feet. */
const CHEST = 48;

/** What flies from its caster to an entity, wherever that moves, or to a point; then its cast goes on. */
export class BulletEffect extends NormalEffect {
    private owner: BulletOwner | null = null;
    private bindex = 0;
    private quarry: EffectTarget | null = null;
    private readonly from = { x: 0, y: 0 };
    private readonly to = { x: 0, y: 0 };
    private startedAt = 0;

    /** Aims from where it stands. */
    aim(owner: BulletOwner, quarry: EffectTarget | null, x: number, y: number): void {
        this.owner = owner;
        this.bindex = owner.bindex;
        this.quarry = quarry;
        Object.assign(this.from, { x: this.x, y: this.y });
        Object.assign(this.to, { x, y });
        this.chase();
        const angle = (Math.atan2(this.to.y - this.y, this.to.x - this.x) * 180) / Math.PI;
        const { directions } = SkinConfig.getModelConfig(0, this.config?.model ?? 0);
        if (directions === 1)
            this.rotation = angle; // drawn flying to the right
        else if (this.options) this.options.direction = DirectionUtil.getDirByAngle(-angle);
    }

    override update(time: GameTime): void {
        super.update(time);
        if (!this.isStarted || this.isOver) return;
        this.startedAt ||= time.totalGameTime;
        this.chase();
        const { from, to } = this;
        const duration = Math.max(SHORTEST, Math.hypot(to.x - from.x, to.y - from.y) / SPEED);
        const part = Math.min(1, (time.totalGameTime - this.startedAt) / duration);
        this.x = from.x + (to.x - from.x) * part;
        this.y = from.y + (to.y - from.y) * part;
        if (part === 1) this.die();
    }

    /** However it ends, its cast goes on. */
    override die(): void {
        const { owner, bindex } = this;
        this.owner = null;
        super.die();
        if (owner?.bindex === bindex) owner.flyComplete();
    }

    override dispose(): void {
        this.owner = this.quarry = null;
        super.dispose();
    }

    private chase(): void {
        if (this.quarry && isInScene(this.quarry)) {
            this.to.x = this.quarry.x;
            this.to.y = this.quarry.y - CHEST;
        } else this.quarry = null;
    }
}
