import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Group } from '#kit/Group';
import { receive, windowScene } from '#main/gallery';
import { fill } from '../main/Hud.scene';

const ON_WHEEL = 1174;
const BLANK = { breakthrough: 0, skilledPoint: 0, skillSpecIds: [] };

const open =
    (skills: readonly number[], isOnWheel = false) =>
    (place: Group): void => {
        fill(place);
        receive(9002, {
            skillInfo: skills.map(skillId => ({ skillId, level: 2, skillState: true, ...BLANK })),
            fightValue: 0,
        });
        gd.player.settingDic[ON_WHEEL] = { id: ON_WHEEL, state: isOnWheel, state1: false, value: 0, value2: 0 };
        uim.show(UIType.H5SkillPop);
    };
const MAGE = [10101, 12011, 12041, 12071, 12181];

export default windowScene('H5SkillPop', {
    'fixed keys': open(MAGE),
    'keys on a wheel': open(MAGE, true),
    many: open([...MAGE, 11031, 11041, 11061, 11081, 13011, 13031, 13171, 13181]),
    'nothing learnt': open([]),
});
