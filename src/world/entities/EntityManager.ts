/*
 * Keeps the registry of what stands on the current map and drives it frame by frame.
 * `createEntity` builds an object for the kind asked for, or takes a drop from the pool, and files
 * it by uid in a common dictionary, in one for its kind and in a set that the frame loop walks.
 * `update` moves the entities and then adjusts plates, remains and hurt numbers; `updateLogic`
 * runs their states, takes waiting drops apart and looks at intervals for who is near the screen.
 * Selection is shared state held as a uid, so removal has to undo it while that uid still leads to
 * the entity.
 */
import { CommonUtils } from '#core/CommonUtils';
import type { EntityManagerContract } from '#core/contracts/EntityManagerContract';
import type { Dict } from '#core/Dict';
import type { GameTime } from '#core/GameTime';
import { gd } from '#core/gd';
import { late, provide } from '#core/late';
import { Notif } from '#core/Notif';
import { VekGame } from '#core/VekGame';
import { Long } from '#net/messages/Long';
import { Rectangle } from '#platform/display';
import { ARpgBuffManager } from '../buffs/ARpgBuffManager';
import { SceneEffectManager } from '../effects/SceneEffectManager';
import { centreX, centreY } from '../map/grid';
import { EntityInfo } from '../plates/EntityInfo';
import { HurtNumbers } from '../plates/HurtNumbers';
import { NpcInfo } from '../plates/NpcInfo';
import { GameSceneManager } from '../scene/GameSceneManager';
import { AnimalEntity } from './AnimalEntity';
import { DropEntity } from './DropEntity';
import type { Entity } from './Entity';
import { EntityDisposeUtil } from './EntityDisposeUtil';
import { EntityDeadFsm } from './fsm/EntityDeadFsm';
import { EntityFreeFsm } from './fsm/EntityFreeFsm';
import { Minion } from './Minion';
import { Monster } from './Monster';
import { Npc } from './Npc';
import type { DropObject } from './objects/DropObject';
import type { GameObject } from './objects/GameObject';
import type { HeroObject } from './objects/HeroObject';
import { MonsterObject } from './objects/MonsterObject';
import type { NpcObject } from './objects/NpcObject';
import type { PlayerObject } from './objects/PlayerObject';
import { Player } from './Player';
import { remains } from './remains';

const [DROP, MONSTER, NPC, PLAYER, MINION] = [3, 4, 5, 6, 7];
/** How far beyond the screen figures are ready, in pixels: what is tall stands below its lower edge. */
const BEYOND = { side: 120, above: 60, below: 200 };
/** A map of groups, on which nobody strikes his own; and one on which plates stay open. */
const [GROUP_MAP, GROUP_MODE, FRIENDLY] = [250001, 1, 10];
const OPEN_PLATES = 4401;

/**
 * Everything that stands on the map, by uid (the text of its id): `emIns`. `init` puts it into the frame: first all
 * entities move, then the scene looks for them.
 */
export class EntityManager implements EntityManagerContract {
    firstPlayer: Player | undefined;
    mouseRole: Entity | null = null;
    lastSelect: string | null = null;
    /**
     * `Entity.isOwn` compares against this id. It may name a player who has not been created yet,
     * and it stays when `destoryEntity` clears `firstPlayer`.
     */
    controlPlayerID: Long | undefined;
    /** Events on the ground: uid -> the effect, or the row of the picture, that shows it. */
    readonly eventDic: Dict<string | number> = {};
    readonly eventSpriteDic: Dict<number> = {};
    enabled = true;
    readonly guideNpcID = Long.createLongFromNumber(199999999999);
    /** Ms between two looks at who is on the screen. */
    ConPassedTime = 50;
    /**
     * `make` builds players from this class, so it has to be set before they are created;
     * `destoryAllEntity` puts `Player` back.
     */
    PLAYERCLASS: new (id: Long, kind: number) => Player = Player;
    readonly dropPools = DropEntity.pool;
    readonly effectManager = SceneEffectManager.Instance;
    readonly buffManager = ARpgBuffManager.Instance;
    readonly entityDisposeUtil = EntityDisposeUtil.Instance;
    /**
     * An entity is in here, in `all` and in the dictionary of its kind; `createEntity` and
     * `destoryEntity` have to keep the three in step.
     */
    private readonly _entityDic: Dict<Entity> = {};
    private readonly _npcDic: Dict<Npc> = {};
    private readonly _monsterDic: Dict<Monster> = {};
    private readonly _playerDic: Dict<Player> = {};
    private readonly _dropDic: Dict<DropEntity> = {};
    private readonly _minionDic: Dict<Minion> = {};
    /** The same as `_entityDic`, quicker to go through. */
    private readonly all = new Set<Entity>();
    private readonly _screenRect = new Rectangle();
    /**
     * Negative infinity makes the time passed infinite, so the next `look` does not wait for the
     * interval.
     */
    private _timePassd = Number.NEGATIVE_INFINITY;
    private static own: EntityManager | undefined;

    /** Makes the registry, once, and lets every frame run it. */
    static init(): EntityManager {
        if (!EntityManager.own) {
            const made = new EntityManager();
            EntityManager.own = made;
            VekGame.Instance.addUpdate(made);
            // Wrapped in an object of its own because the frame hands over a `GameTime`, while
            // `updateLogic` here takes only the game time as a number.
            VekGame.Instance.addUpdateLogic({
                enabled: true,
                updateLogic: time => made.updateLogic(time.totalGameTime),
            });
        }
        provide({ emIns: EntityManager.own });
        return EntityManager.own;
    }

    /** Kinds: 3 drop, 4 monster, 5 NPC, 6 player, 7 creature; any other makes nothing. */
    createEntity(kind: number, id: Long, record: GameObject): Entity | undefined {
        const uid = id.toString();
        const entity = this.make(kind, id, uid, record);
        if (!entity) return undefined;
        // The uid has to be free: a second entity under it would replace the first in the
        // dictionaries, while the first stayed in `all` and went on being updated.
        this._entityDic[uid] = entity;
        this.all.add(entity);
        return entity;
    }

    createEntityInfo(entity: Entity): EntityInfo {
        return entity.entityType === NPC ? new NpcInfo(entity.uid) : new EntityInfo(entity.uid);
    }

    getEntity(uid: string): Entity | undefined {
        return this._entityDic[uid];
    }

    getAllNpc(): Dict<Npc> {
        return this._npcDic;
    }

    getAllMonster(): Dict<Monster> {
        return this._monsterDic;
    }

    getAllDrop(): Dict<DropEntity> {
        return this._dropDic;
    }

    getAllEntity(): Dict<Entity> {
        return this._entityDic;
    }

    getAllMinion(): Dict<Minion> {
        return this._minionDic;
    }

    getAllPlayer(): Dict<Player> {
        return this._playerDic;
    }

    /** Makes an entity the own player's target; without one there is none. */
    selectEntity(uid: string | null = null): void {
        // A refusal leaves the former selection untouched. Clearing (null) skips the check, so it
        // cannot be refused.
        if (uid && this.mayNotSelect(uid)) return;
        if (this.firstPlayer) this.firstPlayer._entityTargetId = uid;
        const found = uid ? this._entityDic[uid] : undefined;
        // An unknown uid, or one that is no `AnimalEntity`, is still remembered as the target, but
        // gets no selection effect and sends `targetCleared`.
        const entity = found instanceof AnimalEntity ? found : undefined;
        const isNew = uid !== this.lastSelect;
        // `unselect` finds the former target through `lastSelect`, so it has to run before the new
        // uid is written there.
        if (isNew) this.unselect();
        this.lastSelect = uid;
        // Selecting the same one again repeats this only while it lives; a newly selected one gets
        // it even when dead.
        if (entity && (isNew || !entity.fighterObject.isDead)) entity.noCore(false);
        if (isNew) {
            if (entity) SceneEffectManager.Instance.addEntitySelect(entity);
            if (entity && (entity.entityType === MONSTER || entity.entityType === PLAYER))
                gd.arpgInst.sendNotif(Notif.targetSelected, entity);
            else gd.arpgInst.sendNotif(Notif.targetCleared);
        }
        gd.arpgInst.findCaiJiid = entity && CommonUtils.checkIsCJ(entity) ? entity.realUid.toNumber() : 0;
    }

    /**
     * The id is kept even if that player is not on the map; `firstPlayer` then stays what it was.
     */
    changeControlPlayer(id: Long): void {
        this.controlPlayerID = id;
        const player = this._playerDic[id.toString()];
        if (!player) return;
        this.firstPlayer = player;
        player.setPosition(player.gridX, player.gridY); // what the cell is for the own player
    }

    /** For every frame: everybody moves, and is seen to move. */
    update(time: GameTime): void {
        // A `Set` may change while it is walked: an entity removed by another's update is not
        // visited any more, and one added is still visited in this pass.
        for (const entity of this.all) entity.update(time);
        this.partPlates(time);
        remains.update(time);
        HurtNumbers.Instance.update();
    }

    updateLogic(time: number): void {
        for (const entity of this.all) entity.updateLogic(time);
        // The number taken apart depends on how many wait: with 250 waiting and none added, 88 go
        // first, then 58, 58, 18, 18 and the last 10.
        this.entityDisposeUtil.update(time);
        this.look(time);
    }

    /** Makes an entity anew out of a record: it stands where that says. */
    resetPlayer(entity: Player, record: PlayerObject): Player {
        this.buffManager.forget(entity);
        // The record comes first because the setters of `x` and `y` write into it; placed earlier,
        // the position would land in the old record.
        entity.createComponents(record);
        entity.setPixelPosition(centreX(record.bornX), centreY(record.bornY));
        entity.setPosition(record.bornX, record.bornY);
        entity.setBlood(record.truehp, record.maxHp, true, false);
        entity.setshield(record.shield, record.maxShield, true);
        entity.setInner(record.trueInner, record.maxInner, false, record.trueHushen);
        // Forced, since the state the player is in, such as death, could otherwise refuse the
        // change and keep him there.
        entity.changeFSMState(record.isDead ? EntityDeadFsm.Instance : EntityFreeFsm.Instance, 0, true);
        return entity;
    }

    destoryEntity(uid: string): boolean {
        const entity = this._entityDic[uid];
        if (!entity) return false;
        // While the entity is still registered: `unselect` looks it up by uid to take the
        // selection effect off it.
        if (this.lastSelect === uid) this.selectEntity();
        if (this.mouseRole === entity) this.mouseRole = null;
        // The dialog is closed through the AI of the own player, so this has to come before
        // `dispose` and before `firstPlayer` is cleared, in case the player himself is removed.
        if (gd.arpgInst.mDialogNPC === entity) this.firstPlayer?._entityAI?.closeNPCDialog?.(true);
        if (entity instanceof DropEntity) {
            // Before hiding, because it reads from the icon or its effect where the flight starts
            // and which picture flies; `hideNameAndEff` clears that effect.
            entity.checkAttractToBag();
            entity.hideNameAndEff();
            // The drop returns to the pool only in its `dispose`, so while it waits here it cannot
            // be handed out again.
            this.entityDisposeUtil.addTask(entity);
        } else entity.dispose();
        for (const dic of [this._npcDic, this._monsterDic, this._playerDic, this._dropDic, this._minionDic])
            delete dic[uid];
        if (this.firstPlayer === entity) this.firstPlayer = undefined;
        delete this._entityDic[uid];
        this.all.delete(entity);
        return true;
    }

    /** The map is left. */
    destoryAllEntity(): void {
        // `Object.keys` gives a list of its own, so deleting entries on the way skips none.
        for (const uid of Object.keys(this._entityDic)) this.destoryEntity(uid);
        // The loop above only queues the drops; this takes them apart now, without the quota per
        // frame.
        this.entityDisposeUtil.disposeAll();
        remains.clear();
        HurtNumbers.Instance.clear();
        this.buffManager.clear();
        this.PLAYERCLASS = Player;
        // Emptied in place, so whoever holds one of these dictionaries goes on seeing the current
        // one.
        for (const events of [this.eventDic, this.eventSpriteDic])
            for (const uid of Object.keys(events)) delete events[uid];
    }

    enterToMapLayer(entity: Entity, layer: number): void {
        entity.layer = late.GameSceneManager.Instance.getLayer(layer) ?? null;
        this._timePassd = Number.NEGATIVE_INFINITY; // it may be on the screen at once
    }

    private make(kind: number, id: Long, uid: string, record: GameObject): Entity | undefined {
        switch (kind) {
            case PLAYER: {
                const player = new this.PLAYERCLASS(id, PLAYER);
                // Filed before its record is set and `checkHide` runs, unlike the other kinds, so
                // `getAllPlayer` already contains it during those calls.
                this._playerDic[uid] = player;
                player.createComponents(record as PlayerObject);
                player.checkHide();
                return player;
            }
            case MONSTER: {
                const monster = new Monster(id, MONSTER);
                monster.createComponents(record as MonsterObject);
                monster.checkHide();
                this._monsterDic[uid] = monster;
                return monster;
            }
            case NPC: {
                const npc = new Npc(id, NPC);
                npc.createComponents(record as NpcObject);
                npc.checkHide();
                this._npcDic[uid] = npc;
                return npc;
            }
            case MINION: {
                const minion = new Minion(id, MINION);
                minion.createComponents(record as HeroObject);
                minion.checkHide();
                this._minionDic[uid] = minion;
                return minion;
            }
            case DROP: {
                const drop = this.dropPools.pop();
                // A pooled drop still carries the id, the winner and the landed state of its last
                // use; `reset` has to clear them before it gets its new record.
                drop.reset(id);
                drop.createComponents(record as DropObject);
                drop.checkHide();
                this._dropDic[uid] = drop;
                return drop;
            }
            default:
                return undefined;
        }
    }

    /** Finds out who has come onto the screen, and who has left it. */
    private look(time: number): void {
        if (time - this._timePassd < this.ConPassedTime) return;
        const { enabled, view } = GameSceneManager.Instance;
        // Returns before the time is noted, so the first call after the scene is enabled looks at
        // once.
        if (!enabled) return;
        this._timePassd = time;
        const { side, above, below } = BEYOND;
        const { _screenRect: screen } = this;
        // A view of 800 by 600 at (1000, 500) gives a rectangle at (880, 440), 1040 wide and 860
        // high, which ends at x 1920 and y 1300.
        screen.x = view.x - side;
        screen.y = view.y - above;
        screen.width = view.width + 2 * side;
        screen.height = view.height + above + below;
        for (const entity of this.all) {
            // Tests the feet, a single point, not the outline of the figure; hence the margins.
            const isSeen = screen.contains(entity.x, entity.y);
            if (isSeen === entity._inView) entity.measure();
            else if (isSeen) entity.addToView();
            else entity.removeFromView();
        }
    }

    /** In a fight the target's plate stands over the player's own. */
    private partPlates({ elapsed }: GameTime): void {
        const target = this.lastSelect ? this._entityDic[this.lastSelect] : undefined;
        const own = this.firstPlayer;
        // When the player has selected himself there is no second plate to part from his own.
        if (own && target !== own && target instanceof AnimalEntity)
            target._entityInfo?.makeWay(own._entityInfo, elapsed);
    }

    private unselect(): void {
        // Does not change `lastSelect`; the caller writes the new value afterwards.
        const before = this.lastSelect ? this._entityDic[this.lastSelect] : undefined;
        if (!(before instanceof AnimalEntity)) return;
        before._entityInfo?.makeWay(null, Number.POSITIVE_INFINITY);
        const { selectEffect } = SceneEffectManager.Instance;
        // Taken off its entity before it dies, in the same order as `EffectSlot.clear`.
        if (selectEffect) before.removeEffect(selectEffect);
        selectEffect?.die();
        if (gd.map.curMapId !== OPEN_PLATES) before.noCore(true);
    }

    /** The own cart, and on one map the own group. */
    private mayNotSelect(uid: string): boolean {
        if (gd.yabiao.lid.toString() === uid) return true;
        // Apart from the own cart, the limits hold only when both the map and the fight mode
        // match; otherwise everything may be selected.
        if (gd.map.curMapId !== GROUP_MAP || gd.arpgInst.fightModel !== GROUP_MODE) return false;
        // Undefined when the uid is no monster's; then only group membership decides.
        const record = this._monsterDic[uid]?.monsterObject;
        return gd.group.isTeamMenber(uid) || (record instanceof MonsterObject && record.config.type === FRIENDLY);
    }
}
