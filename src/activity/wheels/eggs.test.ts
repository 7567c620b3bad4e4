/*
 * Checks that a golden egg can be struck again if the server never answers the first blow.
 */
import { expect, it } from 'vitest';
import { watchScene } from '../../../tests/harness/scene';
import { shownPage } from '../testPage';
import type { ActivityZaJinDan } from './ActivityZaJinDan';
import type { ActivityZaJinDanRender } from './ActivityZaJinDanRender';

const scene = await watchScene('Draws');

it('makes an egg of gold whole again that the server does not open', async () => {
    await scene.show('golden eggs');
    const page = shownPage<ActivityZaJinDan>();
    const egg = page.list_egg.getCell(0) as ActivityZaJinDanRender;
    scene.tap(egg.grop);
    // Enough time for the blow to send its request, 4246. No answer is fed in, so the later frames
    // run the page into its unanswered case.
    scene.frame(1500);
    expect([egg.img_egg.visible, scene.sent.at(-1)?.[0]]).toEqual([true, 4246]);
    scene.frame(3000);
    expect(egg.img_egg.visible).toBe(false);
    scene.tap(egg.grop);
    scene.frame(1500);
    expect(scene.sent.at(-1)?.[0]).toBe(4246);
});
