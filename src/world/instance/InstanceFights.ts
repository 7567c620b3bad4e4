import type { In, Long } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { clock } from '#platform/clock';
import { page } from '#platform/page';
import { isAlive, isPlayer } from '../ai/enemies';
import { registry } from '../ai/registry';
import type { AnimalEntity } from '../entities/AnimalEntity';
import { EntityDeadFsm } from '../entities/fsm/EntityDeadFsm';
import { EntityFreeFsm } from '../entities/fsm/EntityFreeFsm';
import { EntitySkillFsm } from '../entities/fsm/EntitySkillFsm';
import { EntityYeManFsm } from '../entities/fsm/EntityYeManFsm';
import { DirectionUtil } from '../map/DirectionUtil';
import { centreX, centreY } from '../map/grid';
import { readHurts } from '../skills/readHurts';
import { SkillManager } from '../skills/SkillManager';
import { showHitPoints } from '../skills/showBlow';
import { animalOf, InstanceLooks, showInner } from './InstanceLooks';

/** Ms for which others are busy with a blow. */
const BLOW = 700;
const SKILL = 1;
/** A charge, and a push, in pixels per 1/60 s. */
const CHARGE_SPEED = 14;
const CHARGE = 11051;
const TICK = 1000 / 60;

/** What the server says of a fight, put in time: numbers, bars and deaths come with the blows that cause them. */
export abstract class InstanceFights extends InstanceLooks {
    /** Somebody casts. The own player's cast plays already and only gets its blows. */
    skill({ skillId, attackerId, skillLevel, targetId, x, y, hurtList, bufferList }: In<69002>): void {
        const manager = SkillManager.Instance;
        const caster = animalOf(attackerId);
        noteAttacker(caster, hurtList);
        const { lid: cart } = gd.yabiao;
        if (!cart.isZero() && hurtList.some(hurt => hurt?.id.equals(cart))) gd.yabiao.underAttack();
        const isOwn = caster !== undefined && caster === registry.own;
        if (!page.shown && !isOwn) return manager.addBuffs(bufferList); // nobody sees it
        const hurts = readHurts(hurtList);
        if (isOwn && manager.answer(skillId, hurts, bufferList)) return;
        if (caster && isAlive(caster)) {
            caster.prepareSkillData(skillId, skillLevel, targetId, x, y, -1, clock.now, true, hurts, bufferList);
            caster.changeFSMState(EntitySkillFsm.Instance, BLOW);
            return;
        }
        const target = animalOf(targetId) ?? null;
        manager.createSkill().release(skillId, skillLevel, null, target, x, y, 0, clock.now, true, hurts, bufferList);
    }

    updateHpMp({ lid, hp, maxHp, mp, maxMp }: In<69004>): void {
        const entity = animalOf(lid);
        if (!entity) return;
        const { fighterObject } = entity;
        fighterObject.truehp = hp.toNumber();
        fighterObject.maxHp = maxHp.toNumber();
        if (!maxMp.isZero()) this.changeInner(entity, mp, maxMp);
        SkillManager.Instance.afterBlows(entity.uid, () => {
            if (entity.fighterObject !== fighterObject) return; // it has left meanwhile
            fighterObject.delayhp = fighterObject.truehp;
            showHitPoints(entity);
        });
    }

    updateInner({ lid, inner, innerMax }: In<69009>): void {
        const entity = animalOf(lid);
        if (entity) this.changeInner(entity, inner, innerMax);
    }

    /** The cool-down of an own skill, as the server keeps it. */
    setskilDc({ skillId, endTime }: In<69005>): void {
        SkillManager.Instance.settled(skillId);
        gd.skill.skillCDs[skillId] = clock.now + endTime.toNumber() - DateUtil.serverNow();
        gd.player.sendNotif(Notif.cooldownStarted, { type: SKILL, param: skillId });
    }

    /** Falls together with the blow that kills it. */
    die({ lid, killerName }: In<69006>): void {
        const entity = animalOf(lid);
        if (!entity) return;
        const { fighterObject } = entity;
        fighterObject.truehp = 0; // from now on nobody attacks it
        fighterObject.killer = killerName;
        SkillManager.Instance.afterBlows(entity.uid, () => {
            if (entity.fighterObject !== fighterObject || fighterObject.truehp > 0) return;
            fighterObject.isDead = true;
            fighterObject.delayhp = 0;
            showHitPoints(entity);
            entity.changeFSMState(EntityDeadFsm.Instance);
        });
    }

    /** A charge: the attacker runs through, and carries those in its way along. */
    ymcz({ attackerId, x, y, targets }: In<69003>): void {
        this.dash(animalOf(attackerId), x, y, CHARGE);
        for (const target of targets) if (target) this.dash(animalOf(target.lid), target.x, target.y, 0);
    }

    /** Held back by somebody: its step ends, and it faces whoever does it. */
    kangJu({ lid, attackerId }: In<69007>): void {
        const entity = animalOf(lid);
        const attacker = animalOf(attackerId);
        if (!entity || !attacker || !isAlive(entity)) return;
        entity.setPixelPosition(centreX(entity.gridX), centreY(entity.gridY));
        entity.dir = DirectionUtil.getForwardByGridXY(entity.gridX, entity.gridY, attacker.gridX, attacker.gridY);
        entity.changeFSMState(EntityFreeFsm.Instance);
    }

    /** A skill carries somebody to another cell. */
    pingyi({ lid, x, y }: In<69013>): void {
        const entity = animalOf(lid);
        this.dash(entity, x, y, entity?.skillObject?.skillid ?? 0);
    }

    private dash(entity: AnimalEntity | undefined, x: number, y: number, skillId: number): void {
        if (!entity || !isAlive(entity)) return;
        const [toX, toY] = [centreX(x), centreY(y)];
        const duration = (Math.hypot(toX - entity.x, toY - entity.y) / CHARGE_SPEED) * TICK;
        entity.pathArr = null;
        entity.displacement = true;
        entity.displacementType = skillId;
        Object.assign(entity.movePostion, { x: toX, y: toY, speed: CHARGE_SPEED });
        entity.setPosition(x, y);
        entity.changeFSMState(EntityYeManFsm.Instance);
        this.timers.after(duration, () => {
            if (entity.curFsm !== EntityYeManFsm.Instance) return;
            entity.setPixelPosition(toX, toY);
            entity.changeFSMState(EntityFreeFsm.Instance);
        });
    }

    private changeInner(entity: AnimalEntity, inner: Long, max: Long): void {
        const { fighterObject } = entity;
        fighterObject.trueInner = fighterObject.delayInner = inner.toNumber();
        fighterObject.maxInner = max.toNumber();
        showInner(entity);
    }
}

/** Remembers who strikes the own player. */
function noteAttacker(caster: AnimalEntity | undefined, hurtList: In<69002>['hurtList']): void {
    const { own } = registry;
    if (!own || !caster || caster === own || !hurtList.some(hurt => hurt?.id.equals(own.realUid))) return;
    caster.struckAt = clock.now;
    if (isPlayer(caster)) gd.arpgInst.UpdateAttackYou(caster.uid, caster.playerObject.name);
}
