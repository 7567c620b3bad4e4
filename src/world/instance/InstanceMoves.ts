import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { AlertDialog } from '#core/contracts/types';
import { gd } from '#core/gd';
import { globalNumber } from '#core/globalValue';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { late } from '#core/late';
import { Notif } from '#core/Notif';
import { MapClass } from '#core/registries/MapClass';
import { PlayMode } from '#core/registries/PlayMode';
import { Long } from '#net/messages/Long';
import { clock } from '#platform/clock';
import { log } from '#platform/log';
import { ArpgAI, RUN, WALK } from '../ai/ArpgAI';
import { ArpgFirstPlayerAI } from '../ai/ArpgFirstPlayerAI';
import { mountAgain } from '../ai/mountAgain';
import { walkToNpc } from '../ai/npcs';
import { isClose } from '../ai/ranges';
import { registry } from '../ai/registry';
import { SteeredAI } from '../ai/SteeredAI';
import type { AnimalEntity } from '../entities/AnimalEntity';
import { EntityFreeFsm } from '../entities/fsm/EntityFreeFsm';
import { EntityState } from '../entities/fsm/EntityFSM';
import { EntityMoveFsm } from '../entities/fsm/EntityMoveFsm';
import { Minion } from '../entities/Minion';
import { Monster } from '../entities/Monster';
import type { Player } from '../entities/Player';
import { GameDefine } from '../map/GameDefine';
import { centreX, centreY, columnAt, rowAt } from '../map/grid';
import { journey } from '../map/journey';
import type { MapData } from '../map/MapData';
import { InstanceFights } from './InstanceFights';
import { animalOf, MOUNT } from './InstanceLooks';

const MONSTER = 4;
const OWN_SIDE = 1;
const PET = 15;
/** Whoever lags so many steps behind is put there at once. */
const STEPS_BEHIND = 2;
/** So many cells a blow may push somebody; whoever is put further away was flown there. */
const PUSHED = 5;
/** Ms after a teleport until the player goes on, and until rings show around an own creature. */
const [GO_ON, RINGS] = [500, 200];
/** Ms from a refused step to the next one, and for which a cell is avoided. */
const [RECOVERY, AVOIDED] = [200, 3000];
const NOWHERE = { x: -1, y: -1 };
/** Class of the king contest's map. */
const KING_CONTEST = MapClass.kingContest;
const GREY = 0xd9d9d9;
/** Beginners are told what a death costs. */
const [BEGINNER_LEVEL, REVIVED_ALERT] = [20001, 98];

/** How entities walk, are put somewhere else, and live again. */
export abstract class InstanceMoves extends InstanceFights {
    /** The timer that lets the player go on after a teleport; 0: none. */
    findPathTaskID = 0;
    private isLastReviveTold = false;
    /** What a beginner is told after a revival; it stays open when that leads him home. */
    private static advice: AlertDialog | null = null;
    /** The cell that the server has refused last. */
    private refused = NOWHERE;

    /** The own player moves by itself: of its steps only the cell is noted, unless the next one is under way already. */
    moveTo({ lid, x, y, ...record }: In<67103>, mode = record.mode || WALK): void {
        const entity = animalOf(lid);
        if (!entity) return;
        if (entity === registry.own) {
            if (!entity.isMove) entity.setPosition(x, y);
        } else if (isFarBehind(entity, x, y, mode)) {
            this.place(entity, x, y);
            if (entity.curFsm?.getState() === EntityState.move) entity.changeFSMState(EntityFreeFsm.Instance);
        } else {
            entity.prepareToMove(x, y, speedOf(entity, mode), false, mode);
            entity.changeFSMState(EntityMoveFsm.Instance);
        }
        if (lid.equals(gd.player.uid)) mountAgain();
    }

    /** A teleport, or a step that the server has put back. */
    changePosition({ lid, x, y, moveBack }: In<67104>): void {
        const entity = animalOf(lid);
        if (!entity) {
            log.info(`没获取到Entity ${JSON.stringify({ lid: lid.toString(), x, y })}`);
            return;
        }
        const isPushed = isClose(entity.gridX, entity.gridY, x, y, PUSHED);
        this.place(entity, x, y);
        const isOwn = entity === registry.own;
        const isFlown = isOwn && moveBack !== 1 && !isPushed;
        if (isFlown && entity._entityAI instanceof ArpgFirstPlayerAI) entity._entityAI.flown(entity as Player);
        if (isFlown) journey.goOn();
        if (isOwn) this.goOnLater(entity as Player, moveBack === 1);
        else if (entity instanceof Minion && entity.gameObject.group === OWN_SIDE)
            this.timers.after(RINGS, () => this.showCreature(entity));
        entity.changeFSMState(EntityFreeFsm.Instance);
        gd.player.sendNotif(Notif.entityPlaced);
        if (!isOwn) return;
        if (moveBack === 1) this.stepRefused(entity);
        this.arrived(x, y, moveBack === 1);
    }

    relive({ lid, hp, inner, shield, x, y }: In<67105>): void {
        const entity = animalOf(lid);
        if (!entity) return;
        const { fighterObject } = entity;
        const innerForce = inner.toNumber();
        fighterObject.isDead = false;
        fighterObject.truehp = fighterObject.delayhp = hp.toNumber();
        fighterObject.maxInner = fighterObject.trueInner = fighterObject.delayInner = innerForce;
        fighterObject.shield = shield ?? Long.Zero;
        this.place(entity, x, y);
        entity.changeFSMState(EntityFreeFsm.Instance);
        if (entity._entityAI instanceof ArpgAI) entity._entityAI.relive(entity);
        if (gd.map.config?.cls === KING_CONTEST)
            entity.setNameColor(fighterObject.league === gd.honourbattle.myCamp ? GREY : Html.New165);
        if (entity === registry.own) this.ownPlayerRevived();
    }

    /** Whoever falls again before he has read the advice is asked how to go on. */
    override die(record: In<69006>): void {
        super.die(record);
        if (registry.own?.realUid.equals(record.lid)) this.endAdvice();
    }

    updateMonsterPickState({ lid, canSearchCorpse }: In<67108>): void {
        const entity = animalOf(lid);
        if (!entity) return;
        entity.fighterObject.canSearchCorpse = canSearchCorpse;
        if (entity instanceof Monster) entity.showCaijiEff();
    }

    /** Goes on to where the player was going before a teleport, and looks for the same monster. */
    findPathDelay(x: number, y: number, monsterId: number): void {
        this.findPathTaskID = 0;
        gd.arpgInst.seek(gd.arpgInst.findNPCid, monsterId);
        gd.map.gotoStagePoint(x, y, gd.map.curMapId, true);
    }

    /** The answer to what beginners are told after a revival: on with the task. */
    reliveCallBack(answer: number): void {
        InstanceMoves.advice = null;
        if (late.AlertDialog.isAgreed(answer)) gd.task.gotask(gd.task.ingTaskid ?? gd.task.currentMainTask);
    }

    /** The own player stands somewhere else than it went. `isPutBack`: the server has refused a step. */
    protected arrived(x: number, y: number, isPutBack: boolean): void {
        gd.task.checkChangePos({ x, y, moveBack: isPutBack });
    }

    protected endAdvice(): void {
        InstanceMoves.advice?.preDis();
        InstanceMoves.advice = null;
    }

    private place(entity: AnimalEntity, x: number, y: number): void {
        entity.setPixelPosition(centreX(x), centreY(y));
        entity.setPosition(x, y);
    }

    /** Not at once again; and when the same cell is refused twice, something stands there that only the server sees. */
    private stepRefused(own: AnimalEntity): void {
        own.moveCD = clock.now + RECOVERY;
        if (!(own._entityAI instanceof SteeredAI)) return;
        const { x, y } = own._entityAI.lastMovePoint;
        const isAgain = this.refused.x === x && this.refused.y === y;
        this.refused = { x, y };
        if (!isAgain) return;
        this.refused = NOWHERE;
        const map = gd.map as MapData;
        map.addUnWalk(x, y);
        this.timers.after(AVOIDED, () => map.removeUnWalk(x, y));
    }

    /** To where it was going; but whoever was flown towards somebody goes to him, and stays if he is there. */
    private goOnLater(own: Player, isPutBack: boolean): void {
        const [destination] = own.pathArr ?? [];
        const { autoFightType, findMonsterid, findNPCid } = gd.arpgInst;
        const isFlown = !isPutBack && cm.mapnpc[findNPCid]?.mapid === gd.map.curMapId;
        if (!destination && !isFlown) return;
        own.pathArr = null;
        if (autoFightType === PlayMode.fight) return;
        this.timers.cancel(this.findPathTaskID);
        const { decision } = journey;
        this.findPathTaskID = this.timers.after(GO_ON, () => {
            if (journey.decision !== decision || gd.arpgInst.autoFightType === PlayMode.fight) return;
            if (isFlown) walkToNpc(own);
            else if (destination) this.findPathDelay(...destination, findMonsterid);
        });
    }

    private showCreature(creature: Minion): void {
        const isThere = registry.find(creature.uid) === creature;
        if (isThere && creature._inView && !creature.getHideDisplay()) this.showArrival(creature);
    }

    /** He may stand among those who have felled him: nothing keeps him from fighting on. */
    private advise(): void {
        const callback = new CallBack3(this.reliveCallBack, this);
        const advice: AlertDialog | undefined = late.AlertDialog.showAlertById(REVIVED_ALERT, callback);
        if (advice) advice.bgRect.visible = false;
        InstanceMoves.advice = advice ?? null;
    }

    private ownPlayerRevived(): void {
        const { arpgInst, honourbattle, map, player, skill } = gd;
        const isOutside = !arpgInst.fellInInstance && map.config?.duplicate !== 1;
        if (isOutside && globalNumber(BEGINNER_LEVEL) >= player.level) this.advise();
        skill.clearNextSkill();
        gd.setting.beginAnew();
        arpgInst.hasFallen = false;
        if (player.zuoqiState)
            // he fell off it only for the eye
            this.updateFashion({ lid: player.uid, fashionType: MOUNT, fashionId: gd.zuoqi.zuoqiInfo.titleId });
        const own = Object.values(honourbattle.wzzbrolearr).find(({ rid }) => rid.equals(player.uid));
        if (map.config?.cls === KING_CONTEST && own?.reliveCount === 0 && !this.isLastReviveTold) {
            this.isLastReviveTold = true;
            honourbattle.sendNotif(Notif.lastReviveUsed);
        }
        arpgInst.shiftKey = false;
        Logic.hideReliveDialog();
        arpgInst.sendNotif(Notif.ownInnerForceChanged);
        arpgInst.sendNotif(Notif.ownHpChanged);
    }
}

/** Speeds are pixels per 1/60 s. */
function speedOf(entity: AnimalEntity, mode: number): number {
    const { MWalk_SPEED, Minion_SPEED, RUN_SPEED, Walk_SPEED } = GameDefine;
    if (entity.entityType === MONSTER) return mode === WALK ? MWalk_SPEED : 2 * MWalk_SPEED;
    if (entity instanceof Minion && entity.monsterObject.config.type !== PET) return Minion_SPEED;
    return mode === RUN ? RUN_SPEED : Walk_SPEED;
}

/** Whether an entity is seen too far from where the server has it to walk there. */
function isFarBehind({ x, y }: AnimalEntity, toX: number, toY: number, mode: number): boolean {
    const cells = Math.max(Math.abs(columnAt(x) - toX), Math.abs(rowAt(y) - toY));
    return cells >= STEPS_BEHIND * mode;
}
