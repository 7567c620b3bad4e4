import { list, opt, rec, string, type Value, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

// Assumed: the order and types of the fields.
/** `timeout`: until when, in seconds of the server's time; 0: for ever. */
const titleRecord = rec({ titleId: vint, level: vint, timeout: vint });
export type TitleRecord = Value<typeof titleRecord>;

const titleGroup = group({
    group: 33,
    in: {
        // title gained (assumed)
        33003: titleRecord,
        // title lost (assumed)
        33004: vint,
        // titles (assumed)
        33005: list(opt(titleRecord)),
        // title worn (assumed)
        33007: titleRecord,
        // title taken off (assumed)
        33009: vint,
        // title level (assumed)
        33012: rec({ titleId: vint, level: vint }),
        // fashion feed level (assumed)
        33014: vint,
        // worn titles (fields assumed)
        33016: list(opt(titleRecord)),
        // fashion special count (assumed)
        33017: vint,
        // title positions (assumed)
        33022: list(string),
    },
    out: {
        // wear title: titleId (assumed)
        33006: [vint],
        // take off title: titleId (assumed)
        33008: [vint],
        // activate suit piece: titleId (assumed)
        33011: [vint],
        // ask titles
        33021: [],
        // upgrade fashion: titleId
        33023: [vint],
    },
});
export class TitleModel extends messageModel(titleGroup) {}
