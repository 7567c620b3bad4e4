import type { Minion } from '../../entities/Minion';
import type { HeroObject } from '../../entities/objects/HeroObject';
import type { PlayerObject } from '../../entities/objects/PlayerObject';
import type { Player } from '../../entities/Player';
import { DisguiseMap, disguise } from './disguise';

const DISGUISE = 43211;

/** The feast: guests in disguise, creatures without names. */
export class ARPGJQPD extends DisguiseMap {
    override addPlayer(object: PlayerObject): Player {
        disguise(object, DISGUISE);
        object.titleId = 0;
        return super.addPlayer(object);
    }

    override addMinion(object: HeroObject): Minion | undefined {
        object.name = '';
        return super.addMinion(object);
    }
}
