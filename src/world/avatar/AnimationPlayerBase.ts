import type { GameTime } from '#core/GameTime';
import { IDProvider } from '#core/IDProvider';
import { clock } from '#platform/clock';
import { type BLEND_MODES, Container, type Filter } from '#platform/display';
import { DirectionType } from '../map/DirectionType';
import type { ILimitedPoolItem } from '../scene/LimitedPool';
import { toPixel } from '../scene/pixels';
import { URGENT } from './ActionLoader';
import { AnimationArgs } from './AnimationArgs';
import { AnimationPlayerDataSet, type SheetOwner } from './AnimationPlayerDataSet';
import { Action, isPlayedOnce, isSwing, LOOP } from './actions';
import { CustomMovie } from './CustomMovie';
import { frameAt, startOf } from './frameAt';
import type { IAnimationPlayer } from './IAnimationPlayer';

/** One model of a figure, with its place in the action. */
export interface FigureLayer {
    id: number;
    data: AnimationPlayerDataSet;
    args: AnimationArgs;
    clip: CustomMovie;
}

/** Stands for a sheet that is still being loaded. */
const UNKNOWN = { frames: new Array(6), rate: 12 };
/** Figures of one kind don't breathe in step. */
const OUT_OF_STEP = 377;

/** What layered figures and single ones share: the time, the play count and the place on the screen. */
export abstract class AnimationPlayerBase implements IAnimationPlayer, ILimitedPoolItem, SheetOwner {
    readonly view = new Container();
    /** Stays with the pooled object. */
    readonly animationId = IDProvider.getAnimationID();
    scale: number | null = null;
    inUI = false;
    pause = false;
    playMaxCount = LOOP;
    endHandler: (() => void) | null = null;
    /** Off: nothing is drawn, the time goes on. */
    animalVisible = true;
    priority = URGENT;
    action: number = Action.stand;
    direction: number = DirectionType.NONE;
    /** From one blow to the next in ms; 0: swings last as long as their sheet says. */
    _attackSpeed = 0;
    /** From the start of a swing until it strikes, in ms; 0: as the sheet says. */
    strikeDelay = 0;
    lastFrameIndex = -1;
    protected readonly layers: FigureLayer[] = [];
    protected bodyFilter: Filter | null = null;
    protected startedAt = 0;
    private nextAt = 0;
    private isOver = false;
    private exactX = 0;
    private exactY = 0;

    /** Where its feet stand; it is drawn on the nearest whole pixel. */
    get x(): number {
        return this.exactX;
    }

    set x(x: number) {
        this.exactX = x;
        this.view.x = toPixel(x);
    }

    get y(): number {
        return this.exactY;
    }

    set y(y: number) {
        this.exactY = y;
        this.view.y = toPixel(y);
    }

    get alpha(): number {
        return this.view.alpha;
    }

    set alpha(alpha: number) {
        this.view.alpha = alpha;
    }

    abstract addType(layer: number, model: number): void;

    /** `NONE` keeps the direction. An action that is already played goes on, also through a turn, unless `restart`. */
    setAction(action: number, direction: number = DirectionType.NONE, restart = false): void {
        const isNew = restart || action !== this.action;
        const turned = direction !== DirectionType.NONE && direction !== this.direction;
        if (!isNew && !turned) return;
        this.action = action;
        if (turned) this.direction = direction;
        if (isNew) {
            const isBreath = action === Action.stand && this.playMaxCount === LOOP; // effects have action 1, too
            const ahead = isBreath ? (this.animationId.toNumber() * OUT_OF_STEP) % 1000 : 0;
            this.startedAt = clock.now - ahead;
            this.isOver = false;
        }
        this.nextAt = 0;
    }

    render({ totalGameTime }: GameTime): void {
        if (totalGameTime < this.nextAt || this.pause || !this.view.parent) return;
        this.advance(totalGameTime);
    }

    addToParent(parent: Container, index?: number): void {
        if (index === undefined) parent.addChild(this.view);
        else parent.addChildAt(this.view, Math.min(index, parent.children.length));
        this.nextAt = 0;
    }

    /** Off the screen; the pictures may go when memory is short. */
    removeFromParent(): void {
        this.view.removeFromParent();
        for (const { data } of this.layers) data.dispose();
    }

    getDataSet(layer: number): AnimationPlayerDataSet | undefined {
        return this.layer(layer)?.data;
    }

    /** What a layer shows; the body's bounds tell whether a point hits the figure. */
    getClip(layer: number): CustomMovie | undefined {
        return this.layer(layer)?.clip;
    }

    hideAnimation(shown: boolean): void {
        this.animalVisible = shown;
        if (!shown) for (const { clip } of this.layers) clip.clear();
        else if (this.layers.length) this.setMultipleFrame();
    }

    setPrority(priority: number): void {
        this.priority = priority;
    }

    sheetsChanged(): void {
        this.nextAt = 0;
        if (this.pause && this.view.parent) this.advance(clock.now);
    }

    /** Puts every layer on its first or last frame, as at the end of a swing or a fall. */
    holdFrame(which: 'first' | 'last'): void {
        for (const { args } of this.layers)
            args.clipFrameIndex = which === 'first' ? 0 : Math.max(0, args.clipTotalFrameCount - 1);
    }

    abstract setBodyFilter(filter: Filter | null): void;

    abstract setMultipleFrame(force?: boolean): void;

    abstract dispose(): void;

    returnToPool(): void {
        this.view.removeFromParent();
        this.x = this.y = 0;
        this.view.scale.set(1);
        this.view.alpha = 1;
        this.view.rotation = 0;
        this.view.visible = true;
        this.view.filters = null;
        this.scale = null;
        this.inUI = this.pause = false;
        this.playMaxCount = LOOP;
        this.endHandler = null;
        this.animalVisible = true;
        this.priority = URGENT;
        this.action = Action.stand;
        this.direction = DirectionType.NONE;
        this._attackSpeed = this.strikeDelay = 0;
        this.lastFrameIndex = -1;
        this.bodyFilter = null;
        this.nextAt = 0;
        this.isOver = false;
    }

    disposePermanent(): void {
        this.view.destroy({ children: true });
    }

    protected layer(id: number): FigureLayer | undefined {
        return this.layers.find(layer => layer.id === id);
    }

    protected makeLayer(id: number, model: number, blendMode: BLEND_MODES = 'normal'): FigureLayer {
        const clip = new CustomMovie();
        clip.blendMode = blendMode;
        const layer = { id, data: new AnimationPlayerDataSet(id, this, model), args: new AnimationArgs(), clip };
        this.layers.push(layer);
        this.nextAt = 0;
        return layer;
    }

    private get turns(): number {
        if (this.playMaxCount !== LOOP) return this.playMaxCount;
        return !this.inUI && isPlayedOnce(this.action) ? 1 : Number.POSITIVE_INFINITY;
    }

    private advance(now: number): void {
        const { turns, strikeDelay, _attackSpeed: interval } = this;
        const swing = isSwing(this.action) && (strikeDelay || interval) ? { strikeDelay, interval } : null;
        let next = Number.POSITIVE_INFINITY;
        let ends = false;
        this.layers.forEach((layer, at) => {
            const { frames, rate } = layer.data.getDataAndTurn(this.action, this.direction) ?? UNKNOWN;
            const passed = frameAt(now - this.startedAt, frames.length, rate, swing) + 1e-6;
            const ended = passed >= frames.length * turns;
            const frame = Math.floor(passed);
            layer.args.clipTotalFrameCount = frames.length;
            layer.args.clipFrameIndex = ended ? frames.length - 1 : frame % frames.length;
            if (at === 0) ends = ended;
            if (!ended) next = Math.min(next, this.startedAt + startOf(frame + 1, frames.length, rate, swing));
        });
        this.nextAt = ends ? Number.POSITIVE_INFINITY : next;
        this.setMultipleFrame();
        if (!ends || this.isOver) return;
        this.isOver = true;
        this.endHandler?.();
    }
}
