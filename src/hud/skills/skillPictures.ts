import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { ResKind, ResUrl } from '#core/ResUrl';

/** One picture for each career. */
const BASIC_ATTACK = 10101;
const PASSIVE = 1;

export const iconOf = (skillId: number): string => {
    const icons = cm.skill[skillId]?.icon.split('#') ?? [];
    return (skillId === BASIC_ATTACK ? icons[gd.player.career - 1] : icons[0]) ?? '';
};

/** The round picture of a key; '' for no skill. */
export const keyPicture = (skillId: number): string => (iconOf(skillId) ? `S_${iconOf(skillId)}` : '');

/** The square picture, as it is carried under the finger. */
export const dragPicture = (skillId: number): string =>
    iconOf(skillId) ? ResUrl.url(iconOf(skillId), ResKind.skill) : '';

export const isPassive = (skillId: number): boolean =>
    skillId !== BASIC_ATTACK && cm.skill[skillId]?.passive === PASSIVE;
