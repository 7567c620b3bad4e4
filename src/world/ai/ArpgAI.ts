import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { readNumbers } from '#core/text/lists';
import { clock } from '#platform/clock';
import type { AnimalEntity } from '../entities/AnimalEntity';
import type { Entity } from '../entities/Entity';
import type { EntityAI } from '../entities/EntityAI';
import { EntityState } from '../entities/fsm/EntityFSM';
import { EntityMoveFsm } from '../entities/fsm/EntityMoveFsm';
import type { EntityMoveInfo } from '../map/EntityMoveInfo';
import { GameDefine } from '../map/GameDefine';
import { registry } from './registry';

/** One cell, or two in a straight line. */
export const [WALK, RUN] = [1, 2];
/** Ms until a way that is blocked is tried again. */
const BLOCKED = 300;

/** Calls `check` of an AI again and again. */
export interface AIKeeper {
    run(ai: ArpgAI, entity: Entity): void;
    /** Only if this AI is the one that decides for it. */
    halt(ai: ArpgAI, entity: Entity): void;
    setAIInterval(uid: string, ms: number): void;
}

/** Decides for entities. This base, which all but the own player have, leaves it to the server. */
export class ArpgAI implements EntityAI {
    constructor(
        readonly id: number,
        protected readonly keeper: AIKeeper,
    ) {}

    /** Without an entity: for the own player. */
    start(entity: Entity | undefined = registry.own): void {
        if (entity) this.keeper.run(this, entity);
    }

    stop(entity: Entity | undefined = registry.own): void {
        if (entity) this.keeper.halt(this, entity);
    }

    /** One look around; answers what was done, 0 for nothing. */
    check(_entity: Entity): number {
        return 0;
    }

    moveComplete(_entity: Entity, _step: EntityMoveInfo): void {}

    /** It lives again. */
    relive(_entity: Entity): void {}

    /** Takes the next step of the planned way: a run where two lie in a line. Answers whether one was begun. */
    doMovePoint(entity: AnimalEntity): boolean {
        const path = entity.pathArr;
        if (entity.isMove || clock.now < entity.moveCD || entity.dingshen || !path?.length) return false;
        const step = this.nextStep(entity, path);
        if (!step) return false;
        const { gridX, gridY } = entity;
        let [x, y] = step;
        if (x === gridX && y === gridY) return false;
        const rest = entity.pathArr ?? [];
        const after = rest.at(-1);
        let length = WALK;
        const isRun = after && !entity.conntRun && isStraight([gridX, gridY], step, after);
        if (isRun && this.mayPass(after, rest.length === 1)) {
            rest.pop();
            [x, y] = after;
            length = RUN;
        }
        if (!rest.length) entity.pathArr = [];
        this.beginStep(entity, x, y, length);
        return true;
    }

    /** A buff or summon to cast now, or 0. */
    checkAutoSkill(): number {
        return 0;
    }

    /** Whether the map allows a skill. */
    isMapDisableSkill(skillId: number): boolean {
        return !readNumbers(cm.map[gd.map.curMapId]?.disableSkill ?? '').includes(skillId);
    }

    /** Whether the next cell of a way may be entered now. */
    checkNextWalk(x: number, y: number): boolean {
        return gd.map.checkCanStand(x, y);
    }

    protected beginStep(entity: AnimalEntity, x: number, y: number, length: number): void {
        const speed = length === RUN ? GameDefine.RUN_SPEED : GameDefine.Walk_SPEED;
        entity.prepareToMove(x, y, speed, entity === registry.own, length);
        if (entity.curFsm?.getState() === EntityState.move) entity.onEnterMove();
        else entity.changeFSMState(EntityMoveFsm.Instance, 0);
    }

    /** Gates come into view on the way: it leads over them only at its end, or where there is no other. */
    private mayPass([x, y]: [x: number, y: number], isEnd: boolean): boolean {
        return this.checkNextWalk(x, y) && (isEnd || !gd.map.isGate(x, y));
    }

    /** The way's next cell; around whoever has stepped on it. Without a way around it waits a moment. */
    private nextStep(entity: AnimalEntity, path: [number, number][]): [number, number] | null {
        const step = path.pop();
        if (!step || this.mayPass(step, !path.length)) return step ?? null;
        const destination = path[0];
        if (!destination) return null;
        const { gridX, gridY } = entity;
        const isTaken = !this.checkNextWalk(...destination); // it may have been out of sight when the way was planned
        const around = gd.map.findPath(gridX, gridY, ...destination, !isTaken, 0);
        if (!around) {
            path.push(step);
            entity.moveCD = clock.now + BLOCKED;
            return null;
        }
        entity.pathArr = around;
        return around.pop() ?? null;
    }
}

const isStraight = ([x, y]: [number, number], [x1, y1]: [number, number], [x2, y2]: [number, number]): boolean =>
    (x1 - x) * (y2 - y1) === (y1 - y) * (x2 - x1);
