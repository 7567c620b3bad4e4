import { vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const deliverGroup = group({
    group: 72, // assumed for the requests
    in: {
        // deliver check (fields assumed)
        72002: vint,
    },
    out: {
        // teleport: deliverId (assumed)
        72001: [vint],
        // fly: x, y, useItem (assumed)
        72004: [vint, vint, vint],
        // fly to map: x, y, mapId (assumed)
        72005: [vint, vint, vint],
    },
});
export class DeliverModel extends messageModel(deliverGroup) {}
