import { gd } from '#core/gd';
import type { PlayerObject } from '../../entities/objects/PlayerObject';
import type { Player } from '../../entities/Player';
import { ARPGInstanceBase } from '../ARPGInstanceBase';
import { showSide } from './sides';

/** The melee of the camps. */
export class ARPGZhenYingLuanDouMap extends ARPGInstanceBase {
    override addPlayer(object: PlayerObject): Player {
        const player = super.addPlayer(object);
        showSide(player, player.isOwn || object.zhenyingId === gd.zhenYingLuanDou.myCamp);
        return player;
    }
}
