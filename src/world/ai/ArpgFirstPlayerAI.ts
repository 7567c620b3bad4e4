import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { emIns } from '#core/late';
import type { Row } from '#core/tables/Row';
import { FightModel } from '#net/messages/groups/FightModel';
import { Long } from '#net/messages/Long';
import { clock } from '#platform/clock';
import type { DropEntity } from '../entities/DropEntity';
import type { Entity } from '../entities/Entity';
import { EntityPickupFsm } from '../entities/fsm/EntityPickupFsm';
import { EntitySkillFsm } from '../entities/fsm/EntitySkillFsm';
import type { DropObject } from '../entities/objects/DropObject';
import type { Player } from '../entities/Player';
import { DirectionUtil } from '../map/DirectionUtil';
import type { EntityMoveInfo } from '../map/EntityMoveInfo';
import { SkillManager } from '../skills/SkillManager';
import { aim, findInSight, isFoeAhead, nextMonster, nextPlayer } from './aim';
import { countTestAttack } from './attackTest';
import { checkPick, type DropChoice, isHopeless, pickupServer, sortDrops } from './drops';
import { isAlive, isEnemy, nearerRival, nearest } from './enemies';
import { greetNpc, leaveNpc } from './npcs';
import { choosePrey } from './prey';
import { isClose, isInReach, THRUST } from './ranges';
import { registry } from './registry';
import { SteeredAI, Step } from './SteeredAI';
import { BASIC, findAutoSkill, isAttack, isForOneself, isOn, isReady, isUsable, levelOf, usualAttack } from './skills';

/** What a look around has done. */
export const Done = { nothing: 0, moved: 1, castQueued: 2, pickedUp: 3, attacked: 4 } as const;

const DROP = 3;
/** A blow so soon after the last cool-down keeps the rhythm of the blows. */
const RHYTHM = 70;
/** What a skill's state lasts longer than the interval of the blows. */
const FOLLOW_THROUGH = 100;
/** Ms that bending down for a drop takes. */
const BEND = 50;
/** Ms for which a skill that could not be cast at once is remembered. */
const MEMORY = 1000;
/** Ms for which nobody tries again to reach what there is no way to. */
const GIVEN_UP = 5000;
/** So many casts in a row that the server does not grant, and the target is given up. */
const IN_VAIN = 3;
/** Skills that are shouted out: the setting that allows it, and the text. */
const SHOUTS: readonly (readonly [skill: number, setting: number, text: number])[] = [
    [11061, 1210, 2102],
    [11081, 1211, 2103],
];
const SYSTEM_CHANNEL = 10;
/** Skills that strike all around, the better one first. */
const AREA = [11112, 11041];
/** Around the target, so near others are struck too, and so many make it worth it. */
const [CROWD_RANGE, CROWD] = [1, 2];

/**
 * The own player under its player's hands: goes where joystick and taps lead, attacks what was tapped, casts what was
 * pressed. The base of all that it does by itself.
 */
export class ArpgFirstPlayerAI extends SteeredAI {
    /** End of the common cool-down of the skills. */
    _attackCd = 0;
    _lasttime = 0;
    logtime = 0;
    chatInfo = { content: '', type: SYSTEM_CHANNEL };
    skillDelayTime = 800;
    /** It leads the player somewhere, until he does something himself. */
    protected readonly isLeading: boolean = false;
    private readonly givenUp = new Map<string, number>();
    private pressedAt = 0;
    /** The pressed skill was pressed under the stick: it leads nobody off his way. */
    private isInPassing = false;
    /** Under the stick each blow is followed by a step. */
    private isStepDue = false;

    /** Goes on in the rhythm of the AI before it. */
    takeOver({ _attackCd, lastMoveTime, lastMovePoint, msgid, isStepDue }: ArpgFirstPlayerAI): void {
        Object.assign(this, { _attackCd, lastMoveTime, lastMovePoint, msgid, isStepDue, attacking: false });
    }

    override check(entity: Player): number {
        if (!this.checkBase(entity) || this.isHeld(entity)) return Done.nothing;
        this.patrol();
        this.checkPanel();
        return gd.map.autoMoveDir < 0 ? this.act(entity) : this.handOver(entity).followStick(entity);
    }

    /** What it looks after under the stick, too. */
    protected patrol(): void {}

    /** What it does while no stick leads. */
    protected act(entity: Player): number {
        if (entity.isMove) return Done.nothing;
        if (!entity.pathArr?.length && greetNpc(entity)) return Done.nothing; // who arrives beside him takes no step
        this.takeNextSkill();
        const cast = this.castPressed(entity);
        if (cast) return cast;
        if (this.goTouched(entity) || this.doMovePoint(entity)) return Done.moved;
        if (entity.pathArr?.length) return Done.nothing;
        if (this.dropBelow(entity)) return this.bendDown(entity);
        return this.attacking ? this.autorender(registry.find(entity._entityTargetId) ?? null, null) : Done.nothing;
    }

    /** The next step begins in the same moment, so that walking has no gaps. */
    override moveComplete(entity: Player, _step: EntityMoveInfo): void {
        greetNpc(entity);
        if (this.dropBelow(entity)) this.pickupServer(entity, entity.gridX, entity.gridY);
        this.check(entity);
    }

    /** Sends a cast and begins to show it at once. Answers false when it can't be cast now. */
    useSkill(entity: Player, target: Entity | null, x: number, y: number, config: Row<'skill'>, extra = -1): boolean {
        const { id } = config;
        if (!this.isMapDisableSkill(id) || target?.entityType === DROP || this._attackCd > clock.now) return false;
        if (config.commonCd === 1) this.normalCdStart();
        this.isStepDue = true;
        entity.attackBusy();
        this.shout(id);
        countTestAttack();
        gd.skill.clearMoveUseSkill();
        if (gd.skill.arpgNextSkill === id) gd.skill.clearNextSkill();
        FightModel.ins().send1(id, target?.realUid ?? Long.Zero, x, y);
        const { attIntval } = gd.player;
        const level = levelOf(id) || 1;
        entity.prepareSkillData(
            id,
            level,
            target?.realUid ?? null,
            x,
            y,
            extra,
            clock.now,
            true,
            null,
            null,
            attIntval,
        );
        entity.changeFSMState(EntitySkillFsm.Instance, attIntval + FOLLOW_THROUGH);
        return true;
    }

    normalCdStart(): void {
        const { attIntval } = gd.player;
        this._attackCd = (clock.now - this._attackCd > RHYTHM ? clock.now : this._attackCd) + attIntval;
    }

    /** What it strikes with when nothing else was chosen. `isArea`: several are to be struck. */
    getAttackSkill(isArea = false): number {
        return (isArea ? AREA : []).concat(THRUST).find(isUsable) ?? usualAttack();
    }

    /** Whether the first cell is the right one to strike the second from: 1 yes, 0 no, 2 any will do. */
    isAttackPos(x1: number, y1: number, x2: number, y2: number, target: Entity): number {
        if (this.getAttackSkill(this.useGroupSkill(target)) !== THRUST) return 2;
        return gd.map.isCSPos(x1, y1, x2, y2) ? 1 : 0;
    }

    override checkAutoSkill(): number {
        return findAutoSkill(skillId => this.isMapDisableSkill(skillId));
    }

    /** Casts at a target, or at a cell; answers whether it was cast. */
    wantUseSkill(skillId: number, target: Entity | null, x: number, y: number): boolean {
        const { own } = registry;
        const config = cm.skill[skillId];
        if (!own || !config || own.isMove || !this.islearnAndCDMP(skillId)) return false;
        if (target && !isInReach(skillId, own, target)) return false;
        return this.useSkill(own, target, x, y, config);
    }

    islearnAndCDMP(skillId: number): boolean {
        return isReady(skillId);
    }

    /** Whether enough others stand around a target to strike them all. */
    useGroupSkill({ gridX, gridY }: Entity): boolean {
        let count = 0;
        for (const other of Object.values(registry.monsters()))
            if (isClose(gridX, gridY, other.gridX, other.gridY, CROWD_RANGE) && isEnemy(other)) count++;
        return count >= CROWD;
    }

    checkPick(drop: DropEntity | DropObject): boolean {
        return checkPick('gameObject' in drop ? drop.gameObject : drop);
    }

    pickupServer(_entity: Entity, gridX: number, gridY: number): void {
        pickupServer(gridX, gridY);
    }

    getDropSortArray2(entity: Entity): DropChoice[] {
        return sortDrops(entity, drop => this.checkPick(drop) && !isHopeless(drop.gameObject) && !this.isGivenUp(drop));
    }

    /** The nearest one to attack; with a monster's id, only such a one. */
    findEnemy(_entity: Entity, monsterId = 0): Entity | null {
        const isWanted = (entity: Entity): boolean => isEnemy(entity) && !this.isGivenUp(entity);
        const monsters = nearest(
            Object.values(registry.monsters()),
            one => (!monsterId || one.monsterObject.monsterid === monsterId) && isWanted(one) && this.isInArea(one),
        );
        return monsterId ? (monsters[0] ?? null) : nearerRival(choosePrey(monsters), isWanted);
    }

    /** Fetches the drop, else walks up to the target and strikes it. */
    autorender(target: Entity | null, drop: DropEntity | null): number {
        const { own } = registry;
        if (!own || own.isMove) return Done.nothing;
        if (drop && drop.gridX === own.gridX && drop.gridY === own.gridY) return this.bendDown(own);
        const step = drop ? this.stepTowards(own, drop, true) : Step.noWay;
        if (step === Step.goes) return Done.moved;
        if (drop && step === Step.noWay) this.giveUp(drop); // whoever can't set off yet fights meanwhile
        if (!target || !isAlive(target)) {
            this.attacking = false;
            return Done.nothing;
        }
        const skillId = this.chooseSkill(own, target);
        if (SkillManager.Instance.refusals < IN_VAIN) {
            if (isInReach(skillId || BASIC, own, target))
                return this.wantUseSkill(skillId, target, target.gridX, target.gridY) ? Done.attacked : Done.nothing;
            if (this.stepTowards(own, target, false) !== Step.noWay) return Done.moved;
        }
        SkillManager.Instance.refusals = 0;
        this.giveUp(target);
        emIns.selectEntity(null);
        return Done.nothing;
    }

    /** The player has tapped somebody: walks up to it and attacks until it falls. */
    attack(uid: string, _isNear = false, _isOnSameCell = false, _hasThrust = false): void {
        const { own } = registry;
        if (!own) return;
        const ai = this.handOver(own);
        gd.arpgInst.seek();
        own._entityTargetId = uid;
        ai.attacking = true;
        ai.givenUp.delete(uid);
        SkillManager.Instance.refusals = 0;
        ai.check(own);
    }

    /** Whoever is flown elsewhere doesn't run back to those whom he has left. */
    flown(_entity: Player): void {
        this.attacking = false;
        gd.skill.clearMoveUseSkill();
        emIns.selectEntity(null);
    }

    attackTarget(target: Entity): void {
        emIns.selectEntity(target.uid);
        this.attack(target.uid);
    }

    /** Whom the attack key is meant for: a monster in sight, those of the followed task first, else a player. */
    findAttEnemy(): Entity | undefined {
        return findInSight();
    }

    /** The next monster after the one that is selected, from near to far and round again. */
    tabSelectMonster(): Entity | undefined {
        return nextMonster();
    }

    tabSelectPlayer(): Entity | undefined {
        return nextPlayer();
    }

    /** The player has pressed a skill: casts it now, or at the first chance within a second. */
    WaiuseSkill(skillId: number): void {
        const { own } = registry;
        if (!own || !isAlive(own)) return;
        const ai = this.handOver(own);
        ai.press(skillId);
        ai.check(own);
    }

    /** Closes the talk with an NPC that is left behind. */
    checkPanel(): void {
        leaveNpc(registry.own);
    }

    closeNPCDialog(isGone = false): void {
        leaveNpc(registry.own, isGone);
    }

    /** What to strike a target with: the plain blow as long as the usual skill is not learnt, or the mana is short. */
    protected chooseSkill(_entity: Player, target: Entity): number {
        const skillId = this.getAttackSkill(this.useGroupSkill(target));
        return gd.skill.checkMP(skillId) ? BASIC : skillId;
    }

    /** Whether it may go as far as that. */
    protected isInArea(_entity: Entity): boolean {
        return true;
    }

    /** The skill that was pressed and still waits to be cast; 0 when there is none. */
    protected get pressedSkill(): number {
        const { skill } = gd;
        if (skill.useSkillInMove && clock.now - this.pressedAt > MEMORY) skill.clearMoveUseSkill();
        return skill.useSkillInMove;
    }

    /**
     * The stick leads, and what is pressed meanwhile is cast between two steps. Blow follows blow where there is no room for
     * a step, or where he runs against his foe.
     */
    protected followStick(entity: Player): number {
        if (entity.isMove) return Done.nothing;
        const isBlowDue = this.pressedSkill > 0 && (!this.isStepDue || isFoeAhead(entity));
        if (isBlowDue && this._attackCd > clock.now) return Done.nothing; // it follows in a moment
        const cast = isBlowDue ? this.castPressed(entity) : Done.nothing;
        if (!cast && this.checkJoyMove(entity)) {
            if (this.isStepDue) this.pressedAt = clock.now; // what is pressed has waited for this step
            this.isStepDue = false;
            return Done.moved;
        }
        return cast || this.castPressed(entity);
    }

    protected bendDown(entity: Player): number {
        entity.changeFSMState(EntityPickupFsm.Instance, BEND);
        return Done.pickedUp;
    }

    protected isGivenUp({ uid }: Entity): boolean {
        return clock.now < (this.givenUp.get(uid) ?? 0);
    }

    /** Answers the AI that does what the player wants: whoever was led somewhere is led no further. */
    handOver(own: Player): ArpgFirstPlayerAI {
        if (this.isLeading) gd.arpgInst.setAutoFight();
        return own._entityAI instanceof ArpgFirstPlayerAI ? own._entityAI : this;
    }

    private giveUp({ uid }: Entity): void {
        for (const [other, until] of this.givenUp) if (until <= clock.now) this.givenUp.delete(other);
        this.givenUp.set(uid, clock.now + GIVEN_UP);
    }

    private press(skillId: number): void {
        gd.skill.useSkillInMove = skillId;
        this.pressedAt = clock.now;
        this.isInPassing = gd.map.autoMoveDir >= 0;
    }

    /** What the server wants to be cast next counts as pressed. */
    private takeNextSkill(): void {
        const { arpgNextSkill } = gd.skill;
        if (!arpgNextSkill) return;
        gd.skill.clearNextSkill();
        this.press(arpgNextSkill);
    }

    /** Walks up to the target of a pressed skill, and casts it. In passing it waits until somebody is in reach. */
    private castPressed(entity: Player): number {
        const skillId = this.pressedSkill;
        const config = cm.skill[skillId];
        if (!config || gd.skill.isCd(skillId) || this._attackCd > clock.now) return Done.nothing;
        if (levelOf(skillId) && gd.skill.checkMP(skillId)) return Done.nothing;
        const reaches = (other: Entity): boolean => isInReach(skillId, entity, other);
        const target = isForOneself(skillId) ? null : aim(entity, reaches, this.isInPassing);
        if (this.isInPassing && (target ? !reaches(target) : isAttack(skillId))) return Done.nothing;
        if (target && !reaches(target)) {
            const step = this.stepTowards(entity, target, false);
            if (step === Step.goes) this.pressedAt = clock.now;
            return step === Step.noWay ? Done.nothing : Done.moved;
        }
        const { gridX, gridY, dir } = entity;
        const [x, y] = target ? [target.gridX, target.gridY] : DirectionUtil.addNode(gridX, gridY, dir);
        return this.useSkill(entity, target, x, y, config) ? Done.castQueued : Done.nothing;
    }

    /** The step that a tap asked for while another one was under way. */
    private goTouched(entity: Player): boolean {
        const point = gd.map.lastTouchedPoint;
        if (!point) return false;
        gd.map.lastTouchedPoint = null;
        const [gridX, gridY] = point;
        return this.stepTowards(entity, { gridX, gridY }, true) !== Step.noWay;
    }

    private dropBelow({ gridX, gridY }: Entity): boolean {
        return Object.values(registry.drops()).some(
            ({ gameObject: drop }) =>
                drop.gridX === gridX && drop.gridY === gridY && checkPick(drop) && !isHopeless(drop),
        );
    }

    private shout(skillId: number): void {
        const shout = SHOUTS.find(([skill, setting]) => skill === skillId && isOn(setting));
        if (!shout) return;
        this.chatInfo.content = Lang.get(shout[2]);
        gd.chat.onRecivedAnnouce2(this.chatInfo);
    }
}
