/*
 * Describes the wire messages of group 289: one incoming record made of two string lists, and
 * three outgoing requests whose arguments are integers given by position.
 */
import { list, rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const autopatrolGroup = group({
    group: 289,
    in: {
        // patrol
        289004: rec({ setType: list(string), setPatrolMap: list(string) }),
    },
    out: {
        // ask patrol
        289001: [],
        // set patrol: settingId, value
        289002: [vint, vint],
        // clear patrol: settingId
        289003: [vint],
    },
});
export class AutopatrolModel extends messageModel(autopatrolGroup) {}
