import { list, opt, rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const goldBossGroup = group({
    group: 158,
    in: {
        // gold boss counts (assumed)
        158001: rec({ goldBossNum: vint, goldBossDayNum: vint }),
        // gold bosses (fields assumed)
        158003: list(opt(rec({ mapId: vint, monsterId: vint, reliveTime: vint, ownerName: string }))),
        // gold boss maps (fields assumed)
        158004: list(opt(rec({ mapId: vint, count: vint }))),
        // gold boss (fields assumed)
        158005: rec({ mapId: vint, monsterId: vint, reliveTime: vint, ownerName: string }),
    },
    out: {},
});
export class GoldBossModel extends messageModel(goldBossGroup) {}
