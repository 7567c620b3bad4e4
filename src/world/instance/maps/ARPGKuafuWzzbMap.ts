import type { PlayerObject } from '../../entities/objects/PlayerObject';
import type { Player } from '../../entities/Player';
import { ARPGHonourBattleMap } from './ARPGHonourBattleMap';

/** The contest of the kings: whoever holds the flag is seen to hold it. */
export class ARPGKuafuWzzbMap extends ARPGHonourBattleMap {
    override addPlayer(object: PlayerObject): Player {
        const player = super.addPlayer(object);
        player.initFlag();
        return player;
    }
}
