/*
 * Declares group 290: counters and damage totals of the extreme challenge, damage reports, and
 * ranks that are asked for by type. Damage values are long, while the fight and purchase counters
 * are vint.
 */
import { list, long, opt, rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

/**
 * 290006 and 290009 have the same shape, a bare long, so only the id tells challenge damage from
 * running damage. The rank answer 290008 carries a type like the one 290007 sends, which lets a
 * list be matched to the question.
 */
const jixiantiaozhanGroup = group({
    group: 290,
    in: {
        // extreme challenge
        290002: rec({
            day: vint,
            dailyHurt: long,
            weeklyHurt: long,
            maxHurt: long,
            privilege: vint,
            fightCount: vint,
            buyCount: vint,
            dailyMaxHurt: long,
            extraCount: vint,
            usrExtraCount: vint,
        }),
        // challenge damage
        290006: long,
        // challenge ranks
        290008: rec({
            type: vint,
            division: vint,
            beanList: list(
                opt(rec({ rank: vint, name: string, parameter: vint, dataValue: long, time: vint, roleId: long })),
            ),
        }),
        // running damage
        290009: long,
    },
    out: {
        // ask extreme challenge
        290001: [],
        // enter extreme challenge
        290003: [],
        // quick challenge
        290004: [],
        // buy challenge
        290005: [],
        // ask challenge ranks: type
        290007: [vint],
    },
});
export class JixiantiaozhanModel extends messageModel(jixiantiaozhanGroup) {}
