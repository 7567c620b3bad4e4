import { gd } from '#core/gd';
import { globalNumber } from '#core/globalValue';
import { emIns } from '#core/late';
import { log } from '#platform/log';
import { registry } from '../../ai/registry';
import { EntityDeadFsm } from '../../entities/fsm/EntityDeadFsm';
import { EntityFreeFsm } from '../../entities/fsm/EntityFreeFsm';
import { NonePlayer } from '../../entities/NonePlayer';
import type { PlayerObject } from '../../entities/objects/PlayerObject';
import { Player } from '../../entities/Player';
import type { ArpgInstanceData } from '../../model/ArpgInstanceData';
import { GameSceneManager } from '../../scene/GameSceneManager';
import { ARPGInstanceBase } from '../ARPGInstanceBase';
import { WHITE } from './sides';

const PLAYER = 6;
const OWNER_TITLE = 17906;

/** The zombie hunt: everybody is a stranger; only the zombies' owner has a title. */
export class ARPGZombieHunterMap extends ARPGInstanceBase {
    constructor() {
        super();
        emIns.PLAYERCLASS = NonePlayer;
    }

    override dispose(): void {
        super.dispose();
        emIns.PLAYERCLASS = Player;
    }

    override addPlayer(object: PlayerObject): Player {
        const known = registry.players()[object.uid];
        if (known && known === registry.own) return this.comeBack(known, object, false);
        this.replace(object);
        const player = this.bringIn<Player>(object, PLAYER);
        log.info(`玩家  【${object.name}】 进入视野`);
        if (object.id.equals(emIns.controlPlayerID)) {
            this.changeControlPlayer(object.id);
            GameSceneManager.Instance.enter();
        }
        player.changeFSMState(object.isDead ? EntityDeadFsm.Instance : EntityFreeFsm.Instance);
        this._entityCount++;
        if (player instanceof NonePlayer && player.uid === this.getOwnerId()) player.honour(globalNumber(OWNER_TITLE));
        player._entityInfo?.setFhLeftIcon();
        player.updateNameColor(WHITE);
        return player;
    }

    /** Whose zombies are hunted; '' while nobody has them. */
    getOwnerId(): string {
        const info = (gd.arpgInst as ArpgInstanceData).zombieHunterInfo as { ownerId?: unknown } | null;
        return String(info?.ownerId ?? '');
    }
}
