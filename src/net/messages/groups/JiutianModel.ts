import { list, long, opt, rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const jiutianGroup = group({
    group: 250,
    in: {
        // nine heavens
        250005: rec({ jiFen: vint, killCount: vint, reward: list(vint) }),
        // ranks
        250006: list(opt(rec({ ranking: vint, uid: long, name: string, score: long }))),
        // goddess time
        250007: vint,
        // guardians
        250008: list(opt(rec({ mcid: vint, time: vint, exit: vint }))),
    },
    out: {
        // enter nine heavens: entry
        250001: [vint],
        // claim reward: configId
        250002: [vint],
        // ask ranks: roleId
        250004: [long],
    },
});
export class JiutianModel extends messageModel(jiutianGroup) {}
