/*
 * Declares message group 210, which asks for the monster card atlas, receives it as one record and
 * raises a single card by its id.
 */
import { bool, list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

/**
 * Message ids are the group times 1000 plus a number: 210 * 1000 + 4 gives 210004.
 */
const monstercardGroup = group({
    group: 210,
    in: {
        // atlas
        210004: rec({
            unlockedHandbookCids: list(vint),
            requiredRewardCids: list(vint),
            monsterCardProgress: list(opt(rec({ key: vint, value: vint }))),
        }),
    },
    out: {
        // ask atlas
        210001: [],
        // raise card: cardId, always false
        210002: [vint, bool],
    },
});
export class MonstercardModel extends messageModel(monstercardGroup) {}
