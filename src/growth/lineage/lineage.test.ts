import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { watchScene } from '../../../tests/harness/scene';
import type { FourInheritPanel } from './FourInheritPanel';
import type { FourInheritRender } from './FourInheritRender';
import { InheritData } from './InheritData';

const scene = await watchScene('FourInheritPanel');
const beasts = (): readonly FourInheritRender[] =>
    (uim.getUI(UIType.FourInheritPanel) as FourInheritPanel).list_item.cells as readonly FourInheritRender[];

it('raises a blessing, or says all that lacks for it', async () => {
    await scene.show('usual');
    const [dragon, bird, tiger] = beasts();
    if (!dragon || !bird || !tiger) throw new Error('There are no beasts');
    expect([scene.tap(bird.btn_up)[0], tiger.grp_cost.visible, tiger.img_max.visible]).toEqual([
        ...[[[238001, 2]], false, true],
    ]);
    const [sent, said] = scene.tap(dragon.btn_up);
    expect([sent, said?.map(text => text.replace(/<[^>]*>/g, ''))]).toEqual([[], ['需要四灵玉*2']]);
    gd.player.level = 3;
    expect(scene.tap(dragon.btn_up)[1]).toHaveLength(1);
    expect(gd.inherit.checkRed()).toBe(false);
    gd.player.level = 4;
    expect(gd.inherit.checkRed()).toBe(true);
});

it('asks once for the levels, even if there are none', async () => {
    await scene.show('usual');
    scene.sent.length = 0;
    const data = new InheritData();
    for (let pass = 0; pass < 3; pass++) data.checkRed();
    data.updateInheritInfo({ lineageUnionId: 0, lineageRoleBeanList: [] });
    expect([data.getLvByType(1), data.checkData(), scene.sent]).toEqual([0, true, [[238002]]]);
});
