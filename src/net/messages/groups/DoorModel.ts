/*
 * Describes group 272, where an empty request asks for the gate and 272002 brings its configId, a
 * long exp and a list of item numbers.
 */
import { list, long, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const doorGroup = group({
    group: 272,
    in: {
        // mystic gate
        272002: rec({ configId: vint, exp: long, itemList: list(vint) }),
    },
    out: {
        // ask mystic gate
        272001: [],
        // unused: values
        272003: [list(long)],
        // unused: values
        272004: [list(vint)],
    },
});
export class DoorModel extends messageModel(doorGroup) {}
