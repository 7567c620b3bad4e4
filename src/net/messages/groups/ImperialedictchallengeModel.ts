/*
 * Declares group 242: one incoming record with the state of a challenge, and two requests to end
 * it. Claiming sends a bool that says whether the reward is doubled, so 242005 takes one argument
 * where giving up takes none.
 */
import { bool, rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const imperialedictchallengeGroup = group({
    group: 242,
    in: {
        // challenge
        242004: rec({
            configId: vint,
            monsterConfigId: vint,
            state: vint,
            time: vint,
            type: vint,
            killCount: vint,
            aidCount: vint,
            refreshCount: vint,
            linkID: string,
        }),
    },
    out: {
        // give up challenge
        242002: [],
        // claim challenge: doubled
        242005: [bool],
    },
});
export class ImperialedictchallengeModel extends messageModel(imperialedictchallengeGroup) {}
