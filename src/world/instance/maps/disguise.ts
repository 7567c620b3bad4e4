import { globalText } from '#core/globalValue';
import { readNumbers } from '#core/text/lists';
import { Long } from '#net/messages/Long';
import type { PlayerObject } from '../../entities/objects/PlayerObject';
import { ARPGInstanceBase } from '../ARPGInstanceBase';

export const STRANGER = '神秘玩家';
/** Parts of a disguise in its setting. */
const [CLOTHES, WEAPONS, HATS] = [1, 2, 3];

/** Makes a player look like all others of the same sex, without a guild. `setting`: where the models stand. */
export function disguise(object: PlayerObject, setting: number, name = STRANGER): void {
    const parts = globalText(setting).split('&');
    const model = (part: number): number => {
        const [first = 0, other = first] = readNumbers(parts[part] ?? '');
        return object.sex === 1 ? first : other;
    };
    Object.assign(object, {
        clothModel: model(CLOTHES),
        weaponModel: model(WEAPONS),
        hatModel: model(HATS),
        unionId: Long.Zero,
        unionName: '',
        name,
    });
}

/** A map on which players are in disguise. */
export abstract class DisguiseMap extends ARPGInstanceBase {
    /** Nobody learns who belongs to which guild. */
    override updateUnion(): void {}

    override updateAsuram(): void {}
}
