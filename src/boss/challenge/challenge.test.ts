import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { receive } from '#main/gallery';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import { BossAtlas } from '../atlas/BossAtlas';
import type { BossMiZangView } from './BossMiZangView';
import type { BossShouLinView } from './BossShouLinView';

const scene = await watchScene('BossChallengePop');
const window = () => uim.getUI(UIType.BossChallengePop) as PopCommon | undefined;
const [GUAN_HAI, BO_CAI] = [722, 724];

it('leads to the boss that is chosen, even before the server has counted', async () => {
    await scene.show('strong leaders');
    const page = window()?.page as BossShouLinView;
    expect(page.cfg?.type).toBe(GUAN_HAI);
    const boCai = page._list.items.source.indexOf(cm.bossTiaoZhan[BO_CAI]);
    const cell = page._list.getCell(boCai);
    expect(cell && scene.tap(cell)[0]).toEqual([[108003, BO_CAI]]);
    const [way] = page.deliver_list.cells;
    expect(way && scene.tap(way)[0]).toEqual([[72001, Number(cm.bossTiaoZhan[BO_CAI]?.deliver)]]);
    expect(window()).toBeUndefined();
});

it('keeps the choice while bosses die and are pinned, and asks on after an empty grade', async () => {
    await scene.show('strong leaders');
    const page = window()?.page as BossShouLinView;
    receive(108009, [GUAN_HAI]);
    scene.frame();
    expect([page.cfg?.type, page._listIndex, page.ztop_check.selected]).toEqual([GUAN_HAI, 0, true]);
    expect(scene.tap(page.ztop_check)[0]).toEqual([[108008, GUAN_HAI, false]]);
    const { bossTiaoZhan } = cm;
    const [first, second] = page.radio_gro.children;
    cm.bossTiaoZhan = {};
    if (first) scene.tap(first);
    cm.bossTiaoZhan = bossTiaoZhan;
    expect(second && scene.tap(second)[0]).toEqual([[108003, GUAN_HAI]]);
});

it('keeps the tab of the chosen grade in sight, however many there are', async () => {
    const { global } = cm;
    const grades = [1, 3, 4, 5, 2]; // the strong leaders' one comes last
    cm.global = {
        ...global,
        37101: { value: grades.map(grade => `${grade}#威震一方`).join('&') },
        37102: { value: grades.map(grade => `${grade}#1`).join('|') },
    };
    await scene.show('strong leaders');
    scene.frame();
    const page = window()?.page as BossShouLinView;
    const { x: left } = page.scro_grades.toStage();
    const tabs = page.radio_gro.children.map(tab => tab.toStage().x - left);
    const last = tabs.at(-1) ?? 0;
    expect([tabs.length, last > 0, last + 88 <= page.scro_grades.width]).toEqual([5, true, true]);
    cm.global = global;
});

it('shows what a welfare boss still leaves, and leads to it or to the privilege that it asks for', async () => {
    await scene.show('welfare');
    const page = window()?.page as BossMiZangView;
    expect(page.txt_num.text).toBe('归属次数: 4次');
    receive(30004, { group: 20, count: 5 });
    scene.frame();
    expect([page.txt_num.text, gd.xuanShang.checkFuLiBossGuiShuTimes()]).toEqual(['归属次数: 0次', false]);
    const { deliver = '' } = page.cfg ?? {};
    expect(scene.tap(page.btn_gojisha)[0]).toEqual([[72001, Number(deliver)]]);
});

it.each([1, 2, 3])('lists bosses on tab %i after it was opened with a grade of the first one', async tab => {
    await scene.show('strong leaders');
    const button = window()?.radioList?.cells[tab];
    if (button) scene.tap(button);
    const page = window()?.page as BossShouLinView | BossAtlas;
    const list = page instanceof BossAtlas ? (page.page as BossShouLinView) : page;
    expect([list._list.items.length > 0, list.cfg !== null]).toEqual([true, true]);
});

it('begins with the first grade wherever a link or another list has led to a later one', async () => {
    await scene.show('strong leaders');
    const leaders = window()?.page as BossShouLinView;
    for (const tab of leaders.radio_gro.children) scene.tap(tab);
    uim.show(UIType.BossChallengePop3);
    const tombs = (uim.getUI(UIType.BossChallengePop3) as PopCommon).page as BossShouLinView;
    expect([leaders.selectRadioValue, tombs.selectRadioValue]).toEqual([2, 1]);
    uim.hide(UIType.BossChallengePop3);
    uim.show(UIType.BossChallengePop, new UIData(undefined, 3, 2)); // the third kind of the atlas
    const atlas = window()?.page as BossAtlas;
    expect([atlas.currSelectRadioIndex, (atlas.page as BossShouLinView).selectRadioValue]).toEqual([2, 1]);
});
