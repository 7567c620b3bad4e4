/*
 * Declares receive-only group 32, whose one record mixes vint counters with three long fields,
 * time, combineTime and todayZeroTime, so both field order and codec width matter here.
 */
import { long, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const calendarGroup = group({
    group: 32,
    in: {
        // calendar (assumed)
        32001: rec({
            day: vint,
            time: long,
            createDays: vint,
            combineDay: vint,
            combineTime: long,
            mergeCount: vint,
            todayZeroTime: long,
            todayWeek: vint,
        }),
    },
    out: {},
});
export class CalendarModel extends messageModel(calendarGroup) {}
