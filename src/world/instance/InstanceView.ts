import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import type { In, Long, MonsterBean } from '#core/contracts/messages';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { tombNpc } from '#core/globalValue';
import { emIns, late } from '#core/late';
import { Notif } from '#core/Notif';
import { js_gameVars } from '#core/settings';
import type { Row } from '#core/tables/Row';
import { AI, AIManager } from '../ai/AIManager';
import { isClose } from '../ai/ranges';
import { registry } from '../ai/registry';
import { LOOP } from '../avatar/actions';
import { SceneEffectManager } from '../effects/SceneEffectManager';
import type { AnimalEntity } from '../entities/AnimalEntity';
import { EventSprite } from '../entities/EventSprite';
import { EntityDeadFsm } from '../entities/fsm/EntityDeadFsm';
import { EntityFreeFsm } from '../entities/fsm/EntityFreeFsm';
import { GameObjectCreator } from '../entities/GameObjectCreator';
import type { Minion } from '../entities/Minion';
import type { Monster } from '../entities/Monster';
import type { Npc } from '../entities/Npc';
import type { DropObject } from '../entities/objects/DropObject';
import type { FighterObject } from '../entities/objects/FighterObject';
import type { HeroObject } from '../entities/objects/HeroObject';
import type { MonsterObject } from '../entities/objects/MonsterObject';
import type { NpcObject } from '../entities/objects/NpcObject';
import type { PlayerObject } from '../entities/objects/PlayerObject';
import type { Player } from '../entities/Player';
import { centreX, centreY, columnAt, rowAt } from '../map/grid';
import { playSound } from '../scene/above';
import { GameSceneManager } from '../scene/GameSceneManager';
import { SceneLayer } from '../scene/SceneLayer';
import { InstanceBase } from './InstanceBase';
import { Timers } from './Timers';

const [MONSTER, NPC, PLAYER] = [4, 5, 6];
/** Rings around whoever arrives. */
const ARRIVAL = { effect: 451, sound: 10 };
const MonsterType = { boss: 4, cart: 6, pet: 15 } as const;
/** Creatures that are never shown: the second one only without a model. */
const [HIDDEN, BODILESS] = [161017, 161018];
const GREY = 0xd9d9d9;
/** Whoever is farther from his cell than a step was flown there. */
const STEP = 2;
const TITLE_HEIGHT = 6;

type Statue = NonNullable<In<67106>[number]>;

/** Brings in, and takes away, whatever the server puts into the player's view. */
export abstract class InstanceView extends InstanceBase {
    _autofightAI: number = AI.autoFight;
    _otherAI: number = AI.others;
    /** The map's automatic mode. */
    autoType = 0;
    teamCreate = false;
    /** Tells once when too many people are there. */
    autoHide = false;
    _entityCount = 0;
    /** The title of an event on the ground. */
    eventSprite: EventSprite | null = null;
    private titledEvent = '';
    /** Tomb -> when its boss returns. */
    readonly tombDic: Dict<number> = {};
    protected readonly timers = new Timers();

    override dispose(): void {
        super.dispose();
        this.timers.clear();
        this.eventSprite?.die();
        this.eventSprite = null;
    }

    updateView(record: In<67102>): void {
        const creator = GameObjectCreator;
        for (const id of record.exitIdList) this.exitView(id);
        for (const bean of record.addItems) if (bean) this.addDrop(creator.createDrop(bean));
        for (const bean of record.addNpcs) if (bean) this.addNpc(creator.createNpcByBean(bean), bean.x, bean.y);
        for (const bean of record.addPlayers) if (bean) this.addPlayer(creator.createRoleByBean(bean));
        for (const bean of record.addheros) if (bean) this.addCreature(creator.createHuanShouByBean(bean));
        for (const bean of record.addMonsters) if (bean) this.monsterCame(bean);
        for (const bean of record.addPets) if (bean) this.addCreature(creator.createPetByBean(bean));
        for (const event of record.addEvents) if (event) this.addEvent(event);
        for (const buff of record.addBuffers) if (buff) this.addScenceBuff(buff);
    }

    /** What has left the view; things that end the effect of a cell are told the same way. */
    exitView(id: Long): void {
        const uid = id.toString();
        const effects = SceneEffectManager.Instance;
        delete this.tombDic[uid];
        if (emIns.destoryEntity(uid) || effects.removeBuffEffect(id)) return;
        const effect = emIns.eventDic[uid];
        if (effect !== undefined) effects.getEffect(Number(effect))?.die();
        if (uid === this.titledEvent) this.eventSprite?.die();
        delete emIns.eventDic[uid];
        delete emIns.eventSpriteDic[uid];
    }

    addDrop(object: DropObject): void {
        const drop = registry.create(object);
        if (!drop) return;
        emIns.enterToMapLayer(drop, SceneLayer.drops);
        drop.setPixelPosition(centreX(object.gridX), centreY(object.gridY));
    }

    addNpc(object: NpcObject, x: number, y: number): Npc {
        this.replace(object);
        Object.assign(object, { bornX: x, bornY: y });
        return this.bringIn<Npc>(object, NPC);
    }

    addPlayer(object: PlayerObject): Player {
        const known = registry.players()[object.uid];
        if (known && known === registry.own) return this.comeBack(known, object);
        this.replace(object);
        const player = this.bringIn<Player>(object, PLAYER);
        if (object.id.equals(emIns.controlPlayerID)) {
            this.changeControlPlayer(object.id);
            GameSceneManager.Instance.enter();
        }
        player.changeFSMState(object.isDead ? EntityDeadFsm.Instance : EntityFreeFsm.Instance);
        this.count();
        this.checkFirstTask(object);
        player.setFaQiEffect(object.shenBingVipLevel);
        return player;
    }

    addMonster(object: MonsterObject): Monster {
        this.replace(object);
        const monster = this.bringIn<Monster>(object, MONSTER);
        const { type } = object.config;
        if (type === MonsterType.boss && emIns.lastSelect === '') emIns.selectEntity(object.uid);
        else if (type === MonsterType.cart && object.id.equals(gd.yabiao.lid)) {
            if (gd.yabiao.isAuto) gd.yabiao.autoEms();
            gd.arpgInst.sendNotif(Notif.ownCartInView);
        }
        monster.changeFSMState(object.isDead ? EntityDeadFsm.Instance : EntityFreeFsm.Instance);
        const { unionInfo } = gd.union;
        if (!object.createUnion.isZero() && object.createUnion.equals(unionInfo?.unionId))
            gd.union.updateUnionYaBiao(object);
        this._entityCount++;
        return monster;
    }

    addMinion(object: HeroObject): Minion | undefined {
        this.replace(object);
        const { id, color } = object.config;
        if (id === HIDDEN || (id === BODILESS && !object.model)) return undefined;
        object.nameColor = Number(color) || GREY;
        const minion = this.bringIn<Minion>(object, object.type);
        minion.changeFSMState(EntityFreeFsm.Instance);
        this._entityCount++;
        return minion;
    }

    /** Builds a monster out of the server's record; one that the tables don't know is left out. */
    checkMonster(beans: readonly MonsterBean[]): void {
        for (const bean of beans) {
            const object = GameObjectCreator.createMonsterByBean(bean);
            if (object) this.addMonster(object);
        }
    }

    addEvent({ eventId, lid, x, y }: NonNullable<In<67102>['addEvents'][number]>): void {
        const event = cm.event[cm.sysevents[eventId]?.eventids ?? 0];
        if (!event) return;
        gd.map.addGate(x, y);
        const uid = lid.toString();
        if (event.effectid) {
            const { Instance } = SceneEffectManager;
            const effect = Instance.addEffect(event.effectid, null, centreX(x), centreY(y), SceneLayer.effectsBelow);
            if (effect) emIns.eventDic[uid] = effect.id;
        }
        if (event.image) this.showEventTitle(event, uid, x, y);
    }

    addScenceBuff({ lid, bufferId, x, y }: In<67109>): void {
        SceneEffectManager.Instance.addBuffEffect(lid, bufferId, x, y, SceneLayer.roles, LOOP);
    }

    /** Statues of the best; each stands on one map only. */
    updateDiaoXiangNpc(statues: In<67106> | null): void {
        for (const statue of statues ?? []) {
            if (!statue || !standsHere(statue.nid)) continue;
            const known = registry.npcs()[statue.lid.toString()];
            if (known) known.updateUnionName(ownerOf(statue));
            else this.addDiaoXiangNpc(statue);
        }
    }

    addDiaoXiangNpc(statue: Statue): void {
        const { lid, nid } = statue;
        const place = cm.mapnpc2[nid] ?? placeOf(nid);
        if (!place) return;
        const { npcid: mapNpcId, x, y } = place;
        const object = GameObjectCreator.createNpcByBean({
            lid,
            nid,
            mapNpcId,
            x,
            y,
            dir: 0,
            npcName: '',
            unionName: ownerOf(statue),
        });
        this.addNpc(object, x, y);
    }

    /** The tomb of a boss, until it returns. */
    createNpc({ mid, lid, x, y, nextReliveTime }: In<67107>): void {
        const monster = cm.getMonsterConfig(mid);
        if (!monster) return;
        const object = GameObjectCreator.createNpc(cm.npc[tombNpc()], lid);
        Object.assign(object, { name: monster.name, gridX: x, gridY: y });
        this.tombDic[this.addNpc(object, x, y).uid] = nextReliveTime;
    }

    /** The player controls the figure with this id from now on; it goes on in the mode that was on. */
    changeControlPlayer(id: Long): void {
        emIns.changeControlPlayer(id);
        this.setsetAutoFight(gd.arpgInst.autoFightType);
    }

    abstract setsetAutoFight(mode?: number): void;

    /** Rings and sound around somebody who has just arrived. */
    protected showArrival(entity: AnimalEntity, isHeard = true): void {
        SceneEffectManager.Instance.addEntityEffect(entity, ARRIVAL.effect, 0, 0, 1, 1);
        if (isHeard) playSound(ARRIVAL.sound);
    }

    /** The own player comes onto a map on which it already stands. */
    protected comeBack(own: Player, object: PlayerObject, isHeard = true): Player {
        const { bornX, bornY, zuoqiModel } = object;
        own.setPosition(bornX, bornY);
        if (!isClose(columnAt(own.x), rowAt(own.y), bornX, bornY, STEP)) {
            own.setPixelPosition(centreX(bornX), centreY(bornY));
            own.changeFSMState(EntityFreeFsm.Instance);
        }
        GameSceneManager.Instance.enter();
        this.showArrival(own, isHeard);
        const { playerObject } = own;
        if (zuoqiModel && !playerObject.zuoqiModel) playerObject.zuoqiModel = zuoqiModel;
        this.judge(own, object);
        this.checkCrowd();
        this.checkFirstTask(playerObject);
        return own;
    }

    /** The own name may have another colour by now. */
    private judge(own: Player, { punishmentNum, criminal }: PlayerObject): void {
        const { playerObject } = own;
        if (playerObject.punishmentNum === punishmentNum && playerObject.criminal === criminal) return;
        Object.assign(playerObject, { punishmentNum, criminal });
        own.updateNameColor();
    }

    /** Whoever was there under the same id goes. */
    protected replace({ id, uid, name }: FighterObject): void {
        if (!registry.find(uid)) return;
        if (js_gameVars.debug) late.AlertDialog.showAlert(`!!!!重复进入视野   【${name}】`);
        this.exitView(id);
    }

    /** Makes the entity, on its cell among the others. */
    protected bringIn<T extends AnimalEntity>(object: FighterObject, _kind: number): T {
        const entity = registry.create(object) as T | undefined;
        if (!entity) throw new Error(`Nothing of kind ${object.type} can stand on a map`);
        const { bornX, bornY } = object;
        emIns.enterToMapLayer(entity, SceneLayer.roles);
        entity.setPixelPosition(centreX(bornX), centreY(bornY));
        entity.setPosition(bornX, bornY);
        entity._entityAI = AIManager.instance.getAI(this._otherAI);
        return entity;
    }

    protected count(): void {
        this._entityCount++;
        this.checkCrowd();
    }

    protected checkFirstTask({ id }: PlayerObject): void {
        const { task } = gd;
        if (!id.equals(emIns.controlPlayerID) || !task.firstautoGoTask || task.ingTaskid) return;
        task.goOnSoon();
        task.firstautoGoTask = false;
    }

    private checkCrowd(): void {
        if (!this.autoHide || this._entityCount < Capability.MaxPeople) return;
        this.autoHide = false;
        gd.inst.sendNotif(Notif.crowdLimitReached);
    }

    private addCreature(object: HeroObject | null): void {
        if (object) this.addMinion(object);
    }

    /** Monsters that are pets are shown as creatures. */
    private monsterCame(bean: MonsterBean): void {
        const { map, arpgInst } = gd;
        if (bean.mid === map.mzBossId) {
            map.mzBossLid = bean.lid;
            arpgInst.sendNotif(Notif.hoardBossInView, bean.ownerName);
        }
        if (cm.getMonsterConfig(bean.mid)?.type === MonsterType.pet)
            this.addCreature(GameObjectCreator.createPetByBean(bean));
        else this.checkMonster([bean]);
    }

    private showEventTitle({ id, image, position }: Row<'event'>, uid: string, x: number, y: number): void {
        this.eventSprite ??= new EventSprite();
        const [dx = 0, dy = 0] = position.split('#').map(Number);
        this.eventSprite.setTitle(image, x * 48 + dx, (y - TITLE_HEIGHT) * 32 + dy);
        emIns.eventSpriteDic[uid] = id;
        this.titledEvent = uid;
        GameSceneManager.Instance.effectBelowLayer.addChild(this.eventSprite);
    }
}

/** Whom a statue shows, below his guild. */
const ownerOf = ({ unionName, roleName }: Statue): string => (unionName ? `${unionName}\n${roleName}` : roleName);

/** Where an NPC stands, wherever that is. */
const placeOf = (npcId: number): Row<'mapnpc'> | undefined =>
    Object.values(cm.mapnpc).find(({ npcid, mapid }) => npcid === npcId && mapid === gd.map.curMapId);

const standsHere = (npcId: number): boolean =>
    Object.values(cm.mapnpc2).some(({ npcid, mapid }) => npcid === npcId && mapid === gd.map.curMapId) ||
    placeOf(npcId) !== undefined;
