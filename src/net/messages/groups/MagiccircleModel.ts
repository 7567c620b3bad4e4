/*
 * Declares group 245: the circles arrive as a list under one suit id, and 245002 raises one of
 * them by kind. That kind is sent as a byte, while type in the incoming entries is a vint.
 */
import { byte, list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const magiccircleGroup = group({
    group: 245,
    in: {
        // magic circle
        245003: rec({
            circleSuitConfigId: vint,
            magicCircleBeanList: list(
                opt(rec({ zhuFuTime: vint, baoJi: vint, progress: vint, level: vint, type: vint })),
            ),
        }),
    },
    out: {
        // ask magic circle
        245001: [],
        // raise magic circle: kind
        245002: [byte],
    },
});
export class MagiccircleModel extends messageModel(magiccircleGroup) {}
