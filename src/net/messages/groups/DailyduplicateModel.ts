import { bool, list, rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const dailyduplicateGroup = group({
    group: 206,
    in: {
        // daily boss counts
        206001: rec({ freeCount: vint, payCount: vint }),
        // defence wave
        206003: rec({ wave: vint, monsterNum: vint }),
        // dice counts
        206005: rec({ count: vint, buyCount: vint }),
        // dice
        206007: rec({ guessCorrect: vint, guessInCorrect: vint, currentTouZiNumber: vint }),
        // money feast
        206010: vint,
        // pavilion
        206012: rec({ param: list(string), sweep: bool }),
    },
    out: {
        // guess dice: guess
        206008: [vint],
        // enter pavilion: duplicateId, sweep
        206011: [vint, bool],
    },
});
export class DailyduplicateModel extends messageModel(dailyduplicateGroup) {}
