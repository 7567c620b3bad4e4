import type { PlayerObject } from '../../entities/objects/PlayerObject';
import type { Player } from '../../entities/Player';
import { DisguiseMap, disguise } from './disguise';

const DISGUISE = 42918;
const [MALE_HAT, FEMALE_HAT] = [9498, 9499];

/** The mountain of spirit beasts: nobody knows anybody. */
export class ARPGLingShouShan extends DisguiseMap {
    override addPlayer(object: PlayerObject): Player {
        disguise(object, DISGUISE);
        object.hatModel = object.sex === 1 ? MALE_HAT : FEMALE_HAT;
        object.zuoqiModel = 0;
        return super.addPlayer(object);
    }

    override updateEquip(): void {}

    override updateFashion(): void {}
}
