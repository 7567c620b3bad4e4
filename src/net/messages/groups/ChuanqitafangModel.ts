import { rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const chuanqitafangGroup = group({
    group: 282,
    in: {
        // tower defence
        282002: rec({ scroe: vint, wave: vint, hp: vint, monsterCount: vint }),
    },
    out: {
        // ask tower defence
        282001: [],
        // unused: first, second, third
        282003: [vint, vint, vint],
        // start tower defence
        282004: [],
    },
});
export class ChuanqitafangModel extends messageModel(chuanqitafangGroup) {}
