import type { In } from '#core/contracts/messages';
import { SkillHurt } from './SkillHurt';

/** The blows of a cast, as the server tells them. */
export const readHurts = (list: In<69002>['hurtList']): SkillHurt[] =>
    list.flatMap(blow => {
        if (!blow) return [];
        const { id, plus, effectValue, hurt } = blow;
        return SkillHurt.create(id.toString(), plus, effectValue.toNumber(), hurt.toNumber());
    });
