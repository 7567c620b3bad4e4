import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive } from '#main/gallery';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import type { QiangHuaShouJuePanel } from './QiangHuaShouJuePanel';
import { QiangHuaShouJueRender } from './QiangHuaShouJueRender';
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

it('strengthens arts of the third grade and above, and goes on with the same one', async () => {
    await scene.show('strengthening');
    const page = (uim.getUI(UIType.ChongWuPop) as PopCommon).page as QiangHuaShouJuePanel;
    const slot = (at: number) => page.part(QiangHuaShouJueRender, `shoujue${at}`);
    const chosen = (): boolean[] => [0, 1, 3].map(at => slot(at).img_guang.visible);
    scene.tap(slot(0)); // too low
    expect([chosen(), scene.tap(page.btn_up)[0][0]?.[0]]).toEqual([[false, true, false], 241007]);
    scene.tap(slot(3));
    scene.frame();
    expect(chosen()).toEqual([false, false, true]);
    const art = gd.shouJue.equiped[3];
    if (!art) throw new Error('There is no art');
    receive(241008, { success: true, pos: 904, info: { ...art, level: 3 } });
    scene.frame();
    expect([chosen(), page.grp_up.visible, page.txt_max.visible]).toEqual([[false, false, true], false, true]);
});
