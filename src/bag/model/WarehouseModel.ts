import { long, vint } from '#net/messages/codecs';
import { group } from '#net/messages/group';
import { messageModel } from '#net/messages/messageModel';

const warehouseGroup = group({
    group: 10,
    in: {},
    out: {
        // into the warehouse: lid, count (assumed)
        10024: [long, vint],
    },
});
/** The bag's requests about the warehouse. */
export class WarehouseModel extends messageModel(warehouseGroup) {}
