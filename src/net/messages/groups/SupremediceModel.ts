/*
 * Declares group 268. In 268001 `successNumber` sits inside a player's row while `number` stands
 * beside the player list, so the two number lists belong to different levels.
 */
import { list, long, opt, rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const supremediceGroup = group({
    group: 268,
    in: {
        // dice kings
        268001: rec({
            supremeDiceBeanList: list(opt(rec({ uid: long, name: string, successNumber: list(vint) }))),
            number: list(vint),
        }),
    },
    out: {
        // throw dice: payment
        268002: [vint],
        // ask dice kings
        268003: [],
    },
});
export class SupremediceModel extends messageModel(supremediceGroup) {}
