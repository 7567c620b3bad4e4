import { cm } from '#core/cm';
import type { GameTime } from '#core/GameTime';
import type { Row } from '#core/tables/Row';
import { Vars } from '#core/Vars';
import type { Container, Rectangle } from '#platform/display';
import { LOOP } from '../avatar/actions';
import { SingleAnimationPlayer } from '../avatar/SingleAnimationPlayer';
import { DirectionType } from '../map/DirectionType';
import { GameDefine } from '../map/GameDefine';
import { playSound } from '../scene/above';
import { type EffectTarget, isInScene } from './EffectTarget';

/** The layer that effect models are drawn on. */
export const EFFECT_LAYER = 7;
/** Larger model ids are drawn in their final size. */
const SCALED_MODELS = 19_000;
/** How far an effect reaches beyond its point. */
const REACH = 200;
const GLOWS = /^(add|additive|lighter)$/i;

/** How an effect plays. */
export interface EffectOptions {
    /** `LOOP` (-1): without end. */
    loops: number;
    /** Game time at which it starts by itself; 0: when `start` is called. */
    startTime: number;
    /** `undefined`, `null` or below 0: as its row says. */
    direction?: number | null | undefined;
    sound?: number | null | undefined;
    /** In percent; 0 or missing: as its row says. */
    scale?: number | null | undefined;
    offsetX: number;
    offsetY: number;
    /** Plays even when memory is short. */
    force: boolean;
}

/**
 * An effect in the scene: at a point, following an entity, or part of a figure; made by `SceneEffectManager`.
 * Its pictures are pooled, the effect is not: whoever still holds one that is over does no harm.
 */
export class NormalEffect {
    /** Of this one effect while it plays. */
    id = 0;
    /** Its row in the table of effects. */
    eid = 0;
    config: (Row<'effect'> & { id: number }) | null = null;
    animation: SingleAnimationPlayer | null = null;
    /** 1: over the figure it is part of, else under it. */
    pos = 0;
    inView = false;
    /** The entity that it follows. */
    _targetEntity: EffectTarget | null = null;
    /** The entity whose figure it is part of; set by the entity. */
    parentEntity: EffectTarget | null = null;
    /** Told when the effect is over, so that it is removed with the next frame. */
    ended: (effect: NormalEffect) => void = () => {};
    isOver = false;
    protected isStarted = false;
    protected options: EffectOptions | null = null;
    private layer: Container | null = null;
    private ownX = 0;
    private ownY = 0;

    /** Where it stands, in scene pixels; inside a figure, from the feet. */
    get x(): number {
        return this.ownX;
    }

    set x(x: number) {
        this.ownX = x;
        if (this.animation) this.animation.x = x;
    }

    get y(): number {
        return this.ownY;
    }

    set y(y: number) {
        this.ownY = y;
        if (this.animation) this.animation.y = y;
    }

    /** In degrees. */
    set rotation(degrees: number) {
        if (this.animation) this.animation.view.angle = degrees;
    }

    get isEndless(): boolean {
        return this.options?.loops === LOOP;
    }

    /** `layer`: a scene layer; `null` for what becomes part of a figure. */
    init(effectId: number, layer: Container | null, options: EffectOptions): void {
        const row = cm.effect[effectId];
        this.eid = effectId;
        this.config = row ? { ...row, id: effectId } : null;
        this.layer = layer;
        this.options = options;
        this.animation = SingleAnimationPlayer.create();
        this.animation.playMaxCount = options.loops;
        this.animation.endHandler = () => this.die();
        if (!row) return;
        const percent = options.scale || row.show || 100;
        const isScaled = Vars.modelScale && row.model < SCALED_MODELS;
        this.animation.addType(EFFECT_LAYER, row.model);
        this.animation.scale = (percent / 100) * (isScaled ? GameDefine.SCALE_EFFECT : 1);
        if (GLOWS.test(row.blendmode)) this.animation.blendMode = 'add';
    }

    setTarget(entity: EffectTarget): void {
        this._targetEntity = entity;
    }

    start(): void {
        const { config, animation, options } = this;
        if (this.isStarted || !config || !animation || !options) return;
        this.isStarted = true;
        const direction = options.direction ?? DirectionType.NONE;
        animation.setAction(config.action || 1, direction < 0 ? config.dir : direction, true);
        if (this.layer) this.addToView();
        if (options.sound) playSound(options.sound);
    }

    /** For every frame. */
    update(time: GameTime): void {
        if (this.isOver) return;
        if (!this.isStarted) {
            if (time.totalGameTime < (this.options?.startTime ?? 0)) return;
            this.start();
        }
        if (this._targetEntity) this.follow(this._targetEntity);
        const isSeen = this.layer !== null || Boolean(this.animation?.view.parent?.parent);
        if (isSeen) this.animation?.render(time);
        else if (!this.isEndless) this.die(); // its figure has left the screen
    }

    /** Endless effects leave the stage while nobody can see them. */
    updateRect(view: Readonly<Rectangle>): void {
        if (!this.layer || !this.isStarted || !this.isEndless) return;
        const { x, y } = this;
        const [left, top] = [view.x - REACH, view.y - REACH];
        const isSeen = x > left && y > top && x < left + view.width + 2 * REACH && y < top + view.height + 2 * REACH;
        if (isSeen === this.inView) return;
        if (isSeen) this.addToView();
        else this.removeFromView();
    }

    addToView(): void {
        this.inView = true;
        if (this.layer) this.animation?.addToParent(this.layer);
    }

    removeFromView(): void {
        this.inView = false;
        if (this.layer) this.animation?.removeFromParent();
    }

    /** Ends it; it is gone with the next frame. */
    die(): void {
        if (this.isOver) return;
        this.isOver = true;
        this.ended(this);
    }

    /** Gives its pictures back. */
    dispose(): void {
        this.isOver = true;
        this.parentEntity?.removeEffect(this);
        this.animation?.dispose();
        this.animation = this._targetEntity = this.parentEntity = null;
        this.inView = false;
    }

    private follow(entity: EffectTarget): void {
        if (!isInScene(entity)) {
            this._targetEntity = null; // it has left: the rest plays where it stood
            if (this.isEndless) this.die();
            return;
        }
        this.x = entity.x + (this.options?.offsetX ?? 0);
        this.y = entity.y + (this.options?.offsetY ?? 0);
    }
}
