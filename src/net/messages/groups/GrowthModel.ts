/*
 * Declares two incoming messages of group 45, a list of growth records and a single record with
 * the same three fields, and no requests.
 */
import { list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const growthGroup = group({
    group: 45,
    in: {
        // growth records (assumed)
        45001: list(opt(rec({ cfgId: vint, level: vint, exp: vint }))),
        // growth record (assumed)
        45002: rec({ cfgId: vint, level: vint, exp: vint }),
    },
    out: {},
});
/**
 * messageModel builds the base class from the id map, so a new message is added to growthGroup and
 * this body stays empty.
 */
export class GrowthModel extends messageModel(growthGroup) {}
