import { list, long, opt, rec, string, type Value, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';
import { buffAdded } from '../records/BuffAdded';

// Assumed: the order and types of the fields.
export const shownBuff = rec({ buffId: vint, bid: long, endTime: vint, cdEndTime: vint, param: string });
export type ShownBuff = Value<typeof shownBuff>;

const buffGroup = group({
    group: 70,
    in: {
        // buff removed (assumed)
        70001: rec({ lid: long, bid: long }),
        // buff added (assumed)
        70002: buffAdded,
        // buff renewed (assumed)
        70003: buffAdded,
        // shown buffs (assumed)
        70004: list(opt(shownBuff)),
        // shown buff (assumed)
        70005: shownBuff,
        // shown buff removed (assumed)
        70006: vint,
        // buff effect (assumed)
        70007: rec({ targetId: long, buffId: vint, ownerId: long }),
        // special buff (assumed)
        70008: rec({ buffId: vint, cdEndTime: long }),
        // revive buff cooldown (assumed)
        70009: long,
    },
    out: {},
});
export class BuffModel extends messageModel(buffGroup) {}
