/*
 * Builds the gallery states of the RingHunts window, which the tests beside it show by name. Every
 * state opens the sample activity with rows made from one prize list and a player who holds twelve
 * tickets. States with winnings also receive a hunt result after opening, and a wrapper keeps its
 * prizes from flying.
 */
import { gd } from '#core/gd';
import { readNumbers } from '#core/text/lists';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { bagFlight } from '#world/entities/bagFlight';
import type { LentRows } from '../../../../tests/harness/rows';
import { becomeSmith } from '../../../../tests/harness/smith';
import { openActivity, SCENE_ACTIVITY } from '../../testGoals';

const [LUCKY, HONOURS, RINGS] = [103704, 603, 103701];
const TICKET = 3022812;
/** Things of the sample world that look like prizes. */
const PRIZES = [
    '2#50',
    '2#100',
    '2#300',
    '2#1000',
    '3022812#1',
    '3022812#5',
    '101130#1',
    '102131#1',
    '104030#1',
    '105030#1',
    '106030#1',
    '107030#1',
    '108030#1',
    '2#60',
    '2#80',
    '2#120',
    '3022812#2',
    '3022812#3',
    '2#150',
    '2#200',
];

/**
 * Rows are keyed from 1 while the list counts from 0, so `2#50` is row 1 and `101130#1` at index 6
 * is row 7.
 */
const rows = (): LentRows => ({
    treasuryReward: {
        [SCENE_ACTIVITY]: Object.fromEntries(PRIZES.map((itemId, at) => [at + 1, { itemId, showId: at + 1 }])),
    },
    treasuryCost: { 7: { 1: { cost: `${TICKET}#1` }, 10: { cost: `${TICKET}#10` } } },
    fortreasureCost: { [SCENE_ACTIVITY]: [{ cost: `${TICKET}#1` }, { cost: `${TICKET}#10` }] },
});

/** `won`: places of the ring. */
const open = (showType: number, won: readonly number[] = [], runs = false) =>
    openActivity(showType, {
        row: { name: '特戒寻宝', activityType: 7, param: '101130' },
        rows: rows(),
        before: () => {
            becomeSmith({ [TICKET]: 12 });
            gd.xunbao.XunBaoShowEff = runs;
        },
        after: () => {
            const item = won.map(place => {
                // A place is an index into the prizes: 3 reads `2#1000`, which gives item 2 with
                // count 1000.
                const [itemId = 0, count = 0] = readNumbers(PRIZES[place] ?? '');
                return { uniqueId: Long.Zero, itemId, count, jiPinBean: null };
            });
            // Without winnings no result is delivered, so the plain states show the ring as it is
            // before a hunt.
            if (item.length) receive(11012, { activityId: SCENE_ACTIVITY, item, count: item.length, huntCount: 230 });
        },
    });

/** Nothing flies: a picture stands still. */
const still =
    (state: SceneState): SceneState =>
    place => {
        const { add2 } = bagFlight;
        bagFlight.add2 = () => {};
        // The real method comes back when the place is disposed; otherwise later scenes would keep
        // the empty one.
        place.onDispose(() => Object.assign(bagFlight, { add2 }));
        return state(place);
    };

export default windowScene('RingHunts', {
    lucky: open(LUCKY),
    honours: open(HONOURS),
    rings: open(RINGS),
    won: still(open(LUCKY, [3, 8, 13])),
    'arrow runs': still(open(LUCKY, [3], true)),
});
