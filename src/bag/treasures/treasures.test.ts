import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { openScreen } from '../../../tests/harness/screen';

await openScreen();

it('shows each thing once, with all that was found of it', async () => {
    await showScene(await loadScene('CangBaoTu'), 'rewards');
    const found = uim.getUI(UIType.CangBaoTuPop)?.opd.data;
    expect(found).toEqual([
        { itemId: 2002, count: 5 },
        { itemId: 1002, count: 3 },
        { itemId: 499, count: 500 },
    ]);
});
