import { list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const bookswordGroup = group({
    group: 266,
    in: {
        // books and swords
        266003: list(opt(rec({ sub: vint, level: vint }))),
    },
    out: {
        // ask books and swords
        266001: [],
        // unused: value
        266002: [vint],
    },
});
export class BookswordModel extends messageModel(bookswordGroup) {}
