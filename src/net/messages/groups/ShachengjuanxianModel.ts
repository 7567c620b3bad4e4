/*
 * Declares message group 234 for city donations: one request donates an amount, the other asks for
 * the standings.
 */
import { list, long, opt, rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

/**
 * Both requests name an activityId but 234003 has none, so its content alone does not tell which
 * activity it belongs to.
 */
const shachengjuanxianGroup = group({
    group: 234,
    in: {
        // city donations
        234003: rec({
            count: vint,
            oldcount: vint,
            shaChengJuanXianBean: list(opt(rec({ uid: long, name: string, count: vint, time: vint, rank: vint }))),
        }),
    },
    out: {
        // donate: activityId, amount
        234001: [vint, vint],
        // ask donations: activityId
        234002: [vint],
    },
});
export class ShachengjuanxianModel extends messageModel(shachengjuanxianGroup) {}
