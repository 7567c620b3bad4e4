import { list, nothing, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';
import { platformBadge } from '../records/PlatformBadge';

const platformgiftGroup = group({
    group: 139,
    in: {
        // gift groups (assumed)
        139001: list(opt(rec({ group: vint, gifts: list(opt(rec({ giftId: vint, status: vint }))) }))),
        // refresh activity button 10020 (assumed)
        139003: nothing,
        // platform level (assumed)
        139004: platformBadge,
        // online gifts (assumed)
        139006: list(opt(rec({ configId: vint, getTime: vint }))),
        // operator buff (assumed)
        139008: vint,
        // operator levels (assumed)
        139009: rec({ level: vint, extra: vint, normalLevel: vint }),
        // gift groups changed (assumed)
        139010: list(opt(rec({ group: vint, gifts: list(opt(rec({ giftId: vint, status: vint }))) }))),
        // crazy reward (assumed)
        139014: vint,
        // platform gifts (assumed)
        139017: rec({ loginDay: vint, gotGifts: list(vint), level: vint, level2: vint }),
    },
    out: {
        // claim old gift: giftId (assumed)
        139011: [vint],
        // ask platform gifts: platform
        139016: [vint],
        // claim platform gift: giftId
        139018: [vint],
        // unused: value
        139019: [vint],
    },
});
export class PlatformgiftModel extends messageModel(platformgiftGroup) {}
