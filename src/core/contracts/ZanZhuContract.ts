import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { In } from './messages';
import type { ZanZhuDuiHuanInfo } from './types';

/** What other code asks of `gd.zanZhu`. */
export interface ZanZhuContract extends DataBase {
    duiHuanRechargeLeft: number;
    exchangedItem2: number;

    getGeRenShouBaoHint(activityId: number): boolean;
    getHuiShouRedHint(): boolean;
    updateGeRen(record: In<4192>): void;
    updateRMBExchangeMessage(record: In<10055>): void;
    updateRMBInfoMessage(record: In<10053>): void;
    getDuiHuan1Message(): ZanZhuDuiHuanInfo | undefined;
    getDuiHuan2Message(): ZanZhuDuiHuanInfo | undefined;
    getYuanBaoMax(): number;
    getGeRenData(activityId: number): Dict<{ cfgId: number; state: number }>;
    getGeRenShouBaoState(activityId: number, cfgId: number): number;
}
