import type { Entity as KnownEntity } from '#core/contracts/types';
import type { GameTime, IUpdateable } from '#core/GameTime';
import { gd } from '#core/gd';
import { emIns } from '#core/late';
import { Long } from '#net/messages/Long';
import { clock } from '#platform/clock';
import type { Container } from '#platform/display';
import { DirectionType } from '../map/DirectionType';
import { DirectionUtil } from '../map/DirectionUtil';
import { EntityMoveInfo } from '../map/EntityMoveInfo';
import { centreX, centreY } from '../map/grid';
import type { MapData } from '../map/MapData';
import type { EntityAI } from './EntityAI';
import { EntityTween, type ITweenAble } from './EntityTween';
import type { EntityFSM } from './fsm/EntityFSM';
import { type FighterObject, NOBODY } from './objects/FighterObject';
import type { GameObject } from './objects/GameObject';

/** A late frame may not send two steps at once: the server would refuse the second one. */
const MOST_LEFT_OVER = 30;
/** After a blow the next one waits for the interval, except for so many ms. */
const GRACE = 70;
const RHYTHM = 10;

const mapData = (): MapData => gd.map as MapData;

/**
 * Anything that stands on the map. `emIns.createEntity` makes it; then put it into a layer, place it, and give it an AI
 * and a state:
 *
 *     emIns.enterToMapLayer(entity, SceneLayer.roles);
 *     entity.setPixelPosition(centreX(x), centreY(y));
 *     entity.setPosition(x, y);
 *     entity.changeFSMState(EntityFreeFsm.Instance);
 *
 * A step: `prepareToMove(x, y, speed, isOwn, kind)`, then `EntityMoveFsm`. It takes its cell at once, for the own player
 * tells the AI (`moveToServer`), moves by the time, and ends in `moveComplete` of the AI.
 */
export class Entity implements KnownEntity, ITweenAble, IUpdateable {
    uid = '';
    realUid = Long.Zero;
    enabled = true;
    gameObject: GameObject = NOBODY;
    fighterObject: FighterObject = NOBODY;
    dir: number = DirectionType.DOWN;
    action = 0;
    curFsm: EntityFSM | null = null;
    _entityAI: EntityAI | null = null;
    /** Whom it attacks. */
    _entityTargetId: string | null = null;
    /** The thing that it wants to pick up. */
    _dropTargetId: string | null = null;
    /** Cells still to walk, the next one last. */
    pathArr: [x: number, y: number][] | null = null;
    /** Where the current step leads. */
    readonly movePostion = new EntityMoveInfo();
    readonly _tween = new EntityTween(this);
    isMove = false;
    /** Runs through others (skill 11051), or is moved by a skill at all. */
    yeman = false;
    displacement = false;
    displacementType = 0;
    _coverd = false;
    /** On the screen. */
    _inView = false;
    /** The figure, and the name plate, are switched off by a setting. */
    _hideDisplay = false;
    _hideInfo = false;
    /** It blocks the cell it stands on. */
    _seat = false;
    /** Others may walk through it. */
    cancross = false;
    /** Attacks until then (game time). */
    _busy = 0;
    /** End of a state that lasts a while (game time). */
    busyUntil = 0;
    /** Since when it has had nothing to do (game time). */
    freeTime = 0;
    /** Ms that a monster of a test waits between two walks. */
    idleInterval = 0;
    /** The scene layer that it stands in. */
    layer: Container | null = null;
    protected isDisposed = false;
    /** The end of the step before, while the next one may begin. */
    private arrivedAt: number | null = null;

    constructor(
        id: Long | null,
        readonly entityType: number,
    ) {
        if (id) this.setId(id);
    }

    /** In scene pixels: the feet. */
    get x(): number {
        return this.gameObject.x;
    }

    set x(x: number) {
        if (this.gameObject !== NOBODY) this.gameObject.x = x;
    }

    get y(): number {
        return this.gameObject.y;
    }

    set y(y: number) {
        if (this.gameObject !== NOBODY) this.gameObject.y = y;
    }

    get gridX(): number {
        return this.gameObject.gridX;
    }

    get gridY(): number {
        return this.gameObject.gridY;
    }

    /** Whether the player controls it. */
    get isOwn(): boolean {
        return this.realUid.equals(emIns.controlPlayerID);
    }

    /** Takes its record over. */
    createComponents(record: GameObject): void {
        this.gameObject = record;
        this.isDisposed = false;
    }

    /** Follows the player's settings on who is shown; called for every new entity. */
    checkHide(): void {}

    /** The player has changed a setting. */
    checkSystemSet(_setting: number): void {}

    hideDisplay(hidden: boolean): void {
        this._hideDisplay = hidden;
        this.checkDisplayInview();
    }

    hideInfo(hidden: boolean): void {
        this._hideInfo = hidden;
        this.checkDisplayInview();
    }

    /** Whether it is drawn at all. */
    getHideDisplay(): boolean {
        return this._hideDisplay;
    }

    /** Brings what is on the stage in line with where it is and what is switched off. */
    checkDisplayInview(): void {}

    /** It has come onto the screen. */
    addToView(): void {
        this._inView = true;
        this.checkDisplayInview();
    }

    /** It has left the screen; it moves on, but nothing of it is drawn. */
    removeFromView(): void {
        this._inView = false;
        this.checkDisplayInview();
    }

    /** Called now and then while it is on the screen. */
    measure(): void {}

    /** Its cell. The figure moves by itself. */
    setPosition(gridX: number, gridY: number): void {
        this.leaveCell();
        this.gameObject.gridX = gridX;
        this.gameObject.gridY = gridY;
        this.takeCell();
    }

    /** Puts it there at once, in scene pixels; a step that was under way is over. */
    setPixelPosition(x: number, y: number): void {
        this.stopMove();
        this.x = x;
        this.y = y;
    }

    /** The same state again begins anew. `force`: also when the current state holds the entity, as death does. */
    changeFSMState(state: EntityFSM, argument?: number, force = false): void {
        const { curFsm } = this;
        if (curFsm !== state) {
            if (!force && curFsm?.stateChange(this, state)) return;
            curFsm?.exit(this);
            this.curFsm = state;
        }
        state.enter(this, argument);
    }

    /** For every frame: moves. */
    update(time: GameTime): void {
        this.curFsm?.execute(this, time);
    }

    /** For every frame, once all have moved; `time`: the game time. */
    updateLogic(time: number): void {
        this.curFsm?.executeLogic(this, time);
    }

    /** Begins a step to a cell. `speed`: pixels per 1/60 s. `kind`: 1 walks one cell, 2 runs two. */
    prepareToMove(gridX: number, gridY: number, speed: number, isOwn = false, _kind = 1): void {
        const { movePostion, _tween, isMove } = this;
        if (isOwn) this._entityAI?.moveToServer?.(this, gridX, gridY);
        const direction = DirectionUtil.getForwardByGridXY(this.gridX, this.gridY, gridX, gridY);
        if (direction !== DirectionType.NONE) this.dir = direction;
        const [fromX, fromY] = [centreX(this.gridX), centreY(this.gridY)];
        this.setPosition(gridX, gridY);
        Object.assign(movePostion, { x: centreX(gridX), y: centreY(gridY), speed });
        _tween.setSpeed(speed);
        _tween.move(movePostion.x, movePostion.y, this.arrivedAt ?? clock.now);
        // news of others come at the pace of their steps: whoever is still on the last one has to make up for it
        if (isMove && !isOwn) _tween.hurry(fromX, fromY);
        this.isMove = true;
    }

    /** Moves to where the time has brought it. */
    onExecuteMove({ totalGameTime: now }: GameTime): void {
        const arrival = this._tween.advance(now);
        if (arrival === null) return;
        this.freeTime = now;
        this.arrivedAt = Math.max(arrival, now - MOST_LEFT_OVER);
        this.onMoveComplete(this, this.movePostion);
        this.arrivedAt = null;
        if (this.isMove && this._tween.isMoving) this._tween.advance(now);
    }

    onMoveComplete(_entity: Entity, step: EntityMoveInfo): void {
        this.isMove = false;
        this._entityAI?.moveComplete(this, step);
    }

    /** Ends a step on the way. */
    stopMove(): void {
        this.isMove = false;
        this._tween.stop();
    }

    /** Attacks for one interval; blows in quick succession keep their rhythm. */
    attackBusy(): void {
        const { attIntval } = gd.player;
        const from = clock.now > this._busy + GRACE ? clock.now : this._busy;
        this._busy = from + attIntval - RHYTHM;
    }

    /** Whether it is still attacking. */
    get isBusy(): boolean {
        return clock.now < this._busy;
    }

    /** Whether a point (in scene pixels) lies on it. `_exact`: on what is drawn, not only near the feet. */
    hitTest(_x: number, _y: number, _exact = false): boolean {
        return false;
    }

    onEnterIdle(): void {
        this.stopMove();
    }

    onEnterMove(): void {}

    onEnterSkill(): void {}

    onEnterPickup(): void {
        this._entityAI?.pickupServer?.(this, this.gridX, this.gridY);
    }

    onCollectEnter(): void {}

    onEnterYeMan(): void {}

    onExitYeMan(): void {}

    onExecuteDead(_time: GameTime): void {}

    onExitDead(): void {}

    endSkill(): void {}

    exitForceMove(): void {}

    die(): void {}

    /** The dead one is gone from the screen. */
    dieEnd(): void {
        this.removeFromView();
    }

    /** It leaves the map; called by the registry. */
    dispose(): void {
        if (this.isDisposed) return;
        this.isDisposed = true;
        this.leaveCell();
        this._entityAI?.stop(this);
        this._entityAI = null;
        this.stopMove();
        this.removeFromView();
        this.layer = this.curFsm = this.pathArr = null;
        this._entityTargetId = this._dropTargetId = null;
    }

    protected setId(id: Long): void {
        this.realUid = id;
        this.uid = id.toString();
    }

    /** Whether nobody else may enter its cell. */
    protected get blocksCell(): boolean {
        return false;
    }

    protected takeCell(): void {
        if (this._seat || !this.blocksCell) return;
        this._seat = true;
        mapData().addUnWalk(this.gridX, this.gridY);
    }

    protected leaveCell(): void {
        if (!this._seat) return;
        this._seat = false;
        mapData().removeUnWalk(this.gridX, this.gridY);
    }
}
