import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { row } from '#core/tables/Row';
import { logText } from './GuajiLogRender';
import { tiersAbove } from './tiers';

it.each([
    { reached: 0, above: 0 },
    { reached: 1, above: 0 },
    { reached: 4, above: 3 },
    { reached: 6, above: 2 },
])('leaves out $above tiers when $reached of six are reached', ({ reached, above }) => {
    gd.player.level = reached;
    const level = (conditionParam: string) => row('conditions', { conditionType: 1, conditionParam });
    for (let id = 1; id <= 6; id++) {
        cm.conditions[id] = level(String(id));
        cm.hosting[id] = row('hosting', { id, condition: String(id) });
    }
    expect(tiersAbove(Object.values(cm.hosting))).toBe(above);
});

it('names the things of an entry', () => {
    cm.item[101] = row('item', { 0: 101, 2: '狼皮' });
    cm.item[102] = row('item', { 0: 102, 2: '虎骨' });
    Object.assign(cm.lang, { 2780: '获得：{0}', 7: '{1}在{0}' });
    const entry = { type: 2, logTime: 0 };
    expect(logText({ ...entry, logLangId: 2780, logParams: ['101#2&102#5'] })).toBe('获得：2狼皮、5虎骨');
    expect(logText({ ...entry, logLangId: 7, logParams: ['101#2', '某人'] })).toBe('某人在101#2');
});
