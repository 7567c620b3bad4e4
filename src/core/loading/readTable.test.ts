import { expect, it } from 'vitest';
import { log } from '#platform/log';
import { allTables } from '../../../content/tables/writeTables';
import { isTable, readTable } from './readTable';

it.each([
    {
        what: 'a text for a number',
        name: 'onefold',
        value: { 1: { offprice: '100#200' } },
        told: ['onefold, column offprice: "100#200" is no number'],
    },
    {
        what: 'rows one key higher',
        name: 'purchase',
        value: { 7: { id: 7, rmb: 6 } },
        told: ['purchase: 2 entries are no rows'],
    },
    {
        what: 'rows one key lower',
        name: 'onefold',
        value: { 1: { 5: { offprice: 3 } } },
        told: ['onefold: 1 entries are no rows'],
    },
    {
        what: 'nothing of rows in order',
        name: 'onefold',
        value: { 1: { offprice: '100' }, 2: { offprice: '' } },
        told: [],
    },
] as const)('says once in the log what it could not read: $what', ({ name, value, told }) => {
    log.lines.length = 0;
    readTable(name, structuredClone(value));
    expect(log.lines).toEqual(told.map(text => `Table ${text}`));
});

it('reads all of the sample world', () => {
    log.lines.length = 0;
    for (const [name, value] of Object.entries(allTables()))
        if (isTable(name)) readTable(name, JSON.parse(JSON.stringify(value)));
    expect(log.lines).toEqual([]);
});
