import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { Image } from '#kit/Image';
import { receive } from '#main/gallery';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import type { ChongWuLevelUpPanel } from './ChongWuLevelUpPanel';
import type { ChongWuSelectPanel } from './ChongWuSelectPanel';

const scene = await watchScene('ChongWuPop');
const page = <P>(): P => (uim.getUI(UIType.ChongWuPop) as PopCommon).page as P;

it('refuses the companion that the player has, and asks before it is changed', async () => {
    await scene.show('a companion');
    const { btn_change, head2, txt_name } = page<ChongWuSelectPanel>();
    expect(scene.tap(btn_change)).toEqual([[], ['已拥有该侠侣']]);
    scene.tap(head2);
    expect([txt_name.text, scene.tap(btn_change)]).toEqual(['苍狼', [[], []]]);
});

it('lights a star for each level of a tier, and offers nothing above the highest level', async () => {
    await scene.show('rising');
    const panel = page<ChongWuLevelUpPanel>();
    const stars = (): string =>
        Array.from({ length: 10 }, (_, at) => panel.part(Image, `img_star${at}`).source.at(-1)).join('');
    expect([stars(), scene.tap(panel.btn_up)[0]]).toEqual(['2221111111', [[239002]]]);
    receive(239001, 0);
    scene.frame();
    expect([gd.chongWu.cfgId, panel.txt_name.text]).toEqual([99999, '当前没有侠侣']);
    receive(239001, 2020);
    scene.frame();
    expect([stars(), panel.grp_up.visible, gd.chongWu.getLevelUpHint()]).toEqual(['2222222222', false, false]);
});
