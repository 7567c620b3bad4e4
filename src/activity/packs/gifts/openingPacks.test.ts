import { expect, it } from 'vitest';
import { watchScene } from '../../../../tests/harness/scene';
import { shownPage } from '../../testPage';
import type { OpeningPackCell } from './OpeningPackCell';
import type { OpeningPackPage } from './OpeningPackPage';

const scene = await watchScene('OpeningPacks');

it.each([
    { state: 'packs', says: '限购：1', old: '', isCheaper: false, counts: true },
    { state: 'one sold out', says: '限购：1', old: '', isCheaper: true, counts: true },
    { state: 'deals of the day', says: '次数：1/1', old: '60', isCheaper: false, counts: false },
])('$state', async ({ state, says, old, isCheaper, counts }) => {
    await scene.show(state);
    const page = shownPage<OpeningPackPage>();
    const cell = page.list_item.getCell(0) as OpeningPackCell;
    expect([cell.txt_limit.text, cell.txt_oldPrice.text, cell.img_di.visible]).toEqual([says, old, isCheaper]);
    expect([page.txt_time.visible, page.txt_num.text]).toEqual([counts, '300']);
    scene.frame(400); // a calm tap
    expect(scene.tap(cell.btn_buy)[0]).toEqual([[16001, 171, 1, 0]]);
});
