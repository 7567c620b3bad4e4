/*
 * Covers group 278 with one incoming record of five vints and three requests, of which 278003
 * alone takes an argument. The counters arrive together, not as separate messages.
 */
import { rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const shimushaozhuGroup = group({
    group: 278,
    in: {
        // guard defence
        278002: rec({ currentIntegral: vint, count: vint, lowerGuard: vint, seniorGuard: vint, monsterDieCount: vint }),
    },
    out: {
        // ask guard defence
        278001: [],
        // summon guard: kind
        278003: [vint],
        // next wave
        278004: [],
    },
});
export class ShimushaozhuModel extends messageModel(shimushaozhuGroup) {}
