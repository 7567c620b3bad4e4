/*
 * Declares group 240: tower state, entry and stage results come in, and four requests go out
 * without arguments. The layer to challenge or claim is therefore not named by the caller.
 * condition and reward arrive as strings, unlike the vint fields beside them.
 */
import { rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const lunhuitaGroup = group({
    group: 240,
    in: {
        // tower
        240002: rec({
            actState: vint,
            layer: vint,
            count: vint,
            recState: vint,
            totalCount: vint,
            landID: vint,
            condition: string,
            reward: string,
        }),
        // tower entry
        240004: vint,
        // stage finished
        240007: rec({ state: vint, cfgID: vint }),
    },
    out: {
        // ask tower
        240001: [],
        // challenge layer
        240003: [],
        // claim layer reward
        240005: [],
        // sweep
        240006: [],
    },
});
export class LunhuitaModel extends messageModel(lunhuitaGroup) {}
