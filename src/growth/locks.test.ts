import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { Image } from '#kit/Image';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../tests/harness/scene';
import type { MingGeQiangHuaPanel } from './fateStones/MingGeQiangHuaPanel';
import type { HunDunXilianView } from './soulCasting/HunDunXilianView';
import type { hdItemCell } from './soulCasting/hdItemCell';

const pageOf = <P>(window: number): P => (uim.getUI(window) as PopCommon).page as P;

it.each([
    {
        name: 'SoulCasting',
        state: 'casting',
        shown: () => (pageOf<HunDunXilianView>(UIType.TianGongPop).list_item.getCell(0) as hdItemCell).img_lock.visible,
    },
    {
        name: 'MingGePop',
        state: 'no stones',
        shown: () => pageOf<MingGeQiangHuaPanel>(UIType.MingGePop).part(Image, 'lock_8').visible,
    },
])('opens what asks for a level as soon as the player has it: $name', async ({ name, state, shown }) => {
    const scene = await watchScene(name);
    uim.hideAllUI(); // the one before
    await scene.show(state);
    const rise = (curLevel: number) => {
        gd.player.setExpLevelUID({ uid: gd.player.uid, curLevel, levelPower: 0 });
        scene.frame();
        return shown();
    };
    const [low, high] = [rise(1), rise(200)];
    expect(low).not.toEqual(high);
});
