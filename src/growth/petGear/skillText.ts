/*
 * Builds the two texts that describe a skill of a piece, marked up with colours, or gives null
 * when the id has no row.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { careerPart } from '#ui/tips/careerPart';
import { PIECES_FOR_SKILL } from './ChongWuEquipData';

const HEAD = TextStyle.bad;
/**
 * Keyed by skill.quality: 40 and 50 colour the share count, other qualities leave it plain.
 */
const COLOURS: Readonly<Record<number, number>> = { 40: 4046, 50: 201 };
const [ACTIVE, IDLE] = [2012, 4416];

/** A skill of a piece: its name with how many worn pieces share it, and what it does. */
export function skillText(skillId: number): [name: string, effect: string] | null {
    const skill = cm.petSkill[skillId];
    if (!skill) return null;
    const count = gd.chongWuEquip.getCountBySkillId(skillId);
    const style = COLOURS[skill.quality];
    // Reaching PIECES_FOR_SKILL is enough; more pieces than that keep it active, and the count is
    // shown uncapped.
    const isActive = count >= PIECES_FOR_SKILL;
    const shared = `(${count}/${PIECES_FOR_SKILL})`;
    return [
        Html.str(Lang.get('技能效果:'), getCol(HEAD)) +
            skill.name +
            (style ? Html.str(shared, getCol(style)) : shared) +
            Html.str(Lang.get(isActive ? '已激活' : '未激活'), getCol(isActive ? ACTIVE : IDLE)),
        careerPart(skill.desc, gd.player.career),
    ];
}
