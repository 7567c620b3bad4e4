import { DateUtil } from '../DateUtil';
import { gd } from '../gd';

const DAY = 86_400_000;
let asked = 0;

/** The moment for which conditions are tested: server time and the server's calendar then. */
export const moment = {
    get time(): number {
        return asked || DateUtil.serverNow();
    },
    /** Days from today to the moment; 0 unless `atMoment` says otherwise. */
    get days(): number {
        return asked ? Math.floor((asked - gd.serv.curZeroTime) / DAY) : 0;
    },
    get openDay(): number {
        return gd.serv.openDay + moment.days;
    },
    get createDay(): number {
        return gd.serv.createDay > 0 ? gd.serv.createDay + moment.days : 0;
    },
    get weekDay(): number {
        const today = gd.serv.curWeekDay || 7;
        return ((((today - 1 + moment.days) % 7) + 7) % 7) + 1;
    },
    /** Minutes since the server's midnight, with fraction. */
    get minutes(): number {
        return (moment.time - gd.serv.curZeroTime - moment.days * DAY) / 60_000;
    },
};

/** Tests conditions as they will be, or were, at a time of the server in ms; 0: now. */
export function atMoment<T>(time: number, test: () => T): T {
    const before = asked;
    asked = time;
    try {
        return test();
    } finally {
        asked = before;
    }
}
