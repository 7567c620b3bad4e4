/*
 * Declares group 270: a request without arguments and the incoming list it asks for, where a pack
 * has a recharge id, an activation flag and a count.
 */
import { bool, list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const lingbaogiftbagGroup = group({
    group: 270,
    in: {
        // gift packs
        270002: list(opt(rec({ rechargeId: vint, isActivation: bool, count: vint }))),
    },
    out: {
        // ask gift packs
        270001: [],
    },
});
export class LingbaogiftbagModel extends messageModel(lingbaogiftbagGroup) {}
