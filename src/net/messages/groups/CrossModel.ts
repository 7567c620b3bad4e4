import { list, opt, rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const crossGroup = group({
    group: 84,
    in: {
        // cross servers
        84002: list(opt(rec({ sid: vint, mapId: vint, serverName: string }))),
        // cross server state
        84006: vint,
    },
    out: {
        // ask cross servers
        84001: [],
        // unused: value
        84003: [vint],
    },
});
export class CrossModel extends messageModel(crossGroup) {}
