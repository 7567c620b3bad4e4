import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { MoveModel } from '#net/messages/groups/MoveModel';
import { clock } from '#platform/clock';
import type { Entity } from '../entities/Entity';
import { EntityState } from '../entities/fsm/EntityFSM';
import type { Player } from '../entities/Player';
import { ArpgAI, RUN, WALK } from './ArpgAI';
import { isAlive } from './enemies';
import { mountAgain } from './mountAgain';
import { cellsBetween } from './ranges';
import { registry } from './registry';

/** States that end by themselves, or by the server's word, before anything else is done. */
const HOLDING: readonly (number | undefined)[] = [EntityState.dead, EntityState.pickup, EntityState.displacement];

/** What has come of a step towards something. `waits`: there is a way, but he can't set off yet. */
export const Step = { noWay: 0, waits: 1, goes: 2 } as const;

/** How the own player goes where joystick and taps lead, and how the server hears of each step. */
export abstract class SteeredAI extends ArpgAI {
    /** Game time and cell of the last step that the server heard of. */
    lastMoveTime = 0;
    lastMovePoint = { x: 0, y: 0 };
    /** Numbers the steps. */
    msgid = 0;
    /** It goes on attacking its target. */
    attacking = false;
    /** What is left of the way that it goes step by step, and where it leads: on large maps a search takes long. */
    private rest: { to: string; path: [x: number, y: number][] } | null = null;

    /** One step in a direction, of two cells if there is room and nothing forbids running. */
    findOnePath(entity: Player, direction: number, length: number = RUN): boolean {
        if (entity.dingshen) return false;
        const { gridX, gridY } = entity;
        const cell = gd.map.caluOnePath(gridX, gridY, direction, entity.conntRun ? WALK : length);
        if (!cell || !this.checkNextWalk(...cell) || entity.isMove || clock.now < entity.moveCD) return false;
        const isFar = Math.abs(cell[0] - gridX) >= RUN || Math.abs(cell[1] - gridY) >= RUN;
        this.beginStep(entity, ...cell, isFar ? RUN : WALK);
        return true;
    }

    /** Steers by the joystick; whatever else was planned is off. */
    checkJoyMove(entity: Player): boolean {
        const { arpgInst, map, skill } = gd;
        if (map.autoMoveDir < 0) return false;
        arpgInst.seek();
        map.lastTouchedPoint = null;
        this.attacking = false;
        if (skill.arpgNextSkill) skill.clearNextSkill();
        return this.findOnePath(entity, map.autoMoveDir, map.autoMoveStep);
    }

    /** Tells the server of a step, before the entity leaves its cell. */
    moveToServer(entity: Entity, gridX: number, gridY: number): void {
        if (entity !== registry.own) return;
        if (entity.displacement) {
            entity.displacement = false; // the server moves it and knows
            return;
        }
        gd.arpgInst.stopMinig(); // whoever walks off gathers no more
        const model = MoveModel.ins();
        if (cellsBetween(entity, { gridX, gridY }) >= RUN) model.send2(gridX, gridY, this.msgid);
        else model.send1(gridX, gridY, this.msgid);
        this.msgid++;
        this.lastMoveTime = clock.now;
        this.lastMovePoint = { x: gridX, y: gridY };
        gd.player.sendNotif(Notif.routeChanged);
        mountAgain();
    }

    /** Plans a way to a cell, or (`standOn` false) next to it. Without `standOn`: next to it if somebody stands there. */
    preMovePoint(gridX: number, gridY: number, standOn = gd.map.checkCanStand(gridX, gridY)): boolean {
        const { own } = registry;
        if (!own) return false;
        own.pathArr = gd.map.findPath(own.gridX, own.gridY, gridX, gridY, standOn, 0);
        return own.pathArr !== null;
    }

    /** Whether it lives and is free to act. */
    checkBase(entity: Player): boolean {
        return isAlive(entity) && !HOLDING.includes(entity.curFsm?.getState());
    }

    /** Whether a blow, a buff or a dash holds it. */
    protected isHeld({ isBusy, mabi, yeman }: Player): boolean {
        return isBusy || mabi || yeman;
    }

    /** Goes one step to a cell, or next to it, whoever has moved since. */
    protected stepTowards(
        entity: Player,
        { gridX, gridY }: { gridX: number; gridY: number },
        standOn: boolean,
    ): (typeof Step)[keyof typeof Step] {
        const to = `${gd.map.curMapId} ${gridX} ${gridY} ${standOn}`;
        const path = this.rest?.to === to ? this.rest.path : [];
        const [x, y] = path.at(-1) ?? [Number.NaN, Number.NaN];
        const isOpen = cellsBetween(entity, { gridX: x, gridY: y }) === WALK && this.checkNextWalk(x, y);
        this.rest = null;
        if (isOpen) entity.pathArr = path;
        else this.preMovePoint(gridX, gridY, standOn);
        if (!entity.pathArr?.length) return Step.noWay; // or he is there
        const step = this.doMovePoint(entity) ? Step.goes : Step.waits;
        this.rest = entity.pathArr && { to, path: entity.pathArr };
        entity.pathArr = null;
        return step;
    }
}
