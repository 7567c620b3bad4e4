/*
 * Declares group 125: battle results, tallies and guild lists come in, while sign-up lists and a
 * large settings record go out. Guild and rank shapes are imported from the shared records. The
 * two records defined here serve only outgoing messages.
 */
import { list, long, nothing, opt, rec, string, type Value, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';
import { keyValueBean } from '../records/KeyValueBean';
import { leagueUnionBean } from '../records/LeagueUnionBean';
import { leagueUnionRankBean } from '../records/LeagueUnionRankBean';

/**
 * Sent in lists, as the second argument of 125053 and the fifth of 125059. power is a long, while
 * hostId and openDay are vint.
 */
const leagueSignUnionBean = rec({ unionId: long, hostId: vint, unionName: string, power: long, openDay: vint });
/**
 * Derived from the codec, so code that builds the sign-up lists is checked against the same fields
 * that are sent.
 */
export type LeagueSignUnionBean = Value<typeof leagueSignUnionBean>;

/**
 * One day with a start and an end time. Seven fields of the 125050 settings, from baoMingDay to
 * jueSaiDay, are lists of this record, so each of them can hold several days or none.
 */
const leagueDayBean = rec({ day: vint, begnTime: vint, endTime: vint });
export type LeagueDayBean = Value<typeof leagueDayBean>;

/**
 * battleId differs in type within this group: it is a long in 125058 but a vint in 125060, 125061,
 * 125063 and 125065. 125065 has the fields of 125061 with mapId placed before unions. 125062 and
 * 125063 both start with warNo and then go by saiQu, the first listing winners and the second
 * battles, each with a separate fuHuo list. In 125050 the settings are optional as a whole. The
 * three arguments of 125054 and the first four of 125059 are all vint, so the type check does not
 * notice a wrong order.
 */
const leaguebattlematchGroup = group({
    group: 125,
    in: {
        // unused
        125051: nothing,
        // unused
        125056: list(opt(rec({ rank: vint, rid: long, rName: string, count: vint }))),
        // unused
        125057: rec({
            count: vint,
            totalCount: vint,
            ranks: list(opt(rec({ rank: vint, rid: long, rName: string, count: vint, hostId: vint, time: vint }))),
        }),
        // unused
        125058: rec({ index: vint, battleId: long, unionId: long, unions: list(opt(leagueUnionBean)) }),
        // unused
        125060: rec({ groupNo: vint, battleType: vint, battleId: vint, mapId: vint }),
        // unused
        125061: rec({ groupNo: vint, battleId: vint, unions: list(opt(rec({ unionId: long, score: vint }))) }),
        // unused
        125062: rec({
            warNo: vint,
            warResult: list(
                opt(rec({ saiQu: vint, winner: list(opt(leagueUnionBean)), fuHuoWinner: list(opt(leagueUnionBean)) })),
            ),
        }),
        // unused
        125063: rec({
            warNo: vint,
            warSaiQu: list(
                opt(
                    rec({
                        saiQu: vint,
                        taiTaiWar: list(opt(rec({ battleId: vint, index: vint, unions: list(opt(leagueUnionBean)) }))),
                        fuHuoWar: list(opt(rec({ battleId: vint, index: vint, unions: list(opt(leagueUnionBean)) }))),
                    }),
                ),
            ),
        }),
        // unused
        125064: rec({ groupNo: vint, hostId: vint, rid: long, rName: string, count: vint }),
        // unused
        125065: rec({
            groupNo: vint,
            battleId: vint,
            mapId: vint,
            unions: list(opt(rec({ unionId: long, score: vint }))),
        }),
        // unused
        125066: rec({ mapId: vint, ranks: list(opt(leagueUnionRankBean)) }),
    },
    out: {
        // unused: value, settings
        125050: [
            vint,
            opt(
                rec({
                    resetDay: vint,
                    maxUnionBattle: vint,
                    maxDonate: vint,
                    donatePercentAdd: vint,
                    defAmount: vint,
                    maxDonatePer: list(opt(keyValueBean)),
                    calPowerStar: list(vint),
                    battleArea: list(string),
                    baoMingDay: list(opt(leagueDayBean)),
                    beiZhanDay: list(opt(leagueDayBean)),
                    jingCaiDay: list(opt(leagueDayBean)),
                    haiXuanDay: list(opt(leagueDayBean)),
                    taoTaiDay: list(opt(leagueDayBean)),
                    fuHuoDay: list(opt(leagueDayBean)),
                    jueSaiDay: list(opt(leagueDayBean)),
                    warNoMap: list(opt(keyValueBean)),
                }),
            ),
        ],
        // unused: first, second, third
        125052: [vint, string, list(long)],
        // unused: first, second
        125053: [vint, list(opt(leagueSignUnionBean))],
        // unused: first, second, third
        125054: [vint, vint, vint],
        // unused: first, second, third, fourth, fifth, sixth
        125055: [vint, vint, vint, long, string, long],
        // unused: first, second, third, fourth, fifth
        125059: [vint, vint, vint, vint, list(opt(leagueSignUnionBean))],
    },
});
export class LeaguebattlematchModel extends messageModel(leaguebattlematchGroup) {}
