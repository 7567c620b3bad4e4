/*
 * Describes group 279, which asks for, engraves and removes signatures by position; 279005 brings
 * the index and fashionId pairs together with a separate list of activated numbers.
 */
import { list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const equipsignsysGroup = group({
    group: 279,
    in: {
        // signatures
        279005: rec({ beanList: list(opt(rec({ index: vint, fashionId: vint }))), activiedList: list(vint) }),
    },
    out: {
        // ask signatures
        279001: [],
        // engrave: position, signatureId
        279002: [vint, vint],
        // remove signature: position
        279003: [vint],
    },
});
export class EquipsignsysModel extends messageModel(equipsignsysGroup) {}
