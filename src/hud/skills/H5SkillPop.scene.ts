/*
 * Sets up the skill window for the gallery by handing the client made-up messages. The function
 * open supplies the learnt skills and the wheel setting, then shows the window; grown runs open
 * first, adds awakening and inscription levels and a bag, and shows the window again on the wanted
 * tab.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { Group } from '#kit/Group';
import { receive, windowScene } from '#main/gallery';
import { fill } from '../main/Hud.scene';
import { SkillPopRadio } from './SkillPopRadio';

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
        // Set before the window opens, because the panel picks its order while opening.
        gd.player.settingDic[ON_WHEEL] = { id: ON_WHEEL, state: isOnWheel, state1: false, value: 0, value2: 0 };
        uim.show(UIType.H5SkillPop);
    };
/** A page with skills of all sorts: in the middle, at the top, not awakened yet and not learnt yet. */
const grown =
    (tab: number, { isRich = true, ...more }: { isRich?: boolean; awakened?: number; inscribed?: number[] } = {}) =>
    (place: Group): void => {
        // Leaves out 12181, which still gets an awakening entry below and so stands for the skill
        // not learnt; 12071 is learnt but at awakening level 0.
        open(MAGE.slice(0, 4))(place);
        const { awakened = 12, inscribed = [4, 6, 3, 5] } = more;
        receive(9009, [
            { skill: 12011, lv: awakened },
            { skill: 12041, lv: 25 },
            { skill: 12071, lv: 0 },
            { skill: 12181, lv: 0 },
        ]);
        // The position gives the type, counted from 1: [4, 6, 3, 5] puts type 3 at level 3, the
        // lowest of the four.
        receive(
            9013,
            inscribed.map((level, at) => ({ type: at + 1, level })),
        );
        Object.assign(gd.bag, { getCount: () => (isRich ? 5000 : 0) });
        uim.show(UIType.H5SkillPop, new UIData(undefined, tab));
    };
const MAGE = [10101, 12011, 12041, 12071, 12181];

export default windowScene('H5SkillPop', {
    'fixed keys': open(MAGE),
    'keys on a wheel': open(MAGE, true),
    many: open([...MAGE, 11031, 11041, 11061, 11081, 13011, 13031, 13171, 13181]),
    'nothing learnt': open([]),
    awakening: grown(SkillPopRadio.juexin),
    'awakening without books': grown(SkillPopRadio.juexin, { isRich: false }),
    inscription: grown(SkillPopRadio.minwen),
    'nothing inscribed': grown(SkillPopRadio.minwen, { isRich: false, inscribed: [0, 0, 0, 0] }),
    'inscribed fully': grown(SkillPopRadio.minwen, { inscribed: [20, 20, 20, 20] }),
    'awakened fully': grown(SkillPopRadio.juexin, { awakened: 25 }),
});
