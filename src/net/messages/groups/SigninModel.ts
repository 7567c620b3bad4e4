/*
 * Declares group 285: one incoming record that pairs the sign-in rows with a day count, and two
 * requests, one with a kind and one empty.
 */
import { list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const signinGroup = group({
    group: 285,
    in: {
        // sign ins
        285002: rec({ signInBean: list(opt(rec({ date: vint, type: vint, configId: vint }))), dayNum: vint }),
    },
    out: {
        // sign in: kind
        285001: [vint],
        // ask sign ins
        285003: [],
    },
});
export class SigninModel extends messageModel(signinGroup) {}
