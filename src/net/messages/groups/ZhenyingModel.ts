import { list, long, opt, rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const zhenyingGroup = group({
    group: 262,
    in: {
        // camp
        262002: rec({ type: vint, lastExit: long }),
        // camp strength
        262004: rec({ jingYun: vint, jingYunCount: vint, shenFeng: vint, shenFengCount: vint, buffer: vint }),
        // camp guilds
        262006: opt(
            rec({
                type: vint,
                shiLiTotal: vint,
                zYShiLiBean: list(
                    opt(
                        rec({
                            unionId: long,
                            unionName: string,
                            leaderId: long,
                            leaderName: string,
                            memCount: vint,
                            zhenYing: vint,
                            shiLi: vint,
                            sid: vint,
                        }),
                    ),
                ),
            }),
        ),
        // camp task
        262010: rec({ cfgId: vint, state: vint }),
        // camp task counts
        262012: rec({ ctCount: vint, bzCount: vint }),
        // call for help
        262014: rec({ rid: long, roleName: string, x: vint, y: vint, mapId: vint, zhenYing: vint }),
    },
    out: {
        // join camp: camp, payNow
        262001: [vint, vint],
        // ask camps
        262003: [],
        // camp task done: configId
        262008: [vint],
        // start camp task: configId
        262009: [vint],
        // ask camp task counts
        262011: [],
        // answer call: rid, x, y, mapId, zhenYing
        262013: [long, vint, vint, vint, vint],
    },
});
export class ZhenyingModel extends messageModel(zhenyingGroup) {}
