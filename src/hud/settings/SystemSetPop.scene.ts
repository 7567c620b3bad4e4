import { Capability } from '#core/Capability';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { Group } from '#kit/Group';
import { receive, windowScene } from '#main/gallery';
import { fill } from '../main/Hud.scene';

const [WARRIOR, MAGE] = [1, 2];
const VALUES: Record<number, number> = { 1140: 20, 1170: 15, 1178: 103, 1179: 5, 1187: 50, 1188: 35, 1164: 100 };
const BLANK = { breakthrough: 0, skilledPoint: 0, skillSpecIds: [] };
const SKILLS = [10101, 12011, 12041, 12071, 12181, 11031, 11041, 11061, 11081];

const open =
    (tab: number, career = MAGE, mobileUI = true) =>
    (place: Group): void => {
        fill(place);
        gd.player.career = career;
        Capability.mobileUI = mobileUI; // phones have no keys
        receive(9002, {
            skillInfo: SKILLS.map(skillId => ({ skillId, level: 2, skillState: true, ...BLANK })),
            fightValue: 0,
        });
        const off = [1121, 1178]; // the fight without end would begin
        const ids = [1121, 1162, 1163, 1192, 1149, 1151, 1195, 1230, 1204, 1233, 1214, 4001, 4002, 1222];
        const setting = (id: number) => ({ id, state: true, state1: id % 2 > 0, value: VALUES[id] ?? 70, value2: 0 });
        receive(
            8025,
            [...ids, ...Object.keys(VALUES).map(Number)].map(id => ({ ...setting(id), state: !off.includes(id) })),
        );
        uim.show(UIType.SystemSetPop, new UIData(undefined, tab));
    };

export default windowScene('SystemSetPop', {
    basic: open(0),
    protection: open(1),
    'pick-up': open(2),
    keys: open(3, MAGE, false),
    'fight of a mage': open(4),
    'fight of a warrior': open(4, WARRIOR),
    'pick-up of one kind': place => {
        open(2)(place);
        uim.show(UIType.NewShiquTipsDialog, new UIData(1));
    },
});
