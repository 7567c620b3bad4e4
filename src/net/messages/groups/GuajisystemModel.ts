import { list, opt, rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';
import { itemCountBean } from '../records/ItemCountBean';

const guajisystemGroup = group({
    group: 260,
    in: {
        // idle state
        260002: rec({
            activited: vint,
            offLineTime: vint,
            rewardList: list(opt(itemCountBean)),
            taskRewards: list(opt(itemCountBean)),
            logs: list(opt(rec({ type: vint, logTime: vint, logLangId: vint, logParams: list(string) }))),
            rewardMultiple: vint,
        }),
        // idle rewards taken
        260004: list(opt(itemCountBean)),
    },
    out: {
        // ask idle state
        260001: [],
        // take idle rewards: doubled
        260003: [vint],
        // take task rewards
        260005: [],
        // extend idle time
        260006: [],
    },
});
export class GuajisystemModel extends messageModel(guajisystemGroup) {}
