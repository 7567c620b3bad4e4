import { bool, long, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const escortGroup = group({
    group: 105,
    in: {
        // escort (assumed)
        105002: rec({
            count: vint,
            countLimit: vint,
            insure: vint,
            localCfgId: vint,
            lid: long,
            endTime: vint,
            auto: vint,
            type: vint,
            crossCount: vint,
            crossCountLimit: vint,
            crossCfgId: vint,
        }),
        // escort result (fields assumed)
        105003: rec({ success: bool, type: vint, cfgId: vint }),
        // robberies (assumed)
        105010: rec({ localRobCount: vint, crossRobCount: vint }),
    },
    out: {
        // start escort: cartId (assumed)
        105001: [vint],
        // upgrade cart: always 0, always 0, always 1 (assumed)
        105005: [vint, vint, vint],
        // give up escort: type (assumed)
        105006: [vint],
        // go to cart: type (assumed)
        105007: [vint],
        // claim escort: multiple (assumed)
        105011: [vint],
    },
});
export class EscortModel extends messageModel(escortGroup) {}
