import type { In } from './contracts/messages';
import { DataBase } from './DataBase';
import { gd } from './gd';
import { Notif } from './Notif';

/** Puts the server's calendar where everybody reads it. */
export class OnlineData extends DataBase {
    setOpenDay(record: In<32001>): void {
        Object.assign(gd.serv, {
            openDay: record.day,
            openTime: Number(record.time),
            createDay: record.createDays,
            hefuDay: record.combineDay,
            hefuTime: Number(record.combineTime),
            hefuCount: record.mergeCount,
            hefu: record.mergeCount > 0,
            curZeroTime: Number(record.todayZeroTime),
            curWeekDay: record.todayWeek,
        });
        gd.serv.sendNotif(Notif.serverDayChanged);
    }
}
