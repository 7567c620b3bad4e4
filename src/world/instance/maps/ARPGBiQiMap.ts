import { gd } from '#core/gd';
import type { PlayerObject } from '../../entities/objects/PlayerObject';
import type { Player } from '../../entities/Player';
import { ARPGInstanceBase } from '../ARPGInstanceBase';
import { showSide } from './sides';

/** The border battlefield of two sides. */
export class ARPGBiQiMap extends ARPGInstanceBase {
    override addPlayer(object: PlayerObject): Player {
        const player = super.addPlayer(object);
        showSide(player, object.league === gd.arpgInst.biqiMyGroup);
        return player;
    }
}
