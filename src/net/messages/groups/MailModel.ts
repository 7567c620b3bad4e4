import { list, long, opt, rec, string, type Value, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

// Assumed: the order and types of the fields.
const mailBean = rec({
    id: long,
    type: vint,
    state: vint,
    time: vint,
    title: string,
    senderName: string,
    content: string,
    items: string,
});
export type MailBean = Value<typeof mailBean>;

const mailGroup = group({
    group: 36,
    in: {
        // mails (assumed)
        36002: list(opt(mailBean)),
        // mail changed (assumed)
        36004: mailBean,
        // mail removed (fields assumed)
        36007: long,
    },
    out: {
        // read: id (id assumed)
        36003: [long],
        // take out what lies in them: ids (id assumed)
        36005: [list(long)],
        // throw away: ids (id assumed)
        36006: [list(long)],
    },
});
export class MailModel extends messageModel(mailGroup) {}
