import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { windowScene } from '#main/gallery';
import { clock } from '#platform/clock';
import { fill } from '../main/Hud.scene';

const [SKILL, ITEM] = [1, 2];
const LYING = [
    [SKILL, 10101],
    [SKILL, 12011],
    [SKILL, 12041],
    [ITEM, 2001],
] as const;
const row = (id: number) => ({ id, state: true, state1: false, value: 0, value2: 0 });

export default windowScene('HomeUIRightCtrl', {
    'two columns': place => {
        fill(place);
        gd.player.settingDic[1228] = row(1228);
        gd.player.handyKeys = LYING.map(([type, param], index) => ({ index, type, param }));
        uim.show(UIType.HomeUIRightCtrl);
    },
    resting: place => {
        fill(place);
        gd.player.settingDic = {};
        gd.player.handyKeys = LYING.map(([type, param], index) => ({ index, type, param }));
        uim.show(UIType.HomeUIRightCtrl);
        gd.skill.skillCDs[12011] = clock.now + 6400;
        gd.player.sendNotif(Notif.cooldownStarted, { type: SKILL, param: 12011 });
    },
});
