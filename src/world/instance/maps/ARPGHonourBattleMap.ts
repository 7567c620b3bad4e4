import { gd } from '#core/gd';
import type { PlayerObject } from '../../entities/objects/PlayerObject';
import type { Player } from '../../entities/Player';
import { ARPGInstanceBase } from '../ARPGInstanceBase';
import { showSide } from './sides';

/** The honour battles: players of other camps have hostile names. */
export class ARPGHonourBattleMap extends ARPGInstanceBase {
    override addPlayer(object: PlayerObject): Player {
        const player = super.addPlayer(object);
        showSide(player, object.league === gd.honourbattle.myCamp);
        return player;
    }
}
