/*
 * Plays through the signature window by tapping it and sending it server records, and checks which
 * requests go out. Each test starts with the window in its usual state.
 */
import { beforeEach, expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive } from '#main/gallery';
import { watchScene } from '../../../tests/harness/scene';
import type { QianMingPop } from './QianMingPop';
import type { QianMingView } from './QianMingView';

const [WEAPON, RING] = [1, 2];
const scene = await watchScene('QianMingPop');
let page: QianMingView;

beforeEach(async () => {
    await scene.show('usual'); // the first two are there, the second one is on the weapon
    page = (uim.getUI(UIType.QianMingPop) as QianMingPop).page as QianMingView;
});

/**
 * Stands in for the server: both signatures stay usable, only their places change. The frame
 * afterwards lets the page redraw.
 */
const put = (on: Readonly<Record<number, number>>): void => {
    receive(279005, {
        beanList: Object.entries(on).map(([index, fashionId]) => ({ index: Number(index), fashionId })),
        activiedList: [1, 2],
    });
    scene.frame();
};
const choose = (at: number): void => {
    const cell = page.list_qianming.getCell(at);
    if (cell) scene.tap(cell);
};

// The tap sends only the request to take off. The first empty record sets off the one to put on;
// the second must not repeat it.
it('takes the old signature off before it puts a new one on', () => {
    expect(page.btn_xiangqian.visible).toBe(false); // it carries this one
    choose(0);
    expect(scene.tap(page.btn_xiangqian)[0]).toEqual([[279003, WEAPON]]);
    scene.sent.length = 0;
    put({});
    put({});
    expect(scene.sent).toEqual([[279002, WEAPON, 1]]);
});

it.each<{ why: string; on: Record<number, number>; first?: () => void }>([
    { why: 'the old one is still there', on: { [WEAPON]: 2 } },
    { why: 'another one was chosen meanwhile', on: {}, first: () => choose(1) },
])('puts nothing on when $why', ({ on, first }) => {
    // The tap starts a wait, as the position carries signature 2. A record that still shows it
    // there ends the wait, and so does another choice.
    choose(0);
    scene.tap(page.btn_xiangqian);
    first?.();
    scene.sent.length = 0;
    put(on);
    expect(scene.sent).toEqual([]);
});

it('calls the player while a signature is on no gear', () => {
    expect(gd.qianming.qianMingRed()).toBe(true);
    // With signature 1 on a second position, none is left over.
    put({ [WEAPON]: 2, [RING]: 1 });
    expect(gd.qianming.qianMingRed()).toBe(false);
});
