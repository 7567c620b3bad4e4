import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { In, Long } from './messages';

/** What other code asks of `gd.trade`. */
export interface TradeContract extends DataBase {
    invitator: In<104002> | null;
    tradeTargetUid: Long | null;
    tradeTargetName: string;
    tradeState: Dict<number>;
    tradeClose: boolean;

    invitUpdate(record: In<104002>): void;
    stateUpdate(record: In<104007>): void;
}
