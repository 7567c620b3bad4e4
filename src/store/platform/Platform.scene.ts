/*
 * Sets up sample states in which the gallery shows the platform's windows. Most states come from
 * opened, which switches to a sample channel, feeds in records as if the server had sent them and
 * shows the window. A few states build on it or change further shared data by hand. What they
 * change in Vars and qufu is put back when the scene is disposed of.
 */
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { qufu } from '#core/settings';
import { UIData } from '#core/UIData';
import { Vars } from '#core/Vars';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';

const CHANNEL = 100;

/** A window on the platform of the sample world, with some gifts taken. */
const opened =
    (window: number, tab = 0, { bound = 0, gotGifts = [11, 31] as number[] } = {}): SceneState =>
    place => {
        // Taken before the next line overwrites them, so that disposal can restore the real
        // values.
        const { qudao, platform } = Vars;
        Object.assign(Vars, { qudao: CHANNEL, platform: 1 });
        place.onDispose(() => Object.assign(Vars, { qudao, platform }));
        gd.serv.curZeroTime = 0;
        receive(139017, { loginDay: 3, gotGifts, level: 0, level2: 0 });
        receive(44022, { bind_mobile: bound, is_adult: 1 });
        // bound decides whether the phone counts as bound; the identity is always checked here.
        receive(
            44028,
            [21, 31, 32, 33, 41].map(configId => ({
                configId,
                rewardedCount: Number(configId === 31),
                canGetReward: Long.from(configId === 21 ? 0 : 3),
            })),
        );
        receive(6019, 2);
        uim.show(window, new UIData(undefined, 0, tab));
        // Comes after the window is shown, unlike the records above, so an open window gets it as
        // a change.
        receive(285002, {
            signInBean: [1, 2].map(day => ({ date: 20261200 + day, type: 1, configId: day })),
            dayNum: 2,
        });
    };

export default windowScene('Platform', {
    share: opened(UIType.LumoWxFuliPop),
    friends: opened(UIType.LumoWxFuliPop, 1),
    phone: opened(UIType.LumoWxAuthPop),
    'phone bound': opened(UIType.LumoWxAuthPop, 0, { bound: 1, gotGifts: [1] }),
    'world share': opened(UIType.LumoWxFuliPop2),
    calendar: opened(UIType.LumoWxFuliPop2, 1),
    'for everybody': opened(UIType.LumoWxFuliPop2, 2),
    'gift for a phone': opened(UIType.PlatFormCommonPop),
    'friends of the game': opened(UIType.PlatFormCommonPop, 1),
    'gifts for days': opened(UIType.PlatFormCommonPop, 4),
    service: opened(UIType.PlatformWQPop),
    code: opened(UIType.FuliPopKey),
    'play time': opened(UIType.FcmPop),
    'super member': opened(UIType.FuliPopSuperMember),
    'paid enough': place => {
        // Opens the window in its usual state first; the amount is raised afterwards and then
        // announced, so the window goes through the change while it is open.
        void opened(UIType.FuliPopSuperMember)(place);
        gd.recharge.allChargeState = 100;
        gd.recharge.sendNotif(Notif.dailyRechargeChanged);
    },
    'own service': place => {
        // The service belongs to shared settings, so the former value is kept and put back for the
        // scenes that follow.
        const before = qufu.vipkefu;
        place.onDispose(() => Object.assign(qufu, { vipkefu: before }));
        qufu.vipkefu = {
            strVIntroduce: '专属客服一对一服务',
            tips: '每日9时至21时',
            reminder: '请勿透露账号与密码',
            chargeVValue: 1000,
            strVRewards: '6#500&3003#5',
        };
        uim.show(UIType.VipKeFuPop);
    },
    // 70 paid with goal 6 taken shows all three looks of a row: 6 is taken, 30 and 68 can be
    // claimed, 128 and 328 are out of reach.
    recharges: place => {
        // Another window is opened and hidden at once just for the setup that opened does. PexaPop
        // can't go through opened, because its first argument has to be the activity and opened
        // passes 0 there.
        void opened(UIType.FcmPop)(place);
        uim.hide(UIType.FcmPop);
        uim.show(UIType.PexaPop, new UIData(undefined, 34501));
        const pexaReward = [6, 30, 68, 128, 328].map(goal => ({ goal, rewardState: Number(goal === 6) }));
        // Server time is divided by 1000 to get seconds; 90,000 of them are 25 hours, so the
        // countdown starts above one day.
        const time = Math.floor(DateUtil.serverNow() / 1000) + 90_000;
        receive(4253, { activityId: 34501, rechargeCount: 70, time, pexaReward });
    },
    download: opened(UIType.DownloadPop),
    'desktop gift': opened(UIType.BoxClientPop),
});
