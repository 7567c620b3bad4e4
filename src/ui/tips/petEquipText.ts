import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { careerPart } from './careerPart';

/** What the record of a piece of pet equipment tells beside the item. */
export interface PetPiece {
    itemId: number;
    from?: number;
    /** How much of the full attributes it has, in 1/100 percent. */
    petEquipPer?: number;
    petEquipSkillId?: number;
    petEquipPos?: number;
    /** The level of its position. */
    petEquipQhCfg?: { attribute: string } | null;
}

const ANOTHER_PLAYER = 43;
const [TITLE, COUNT, ACTIVE, INACTIVE] = [4056, 4428, 2012, 4416];
/** Worn pieces of one skill that make it work. */
const NEEDED = 3;

const attributes = (text: string, career: number, factor = 1): string[] =>
    CommonUtils.getTipsAttr(text, null, null, null, null, null, false, career, factor).filter(Boolean);

/** What a piece of pet equipment gives: what the appraisal found, its skill, and the level of its position. */
export function petEquipText(piece: PetPiece): string {
    const { itemId, from, petEquipPer, petEquipSkillId, petEquipPos, petEquipQhCfg } = piece;
    const isForeign = from === ANOTHER_PLAYER;
    const career = (isForeign && gd.player.otherPlayer?.career) || gd.player.career;
    const title = (text: string): string => Html.str(text, Logic.getCol(TITLE));
    const lines = [title('[鉴定属性]')];
    const row = cm.petEquip[itemId];
    if (row?.app === 1 && row.attribute && petEquipPer)
        lines.push(...attributes(row.attribute, career, petEquipPer / 10_000));
    const skill = petEquipSkillId ? cm.petSkill[petEquipSkillId] : undefined;
    if (petEquipSkillId && skill) {
        const { chongWuEquip } = gd;
        const worn = isForeign
            ? chongWuEquip.getCountBuySkillId_otherPlayer(petEquipSkillId)
            : chongWuEquip.getCountBySkillId(petEquipSkillId);
        const count = Html.str(`(${worn}/${NEEDED})`, Logic.getCol(COUNT));
        const isActive = worn >= NEEDED;
        const state = Html.str(isActive ? '已激活' : '未激活', Logic.getCol(isActive ? ACTIVE : INACTIVE));
        lines.push(skill.name + count + state, careerPart(skill.desc, career));
    }
    const grown = petEquipPos && petEquipQhCfg && career ? attributes(petEquipQhCfg.attribute, career) : [];
    if (grown.length) lines.push(title('[强化属性]'), ...grown);
    return lines.join('<br>');
}
