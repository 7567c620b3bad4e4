import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive } from '#main/gallery';
import { watchScene } from '../../../tests/harness/scene';
import type { CosPlaySuit } from './CosPlaySuit';
import type { Cosplay_zb } from './Cosplay_zb';
import type { CosplayPop } from './CosplayPop';

const scene = await watchScene('CosplayPop');
const page = () => ((uim.getUI(UIType.CosplayPop) as CosplayPop).page as Cosplay_zb).suitPage as CosPlaySuit;

it('raises a look by its card, and leads to those that are missing', async () => {
    await scene.show('suits'); // levels 2 and 5, and one that is not owned
    const { _list, btn_get, btn_up, att0, att1 } = page();
    const offered = (): boolean[] => [btn_up.visible, btn_get.visible];
    const choose = (at: number): void => {
        const card = _list.getCell(at);
        if (!card) throw new Error('There is no card');
        scene.tap(card);
        scene.frame();
    };
    expect([offered(), scene.tap(btn_up)[0]]).toEqual([[true, false], [[33011, 1601]]]);
    choose(1);
    expect([offered(), att0.text, att1.text]).toEqual([[false, false], expect.stringContaining('300'), '已满级']);
    choose(2);
    expect([offered(), att0.text]).toEqual([[false, true], '无属性']);
    choose(1);
    receive(33004, 1602); // its time is over
    scene.frame();
    expect([offered(), att0.text]).toEqual([[false, true], '无属性']);
});
