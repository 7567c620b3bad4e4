/*
 * Turns a skill's id into a filled tip by joining the skill's row, the player's level in it, the
 * cost at that level and the text of its awakened stage. Missing rows lead to empty texts instead
 * of an error. The tip is placed last, when its texts are set.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ResKind, ResUrl } from '#core/ResUrl';
import { skinned } from '#kit/skins/skinned';
import { gameArea } from '../gameArea';
import { PointTips } from './PointTips';

/** A skill: its name and kind, how far the player has learned it, and what it costs. */
export class SkillTips extends skinned(PointTips, 'SkillTipsSkin') {
    override show(data: unknown, from?: number, x = 0, y = 0): void {
        super.show(data, from, x, y);
        const id = Number(data);
        const row = cm.skill[id];
        const level = gd.skill.roleSkillObject?.skillDic[id]?.level ?? 0;
        const icons = row?.icon.split('#') ?? [];
        // The icons are separated by # and careers count from 1, so career 2 takes the second; a
        // skill with a single icon uses it for all careers.
        this.icon.source = row ? ResUrl.url(icons[gd.player.career - 1] ?? icons[0] ?? '', ResKind.skill) : '';
        this.txt_name.text = row?.name ?? '';
        this.txt_level.text = level ? Lang.get('{0}级', level) : Lang.get('未学习');
        this.txt_level.color = level ? Html.New101 : Html.New109;
        this.txt_kind.text = Lang.get(row?.passive ? '被动技能' : '主动技能');
        // A skill not yet learned has level 0 and shows the cost of level 1.
        const cost = cm.skills_condition[id]?.[Math.max(1, level)]?.mpCost ?? 0;
        this.txt_cost.text = cost ? Lang.get('消耗内力：{0}', cost) : '';
        const special = cm.skillawareness[id]?.[gd.skill.EnHanceDic[id] ?? 0]?.special_information ?? '';
        this.txt_info.runs = Html.toEle(special);
        this.txt_info.visible = special !== '';
        const { width, height } = gameArea();
        this.onResize(width, height);
    }
}
