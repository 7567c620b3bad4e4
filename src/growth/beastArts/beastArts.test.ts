import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive } from '#main/gallery';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import type { ShouJueLockTip } from './ShouJueLockTip';
import type { ShouJuePanel } from './ShouJuePanel';

const scene = await watchScene('ShouJuePanel');
const page = () => (uim.getUI(UIType.ChongWuPop) as PopCommon).page as ShouJuePanel;

it('learns the chosen art; each locked slot makes it dearer', async () => {
    await scene.show('usual');
    const { btn_lingWu, grp_cost, itemContainer, label_money } = page();
    expect([grp_cost.visible, scene.tap(btn_lingWu)]).toEqual([false, [[], ['没有选择兽决']]]);
    const book = itemContainer.getCell(0);
    if (!book) throw new Error('There is no book');
    scene.tap(book);
    scene.frame();
    expect([label_money.text, scene.tap(btn_lingWu)[0][0]?.[0]]).toEqual(['5/3', 241001]);
    receive(241004, { ret: 0, locked: [902, 904, 905] });
    scene.frame();
    expect([label_money.text, scene.tap(btn_lingWu)[0]]).toEqual(['5/7', []]);
});

it('locks as many slots as the server lets it', async () => {
    await scene.show('usual');
    receive(241008, { success: false, pos: 901, info: null });
    receive(241004, { ret: -1, locked: [] });
    expect([gd.shouJue.equiped[0]?.itemId, gd.shouJue.lockNum]).toEqual([120_001, 2]);
    const tip = (): ShouJueLockTip => {
        page().openTip(0);
        return page().children.at(-1) as ShouJueLockTip;
    };
    expect(scene.tap(tip().btn_lock)[0]).toEqual([[241003, 1, 901]]);
    receive(241004, { ret: 0, locked: [902, 903, 904, 905] });
    expect(scene.tap(tip().btn_lock)).toEqual([[], ['锁定上限为4个']]);
});
