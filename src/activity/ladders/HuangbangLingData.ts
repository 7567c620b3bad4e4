import { cm } from '#core/cm';
import type { HuangbangLingContract } from '#core/contracts/HuangbangLingContract';
import type { In } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import { DateUtil } from '#core/DateUtil';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';

const STATE = { running: 2, done: 3 };
/** An order that began less than this many ms ago is shown by itself. */
const NEW = 10_000;

/** The emperor's orders: to hunt some monster, one at a time. */
export class HuangbangLingData extends DataBase implements HuangbangLingContract {
    data: In<242004> | null = null;

    /** Whether the player has an order whose time is not over. */
    checkData(): boolean {
        const { configId = 0, time = 0 } = this.data ?? {};
        return configId > 0 && (!time || time * 1000 > DateUtil.serverNow());
    }

    updateData(record: In<242004>): void {
        const isDone = record.state === STATE.done && this.data?.state === STATE.running;
        this.data = record;
        const length = cm.huangbanglingCfg[record.configId]?.times;
        const isNew =
            record.state === STATE.running &&
            length !== undefined &&
            this.checkData() &&
            DateUtil.serverNow() - 1000 * (record.time - length) < NEW;
        this.sendNotif(Notif.imperialOrderChanged);
        if (isNew || isDone) uim.offer(UIType.HuangBangPop);
    }
}
