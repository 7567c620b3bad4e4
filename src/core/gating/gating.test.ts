import { beforeEach, expect, it } from 'vitest';
import { wire } from '#net/messages/wire';
import { Capability } from '../Capability';
import { cm } from '../cm';
import { gd } from '../gd';
import { Logic } from '../Logic';
import { provide } from '../late';
import { row } from '../tables/Row';
import type { UIData } from '../UIData';
import { Vars } from '../Vars';

const sent: number[] = [];
const opened: [uiType: number, ...args: unknown[]][] = [];
const errors: string[] = [];

beforeEach(() => {
    for (const list of [sent, opened, errors]) list.length = 0;
    wire.send = id => sent.push(id);
    const note = (uiType: number, data?: UIData): void => void opened.push([uiType, ...(data?.args ?? [])]);
    provide({
        ncm: Object.assign(Object.create(null), { err: (text: string) => errors.push(text) }),
        uim: Object.assign(Object.create(null), { getUI() {}, show: note, showOrHide: note }),
    });
    Vars.platform = 7;
    gd.player.level = 10;
    cm.conditions[1] = row('conditions', { id: 1, conditionType: 1, conditionParam: '10' });
    cm.conditions[2] = row('conditions', { id: 2, conditionType: 1, conditionParam: '99' });
    cm.open_level = {
        500: {
            0: row('open_level', { openCondition: '1' }),
            1: row('open_level', { openCondition: '2', conceal: '2' }),
            2: row('open_level', { platform: '3#7' }),
            3: row('open_level', { platform: '7', conceal: '1' }),
            4: row('open_level', { displaybutton: '2', conceal: '1' }),
        },
        504: { 0: row('open_level', { conceal: '2' }), 1: row('open_level', { conceal: '2' }) },
        569: { 1: row('open_level', { conceal: '1' }) },
        12304: { 2: row('open_level', { openCondition: '9' }) },
    };
});

it.each([
    ['missing feature', 499, 0, true, true, true, false],
    ['missing tab', 500, 9, true, true, true, false],
    ['open', 500, 0, true, true, true, true],
    ['neither open nor shown', 500, 1, false, false, false, true],
    ['barred here, but shown', 500, 2, false, true, true, false],
    ['barred here and hidden', 500, 3, false, false, false, false],
    ['button with a condition of its own', 500, 4, true, true, false, false],
])('%s: %i, tab %i', (_, id, tab, open, page, button, byButton) => {
    expect([
        Logic.checkOpenLevel(id, tab),
        Logic.checkShowPageBtn(id, tab),
        Logic.checkShowBtn(id, tab),
        Logic.checkOpenLevelByUIBtn(id, tab),
    ]).toEqual([open, page, button, byButton]);
});

it('shows one window on touch screens only', () => {
    Capability.mobileUI = true;
    expect([Logic.checkShowPageBtn(504, 0), Logic.checkShowPageBtn(504, 1)]).toEqual([true, false]);
    Capability.mobileUI = false;
    expect(Logic.checkShowPageBtn(504, 0)).toBe(false);
});

it.each([
    [{ outside: false, ready: 1, out: false, in: true }, false],
    [{ outside: true, ready: 1, out: true, in: false }, true],
    [{ outside: true, ready: 0, out: false, in: true }, true],
    [{ outside: true, ready: 0, out: true, in: true }, false],
    [{ outside: true, ready: 0, out: false, in: false }, false],
])('shows the league %j: %s', (league, shown) => {
    Object.assign(gd.leaguebattleData, {
        isNoBiSaiTime: () => league.outside,
        getReadyDay: () => league.ready,
        isTaotai: () => league.out,
        getIsBiSai: () => league.in,
    });
    expect(Logic.checkShowPageBtn(569, 1)).toBe(shown);
});

it('finds the row of a tab in a tab', () => {
    expect(Logic.getOpenLevelConfig(123, 4, 2)?.openCondition).toBe('9');
    expect(Logic.getOpenLevelConfig(123, 4)).toBeNull();
});

it('follows links', () => {
    for (const link of ['1#520#5', '3#62', '9#1', '', '1#536#4#200379']) Logic.checkLinkOpen2(link);
    expect(opened).toEqual([
        [520, 5],
        [798, 62],
        [536, 4, 200379],
    ]);
});

it.each([
    ['a plain place', { toNpcId: 8 }, true, [72001], 8],
    ['an instance', { duplicate: 1, toNpcId: 8 }, true, [71002], 8],
    ['a map of many players', { duplicate: 1, toMapId: 25, toNpcId: 8 }, true, [73003], 0],
    ['a map type that nobody enters so', { duplicate: 1, toMapId: 99 }, false, [], 0],
    ['too dear', { cost: '1#5' }, false, [], 0],
])('teleports to %s', (_, columns, gone, messages, npc) => {
    cm.deliver[5] = row('deliver', { id: 5, ...columns });
    cm.duplicate[5] = row('duplicate', { id: 5 });
    cm.mapPlay = { 25: row('mapPlay', { mapType: 25 }), 99: row('mapPlay', { mapType: 1 }) };
    gd.arpgInst.seek();
    expect(Logic.deliverToFindNpc(5)).toBe(gone);
    expect(sent).toEqual(messages);
    expect(gd.arpgInst.findNPCid).toBe(npc);
});

it('refuses an unknown teleport, loudly when asked', () => {
    expect(Logic.deliverToFindNpc(6)).toBe(false);
    Logic.deliverToFindNpc(6, true);
    expect(errors).toEqual(['deliverId不存在：6']);
});
