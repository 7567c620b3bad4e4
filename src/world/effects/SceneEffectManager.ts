import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import type { Long } from '#core/contracts/messages';
import type { Dict } from '#core/Dict';
import type { GameTime } from '#core/GameTime';
import { IDProvider } from '#core/IDProvider';
import { late } from '#core/late';
import { clock } from '#platform/clock';
import type { Rectangle } from '#platform/display';
import { LAZY } from '../avatar/ActionLoader';
import { AnimationPlayerDataSet } from '../avatar/AnimationPlayerDataSet';
import { LOOP } from '../avatar/actions';
import { CacheManager } from '../avatar/CacheManager';
import { centreX, centreY } from '../map/grid';
import { SceneLayer } from '../scene/SceneLayer';
import { BuffEffect } from './BuffEffect';
import { BulletEffect, type BulletOwner } from './BulletEffect';
import type { EffectTarget } from './EffectTarget';
import { EFFECT_LAYER, type EffectOptions, NormalEffect } from './NormalEffect';

/** So many of one effect play on one point. */
const MOST_ON_ONE_POINT = 2;
/** The ring under the selected entity. */
const SELECTION = 450;
/** Stands for the figure of an effect that does not play yet. */
const UNSEEN = { priority: LAZY, sheetsChanged() {} };

/**
 * Every effect that plays in the scene; those of windows are not its business. What can't be started answers `null`;
 * `die` ends an effect early.
 *
 * - `addEffect`: at a point of a scene layer, or following an entity.
 * - `addEntityEffect`: as part of an entity's figure, under or over it.
 * - `addSkillBullet`: flies and then calls `flyComplete` of its cast.
 * - `addBuffEffect`: what a buff does to a cell of the ground.
 */
export class SceneEffectManager {
    static readonly Instance = new SceneEffectManager();
    /** The ring of `addEntitySelect`. */
    selectEffect: NormalEffect | null = null;
    /** Effects on the ground by cell: column_row. */
    readonly buffEffectsByxy: Dict<BuffEffect> = {};
    private readonly _effectDic = new Map<number, NormalEffect>();
    private readonly _readyToDispose: NormalEffect[] = [];
    private _curRect: Readonly<Rectangle> | null = null;

    /** How many effects play. */
    get size(): number {
        return this._effectDic.size;
    }

    /** Fetches the pictures of an effect that will play in a moment. */
    prepare(effectId: number): void {
        const model = cm.effect[effectId]?.model;
        if (model) new AnimationPlayerDataSet(EFFECT_LAYER, UNSEEN, model).preload();
    }

    /**
     * Starts an effect at scene pixels. `target`: an entity that it follows. `loops` -1: without end. `scale` and
     * `alpha` in percent, `delay` in ms. Unless `force`, it may be left out on phones when memory is short.
     */
    addEffect(
        effectId: number,
        target: EffectTarget | null,
        x: number,
        y: number,
        layerId: number,
        loops: number = LOOP,
        delay = 0,
        direction?: number | null,
        sound?: number | null,
        _unused?: unknown,
        scale?: number | null,
        offsetX = 0,
        offsetY = 0,
        rotation = 0,
        force = true,
        alpha = 0,
    ): NormalEffect | null {
        if (!force && this.isShortOfMemory()) return null;
        if (!cm.effect[effectId]) return null;
        if (loops !== LOOP && this._curRect && !this._curRect.contains(x, y)) return null;
        if (this.countAt(effectId, x + offsetX, y + offsetY) >= MOST_ON_ONE_POINT) return null;
        const effect = new NormalEffect();
        const options = { direction, sound, scale, offsetX, offsetY, force };
        this.begin(effect, effectId, layerId, loops, delay, options);
        if (target) effect.setTarget(target);
        effect.rotation = rotation;
        effect.x = x + offsetX;
        effect.y = y + offsetY;
        if (alpha && effect.animation) effect.animation.alpha = alpha / 100;
        if (!delay) effect.start();
        return effect;
    }

    /** Makes an effect part of an entity's figure. `pos` 1: over it, else under it; `x`, `y`: from its feet. */
    addEntityEffect(
        entity: EffectTarget,
        effectId: number,
        x = 0,
        y = 0,
        loops: number = LOOP,
        pos = 0,
        delay = 0,
        direction?: number | null,
        sound?: number | null,
        scale?: number | null,
    ): NormalEffect | null {
        if (!cm.effect[effectId]) return null;
        const effect = new NormalEffect();
        this.begin(effect, effectId, null, loops, delay, { direction, sound, scale });
        this.attach(effect, entity, x, y, pos);
        if (!delay) effect.start();
        return effect;
    }

    /**
     * Shoots from scene pixels at an entity or, without one, at a point. `owner.flyComplete` is called when it lands,
     * never when the map is left.
     */
    addSkillBullet(
        owner: BulletOwner,
        effectId: number,
        x: number,
        y: number,
        target: EffectTarget | null,
        targetX: number,
        targetY: number,
        layerId: number = SceneLayer.effectsAbove,
        loops: number = LOOP,
        delay = 0,
        _unused1?: unknown,
        sound?: number | null,
        _unused2?: unknown,
        scale?: number | null,
        offsetX = 0,
        offsetY = 0,
    ): BulletEffect | null {
        if (!cm.effect[effectId]) return null;
        const effect = new BulletEffect();
        this.begin(effect, effectId, layerId, loops, delay, { sound, scale });
        effect.x = x + offsetX;
        effect.y = y + offsetY;
        effect.aim(owner, target, targetX, targetY);
        if (!delay) effect.start();
        return effect;
    }

    /** Shows a buff that lies on a cell of the ground until `removeBuffEffect` with the same `lid`. */
    addBuffEffect(
        lid: Long,
        buffId: number,
        x: number,
        y: number,
        layerId: number = SceneLayer.roles,
        loops: number = LOOP,
    ): void {
        const kind = cm.buff[buffId]?.buffeffect ?? 0;
        for (const entry of cm.bufferEffects[kind] ?? []) {
            if (!cm.effect[entry.effect]) continue;
            const effect = new BuffEffect();
            const { sound, scale, delaytime } = entry;
            this.begin(effect, entry.effect, layerId, loops, delaytime, { sound, scale });
            effect.x = centreX(x) + entry.x;
            effect.y = centreY(y) + entry.y;
            effect.cell = `${x}_${y}`;
            effect.lid = lid.toString();
            this.buffEffectsByxy[effect.cell] = effect;
            if (!delaytime) effect.start();
        }
    }

    /** Ends what `addBuffEffect` showed; answers whether there was anything. */
    removeBuffEffect(lid: Long): boolean {
        const id = lid.toString();
        const found = [...this._effectDic.values()].filter(effect => effect instanceof BuffEffect && effect.lid === id);
        for (const effect of found) effect.die();
        return found.length > 0;
    }

    /** Puts the selection ring under an entity, away from where it was. */
    addEntitySelect(entity: EffectTarget): void {
        this.selectEffect?.die();
        this.selectEffect = this.addEntityEffect(entity, SELECTION);
    }

    getEffect(id: number): NormalEffect | undefined {
        return this._effectDic.get(id);
    }

    /** For every frame: `view` is the visible part of the map, `moved` whether it changed. */
    updateRect(time: GameTime, view: Readonly<Rectangle>, moved: boolean): void {
        for (const effect of this._readyToDispose.splice(0)) this.remove(effect, effect.animation?.inUI);
        this._curRect = view;
        for (const effect of this._effectDic.values()) {
            if (moved) effect.updateRect(view);
            effect.update(time);
        }
    }

    /** For the change of the map: nothing lands or plays any more. */
    destoryAllEffect(): void {
        for (const effect of [...this._effectDic.values()]) this.remove(effect);
        this._readyToDispose.length = 0;
        this._curRect = null;
        this.selectEffect = null;
    }

    private begin(
        effect: NormalEffect,
        effectId: number,
        layerId: number | null,
        loops: number,
        delay: number,
        options: Partial<EffectOptions>,
    ): void {
        const layer = layerId === null ? null : (late.GameSceneManager.Instance.getLayer(layerId) ?? null);
        const startTime = delay > 0 ? clock.now + delay : 0;
        effect.init(effectId, layer, { offsetX: 0, offsetY: 0, force: true, ...options, loops, startTime });
        effect.id = IDProvider.getEffectInsID();
        effect.ended = over => this._readyToDispose.push(over);
        this._effectDic.set(effect.id, effect);
    }

    private attach(effect: NormalEffect, entity: EffectTarget, x: number, y: number, pos: number): void {
        effect.pos = pos;
        effect.x = x;
        effect.y = y;
        entity.addEffect(effect);
    }

    /** `isKept`: a window has taken its pictures over. */
    private remove(effect: NormalEffect, isKept = false): void {
        this._effectDic.delete(effect.id);
        if (this.selectEffect === effect) this.selectEffect = null;
        if (effect instanceof BuffEffect && this.buffEffectsByxy[effect.cell] === effect)
            delete this.buffEffectsByxy[effect.cell];
        if (!isKept) effect.dispose();
    }

    private isShortOfMemory(): boolean {
        const { mobileUI, onBack, ActionLoadSlow } = Capability;
        return mobileUI && (onBack || CacheManager.Instance.cacheSize > ActionLoadSlow);
    }

    /** An effect that follows an entity stands where the entity does. */
    private countAt(effectId: number, x: number, y: number): number {
        let count = 0;
        for (const effect of this._effectDic.values()) {
            if (effect.eid !== effectId) continue;
            const at = effect._targetEntity ?? effect.parentEntity ?? effect;
            if (at.x === x && at.y === y) count++;
        }
        return count;
    }
}
