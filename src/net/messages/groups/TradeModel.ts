import { bool, long, rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const tradeGroup = group({
    group: 104, // assumed for the requests
    in: {
        // invitation (assumed)
        104002: rec({ endTime: vint, uid: long, name: string }),
        // trade started (assumed)
        104004: rec({ uid: long, name: string }),
        // trade state (assumed)
        104007: rec({ state: vint, uid: long }),
    },
    out: {
        // ask trade: roleId (assumed)
        104001: [long],
        // answer an invitation: inviter, agrees (id assumed)
        104003: [long, bool],
        // confirm what lies there (id assumed)
        104005: [],
        // give up (id assumed)
        104006: [],
    },
});
export class TradeModel extends messageModel(tradeGroup) {}
