import type { Minion } from '../../entities/Minion';
import type { HeroObject } from '../../entities/objects/HeroObject';
import type { PlayerObject } from '../../entities/objects/PlayerObject';
import type { Player } from '../../entities/Player';
import { DisguiseMap, disguise } from './disguise';

const DISGUISE = 43065;
const [MALE_HAT, FEMALE_HAT] = [9498, 9499];

/** The road to hell: nobody knows anybody, and creatures have no names. */
export class ARPGDiYuZhiLu extends DisguiseMap {
    override addPlayer(object: PlayerObject): Player {
        disguise(object, DISGUISE);
        object.hatModel = object.sex === 1 ? MALE_HAT : FEMALE_HAT;
        object.zuoqiModel = 0;
        return super.addPlayer(object);
    }

    override addMinion(object: HeroObject): Minion | undefined {
        object.name = '';
        return super.addMinion(object);
    }

    override updateEquip(): void {}

    override updateFashion(): void {}
}
