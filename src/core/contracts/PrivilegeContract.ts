import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { In } from './messages';

/** What other code asks of `gd.privilege`. */
export interface PrivilegeContract extends DataBase {
    privilegeInfo: Dict<NonNullable<In<231002>['beanList'][number]>>;
    pickup: number;
    zidonghuishou: boolean;
    bag: boolean;
    cangku: boolean;
    /** Item ids, "#". */
    use: string;
    batchPickup: In<10064> | null;
    autoRecycle: In<10064> | null;

    checkRedHint(): boolean;
    updateInfo(beanList: In<231002>['beanList']): void;
    updatePrivilege(record: In<10064>): void;
    /** 1 batch pick-up, 2 automatic recycling. */
    checkPrivilege(kind: number): boolean;
    getPrivilegeValue(kind: number): number;
}
