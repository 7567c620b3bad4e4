import { vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const dreamLandGroup = group({
    group: 74, // assumed for the requests
    in: {},
    out: {
        // enter dream land: mapId (assumed)
        74002: [vint],
    },
});
export class DreamLandModel extends messageModel(dreamLandGroup) {}
