import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { In } from './messages';

/** What other code asks of `gd.operData`. */
export interface OperContract extends DataBase {
    operRewardInfo: Dict<{ giftId: number; status: number }[]>;
    operOnlineTime: Dict<number>;
    operLv: number;
    operVipExtra: number;
    operNormalLv: number;
    crazyState: number;
    giftZorpState: number;
    loginDay: number;
    wxShareState: number;
    operBuffId: number;
    shareInfo: Dict<NonNullable<In<44028>[number]>>;
    blueInfo: In<139004> | null;
    gifts: In<139017> | null;
    signInfo: In<285002> | null;
    memberInfo: In<44022> | null;
    receiveInfo: In<44026> | null;

    checkGiftReceived(rowId: number): boolean;
    getOperOnlineTime(record: In<139006>): void;
    getOperRewardInfo(record: In<139001> | In<139010>): void;
    reportPlatformInfo(newRole?: number): void;
    setPlatformGift(record: In<139017>): void;
    updateWxShareInfo(record: In<44028>): void;
    updateQuibPlatInfo(record: In<44031>): void;
    updateReceiveInfo(record: In<44026>): void;
    updateSignInfo(record: In<285002>): void;
    getRewardInfo(group: number): { giftId: number; status: number }[] | undefined;
    getRewardState(group: number, giftId: number): number;
    checkOperIdStateHint(type: number, rowId: number): boolean;
    checkReceived(id: number, kind: number): boolean;
    checkOperStateHint(types: number[]): boolean;
    getGroup(openType: number): string;
    getBtnLabel(group: number): string;
    sendLQDremuRewardMsg(giftId: number): void;
    checkIsHeZi(): boolean;
    getOperLv(record: In<139004>): void;
    getOperBuff(value: In<139008>): void;
    getCrazyReward(value: In<139014>): void;
    updateMemberInfo(record: In<44022>): void;
    updateShareState(value: In<44023>): void;
}
