import { Vars } from '#core/Vars';
import { clock } from '#platform/clock';
import type { Container, Filter } from '#platform/display';
import { DirectionType } from '../map/DirectionType';
import { GameDefine } from '../map/GameDefine';
import { playSound } from '../scene/above';
import { LimitedPool } from '../scene/LimitedPool';
import type { ActionSound } from './ActionSound';
import { AnimationPlayerBase, type FigureLayer } from './AnimationPlayerBase';
import { Action } from './actions';
import type { IAnimationPlayer } from './IAnimationPlayer';
import { Shadow } from './Shadow';
import type { SortTable } from './SkinSorts';

/** Layers that take the body's filter and throw the shadow. */
const isBody = (layer: number): boolean => layer === 0 || layer === 1;
const WING = 6;
const GLOWING = [WING, 8];
/** Effects that are the magic shield. */
const SHIELDS = [623, 732, 773];
const SHIELD = 623;
/** How much higher everything sits on a mount. */
const MOUNT_HEIGHT = 50;

/**
 * The picture of a player, monster or NPC: one model a layer (0 monster or NPC, 1 body, 2 weapon, 3 shield,
 * 4 ornament, 5 head, 6 wing, 8 weapon effect, 10 further equipment), all in the same action and direction.
 *
 *     const figure = AnimationPlayer.create();
 *     figure.addType(1, 9003, null, true);
 *     figure.setSortMethod(true, SkinSorts.dir_type_sort, …);
 *     figure.addToParent(layer);
 *     figure.setAction(Action.move, direction);
 *     figure.render(time); // every frame
 *     figure.dispose();
 */
export class AnimationPlayer extends AnimationPlayerBase {
    private static readonly pool = new LimitedPool<AnimationPlayer>(AnimationPlayer, 100);
    shadowDisabled = false;
    /** Belongs to the action that plays, and ends with it. */
    actionSound: ActionSound | null = null;
    /** The magic shield around the figure. */
    MofaDunEff: IAnimationPlayer | null = null;
    private shadow: Shadow | null = null;
    private readonly below: IAnimationPlayer[] = [];
    private readonly above: IAnimationPlayer[] = [];
    private sorted = false;
    private standSort: SortTable | null = null;
    private attackSort: SortTable | null = null;
    private moveSort: SortTable | null = null;
    private attack2Sort: SortTable | null = null;
    private standSort2: SortTable | null = null;
    private mustSort = false;
    private riding = 0;

    static create(): AnimationPlayer {
        const player = AnimationPlayer.pool.pop();
        player.startedAt = clock.now;
        return player;
    }

    /** Adds a model. `preload`: fetch what it will need soon, behind what is on the screen. */
    override addType(layer: number, model: number, _unused: null = null, preload = false): void {
        if (this.layer(layer)) this.removeType(layer);
        const made = this.makeLayer(layer, model, GLOWING.includes(layer) ? 'add' : 'normal');
        this.addAnimationClip(made);
        if (preload) this.cacheSkin(made);
        if (isBody(layer)) this.checkShadowType();
    }

    removeType(layer: number): void {
        const at = this.layers.findIndex(({ id }) => id === layer);
        const [removed] = at < 0 ? [] : this.layers.splice(at, 1);
        removed?.data.dispose();
        removed?.clip.destroy();
        if (isBody(layer)) this.shadow?.clear();
    }

    setSortMethod(
        sorted: boolean,
        stand: SortTable | null = null,
        attack: SortTable | null = null,
        move: SortTable | null = null,
        attack2: SortTable | null = null,
        stand2: SortTable | null = null,
    ): void {
        this.sorted = sorted;
        this.standSort = stand;
        this.attackSort = attack;
        this.moveSort = move;
        this.attack2Sort = attack2;
        this.standSort2 = stand2;
        this.mustSort = true;
    }

    override setAction(action: number, direction: number = DirectionType.NONE, restart = false): void {
        const [before, faced] = [this.action, this.direction];
        super.setAction(action, direction, restart);
        if (this.action !== before) this.actionSound = null;
        if (this.action !== before || this.direction !== faced) this.mustSort = true;
    }

    /** Orders the layers for the current action and direction. */
    setSkinIndex(): void {
        this.mustSort = false;
        if (!this.sorted) return;
        if (this.action === Action.attack && this.attackSort) this.setClipIndex(this.attackSort);
        else if (this.action === Action.cast && this.attack2Sort) this.setClipIndex(this.attack2Sort);
        else if (this.action === Action.move && this.moveSort) this.setClipIndex(this.moveSort);
        else if (this.standSort) {
            const isAimless = this.action === Action.stand && this.direction === DirectionType.NONE;
            this.setClipIndex((isAimless && this.standSort2) || this.standSort);
        }
    }

    /** Layers that the table does not name stay where they are. */
    setClipIndex(table: SortTable): void {
        const { view } = this;
        let index = this.below.length + (this.shadow?.shadowType ? 1 : 0);
        for (const id of table[this.direction === DirectionType.NONE ? DirectionType.DOWN : this.direction] ?? []) {
            const clip = this.layer(id)?.clip;
            if (!clip) continue;
            if (view.children[index] !== clip) view.setChildIndex(clip, index);
            index++;
        }
    }

    override setMultipleFrame(force = true): void {
        if (this.mustSort) this.setSkinIndex();
        const { isBodiless } = this;
        for (const layer of this.layers) {
            if (isBodiless && !isBody(layer.id)) layer.clip.clear();
            else this.showFrame(layer, layer.args.clipFrameIndex, force);
        }
        const { actionSound } = this;
        if (!actionSound || actionSound.frame !== this.lastFrameIndex) return;
        if (actionSound.random === 100 || actionSound.random > 100 * Math.random())
            playSound(actionSound.soundId, actionSound.interrupt);
    }

    /** Shows one frame on one layer; unless `force`, only if the layer shows nothing yet. */
    setSingleFrame(layer: number, index: number, force = true): void {
        this.showFrame(this.layer(layer), index, force);
    }

    /** Attaches an effect over the figure (`above` 1) or under it; `config`: its row. */
    addAnimation(animation: IAnimationPlayer, above: number, config?: { id?: number } | null): void {
        if (above === 1) {
            this.above.push(animation);
            animation.addToParent(this.view);
        } else {
            this.below.push(animation);
            animation.addToParent(this.view, 0);
        }
        if (!SHIELDS.includes(config?.id ?? 0)) return;
        this.MofaDunEff = animation;
        animation.view.y -= this.riding * MOUNT_HEIGHT;
    }

    removeAnimation(animation: IAnimationPlayer, config?: { id?: number } | null): void {
        const list = this.above.includes(animation) ? this.above : this.below;
        const at = list.indexOf(animation);
        if (at >= 0) list.splice(at, 1);
        if (at >= 0 && animation.view.parent === this.view) animation.removeFromParent();
        if (config?.id === SHIELD) this.MofaDunEff = null;
    }

    /** Where the magic shield sits: 0 on foot, 1 mounted. */
    changeDunPos(riding: number): void {
        const rise = (riding - this.riding) * MOUNT_HEIGHT;
        this.riding = riding;
        const shield = this.MofaDunEff?.view;
        if (shield?.parent === this.view) shield.y -= rise; // one that is over may play elsewhere by now
    }

    /** Tints the body; other layers keep their colours. */
    override setBodyFilter(filter: Filter | null): void {
        this.bodyFilter = filter;
        for (const { id, clip } of this.layers) if (isBody(id)) clip.filters = filter ? [filter] : null;
    }

    /** Lights up the whole figure, as under the pointer. */
    setMouseFilter(filter: Filter | null): void {
        this.view.filters = filter ? [filter] : null;
    }

    /** Adds or removes the shadow as the device and the place allow. */
    checkShadowType(): void {
        const type = this.shadowDisabled || this.inUI ? 0 : Shadow.defaultType;
        if (type && !this.shadow) {
            this.shadow = new Shadow();
            this.view.addChildAt(this.shadow, this.below.length);
        }
        if (!this.shadow || this.shadow.shadowType === type) return;
        this.shadow.shadowType = type;
        this.mustSort = true;
    }

    override hideAnimation(shown: boolean): void {
        if (!shown) this.shadow?.clear();
        super.hideAnimation(shown);
    }

    override dispose(): void {
        AnimationPlayer.pool.push(this);
    }

    override returnToPool(): void {
        for (const { id } of [...this.layers]) this.removeType(id);
        for (const animation of [...this.above, ...this.below]) this.removeAnimation(animation);
        this.shadow?.destroy();
        this.shadow = this.MofaDunEff = this.actionSound = null;
        this.shadowDisabled = false;
        this.riding = 0;
        this.setSortMethod(false);
        super.returnToPool();
    }

    /** Whether the body's pictures are still on their way: hair and weapon don't float without it. */
    private get isBodiless(): boolean {
        const body = this.layers.find(({ id }) => isBody(id));
        return body !== undefined && !body.data.getDataAndTurn(this.action, this.direction) && !body.data.settled;
    }

    private addAnimationClip({ id, clip }: FigureLayer): void {
        if (isBody(id) && this.bodyFilter) clip.filters = [this.bodyFilter];
        const top: Container | undefined = this.above[0]?.view;
        this.view.addChildAt(clip, top ? this.view.getChildIndex(top) : this.view.children.length);
        this.mustSort = true;
    }

    private cacheSkin({ data }: FigureLayer): void {
        data.preload();
    }

    private showFrame(layer: FigureLayer | undefined, index: number, force: boolean): void {
        if (layer && this.animalVisible) this.draw(layer, index, force);
        this.lastFrameIndex = index;
    }

    private draw({ id, data, clip }: FigureLayer, index: number, force: boolean): void {
        const pictures = data.getDataAndTurn(this.action, this.direction);
        if (pictures && (index >= pictures.frames.length || (!force && clip.frame))) return;
        const frame = pictures?.getClipFrame(index);
        if (frame) {
            const show = data.getActionCfg(this.action)?.show;
            const wing = id === WING && Vars.modelScale ? GameDefine.SCALE_WING : 1;
            const scale = show ? show / 100 : (this.scale ?? 1) * wing;
            clip.show(frame, scale * data.turn, scale);
        } else clip.clear();
        if (isBody(id) && this.shadow?.shadowType) this.shadow.follow(clip);
    }
}
