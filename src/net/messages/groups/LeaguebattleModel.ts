/*
 * Declares group 281, the league messages: own standing, preliminaries, knockout draw, bets,
 * donations, prize pool and ranks. The requests that ask for state carry no arguments, while
 * choosing participants, betting and donating do. leagueUnionBean is the common guild shape,
 * listed directly in some messages and nested in leagueBattleBean for the knockout draw.
 */
import { bool, list, long, nothing, opt, rec, string, type Value, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';
import { leagueUnionBean } from '../records/LeagueUnionBean';
import { leagueUnionRankBean } from '../records/LeagueUnionRankBean';

/**
 * One battle of the knockout draw in 281013. The preliminary battle 281008 also has index,
 * battleId and unions, but in another order and without dflsGroup and saiQu, so one codec cannot
 * stand in for the other.
 */
const leagueBattleBean = rec({
    unions: list(opt(leagueUnionBean)),
    dflsGroup: vint,
    saiQu: vint,
    index: vint,
    battleId: long,
});
/**
 * Follows the codec, so its fields are changed in leagueBattleBean and not here.
 */
export type LeagueBattleBean = Value<typeof leagueBattleBean>;

/**
 * 281013 is nested deeply: a list of optional records, each with the four lists saiQu1 to saiQu4,
 * whose optional battles hold optional guilds in turn. 281030 has no body, so its arrival is the
 * whole message. Some names occur at two levels: in 281022 totalCount stands on each role and
 * again on the outer record. Both arguments of 281003 are list(long), added before removed, so
 * swapping them still passes the type check but exchanges the two groups; battleId and unionId in
 * 281019 are two longs with the same trap.
 */
const leaguebattleGroup = group({
    group: 281,
    in: {
        // league
        281005: rec({
            qualifications: bool,
            participants: list(long),
            preParticipants: list(long),
            changeParticipantsTime: vint,
            acquireQualificationCertificate: bool,
            lastBuyTime: vint,
            rank: vint,
            taoTaiType: vint,
            haiXuanJinJi: vint,
            season: vint,
        }),
        // preliminary battle
        281008: rec({ index: vint, battleId: long, unions: list(opt(leagueUnionBean)) }),
        // promoted guilds
        281011: list(opt(leagueUnionBean)),
        // knockout draw
        281013: list(
            opt(
                rec({
                    saiQu1: list(opt(leagueBattleBean)),
                    saiQu2: list(opt(leagueBattleBean)),
                    saiQu3: list(opt(leagueBattleBean)),
                    saiQu4: list(opt(leagueBattleBean)),
                }),
            ),
        ),
        // palace scores
        281014: rec({ unions: list(opt(rec({ unionId: long, unionName: string, score: vint }))), unionId: long }),
        // bets
        281015: rec({
            infos: list(opt(rec({ battleId: long, unionId: long, unionName: string, result: vint, time: vint }))),
            totalCount: vint,
            successCount: vint,
        }),
        // betting ranks
        281018: list(
            opt(rec({ roleId: long, roleName: string, host: vint, totalCount: vint, successCount: vint, rank: vint })),
        ),
        // donations
        281022: rec({
            infos: list(opt(rec({ roleId: long, roleName: string, host: vint, totalCount: vint, rank: vint }))),
            serverTotalCount: vint,
            totalCount: vint,
        }),
        // prize pool
        281024: vint,
        // unused
        281026: rec({ dflsGroup: vint, state: vint }),
        // winner
        281027: long,
        // match countdown
        281029: rec({ styleType: vint, endTime: vint }),
        // knockout call
        281030: nothing,
        // server guild ranks
        281032: list(opt(leagueUnionRankBean)),
    },
    out: {
        // buy certificate
        281001: [],
        // use certificate
        281002: [],
        // choose participants: added, removed
        281003: [list(long), list(long)],
        // ask league
        281004: [],
        // sign up
        281006: [],
        // ask preliminaries
        281007: [],
        // enter battle
        281009: [],
        // ask knockout
        281010: [],
        // ask bets
        281012: [],
        // ask own bets
        281016: [],
        // ask betting ranks
        281017: [],
        // bet: battleId, unionId
        281019: [long, long],
        // donate: amount
        281020: [vint],
        // ask donations
        281021: [],
        // ask prize pool
        281023: [],
        // unused
        281025: [],
        // unused: value
        281028: [long],
        // unused
        281031: [],
    },
});
export class LeaguebattleModel extends messageModel(leaguebattleGroup) {}
