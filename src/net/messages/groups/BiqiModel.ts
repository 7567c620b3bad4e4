import { list, long, nothing, opt, rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const biqiGroup = group({
    group: 79,
    in: {
        // taken and ignored
        79001: nothing,
        // map marks
        79002: list(opt(rec({ lid: long, mid: vint, x: vint, y: vint }))),
        // enemies
        79003: list(opt(rec({ num: vint, rid: long, name: string, career: vint, sex: vint, x: vint, y: vint }))),
        // ranks
        79004: list(opt(rec({ rank: vint, name: string, score: vint, self: vint, killCount: vint }))),
        // effect count
        79005: rec({ effect: vint, count: vint }),
        // rewards
        79006: rec({ rewardedList: list(vint), rewardId: vint }),
        // own rank
        79007: rec({ rank: vint, score: vint }),
        // sides
        79009: rec({ groupOne: list(long), groupTwo: list(long) }),
        // event time
        79010: long,
        // own side
        79011: vint,
        // toggle window
        79012: nothing,
        // own kills
        79013: vint,
        // refresh times
        79014: rec({ bossref: vint, buffref: long }),
        // kill streak
        79015: rec({ killCount: vint, name: string }),
    },
    out: {},
});
export class BiqiModel extends messageModel(biqiGroup) {}
