import { cm } from '#core/cm';
import type { MapControllerContract } from '#core/contracts/MapControllerContract';
import { gd } from '#core/gd';
import { IDProvider } from '#core/IDProvider';
import { emIns, late, provide } from '#core/late';
import { Notif } from '#core/Notif';
import { MapClass } from '#core/registries/MapClass';
import { PlayMode } from '#core/registries/PlayMode';
import { VekGame } from '#core/VekGame';
import { GroupModel } from '#net/messages/groups/GroupModel';
import { AI, AIManager } from '../ai/AIManager';
import { isAlive } from '../ai/enemies';
import { GuajiAINew } from '../ai/GuajiAINew';
import { walkToNpc } from '../ai/npcs';
import { registry } from '../ai/registry';
import { SceneEffectManager } from '../effects/SceneEffectManager';
import type { Entity } from '../entities/Entity';
import { EntityManager } from '../entities/EntityManager';
import { EntityFreeFsm } from '../entities/fsm/EntityFreeFsm';
import { GameObjectCreator } from '../entities/GameObjectCreator';
import type { PlayerObject } from '../entities/objects/PlayerObject';
import type { Player } from '../entities/Player';
import { GameDefine } from '../map/GameDefine';
import { GameSceneManager } from '../scene/GameSceneManager';
import { SceneLayer } from '../scene/SceneLayer';
import { SkillManager } from '../skills/SkillManager';
import { InstanceInput } from './InstanceInput';
import { fetchByPet } from './petPickUp';

const SAFE_CELL = 261;
const MUSIC = 3;
/** The registry looks less often at who is on the screen of the crowded town. */
const TOWN = { map: 10010, interval: 200 };
const USUAL_INTERVAL = 50;
/** On the first days of a server, players of some maps are teamed up. */
const TEAM_DAYS = 2;
const TEAM_DELAY = 1000;
const PET_INTERVAL = 1000;

/** Classes of maps that colour and hide players by their own rules. */
const OWN_RULES = [
    MapClass.borderBattle,
    MapClass.honourBattle,
    MapClass.kingContest,
    MapClass.canyon,
    MapClass.league,
];
const MONSTERS = 2;

/**
 * The controller of the current map, made and started by the scene manager. The server's messages come to it by way of
 * the Controls; the player's hands, and what the figure does by itself, are its business, too. `dispose` gives back all
 * that `init` took.
 */
export class ARPGInstanceBase extends InstanceInput implements MapControllerContract {
    private petTimer = 0;

    override init(): void {
        const { arpgInst, inst, map, player } = gd;
        map.prepareToEnterMap(map.curMapId); // the first map brings the scene and the registry along
        EntityManager.init();
        provide({ freePlayer });
        super.init();
        map.lastTouchedPoint = null;
        GameSceneManager.Instance.enter();
        VekGame.Instance.addUpdate(SkillManager.Instance);
        VekGame.Instance.addUpdateLogic(AIManager.instance);
        this.initSafeZone();
        this.initstageEffect();
        this.checkPetAttractTime();
        inst.isShield = false;
        arpgInst.sendNotif(Notif.mapControllerStarted);
        arpgInst.addObserver(this);
        player.addObserver(this);
        late.AudioManager.playNormal(MUSIC, map.curMapId);
        emIns.ConPassedTime = map.curMapId === TOWN.map ? TOWN.interval : USUAL_INTERVAL;
        this.joinTeam();
    }

    override dispose(): void {
        super.dispose();
        gd.arpgInst.removeObserver(this);
        SkillManager.Instance.clear();
        AIManager.instance.clear();
    }

    /** A setting of the player may change how everybody is drawn. */
    override update(id: number, data?: unknown): void {
        if (id !== Notif.settingChanged || typeof data !== 'number') return;
        for (const entity of Object.values(emIns.getAllEntity()) as Entity[]) entity.checkSystemSet(data);
    }

    initSafeZone(): void {
        if (gd.map.config?.safeShow === 1) return;
        const { MAP_GRID_WIDTH, MAP_GRID_HEIGHT } = GameDefine;
        for (const [x, y] of gd.map.safeArea) {
            const [left, top] = [x * MAP_GRID_WIDTH, y * MAP_GRID_HEIGHT];
            SceneEffectManager.Instance.addEffect(SAFE_CELL, null, left, top, SceneLayer.effectsBelow);
        }
    }

    override addPlayer(object: PlayerObject): Player {
        const player = super.addPlayer(object);
        if (player === registry.own) {
            gd.arpgInst.hasFallen = player.fighterObject.isDead; // he may have been revived while the line was cut
            this.arrived(player.gridX, player.gridY, false);
            gd.arpgInst.sendNotif(Notif.ownHpChanged); // the line may have been cut for a while
            walkToNpc(player);
            if (!gd.map.config?.safe) this.endAdvice(); // he has gone back to the fight
        }
        return player;
    }

    /** Gives the own player the AI of a mode of play. */
    setsetAutoFight(mode: number = PlayMode.byHand): void {
        const { own } = registry;
        if (!own) return;
        own._entityAI?.stop();
        const id = aiOfMode(mode);
        if (id !== undefined) own._entityAI = AIManager.instance.getAI(id);
        const ai = own._entityAI;
        if (ai instanceof GuajiAINew) ai.guajipoint = gd.setting.guajitype ? null : { x: own.gridX, y: own.gridY };
        ai?.start();
    }

    updateFightMode(): void {
        if (OWN_RULES.includes(gd.map.config?.cls ?? 0)) return;
        for (const player of Object.values(registry.players())) player.checkHide();
    }

    /** The pet fetches drops as long as its time lasts. */
    checkPetAttractTime(): void {
        this.timers.cancel(this.petTimer);
        this.petTimer = gd.player.autoPet() ? this.timers.every(PET_INTERVAL, () => this.checkPetAttract()) : 0;
    }

    checkPetAttract(): void {
        if (gd.player.autoPet()) fetchByPet();
        else this.checkPetAttractTime();
    }

    /** Puts a monster there that the server knows nothing of. */
    testMonster(x: number, y: number, monsterId: number): void {
        const config = cm.getMonsterConfig(monsterId);
        if (!config) return;
        const object = GameObjectCreator.monsterPool.pop();
        const id = IDProvider.getEntityInsID();
        const hp = gd.boss.getmonsterHp(monsterId) ?? 0;
        Object.assign(object, { id, uid: id.toString(), type: 4, group: MONSTERS, config, monsterid: monsterId });
        Object.assign(object, { name: config.name, truehp: hp, delayhp: hp, maxHp: hp, bornX: x, bornY: y });
        const monster = this.addMonster(object);
        monster.idleInterval = 1000;
        monster._entityAI?.start(monster);
    }

    /** On some maps, in a server's first days, players find each other. */
    private joinTeam(): void {
        const { map, serv, group } = gd;
        if (map.config?.team !== 1 || serv.openDay > TEAM_DAYS) return;
        const ask = (): void => {
            this.teamCreate = true;
            GroupModel.ins().send12();
        };
        const { myTeam } = group;
        if (!myTeam || myTeam.groupId.isZero()) return ask();
        GroupModel.ins().send6(myTeam.groupId);
        this.timers.after(TEAM_DELAY, ask);
    }
}

function aiOfMode(mode: number): number | undefined {
    switch (mode) {
        case PlayMode.fight:
            return AI.autoFight;
        case PlayMode.goes:
            return AI.goes;
        case PlayMode.byHand:
            return gd.autopatrol.guajiState ? AI.patrol : AI.manual;
        case PlayMode.escort:
            return AI.escort;
        case PlayMode.suspended:
            return AI.others;
        default:
            return undefined;
    }
}

/** The own player stops what it does. */
function freePlayer(): void {
    const { own } = registry;
    if (own && isAlive(own)) own.changeFSMState(EntityFreeFsm.Instance);
}
