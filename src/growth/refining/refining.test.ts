/*
 * Drives the refining panel through a watched scene and then checks `chanceOf`, `litStars` and
 * `gd.bailiandata` directly. Levels come in as message 13059 through `receive`, the bag is set
 * with `becomeSmith`, and a tap yields the messages sent and the errors shown. The panel tests
 * call `scene.frame()` after a change, before they read the labels.
 */
import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { receive } from '#main/gallery';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import { becomeSmith } from '../../../tests/harness/smith';
import type { BaiLianPanel } from './BaiLianPanel';
import { chanceOf, litStars } from './chance';

const scene = await watchScene('BaoshiPop');
const [STONE, GOLD, TALISMAN, GUARDIAN] = [1222, 499, 319, 320];

/** With 12 stones, and treasures so good that each stone adds little. */
async function showRefining(): Promise<BaiLianPanel> {
    await scene.show('refining');
    receive(
        13059,
        [TALISMAN, GUARDIAN].map(type => ({ type, level: 16 })),
    );
    scene.frame();
    return (uim.getUI(UIType.BaoshiPop) as PopCommon).page as BaiLianPanel;
}

it('offers as many stones as there are, and sends how many the player leaves', async () => {
    const { btn_minus, btn_plus, btn_up, list_item, txt_count } = await showRefining();
    const cell = list_item.getCell(1);
    if (cell) scene.tap(cell);
    // The count already stands at the 12 stones held, so plus must leave it there; the minus that
    // follows makes the 11 that is sent.
    scene.tap(btn_plus);
    expect(txt_count.text).toBe('12');
    scene.tap(btn_minus);
    expect(scene.tap(btn_up)[0]).toEqual([[13057, GUARDIAN, 11]]);
    // Without a stone the same tap sends nothing and only names what is short.
    becomeSmith({ [GOLD]: 5000 });
    expect(scene.tap(btn_up)).toEqual([[], [expect.stringMatching(/觉醒石.*不足/)]]);
});

it('keeps how many stones the player has left when the bag changes', async () => {
    const page = await showRefining();
    for (const _ of [1, 2]) scene.tap(page.btn_minus);
    // Two taps took 12 down to 10. One more stone in the bag must not move that choice.
    becomeSmith({ [STONE]: 13, [GOLD]: 5000 });
    scene.frame();
    expect(page.txt_count.text).toBe('10');
    // Fewer stones than chosen cut the count down to what is held.
    becomeSmith({ [STONE]: 4, [GOLD]: 5000 });
    scene.frame();
    expect(page.txt_count.text).toBe('4');
    // After a tap on max the count follows the bag upwards too: 4 becomes 6.
    scene.tap(page.btn_max);
    becomeSmith({ [STONE]: 6, [GOLD]: 5000 });
    scene.frame();
    expect(page.txt_count.text).toBe('6');
});

it('reckons chances and stars', () => {
    const step = row('bailianCfgs', { probability: 5000 });
    // 5000 / 1000 is 5 percent for each stone, and 30 of them make 150: the sum isn't capped at
    // 100.
    expect(chanceOf(step, 30)).toEqual({ each: 5, all: 150 });
    // Level 10 lights all ten, 11 begins again at one, and 0 has a case of its own.
    expect([0, 1, 10, 11, 20].map(litStars)).toEqual([0, 1, 10, 1, 10]);
});

it('reaches a set with the lowest of the five', () => {
    const refine = (...levels: number[]): void =>
        receive(
            13059,
            levels.map((level, at) => ({ type: 319 + at, level })),
        );
    // With only four positions reported the set isn't active, however high they are.
    refine(9, 9, 9, 9);
    expect(gd.bailiandata.getSuitCfg()).toEqual({ cfg: cm.shenzhuduanzaoSuitCfgs[1], active: false });
    // The 6 decides; the 20 can't make up for it.
    refine(9, 9, 6, 9, 20);
    expect(gd.bailiandata.getSuitCfg()).toEqual({ cfg: cm.shenzhuduanzaoSuitCfgs[2], active: true });
});

it('calls the player while a stone and the money are there, and a next level', () => {
    receive(13059, [{ type: GUARDIAN, level: 0 }]);
    const canRaise = (held: Record<number, number>): boolean => {
        becomeSmith(held);
        return gd.bailiandata.checkUpByPos(GUARDIAN);
    };
    // One coin below the price of 50 is enough to silence the hint.
    expect([canRaise({ [STONE]: 1, [GOLD]: 49 }), canRaise({ [STONE]: 1, [GOLD]: 50 })]).toEqual([false, true]);
    receive(13059, [{ type: GUARDIAN, level: 20 }]);
    expect(canRaise({ [STONE]: 9, [GOLD]: 9999 })).toBe(false);
});
