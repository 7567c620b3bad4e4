/*
 * Tests conditions through `Logic`, from single kinds up to whole expressions, their messages and
 * the operator level. Each test writes rows into the shared `cm.conditions` and sets the state of
 * `gd` that the kinds read; the first `beforeEach` puts both back to a known player at 10:00 on
 * open day 5. Messages to the player are caught in `errors` in place of the real `ncm`. Items must
 * be in `cm.item` before they are worn, because `wear` copies the row into the equipment.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { log } from '#platform/log';
import { cm } from '../cm';
import { gd } from '../gd';
import { Logic } from '../Logic';
import { provide } from '../late';
import { row } from '../tables/Row';
import { Vars } from '../Vars';

const MINUTE = 60_000;
/**
 * A Wednesday, which agrees with `curWeekDay: 3` below; the tests for another day count on from
 * it.
 */
const MIDNIGHT = Date.parse('2026-03-04T00:00:00Z');
const errors: string[] = [];

/** A condition row of this kind, under the id 1. */
const set = (conditionType: number, conditionParam = '', conditionParam2 = '', id = 1): void => {
    // The text carries the id, so a test can tell from `errors` which row reported.
    cm.conditions[id] = row('conditions', { id, conditionType, conditionParam, conditionParam2, txt: `text ${id}` });
};

/** Equipment of the tables: rank, slot, rebirth and class. */
const item = (id: number, rank: number, slot: number, more: object = {}): void => {
    cm.item[id] = row('item', { 0: id, 1: 2, 4: rank, 23: slot, ...more });
};
const wear = (slot: number, itemId: number): void => {
    Object.assign(gd.player.equipInfo, { [slot]: { itemId, index: slot, config: cm.item[itemId] } });
};

beforeEach(() => {
    cm.conditions = {};
    // Emptied in place, since the array is a constant that the `err` function and the tests share.
    errors.length = 0;
    provide({ ncm: Object.assign(Object.create(null), { err: (text: string) => errors.push(text) }) });
    gd.player.equipInfo = {};
    // Attribute 5 is the attack that career 1 is measured by. Attributes 32 and 50 give (5000 /
    // 10000 + 1) × 30000 / 10000 = 4.5, the border that the rows for kind 299 probe from both
    // sides.
    Object.assign(gd.player, { level: 50, career: 1, sex: 1, attribute: { 5: 100, 93: 200, 32: 5000, 50: 30000 } });
    Object.assign(gd.serv, {
        servertime: MIDNIGHT + 10 * 60 * MINUTE,
        curZeroTime: MIDNIGHT,
        openDay: 5,
        createDay: 3,
        curWeekDay: 3,
        hefuCount: 1,
    });
    gd.xuanShang.isXsAllComplete = () => false;
    // Item 7 counts 4 alone and 9 with its twin, so a kind that passes the wrong flag fails either
    // the row for 207 or the one for 210.
    Object.assign(gd.bag, {
        getSubtype: () => [],
        getCount: (id: number, twin = false) => (id === 7 ? (twin ? 9 : 4) : 0),
    });
});

// The columns are title, kind, first parameter, second parameter and result. Many kinds appear
// twice, once on the border and once just past it, to fix whether the border itself counts.
it.each([
    ['level at least', 1, '50', '', true],
    ['level at least', 1, '51', '', false],
    ['level below', 2, '50', '', false],
    ['open day at least', 9, '6', '', false],
    ['open day below', 10, '6', '', true],
    ['level between, three fields used', 33, '10#60#0#50', '', true],
    ['level between, above the last field', 33, '10#60#0#49', '', false],
    ['level between, two fields', 33, '10#50', '', true],
    ['merges at most', 38, '1', '', true],
    ['attribute at least', 62, '5#100', '', true],
    ['an attribute that is missing is 0', 62, '6#1', '', false],
    ['seconds of the clock', 55, `${(MIDNIGHT + 10 * 60 * MINUTE) / 1000}#${MIDNIGHT}`, '', true],
    ['minutes of the day', 67, '600', '', true],
    ['minutes of the day', 67, '601', '', false],
    ['weekday', 68, '1#3#7', '', true],
    ['weekday', 68, '13', '', false],
    ['attack of the career', 73, '100', '', true],
    ['held with its twin', 207, '7#9', '', true],
    ['held with its twin', 207, '7#9|8#1', '', false],
    ['held alone', 210, '7#5', '', false],
    ['bounties left', 212, '', '', true],
    ['no server result', 222, '', '', true],
    ['role day at least', 261, '', '3', true],
    ['role day at most', 264, '', '2', false],
    ['all day', 262, '0#0', '', true],
    ['whole minutes', 262, '600#720', '', true],
    ['whole minutes', 262, '601#720', '', false],
    ['speed times power', 299, '4.5', '', true],
    ['speed times power', 299, '4.6', '', false],
    ['no card', 28, '', '', false],
    ['a record that has not arrived', 349, '5', '', false],
    ['unknown kind', 9999, '', '', true],
    ['only rank 1 when nothing is owned', 291, '9#1', '', true],
    ['only rank 1 when nothing is owned', 291, '9#2', '', false],
])('kind: %s (%i, "%s", "%s") is %s', (_, kind, param, param2, holds) => {
    set(kind, param, param2);
    expect(Logic.checkCondition(1)).toBe(holds);
});

describe('what is worn and owned', () => {
    beforeEach(() => {
        item(100, 9, 4);
        item(101, 10, 4, { 25: 5 });
        item(102, 10, 90);
        item(103, 3, 42);
    });

    it.each([6, 7, 8])('offers the next three tiers: %i', tier => {
        // Item 101 has rebirth 5, so the window runs from 6 to 8; the next test takes 5 and 9, the
        // values on either side of it.
        wear(4, 101);
        set(11, `4#${tier}`);
        expect(Logic.checkCondition(1)).toBe(true);
    });

    it.each([5, 9])('and no other: %i', tier => {
        wear(4, 101);
        set(11, `4#${tier}`);
        expect(Logic.checkCondition(1)).toBe(false);
    });

    it('compares ranks as numbers', () => {
        // Rank 9 is worn and rank 10 lies in the bag. Compared as text, "10" would come before
        // "9", and the expectations for 214 and 291 would fail.
        wear(4, 100);
        Object.assign(gd.bag, { getSubtype: () => [{ itemId: 101 }] });
        set(214, '101#1');
        expect(Logic.checkCondition(1)).toBe(true);
        set(268, '4#9');
        expect(Logic.checkCondition(1)).toBe(true);
        set(291, '4#10');
        expect(Logic.checkCondition(1)).toBe(true);
    });

    it('takes an empty slot of a suit as rank 0', () => {
        cm.lingbaosuit = { 3: [row('lingbaosuit', { equipid: '42#43' })] };
        wear(42, 103);
        // The second parameter means the first suit of rank 3. With slot 43 empty the lowest rank
        // is 0, which is below 3; once both slots hold rank 3 the suit counts.
        set(344, '', '1#3');
        expect(Logic.checkCondition(1)).toBe(false);
        wear(43, 103);
        expect(Logic.checkCondition(1)).toBe(true);
    });
});

describe('a whole condition', () => {
    beforeEach(() => {
        // At level 50 the ids 2 and 3 hold, while 1 and 4 fail; the expressions below are built
        // from these four.
        set(1, '99', '', 1);
        set(1, '10', '', 2);
        set(2, '99', '', 3);
        set(2, '10', '', 4);
    });

    it.each([
        ['', true],
        [undefined, true],
        ['undefined', true],
        [2, true],
        ['2&3', true],
        ['2&4', false],
        ['1|2', true],
        ['1&2|4', false],
        ['2#7', true],
        ['1|8', true], // an unknown id opens
        ['8&1', true],
        ['1&8', false], // it is never reached
    ])('%s is %s', (condition, holds) => {
        // In "1&8" the failing id 1 ends its group before the unknown 8 is looked up, so the
        // result is false; in "8&1" the unknown id comes first and opens at once.
        expect(Logic.checkCondition(condition)).toBe(holds);
    });

    it('names the id that is unknown', () => {
        Logic.checkCondition('777');
        expect(log.lines).toContain('777condition  is null, 配置不对');
    });

    it('tells what is missing, also when a later alternative holds', () => {
        // Alternatives are tried from the left, so id 1 has already reported when id 2 turns out
        // to hold.
        expect(Logic.checkCondition('1|2', true)).toBe(true);
        expect(errors).toEqual(['text 1']);
        expect(Logic.checkCondition(4, true)).toBe(false); // this kind has no words
        expect(errors).toHaveLength(1);
    });

    it('tests conditions for another day', () => {
        set(9, '7', '', 5);
        // 49 hours after midnight is 01:00 two days later, which makes open day 5 + 2 = 7 and
        // weekday 3 + 2 = 5.
        const inTwoDays = (MIDNIGHT + 49 * 60 * MINUTE) / 1000;
        expect(Logic.checkOpenCondition('5', 0)).toBe(false);
        expect(Logic.checkOpenCondition('5', inTwoDays)).toBe(true);
        set(68, '5', '', 5);
        expect(Logic.checkOpenCondition('5', inTwoDays)).toBe(true);
    });
});

it('words what is missing', () => {
    cm.textstyle[49] = row('textstyle', { textColor: 'ff0500' });
    cm.lang[10] = '需要{0}级';
    cm.lang[11] = '{0}达到{1}';
    cm.conditions[1] = row('conditions', { id: 1, conditionType: 1, conditionParam: '99', show: 10 });
    cm.conditions[2] = row('conditions', { id: 2, conditionType: 73, conditionParam: '9', show: 11 });
    cm.conditions[3] = row('conditions', { id: 3, conditionType: 246, conditionParam: '2#1' });
    // Career 3 is measured by attribute 95, which the player lacks; it counts as 0, so condition 2
    // fails and has something to word.
    gd.player.career = 3;
    expect(Logic.getConditionShow(2)).toBe('道术达到9');
    set(1, '1', '', 5);
    expect(Logic.getConditionShow('5&1')).toBe('需要99级'); // the level 1 of the other one is reached
    // Condition 3 is a list of the ids 2 and 1. Both fail, and the text is that of 2, which stands
    // first.
    expect(Logic.getDiscontentCondition('3')).toBe('<font color="#ff0500">道术达到9</font>');
    expect(Logic.getDiscontentCondition('')).toBe('');
    expect(Logic.getConditionListShow('1&2')).toBe(
        '<font color="#ff0500">需要99级</font><br><font color="#ff0500">道术达到9</font>',
    );
});

it('takes the operator level from the page on some channels', () => {
    gd.operData.operLv = 2;
    Vars.otherneedmsg = '6';
    Vars.$channel = 131;
    expect(Logic.getOperLv()).toBe(6);
    Vars.$channel = 1;
    expect(Logic.getOperLv()).toBe(2);
});
