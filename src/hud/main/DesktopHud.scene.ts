/*
 * Builds the gallery scenes of the mouse layout on top of the sample state from Hud.scene. The
 * shared builder fills that state, lays the ground, binds the handy keys and then opens the main
 * screen; a scene's own callback runs last, once the lower bar exists. State is written before the
 * screen opens or before the notification that announces it, so views find it when they read.
 */
import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Group } from '#kit/Group';
import { windowScene } from '#main/gallery';
import { clock } from '#platform/clock';
import { HomeUiDownCtrl } from '../bars/HomeUiDownCtrl';
import { chatter } from '../chat/H5ChatmaxCtrl.scene';
import { crowd, fill, layGround, showAllButtons } from './Hud.scene';

const [SKILL, ITEM] = [1, 2];
const MORE_KEYS = 1228;

const open =
    (more: (bar: HomeUiDownCtrl) => void = () => {}, isVeteran = true) =>
    (place: Group): void => {
        fill(place);
        layGround(place);
        if (isVeteran) showAllButtons(place);
        // Must follow fill, which switches this on, and precede the opening of the screen; fill's
        // dispose handler restores the earlier value.
        Capability.mobileUI = false;
        const skills = Object.keys(cm.skill)
            .map(Number)
            .filter(id => id > 12000 && id < 13000);
        // Slot 6 takes the item, so skills[6] is passed over; with 8 skills, slot 7 takes
        // skills[7] and slots 8 to 13 get param 0.
        const lies = (index: number): { index: number; type: number; param: number } =>
            index === 6 ? { index, type: ITEM, param: 2001 } : { index, type: SKILL, param: skills[index] ?? 0 };
        gd.player.handyKeys = Array.from({ length: 14 }, (_, index) => lies(index));
        chatter();
        uim.show(UIType.MainUICtrl);
        const bar = uim.getUI(UIType.HomeUiDownCtrl);
        if (bar instanceof HomeUiDownCtrl) more(bar);
    };

function crowdScreen(bar: HomeUiDownCtrl): void {
    const { player, arpgInst, angler, skill } = gd;
    player.settingDic[MORE_KEYS] = { id: MORE_KEYS, state: true, state1: false, value: 0, value2: 0 };
    skill.skillCDs[12011] = clock.now + 8400;
    crowd(bar);
    player.sendNotif(Notif.settingChanged, MORE_KEYS);
    player.sendNotif(Notif.cooldownStarted, { type: SKILL, param: 12011 });
    arpgInst.sendNotif(Notif.summonReturnTime, DateUtil.serverNow() / 1000 + 40);
    angler.sendNotif(Notif.redDotsChanged);
    bar.stronger.toggle();
}

export default windowScene('DesktopHud', {
    newcomer: open(() => {}, false),
    quiet: open(),
    busy: open(crowdScreen),
    'high chat': open(() => {
        gd.chat.chatHeighterBool = true;
        uim.show(UIType.ChatMaxCtrl);
    }),
    'fight modes': open(() => {
        const bar = uim.getUI(UIType.HomeUIUpCtrl);
        if (bar && 'grp_MSBtns' in bar) Object.assign(bar.grp_MSBtns as object, { visible: true });
    }),
});
