/*
 * Binds message group 261 to a model: 261002 comes in as a level and two flags, while send1 and
 * send3 go out empty and send4 takes one bool.
 */
import { bool, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const weiwangGroup = group({
    group: 261,
    in: {
        // prestige
        261002: rec({ level: vint, isRequired: bool, isLevelUp: bool }),
    },
    out: {
        // ask prestige
        261001: [],
        // raise prestige
        261003: [],
        // claim prestige: always false
        261004: [bool],
    },
});
export class WeiwangModel extends messageModel(weiwangGroup) {}
