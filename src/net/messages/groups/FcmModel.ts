import { bool, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const fcmGroup = group({
    group: 34,
    in: {
        // identity verified
        34001: bool,
        // play time step
        34003: vint,
        // anti addiction on
        34004: vint,
        // identity binding
        34005: vint,
        // adult flag
        34006: vint,
        // unused
        34009: vint,
    },
    out: {},
});
export class FcmModel extends messageModel(fcmGroup) {}
