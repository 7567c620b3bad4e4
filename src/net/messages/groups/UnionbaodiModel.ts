import { list, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const unionbaodiGroup = group({
    group: 264,
    in: {
        // treasure ground
        264004: rec({
            totalCount: vint,
            usedCount: vint,
            todayCount: vint,
            myCount: vint,
            openTime: vint,
            bossIdx: vint,
        }),
        // treasure ground boss
        264005: rec({ totalCount: vint, monsterIdx: vint }),
        // treasure wheel
        264006: rec({
            totalTurnCount: vint,
            freeTurnCount: vint,
            turnedCount: vint,
            rewardItems: list(vint),
            rewardedList: list(vint),
        }),
        // treasure wheel stop
        264008: vint,
    },
    out: {
        // open treasure ground
        264001: [],
        // challenge treasure ground
        264002: [],
        // ask treasure ground
        264003: [],
        // turn treasure wheel
        264007: [],
    },
});
export class UnionbaodiModel extends messageModel(unionbaodiGroup) {}
