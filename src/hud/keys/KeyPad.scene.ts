import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Group } from '#kit/Group';
import { windowScene } from '#main/gallery';
import { clock } from '#platform/clock';
import { H5HomeUIDownCtrl } from '../bars/H5HomeUIDownCtrl';
import { fill } from '../main/Hud.scene';

const LONG_RING = { id: 1174, state: true, state1: false, value: 0, value2: 0 };

const open =
    (more: (bar: H5HomeUIDownCtrl) => void = () => {}) =>
    (place: Group): void => {
        fill(place);
        const bar = uim.show(UIType.H5HomeUIDownCtrl);
        if (bar instanceof H5HomeUIDownCtrl) more(bar);
    };

export default windowScene('KeyPad', {
    closed: open(),
    'long ring': open(bar => {
        gd.player.settingDic[LONG_RING.id] = LONG_RING;
        bar.placeKeys();
    }),
    'long ring, turned': open(bar => {
        gd.player.settingDic[LONG_RING.id] = LONG_RING;
        bar.placeKeys();
        bar.pad_keys.turn = -90;
        bar.pad_keys.showReachable();
    }),
    resting: open(() => {
        for (const [at, key] of Object.values(gd.player.mSkillHandDic).entries()) {
            gd.skill.skillCDs[key.param] = clock.now + 2400 * (at + 1);
            gd.player.sendNotif(Notif.cooldownStarted, { type: 1, param: key.param });
        }
    }),
    chosen: open(() => {
        gd.skill.usingSkillid = 12011;
    }),
});
