/*
 * Stores one row number from the server and derives everything else from that row of `cm.xuanbing`
 * on each read. No derived value is kept, so a new number is enough to bring level, part, title
 * and hint up to date.
 */
import { cm } from '#core/cm';
import type { XuanBingContract } from '#core/contracts/XuanBingContract';
import { DataBase } from '#core/DataBase';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { XuanbingModel } from '#net/messages/groups/XuanbingModel';

/** The mystic weapon. */
export class XuanBingData extends DataBase implements XuanBingContract {
    /** The row that it has reached; 0: the server hasn't said. */
    cfgData = 0;
    readonly h5updateHin = false;

    override sendLoginReq(): void {
        XuanbingModel.ins().send1();
    }

    updateInfo(row: number): void {
        this.cfgData = row;
        this.sendNotif(Notif.mysticWeaponChanged);
    }

    get lv(): number {
        // Without a row, as before the first answer, level and part are 0.
        return this.row?.lv ?? 0;
    }

    get jjlv(): number {
        return this.row?.part ?? 0;
    }

    get title(): string | undefined {
        return this.row?.title as string | undefined;
    }

    /** Whether its next step can be paid. */
    get redHint(): boolean {
        // A row without a cost gives no hint, and its cost isn't checked at all.
        return Boolean(this.row?.cost) && Logic.checkCostItems(this.row?.cost);
    }

    private get row(): Row<'xuanbing'> | undefined {
        return cm.xuanbing[this.cfgData];
    }
}
