import { cm } from '#core/cm';
import type { XiuluoxunzhangContract } from '#core/contracts/XiuluoxunzhangContract';
import { DataBase } from '#core/DataBase';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { XunzhangModel } from '#net/messages/groups/XunzhangModel';

/** The medal of the ladder. */
export class XiuluoxunzhangData extends DataBase implements XiuluoxunzhangContract {
    cfgId = 0;

    override sendLoginReq(): void {
        XunzhangModel.ins().send1();
    }

    updateInfo(value: number): void {
        this.cfgId = value;
        this.sendNotif(Notif.medalChanged);
    }

    private get row(): Row<'xiuluoxunzhang'> | undefined {
        return cm.xiuluoxunzhang[this.cfgId];
    }

    /** What it looks like. */
    get Mollv(): number {
        return this.row?.model ?? 0;
    }

    /** Its grade. */
    get lv(): number {
        return this.row?.xunzhanglv ?? 0;
    }

    /** Its level, as players see it. */
    get jlv(): number {
        return this.row?.level ?? 0;
    }

    /** Its stars, up to ten. */
    get xxnum(): number {
        return this.row?.star ?? 0;
    }

    /** All that the next step costs is there. */
    get redHint(): boolean {
        const cost = readCost(this.row?.nextId ? this.row.cost : '');
        return cost.length > 0 && cost.every(({ id, count }) => gd.bag.getCount(id, true) >= count);
    }
}
