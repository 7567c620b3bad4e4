import { gd } from '#core/gd';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { MapClass } from '#core/registries/MapClass';
import { PatrolState } from '#core/registries/PlayMode';
import { Setting } from '#core/registries/Setting';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { writeSetting } from '#core/writeSetting';
import { CheatcheckModel } from '#net/messages/groups/CheatcheckModel';
import { CrossShabakeModel } from '#net/messages/groups/CrossShabakeModel';
import { MapModel } from '#net/messages/groups/MapModel';

/** What belongs to a map, or to all maps of a class. */
interface Place {
    /** Open as long as the player is there. */
    readonly windows?: readonly number[];
    /** Closed when the player leaves. */
    readonly closes?: readonly number[];
    /** Whole servers fight each other there; some battles have a score, which is shown above. */
    readonly battle?: 'scored' | 'league';
    /** Several servers share it, and everybody may come. */
    readonly isShared?: true;
    /** Done whenever the player comes, and goes. */
    readonly comes?: () => void;
    readonly goes?: () => void;
    /** One of these follows a change of maps: the player comes back to the town, leaves, or else enters. */
    readonly backInTown?: () => void;
    readonly left?: () => void;
    readonly entered?: () => void;
}

/** The town that every way leads back to. */
export const TOWN = 10010;
const WATCH_OVER_80 = 12921;
/** The mode in which everybody can be fought. */
const AGAINST_ALL = 4;
/** The battlefields, among the pages on other servers. */
const BATTLEFIELDS = 0;
/** What the chat may show: 1 everything, 2 and 3 the battles between servers. */
export const CHAT = { everything: 1, battle: 2, league: 3 } as const;

const showInChat = (mode: number) => (): void => gd.chat.sendNotif(Notif.chatChannelMode, mode);
const showActivities = (): void => gd.player.sendNotif(Notif.activityButtonsShow);
const leaveShared = (): void => gd.player.sendNotif(Notif.openCrossMapLeft);
const askForSiege = (): void => CrossShabakeModel.ins().send5();

const SHARED: Place = { isShared: true, left: leaveShared };
const SCORED: Place = { battle: 'scored', entered: showInChat(CHAT.battle) };

/** Map class -> what belongs to it. */
const CLASSES: Readonly<Record<number, Place>> = {
    [MapClass.trial]: {
        entered() {
            if (!isSuperAutoFighting()) return;
            stopSuperAutoFight();
            uim.hide(UIType.SuperGuajiPop);
        },
    },
    [MapClass.borderBattle]: { left: () => ncm.hideBiqiTime() },
    41: SHARED,
    [MapClass.rift]: { backInTown: () => uim.offer(UIType.KuafuPop, new UIData(1, BATTLEFIELDS)) },
    [MapClass.honourBattle]: { ...SCORED, backInTown: showActivities },
    [MapClass.kingContest]: SCORED,
    [MapClass.canyon]: { ...SCORED, backInTown: showActivities },
    [MapClass.league]: { battle: 'league', entered: showInChat(CHAT.league), backInTown: showActivities },
    67: SHARED,
    [MapClass.prison]: { entered: () => CheatcheckModel.ins().send2() },
    80: {
        isShared: true,
        left() {
            leaveShared();
            gd.arpgInst.seek(WATCH_OVER_80);
        },
    },
    [MapClass.maze]: { comes: () => MapModel.ins().send29(AGAINST_ALL) },
    89: { isShared: true },
    [MapClass.campGround]: { closes: [UIType.ZhenYingTips2] },
    [MapClass.guardDefence]: { windows: [UIType.ShiMuShaoZhuBtnGroup, UIType.ShiMuShaoZhuPanel] },
};

/** Map -> what belongs to it alone. */
const MAPS: Readonly<Record<number, Place>> = {
    121322: { windows: [UIType.IceRewardCtrl] },
    121379: { comes: askForSiege },
    121389: { comes: askForSiege },
    160160: { windows: [UIType.ChuanqitafangBtnGroup, UIType.ChuanqitafangPanel] },
    250001: { windows: [UIType.ShenYuanRankCtrl] },
    260141: {
        comes() {
            gd.union.isUnionYaBiao = true;
        },
        goes() {
            gd.union.isUnionYaBiao = false;
            gd.yabiao.leaveGuilds();
        },
    },
};

export function placeOf({ id, cls }: Pick<Row<'map'>, 'id' | 'cls'>): Place & { readonly windows: readonly number[] } {
    const [shared, own] = [CLASSES[cls], MAPS[id]];
    return { ...shared, ...own, windows: [...(shared?.windows ?? []), ...(own?.windows ?? [])] };
}

/** The player has fallen, or fled home: he has not left by his own wish. */
export const isSentHome = (): boolean => gd.arpgInst.hasFallen || gd.autopatrol.changeMap !== PatrolState.underWay;

export const isSuperAutoFighting = (): boolean => Boolean(gd.player.getSetState(Setting.superFight));

export function stopSuperAutoFight(): void {
    const setting = gd.player.settingDic[Setting.superFight];
    if (!setting) return;
    const { value, value2 } = setting;
    writeSetting(Setting.superFight, { state: false, value, value2 });
}
