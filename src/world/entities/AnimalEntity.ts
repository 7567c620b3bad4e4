import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { constants } from '#core/constants';
import type { BuffAdded, Long } from '#core/contracts/messages';
import type { GameTime } from '#core/GameTime';
import { gd } from '#core/gd';
import { emIns } from '#core/late';
import { Setting } from '#core/registries/Setting';
import { clock } from '#platform/clock';
import { log } from '#platform/log';
import type { AnimationPlayer } from '../avatar/AnimationPlayer';
import { Action, isSwing } from '../avatar/actions';
import { ARpgBuffManager } from '../buffs/ARpgBuffManager';
import type { NormalEffect } from '../effects/NormalEffect';
import { SceneEffectManager } from '../effects/SceneEffectManager';
import { DirectionType } from '../map/DirectionType';
import { DirectionUtil } from '../map/DirectionUtil';
import type { EntityMoveInfo } from '../map/EntityMoveInfo';
import { EntityInfoType } from '../plates/EntityInfoType';
import { SceneLayer } from '../scene/SceneLayer';
import type { SkillBase } from '../skills/SkillBase';
import type { SkillHurt } from '../skills/SkillHurt';
import { SkillManager } from '../skills/SkillManager';
import { Afterimages } from './Afterimages';
import * as dashes from './dashes';
import type { Entity } from './Entity';
import { FigureEntity } from './FigureEntity';
import { moveTest } from './moveTest';
import type { FighterObject } from './objects/FighterObject';
import { remains, strengthOf } from './remains';
import { SkillResult } from './SkillResult';
import { splitHurtValue } from './splitHurtValue';

export const OWN_SIDE = 1;
const PLAYER = 6;
/** Category of the wardrobe. */
const FOOTPRINTS = 8;
const ONCE = 1;
/** Effect type of buffs that change the speed, and what is left of it at least. */
const SPEED_BUFF = 40;
const SLOWEST = 0.1;
/** Ms of 1/60 s, and a cell's width: for the testers' speed. */
const [TICK, CELL] = [1000 / 60, 48];
const TEST_RUN = 3.8;

/** Numbers that have a switch of their own: kind -> setting. */
const SWITCHES: Readonly<Record<number, number>> = { 135: 3029, 21: 3030 };
const INGOTS = 135;

/** Everybody who moves, fights and falls: players, monsters, NPCs, creatures. */
export abstract class AnimalEntity extends FigureEntity {
    /** Rooted, numbed, or not able to run; set by buffs. */
    dingshen = false;
    mabi = false;
    conntRun = false;
    /** When it last struck the own player. */
    struckAt = Number.NEGATIVE_INFINITY;
    /** The own player takes no step before (clock). */
    moveCD = 0;
    readonly _prepareSkill = new SkillResult();
    /** The cast that it is busy with. */
    skillObject: SkillBase | null = null;
    /** What is seen of it while it dashes. */
    eff: NormalEffect | null = null;
    readonly huanying = new Afterimages();
    private readonly _effects = new Map<number, NormalEffect>();
    /** When it fell; 0: it stands. */
    private diedAt = 0;

    override createComponents(record: FighterObject): void {
        super.createComponents(record);
        ARpgBuffManager.Instance.resume(this);
    }

    override update(time: GameTime): void {
        super.update(time);
        this.animal?.render(time);
        this._entityInfo?.update(time);
    }

    /** A buff may change the speed; the own player waits for `moveCD` before the step after this one. */
    override prepareToMove(gridX: number, gridY: number, speed: number, isOwn = false, kind = 1): void {
        let wanted = speed;
        if (moveTest.testMoveOpen) {
            moveTest.testMoveStartTime = clock.now;
            if (isOwn && moveTest.testSpeedUp) {
                moveTest.testSpeedUp = false;
                const ticks = moveTest.testMoveInterval / TICK;
                wanted = (Math.floor((CELL / ticks) * 100) / 100) * (speed === TEST_RUN ? 2 : 1);
            }
        }
        if (isOwn) this.moveCD = clock.now + Math.trunc(constants.Speeds[0] ?? 0);
        super.prepareToMove(gridX, gridY, wanted * this.speedFactor, isOwn, kind);
    }

    override onMoveComplete(entity: Entity, step: EntityMoveInfo): void {
        if (moveTest.testMoveOpen) log.info(`移动耗时${clock.now - moveTest.testMoveStartTime}`);
        this.leaveFootprint();
        super.onMoveComplete(entity, step);
    }

    override onEnterIdle(): void {
        super.onEnterIdle();
        this.setAction(Action.stand);
    }

    override onEnterMove(): void {
        this.setAction(Action.move, this.dir);
    }

    override onCollectEnter(): void {
        super.onEnterIdle();
        this.setAction(Action.stand);
    }

    /** Lays a cast ready; `EntitySkillFsm` begins it. Without blows (`hurtList`) an own cast waits for the server's. */
    prepareSkillData(
        skillId: number,
        level: number,
        targetId: Long | null,
        gridX: number,
        gridY: number,
        _extra: number,
        releaseTime: number,
        showHurt = true,
        hurtList: SkillHurt[] | null = null,
        bufferList: readonly (BuffAdded | null)[] | null = null,
        _interval = 0,
    ): void {
        const target = targetId && !targetId.isZero() ? targetId.toString() : '';
        const skill = { skillId, level, targetId: target, gridX, gridY, releaseTime, showHurt, hurtList, bufferList };
        Object.assign(this._prepareSkill, skill);
    }

    override onEnterSkill(): void {
        const { skillId, level, targetId, releaseTime, showHurt, hurtList, bufferList, ...cell } = this._prepareSkill;
        if (!skillId) return;
        Object.assign(this._prepareSkill, new SkillResult());
        const target = targetId ? (emIns.getEntity(targetId) as AnimalEntity | undefined) : undefined;
        const { gridX, gridY } = target ?? cell;
        const direction = DirectionUtil.getForwardByGridXY(this.gridX, this.gridY, gridX, gridY);
        const skill = SkillManager.Instance.createSkill();
        this.skillObject = skill;
        skill.release(
            skillId,
            level,
            this,
            target ?? null,
            cell.gridX,
            cell.gridY,
            direction,
            releaseTime,
            showHurt,
            hurtList,
            bufferList,
        );
    }

    override endSkill(): void {
        this.skillObject = null;
    }

    /** The last picture of an action that is played once stays, until there is another action. */
    animationComplete(): void {
        const { animal, action } = this;
        if (!animal) return;
        if (isSwing(action)) animal.holdFrame('first');
        else if (action === Action.die) {
            animal.holdFrame('last');
            animal.pause = true;
        } else return;
        animal.setMultipleFrame();
        animal.checkShadowType();
    }

    /** Its bar. `isShown`: puts it on the plate if it is not there yet. */
    setBlood(hp: number, maxHp: number, isShown = false, isNumberShown = true): void {
        this._entityInfo?.setBlood(hp, maxHp, isShown, false, isNumberShown);
    }

    setInner(value: number, max: number, isShown = false, protection = 0): void {
        if (max > 0) this._entityInfo?.setInner(value, max, isShown, protection);
    }

    setshield(shield: Long, max: Long, isShown = false): void {
        this._entityInfo?.setshield(shield, max, isShown);
    }

    splitHurtValue(hurts: readonly SkillHurt[], mode: number): SkillHurt[] {
        return splitHurtValue(hurts, mode);
    }

    /** Lets a number, or else `word`, rise over its head, if the player wants to see such numbers. */
    showBloodEffect(value: number, second: number, kind: number, _count = 1, word = ''): void {
        const { _entityInfo, gameObject } = this;
        if (!_entityInfo || Capability.onBack || !gd.player.getSetState(Setting.floatingNumbers)) return;
        const shownKind = gameObject.group === OWN_SIDE ? cm.damage[kind]?.side : kind;
        if (shownKind === undefined) return;
        const setting = SWITCHES[shownKind];
        if (setting && !gd.player.getSetState(setting)) return;
        _entityInfo.showBloodEffect(shownKind === INGOTS ? -value : value, second, shownKind, word);
    }

    addEffect(effect: NormalEffect): void {
        this._effects.set(effect.id, effect);
        effect.parentEntity = this;
        if (!this.animal || !effect.animation) return;
        effect.addToView();
        this.animal.addAnimation(effect.animation, effect.pos, effect.config);
    }

    removeEffect(effect: NormalEffect): void {
        if (!this._effects.delete(effect.id)) return;
        if (effect.animation) this.animal?.removeAnimation(effect.animation, effect.config);
        effect.parentEntity = null;
    }

    /** Whether it carries an effect of this row. */
    hasEff(effectId: number): boolean {
        for (const { eid, isOver } of this._effects.values()) if (eid === effectId && !isOver) return true;
        return false;
    }

    override onEnterYeMan(): void {
        const { _tween, movePostion, animal } = this;
        _tween.setSpeed(movePostion.speed);
        _tween.move(movePostion.x, movePostion.y);
        this.isMove = true;
        if (this.displacementType === dashes.THROUGH) this.yeman = true;
        if (!dashes.hidesBody(this.displacementType)) return;
        animal?.hideAnimation(false);
        this.addMoveEff();
    }

    override onExecuteMove(time: GameTime): void {
        super.onExecuteMove(time);
        if (this.yeman) this.updateHuanying(time);
    }

    override onExitYeMan(): void {
        if (this.displacementType === dashes.THROUGH) {
            this.yeman = false;
            this.removeHuanying();
        } else if (dashes.hidesBody(this.displacementType)) {
            this.addEndEff();
            this.animal?.hideAnimation(true);
            if (this.eff) this.removeEffect(this.eff);
            this.eff?.die();
            this.eff = null;
        }
    }

    addMoveEff(): void {
        dashes.addMoveEff(this);
    }

    addEndEff(): void {
        dashes.addEndEff(this);
    }

    updateHuanying({ totalGameTime }: GameTime): void {
        if (this.animal) this.huanying.update(totalGameTime, this.animal, this.layer);
    }

    removeHuanying(): void {
        this.huanying.clear();
    }

    /** Falls; it no longer blocks its cell, and has no name plate. */
    override die(): void {
        if (this.diedAt) return;
        this.stopMove();
        this.setAction(Action.die, DirectionType.DOWN, true);
        this.fall();
    }

    /** The corpse of a monster fades once it need not be searched; a player lies there until the revival. */
    override onExecuteDead({ totalGameTime }: GameTime): void {
        const { animal, fighterObject } = this;
        if (!animal || this.entityType === PLAYER || this.isGone) return;
        if (fighterObject.canSearchCorpse) this.diedAt = totalGameTime;
        animal.alpha = strengthOf(totalGameTime - this.diedAt);
        if (animal.alpha === 0) this.dieEnd();
    }

    override dieEnd(): void {
        this.isGone = true;
        this.checkDisplayInview();
    }

    /** Lives again. */
    override onExitDead(): void {
        this.diedAt = 0;
        this.isGone = false;
        if (this.animal) this.animal.alpha = 1;
        this.takeCell();
        this.createPlate();
    }

    /** The player has chosen something else (`true`), or this (`false`). */
    noCore(_isOther: boolean): void {}

    /** Says something in a speech bubble. */
    rolespeak(text: string, duration?: number): void {
        this._entityInfo?.rolespeak(text, duration);
    }

    setNameColor(colour: number): void {
        this.fighterObject.nameColor = colour;
        this._entityInfo?.setNameColor(colour);
    }

    /** The line of its guild. */
    updateUnionName(name: string): void {
        this.fighterObject.unionName = name;
        this._entityInfo?.setTexts(EntityInfoType.UNIONNAME, name, true);
    }

    override dispose(): void {
        if (this.isDisposed) return;
        ARpgBuffManager.Instance.forget(this);
        for (const effect of [...this._effects.values()]) {
            this.removeEffect(effect);
            effect.die();
        }
        this.removeHuanying();
        super.dispose();
        this.conntRun = this.dingshen = this.mabi = this.yeman = this.displacement = false;
        this.skillObject = this.eff = null;
        this.displacementType = this.diedAt = 0;
        Object.assign(this._prepareSkill, new SkillResult());
    }

    /** What death takes away, however it is shown. */
    protected fall(): void {
        this.diedAt = clock.now;
        if (emIns.lastSelect === this.uid) emIns.selectEntity();
        this._entityInfo?.dispose();
        this._entityInfo = null;
        if (!this.cancross) this.leaveCell();
    }

    protected override createFigure(): AnimationPlayer {
        const figure = super.createFigure();
        figure.endHandler = () => this.animationComplete();
        return figure;
    }

    /** Whoever has just fallen is seen to the end, even when the server has forgotten it. */
    protected override releaseFigure(figure: AnimationPlayer): void {
        const isSeen = this.diedAt && !this.isGone && this.entityType !== PLAYER && figure.view.parent;
        if (isSeen) remains.take(figure, this.diedAt);
        else super.releaseFigure(figure);
    }

    private get speedFactor(): number {
        for (const { buffId } of Object.values(this.fighterObject.arpgBuffList)) {
            const row = cm.buff[buffId];
            if (row?.bufferEffectType === SPEED_BUFF) return Math.max(SLOWEST, 1 + row.extraParam / 10_000);
        }
        return 1;
    }

    private leaveFootprint(): void {
        const { zujiId } = this.fighterObject;
        const title = zujiId ? cm.title[zujiId] : undefined;
        if (title?.type !== FOOTPRINTS || !title.specially || !gd.player.main_show) return;
        if (gd.player.getSetState(Setting.noEffects) !== false) return; // not known yet: none either
        const { x, y } = this;
        SceneEffectManager.Instance.addEffect(
            title.specially,
            null,
            x,
            y,
            SceneLayer.groundEffects,
            ONCE,
            0,
            null,
            null,
            null,
            0,
            0,
            0,
            0,
            false,
        );
    }
}
