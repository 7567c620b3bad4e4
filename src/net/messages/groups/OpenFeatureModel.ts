import { list, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const openFeatureGroup = group({
    group: 17,
    in: {
        // open features (fields assumed)
        17001: list(vint),
        // feature opened (fields assumed)
        17002: vint,
        // feature reward (fields assumed)
        17004: rec({ id: vint, state: vint }),
    },
    out: {},
});
export class OpenFeatureModel extends messageModel(openFeatureGroup) {}
