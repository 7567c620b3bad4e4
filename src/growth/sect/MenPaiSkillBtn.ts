/*
 * Draws one entry in the list of sect skills and gives the panel the same picture and name for its
 * details. The entry gets its table row as data, while level and hint come from gd.sectSkill under
 * the row's group.
 */
import { gd } from '#core/gd';
import { ResKind, ResUrl } from '#core/ResUrl';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { careerOrFirst } from '#ui/tips/careerPart';

const CAREERS = [1, 2, 3] as const;

/** The picture of a group for the player's career. */
export function iconOf(row: Row<'menpaiskill'>): string {
    // A career outside 1 to 3 counts as 1, so the key below is icon1, icon2 or icon3.
    const career = CAREERS.find(one => one === gd.player.career) ?? 1;
    const icon = row[`icon${career}`];
    return icon ? ResUrl.url(icon, ResKind.skill) : '';
}

export const nameOf = ({ name }: Row<'menpaiskill'>): string => careerOrFirst(name, '&', gd.player.career);

/** A skill of the sect, by its first level. */
export class MenPaiSkillBtn extends skinned(ItemRendererBase<Row<'menpaiskill'>>, 'MenPaiSkillBtnSkin') {
    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        this.img_icon.source = iconOf(data);
        this.txt_name.text = nameOf(data);
        this.txt_lv.text = `Lv.${gd.sectSkill.getLevel(data.group)}`;
        this.updateHint(this, gd.sectSkill.canLevelUp(data.group), 0, 2);
    }
}
