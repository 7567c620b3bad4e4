/*
 * Checks the career window in each of its gallery states: the labels of both buttons, the count,
 * and what a tap on the right button leads to.
 */
import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { watchScene } from '../../../tests/harness/scene';
import type { GMChangeCareer } from './GMChangeCareer';

const scene = await watchScene('GMChangeCareer');
const window = (): GMChangeCareer => uim.getUI(UIType.GMChangeCareer) as GMChangeCareer;

// An answer pairs the messages sent with the errors shown. The wait of 3700 seconds is 1 hour, 1
// minute and 40 seconds, and the pattern leaves the seconds open.
it.each([
    { state: 'warrior', labels: ['转职法师', '转职道士'], answer: [[[8052, 3]], []], count: /^3次$/ },
    { state: 'too early', labels: ['转职战士', '转职法师'], answer: [[], ['还在冷却中！']], count: /^2次 \(1时1分/ },
    { state: 'none left', labels: ['转职战士', '转职道士'], answer: [[], ['剩余转职次数不足！']], count: /^0次$/ },
])('offers the two other careers: $state', async ({ state, labels, answer, count }) => {
    await scene.show(state);
    const { btn_left, btn_right, txt_count } = window();
    expect([btn_left.label, btn_right.label]).toEqual(labels);
    expect(txt_count.text).toMatch(count);
    expect(scene.tap(btn_right)).toEqual(answer);
});
