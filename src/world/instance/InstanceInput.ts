import { Capability } from '#core/Capability';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { emIns, ncm } from '#core/late';
import { areMasked } from '#core/logic/strangers';
import { Vars } from '#core/Vars';
import { clock } from '#platform/clock';
import type { FederatedPointerEvent } from '#platform/display';
import { filters } from '#platform/filters';
import { input, type Touch } from '#platform/input';
import { AI } from '../ai/AIManager';
import { RUN, WALK } from '../ai/ArpgAI';
import { ArpgFirstPlayerAI } from '../ai/ArpgFirstPlayerAI';
import { mayTake } from '../ai/drops';
import { isPlayer, mayStrike } from '../ai/enemies';
import { IN_REACH, isGathered } from '../ai/gathering';
import { greetNpc } from '../ai/npcs';
import { cellsBetween, THRUST } from '../ai/ranges';
import { registry } from '../ai/registry';
import { levelOf } from '../ai/skills';
import { AnimalEntity } from '../entities/AnimalEntity';
import type { DropEntity } from '../entities/DropEntity';
import type { Entity } from '../entities/Entity';
import { EntityPickupFsm } from '../entities/fsm/EntityPickupFsm';
import { Monster } from '../entities/Monster';
import { Npc } from '../entities/Npc';
import type { Player } from '../entities/Player';
import { DirectionUtil } from '../map/DirectionUtil';
import { GameSceneManager } from '../scene/GameSceneManager';
import { InstanceMoves } from './InstanceMoves';

const RIGHT_BUTTON = 2;
const [SHIFT, CONTROL, TAB, DIGIT_1, DIGIT_9] = [16, 17, 9, 49, 57];
/** Place of the phone's first skill key among the shortcut keys. */
const PHONE_KEYS = 20;
/** Ms between two looks at a held finger or button. */
const HOLD = 100;
/** A touch that lasts longer steers; once it is over, the figure stops. */
const TAP = 300;
/** Whoever stands for so many looks has given up the way to what he wanted to gather. */
const RESTS = 5;
const DROP = 3;
const BEND = 50;
/** Where a request for somebody's looks comes from. */
const CHAT_MENU = 1;
const GOING: readonly (number | undefined)[] = [2, 4];
/** Up to so many cells away one walks. */
const NEAR = 2;
const WARRIOR = 1;

/** What the player does on the map with fingers, mouse and keys. */
export abstract class InstanceInput extends InstanceMoves {
    /** A finger or button is held on the ground. */
    leftDown = false;
    /** The timer that goes on steering while it is held; 0: none. */
    moveTimeId = 0;
    private held: Touch | null = null;
    private steering = 0;
    private gathering = 0;
    private unhook: (() => void)[] = [];

    override init(): void {
        super.init();
        const { root } = GameSceneManager.Instance;
        const begin = (event: FederatedPointerEvent): void => this.touchBeginHandler(event);
        const move = (event: FederatedPointerEvent): void => this.hover(event);
        root.eventMode = 'static';
        root.on('pointerdown', begin);
        root.on('pointermove', move);
        this.unhook = [
            () => root.off('pointerdown', begin).off('pointermove', move),
            input.on('end', touch => this.touchEndHandler(touch)),
            input.on('cancel', touch => this.touchEndHandler(touch)),
            input.on('keyDown', key => this.onPCKeyHandler(key)),
            input.on('keyUp', key => this.onPCKeyUpHandler(key)),
        ];
    }

    override dispose(): void {
        super.dispose();
        for (const end of this.unhook.splice(0)) end();
        this.leftDown = false;
        this.held = null;
    }

    touchBeginHandler({ global, button, pointerId }: FederatedPointerEvent): void {
        const { arpgInst, map } = gd;
        arpgInst.clickType = button;
        this.held = input.touches.get(pointerId) ?? null;
        const { x, y } = GameSceneManager.Instance.toScene(global.x, global.y);
        if (this.hitTestDown(x, y, button !== RIGHT_BUTTON) !== false) return;
        arpgInst.seek();
        const { own } = registry;
        if (own && aiOf(own)?.id === AI.autoFight) {
            map.lastTouchedPoint = map.getBlockCellXY(x, y, 1);
            aiOf(own)?.check(own);
            return;
        }
        if (GOING.includes(arpgInst.autoFightType)) arpgInst.setAutoFight(); // the player takes over
        this.clickSpace();
        this.leftDown = true;
        this.timers.cancel(this.steering);
        this.steering = this.moveTimeId = this.timers.every(HOLD, () => this.goOnSteering());
    }

    touchEndHandler(touch: Touch): void {
        if (touch !== this.held) return;
        this.held = null;
        if (!this.leftDown) return;
        this.leftDown = false;
        if (clock.now - touch.startedAt > TAP) gd.map.lastTouchedPoint = null;
    }

    onPCKeyHandler(key: number): void {
        const { arpgInst, player } = gd;
        if (key === SHIFT) arpgInst.shiftKey = true;
        else if (key === CONTROL) arpgInst.ctrlKey = true;
        else if (key === TAB) {
            const next = aiOf(registry.own)?.tabSelectMonster();
            if (next) emIns.selectEntity(next.uid);
        } else if (!Capability.mobileUI) pressKey(player.keysindex.indexOf(key));
        else if (key >= DIGIT_1 && key <= DIGIT_9) player.usehandyKey(PHONE_KEYS + key - DIGIT_1);
    }

    onPCKeyUpHandler(key: number): void {
        if (key === SHIFT) gd.arpgInst.shiftKey = false;
        else if (key === CONTROL) gd.arpgInst.ctrlKey = false;
    }

    /** Finds who or what is under a point of the scene: the foremost figure, else a drop. */
    hitTest(x: number, y: number): void {
        let found: Entity | null = null;
        for (const entity of Object.values(emIns.getAllEntity()) as Entity[]) {
            if (entity === registry.own || entity.entityType === DROP || !entity.hitTest(x, y)) continue;
            if (entity.fighterObject.isDead && !entity.fighterObject.canSearchCorpse) continue;
            if (!found || entity.y > found.y) found = entity;
        }
        this.point(found ?? dropAt(x, y) ?? null);
    }

    /** A press on the scene. True: on somebody; false: on the ground; nothing: on an NPC who can't be chosen. */
    hitTestDown(x: number, y: number, attack: boolean): boolean | undefined {
        const { arpgInst } = gd;
        this.hitTest(x, y);
        const hit = emIns.mouseRole as Entity | null;
        const isLook = arpgInst.ctrlKey && arpgInst.clickType === RIGHT_BUTTON;
        if (isLook && hit && isPlayer(hit) && !areMasked()) gd.chat.sendGetPlayerInfo(hit.realUid, CHAT_MENU);
        const { own } = registry;
        const ai = aiOf(own);
        if (!own || !ai || own.fighterObject.isDead) {
            this.point(null);
            return false;
        }
        const drop = dropAt(x, y);
        if (drop) {
            drop.gameObject.pickcount = 0;
            const isBelow = drop.gridX === own.gridX && drop.gridY === own.gridY;
            if (isBelow && mayTake(drop.gameObject)) own.changeFSMState(EntityPickupFsm.Instance, BEND);
        }
        if (!hit) {
            if (attack || gd.player.career === WARRIOR) ai.attacking = false;
            return false;
        }
        if (hit instanceof Npc) {
            if (hit.npcObject.config.canselect) return undefined;
            arpgInst.headFor(hit.npcObject.mapnpcid);
            if (!greetNpc(own)) this.walkTo(own, hit, false);
        } else if (hit.entityType === DROP) {
            arpgInst.seek();
            this.walkTo(own, hit, true);
            return true;
        }
        emIns.selectEntity(hit.uid);
        if (hit instanceof Npc) return true;
        if (hit instanceof Monster && isGathered(hit)) this.gather(own, hit);
        else if (attack && mayStrike(hit)) this.strike(own, hit);
        return true;
    }

    private strike(own: Player, hit: Entity): void {
        const ai = aiOf(own);
        const cells = cellsBetween(own, hit);
        if (cells <= 1) ai?.attack(hit.uid, cells === 1, cells === 0);
        else ai?.attack(hit.uid, false, false, levelOf(THRUST) > 0);
    }

    /** Walks up to something and gathers it, unless the player stops on the way. */
    private gather(own: Player, target: Monster): void {
        this.timers.cancel(this.gathering);
        gd.arpgInst.seek();
        const take = (): boolean => {
            if (own.isMove || cellsBetween(own, target) > IN_REACH) return false;
            gd.cangbaotu.sendCaiji(target.realUid, target.monsterObject.config);
            return true;
        };
        if (take()) return;
        this.walkTo(own, target, false);
        let rests = 0;
        this.gathering = this.timers.every(HOLD, () => {
            rests = own.isMove ? 0 : rests + 1;
            if (take() || rests > RESTS) this.timers.cancel(this.gathering);
        });
    }

    /** A press on the ground: one step towards it. */
    clickSpace(): void {
        const { arpgInst, map, skill } = gd;
        if (arpgInst.shiftKey) return;
        const { own } = registry;
        if (!own || isBound(own)) {
            ncm.err(Lang.get('当前状态无法移动！！'));
            return;
        }
        const ai = aiOf(own);
        const pointer = this.held ?? input.pointer;
        const { x, y } = GameSceneManager.Instance.toScene(pointer.x, pointer.y);
        const [column, row] = map.getBlockCellXY(x, y, 1);
        const { gridX, gridY } = own;
        if (!ai || ai.id === AI.autoFight || (column === gridX && row === gridY)) return;
        own.pathArr = null;
        const isFar = Math.max(Math.abs(column - gridX), Math.abs(row - gridY)) > NEAR;
        const wantsRun = Vars.weiduan ? arpgInst.clickType === RIGHT_BUTTON : isFar;
        const length = wantsRun && !own.conntRun ? RUN : WALK;
        const direction = DirectionUtil.getForwardByGridXY(gridX, gridY, column, row);
        if (own.isMove || clock.now < own.moveCD || own.isBusy || own.mabi || own.yeman) {
            map.lastTouchedPoint = map.caluOnePath(gridX, gridY, direction, length) ?? [column, row];
            if (own.isMove && skill.arpgNextSkill > 0) skill.clearNextSkill();
        } else ai.findOnePath(own, direction, length);
    }

    /** Steers on while the finger is held, unless the joystick has taken over. */
    private goOnSteering(): void {
        if (this.leftDown && registry.own) {
            if (!isBound(registry.own)) this.clickSpace(); // it was told once why it can't
            return;
        }
        this.timers.cancel(this.steering);
        this.steering = this.moveTimeId = 0;
    }

    private walkTo(own: Player, { gridX, gridY }: Entity, standOn: boolean): void {
        const ai = aiOf(own);
        if (GOING.includes(gd.arpgInst.autoFightType)) gd.arpgInst.setAutoFight();
        gd.task.stopAutoTask = false;
        if (ai?.id === AI.autoFight) gd.map.lastTouchedPoint = [gridX, gridY];
        else ai?.preMovePoint(gridX, gridY, standOn);
        ai?.check(own);
    }

    /** Lights up who is under the mouse. */
    private hover({ pointerType, global }: FederatedPointerEvent): void {
        if (pointerType !== 'mouse' || this.held) return;
        const { x, y } = GameSceneManager.Instance.toScene(global.x, global.y);
        this.hitTest(x, y);
    }

    private point(entity: Entity | null): void {
        const before = emIns.mouseRole;
        if (before === entity) return;
        if (before instanceof AnimalEntity) before.setMouseFilter();
        emIns.mouseRole = entity;
        if (entity instanceof AnimalEntity && !this.held) entity.setMouseFilter(filters.highlight);
    }
}

/** Uses what lies on a key of the mouse's screen: first come the bar of skills, then the quick items; -1: none. */
function pressKey(index: number): void {
    const { player } = gd;
    if (index < 0 || input.alt || input.ctrl) return;
    if (index < player.handyCount) player.usehandyKey(index);
    else player.useHandItem(index - player.handyCount);
}

/** The AI of the own player, if one decides that listens to its player. */
const aiOf = (own: Player | undefined): ArpgFirstPlayerAI | undefined =>
    own?._entityAI instanceof ArpgFirstPlayerAI ? own._entityAI : undefined;

const isBound = ({ dingshen, mabi, fighterObject }: Player): boolean => dingshen || mabi || fighterObject.isDead;

const dropAt = (x: number, y: number): DropEntity | undefined =>
    Object.values(registry.drops()).find(drop => drop.hitTest(x - drop.x, y - drop.y));
