/*
 * Declares group 251. In 251004 the rows of `hpList` hold vints, but `monsterList` and
 * `monsterTimeList` are plain lists of strings, so any number in them reaches the reader as text.
 * The layout does not tie the lengths of these lists together.
 */
import { list, opt, rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const tianmoGroup = group({
    group: 251,
    in: {
        // demon tasks
        251002: rec({ taskInfo: list(opt(rec({ key: vint, value: vint }))), reward: list(vint) }),
        // boss hit points
        251004: rec({
            hpList: list(opt(rec({ key: vint, value: vint }))),
            mapCfgId: vint,
            monsterList: list(string),
            monsterTimeList: list(string),
        }),
    },
    out: {
        // ask demon tasks
        251001: [],
        // claim demon task: taskId
        251003: [vint],
    },
});
export class TianmoModel extends messageModel(tianmoGroup) {}
