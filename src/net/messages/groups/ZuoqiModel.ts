/*
 * Defines group 224: 224002 brings four numbers in one record, and send3 passes a single titleId.
 */
import { rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const zuoqiGroup = group({
    group: 224,
    in: {
        // mount
        224002: rec({ cfgId: vint, titleId: vint, exp: vint, suitLevel: vint }),
    },
    out: {
        // choose mount: titleId
        224003: [vint],
    },
});
export class ZuoqiModel extends messageModel(zuoqiGroup) {}
