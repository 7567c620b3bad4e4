import { bool, list, long, nothing, opt, rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const canyonhegemonyGroup = group({
    group: 144, // assumed for the requests
    in: {
        // strongholds (assumed)
        144001: list(opt(rec({ lid: vint, belong: vint, process: vint, targetProcess: vint }))),
        // stronghold (assumed)
        144002: rec({ lid: vint, belong: vint, process: vint, targetProcess: vint }),
        // total scores (assumed)
        144003: rec({ redScore: vint, blueScore: vint }),
        // own score (assumed)
        144004: vint,
        // five ranking (assumed)
        144006: rec({
            playerInfoBeans: list(
                opt(
                    rec({ rid: long, name: string, team: vint, killCount: vint, score: vint, MVP: vint, escape: vint }),
                ),
            ),
            winTeam: vint,
            end: bool,
        }),
        // canyon panel (assumed)
        144008: rec({ state: vint, leftCount: vint }),
        // own rank (assumed)
        144009: rec({ score: vint, rank: vint }),
        // capture started (assumed)
        144010: rec({ belong: vint, targetProcess: vint, process: vint }),
        // capture stopped (assumed)
        144011: nothing,
        // capture done (assumed)
        144012: nothing,
        // players in map (fields assumed)
        144015: list(opt(rec({ rid: long, name: string, team: vint, x: vint, y: vint }))),
        // kill reward taken (assumed)
        144017: vint,
        // own kills (assumed)
        144018: vint,
    },
    out: {
        // open canyon map
        144013: [],
        // close canyon map
        144014: [],
    },
});
export class CanyonhegemonyModel extends messageModel(canyonhegemonyGroup) {}
