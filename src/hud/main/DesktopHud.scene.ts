import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { emIns, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Group } from '#kit/Group';
import { windowScene } from '#main/gallery';
import { clock } from '#platform/clock';
import { HomeUiDownCtrl } from '../bars/HomeUiDownCtrl';
import { chatter } from '../chat/H5ChatmaxCtrl.scene';
import { fill, layGround, showAllButtons, target } from './Hud.scene';

const [SKILL, ITEM] = [1, 2];
const MORE_KEYS = 1228;

const open =
    (more: (bar: HomeUiDownCtrl) => void = () => {}, isVeteran = true) =>
    (place: Group): void => {
        fill(place);
        layGround(place);
        if (isVeteran) showAllButtons(place);
        Capability.mobileUI = false;
        const skills = Object.keys(cm.skill)
            .map(Number)
            .filter(id => id > 12000 && id < 13000);
        const lies = (index: number): { index: number; type: number; param: number } =>
            index === 6 ? { index, type: ITEM, param: 2001 } : { index, type: SKILL, param: skills[index] ?? 0 };
        gd.player.handyKeys = Array.from({ length: 14 }, (_, index) => lies(index));
        chatter();
        uim.show(UIType.MainUICtrl);
        const bar = uim.getUI(UIType.HomeUiDownCtrl);
        if (bar instanceof HomeUiDownCtrl) more(bar);
    };

/** Whatever can be on the screen at the same time. */
function crowdScreen(bar: HomeUiDownCtrl): void {
    const { player, arpgInst, zuoqi } = gd;
    for (const name of ['email', 'invite', 'friend', 'apply', 'spboss'] as const) bar.remind(name, true);
    for (const control of [bar.btn_npcTips, bar.btn_call, bar.grp_zhaoJi]) control.visible = true;
    bar.btn_npcTips.label = '对话';
    Object.assign(arpgInst, { SlaveState: 2, autoFightType: 1 });
    Object.assign(zuoqi, { zuoqiInfo: { titleId: 1 } });
    const strike = (): void => {
        for (const { uid, fighterObject } of Object.values(emIns.getAllPlayer()).slice(1))
            arpgInst.UpdateAttackYou(uid, fighterObject.name);
    };
    strike();
    bar.every(1000, strike);
    player.settingDic[1178] = { id: 1178, state: false, state1: false, value: 0, value2: 0 };
    player.settingDic[MORE_KEYS] = { id: MORE_KEYS, state: true, state1: false, value: 0, value2: 0 };
    gd.angler.strengthHint = true;
    gd.angler.checkCompoundAngler = () => true;
    gd.skill.skillCDs[12011] = clock.now + 8400;
    player.sendNotif(Notif.settingChanged, MORE_KEYS);
    player.sendNotif(Notif.cooldownStarted, { type: SKILL, param: 12011 });
    arpgInst.sendNotif(Notif.summonReturnTime, DateUtil.serverNow() / 1000 + 40);
    arpgInst.sendNotif(Notif.summonStateChanged);
    zuoqi.sendNotif(Notif.mountChanged);
    arpgInst.sendNotif(Notif.ownHpChanged);
    player.sendNotif(Notif.autoModeChanged, 1);
    arpgInst.sendNotif(Notif.targetSelected, target.boss() as never);
    arpgInst.sendNotif(Notif.progressStarted, { totalTime: 10, limitTime: 4, typeStr: '占领中' });
    gd.angler.sendNotif(Notif.redDotsChanged);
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
