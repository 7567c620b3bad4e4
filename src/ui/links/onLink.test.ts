import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { provide, uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { Long } from '#net/messages/Long';
import { onLink } from './onLink';

const calls: unknown[][] = [];
const note =
    (name: string) =>
    (...values: unknown[]): void =>
        void calls.push([name, ...values]);

it.each([
    { link: 'open|541|2', call: ['show', 541, [2]] },
    { link: 'walk|103|32|41', call: ['go', 32, 41, 103] },
    { link: 'role|77|a|b', call: ['show', UIType.ChatMaxCtrl, [2, Long.createLongFromNumber(77), 'a|b']] },
    { link: '1#520#5', call: ['show', 520, [5]] },
    { link: 'nonsense|1', call: undefined },
])('follows $link', ({ link, call }) => {
    calls.length = 0;
    const show = (uiType: number, data: { args: unknown[] }): void => note('show')(uiType, data.args);
    provide({ uim: Object.assign(Object.create(uim), { show }) });
    gd.map = Object.assign(Object.create(gd.map), { gotoStagePoint: note('go') });
    onLink(link);
    expect(calls[0]).toEqual(call);
});
