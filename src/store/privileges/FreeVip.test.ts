/*
 * Feeds answers of the server to the open window and checks which level the list selects after
 * each.
 */
import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive } from '#main/gallery';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import type { FreeVip } from './FreeVip';

const scene = await watchScene('Privileges');

it('stays at the level that the player works on, and goes on once its gift is taken', async () => {
    await scene.show('levels'); // the third level is reached, its gifts wait
    const { list_tab } = (uim.getUI(UIType.FreeVipPop) as PopCommon).page as FreeVip;
    // The ids after the first argument are the levels whose free gifts are taken.
    const shownAfter = (cfgId: number, ...freeVipFreeGift: number[]): number | undefined => {
        receive(287006, { cfgId, exp: 20, freeVipFreeGift, freeVipPayGift: [2] });
        scene.frame();
        return (list_tab.selectedItem as { cfg: { id: number } } | null)?.cfg.id;
    };
    expect(shownAfter(3, 2)).toBe(3);
    list_tab.selectedIndex = 2;
    // Level 4 stays selected while its gift is locked, then while it waits. Once that is taken,
    // the first free gift still waiting is that of level 3.
    expect([shownAfter(3, 2), shownAfter(4, 2), shownAfter(4, 2, 4)]).toEqual([4, 4, 3]);
});
