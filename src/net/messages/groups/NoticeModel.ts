import { list, string } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const noticeGroup = group({
    group: 7,
    in: {
        // notice (assumed)
        7001: list(string),
        // error (assumed)
        7002: string,
        // a second kind of error (assumed)
        7003: string,
        // alert (assumed)
        7004: string,
    },
    out: {},
});
export class NoticeModel extends messageModel(noticeGroup) {}
