/*
 * Binds group 243 to a model class, with one incoming record and two requests. The empty list of
 * 243003 means it goes out without arguments, while 243002 takes one vint.
 */
import { list, opt, rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const shenweitupoGroup = group({
    group: 243,
    in: {
        // divine power
        243001: rec({
            yaZhiLevel: vint,
            beans: list(opt(rec({ type: vint, level: vint, cfgId: vint }))),
            desc: string,
        }),
    },
    out: {
        // raise divine power: type
        243002: [vint],
        // ask divine power
        243003: [],
    },
});
export class ShenweitupoModel extends messageModel(shenweitupoGroup) {}
