import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { UIType } from '#core/registries/UIType';

/** Reminder of every layout -> the window it leads to; others ask their question themselves. */
export const REMINDERS = {
    email: UIType.FriendPop,
    invite: 0,
    deal: UIType.TradeInviteDialog,
    apply: UIType.TeamApplyDialog,
    firstget: UIType.ActivityPop,
    friend: 0,
    unionRedbag: UIType.UnionPop,
    alliance: UIType.UnionAllianceDialog,
    fcm: UIType.FcmPop,
    spboss: UIType.SpecialActivityAlert,
    maiyao: UIType.StorePop,
    tianguan: 0,
    huangbang: UIType.HuangBangPop,
    xiezhu: UIType.XiezhuDialog,
    siliao: UIType.H5ChatmaxCtrl,
} as const;
export type Reminder = keyof typeof REMINDERS;

/** States of a mail or report, and how many mails the box holds. */
const READ = 2;
const [NEARLY_FULL, FULL] = [95, 100];
/** An order is under way, or done. */
const ORDER_STATES: readonly number[] = [2, 3];
const TWO_HOURS = 7200;
/** The guild's league is over. */
const OUT = 3;

const unread = (mails: readonly { state: number }[]): boolean => mails.some(({ state }) => state !== READ);

export const hasNews = (): boolean => unread(gd.email.emails) || unread(gd.email.baodians);

/** 1 nearly full, 2 full. */
export function mailBoxAlarm(): 0 | 1 | 2 {
    const { length } = gd.email.emails;
    return length >= FULL ? 2 : length >= NEARLY_FULL ? 1 : 0;
}

export const mailPicture = (): string => ['1900012564_1', 'icon_ceiling', 'icon_ceiling_prompt'][mailBoxAlarm()] ?? '';

export function hasOrder(): boolean {
    const { huangbangling } = gd;
    return huangbangling.checkData() && ORDER_STATES.includes(huangbangling.data?.state ?? 0);
}

/** When the guild's treasure ground closes, in seconds; 0: it has not been opened. */
export function groundCloses(): number {
    const openTime = gd.baodi.data?.openTime ?? 0;
    return openTime && openTime + TWO_HOURS;
}

export const isInAudition = (): boolean =>
    gd.leaguebattleData.DFLSBattleInfo?.unions.some(
        union => union && union.taoTaiType !== OUT && gd.player.unionid?.equals(union.unionId),
    ) ?? false;

export const isInKnockout = (): boolean => gd.leaguebattleData.getTaoTaiType() !== OUT;

export const hasRedPacket = (): boolean => gd.union.unionRedPackList.some(({ isGet, isNull }) => !isGet && !isNull);

/** Whether the spoils of the siege can still be shared out. */
export const isSharing = (): boolean => (gd.union.sbkFPInfo?.deadTime.toNumber() ?? 0) > DateUtil.serverNow();
