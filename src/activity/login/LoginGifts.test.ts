/*
 * Opens the gallery scene without recharge and spending gifts and checks that their two blocks are
 * hidden, while a tap on the login gift still sends its claim as the first message.
 */
import { expect, it } from 'vitest';
import { watchScene } from '../../../tests/harness/scene';
import { shownPage } from '../testPage';
import type { ActivityLoginGift } from './ActivityLoginGift';

const scene = await watchScene('LoginGifts');

it('gives what there is for coming where the operator has no gifts for recharging and spending', async () => {
    await scene.show('only for coming');
    const { block_login, block_recharge, block_consume } = shownPage<ActivityLoginGift>();
    expect([block_recharge.visible, block_consume.visible]).toEqual([false, false]);
    expect(scene.tap(block_login.btn_get)[0]).toEqual([[4001, 1104, 1, 3, 1]]);
});
