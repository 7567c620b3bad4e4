/*
 * Checks both insurance pages through taps on the real window and the requests that follow. The
 * scene supplies the starting state, and the server's answer is played by `receive`.
 */
import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive } from '#main/gallery';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import type { QiBaoPanel } from './QiBaoPanel';
import type { TouBaoPanel } from './TouBaoPanel';

const scene = await watchScene('TouBaoPop');
/**
 * Looked up on each call, because the page depends on the scene shown last.
 */
const page = () => (uim.getUI(UIType.TouBaoPop) as PopCommon).page;

it('insures the chosen piece, which then leaves the list and the choice', async () => {
    await scene.show('chosen');
    const { btn_tb, render, list_item } = page() as TouBaoPanel;
    const { length } = list_item.items;
    const lid = render.data?.lid;
    expect(scene.tap(btn_tb)[0]).toEqual([[116001, lid]]);
    if (lid) receive(116002, { isInsure: true, equipBean: [{ count: 1, iId: lid }] });
    expect([list_item.items.length, render.data]).toEqual([length - 1, null]);
    // The answer has emptied the slot, so the same button now sends nothing.
    expect(scene.tap(btn_tb)[0]).toEqual([]);
});

it('gives up only insured pieces', async () => {
    await scene.show('to give up');
    const { btn_qb, render, list_item } = page() as QiBaoPanel;
    // Two entries, for the scene insures positions 1 and 5.
    expect([list_item.items.length, scene.tap(btn_qb)[0]]).toEqual([2, [[116003, render.data?.lid]]]);
});
