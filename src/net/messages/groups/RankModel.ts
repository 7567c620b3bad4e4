import { list, long, opt, rec, string, type Value, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';
import { platformBadge } from '../records/PlatformBadge';

// Assumed: the order and types of the fields.
const boardRow = rec({
    uid: long,
    name: string,
    career: vint,
    level: vint,
    rein: vint,
    unionName: string,
    tongTianRoadId: vint,
    huoSha: long,
    bean: opt(platformBadge),
    extraBean: opt(platformBadge),
});
export type BoardRow = Value<typeof boardRow>;

const rankGroup = group({
    group: 26,
    in: {
        // board (assumed)
        26002: rec({ rankDataBean: list(opt(boardRow)) }),
        // board rows (assumed)
        26006: list(opt(boardRow)),
    },
    out: {
        // ask board: type (assumed)
        26001: [vint],
    },
});
export class RankModel extends messageModel(rankGroup) {}
