import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { BagModel } from '#net/messages/groups/BagModel';
import { Long } from '#net/messages/Long';
import { playGame } from '../../../tests/harness/game';
import { CARD } from './content';

const TALISMANS = 6;

it('recharges with a card, and tells what it was worth', async () => {
    const { role, server, play } = await playGame();
    const before = role.bag.total(TALISMANS);
    role.bag.give(CARD, 2, true);
    server.bagChanged(role, 1);
    play(300);
    const card = role.bag.things.find(({ itemId }) => itemId === CARD);
    BagModel.ins().send4(2, CARD, Long.createLongFromNumber(card?.lid ?? 0), 0);
    play(500);
    expect([role.bag.total(CARD), role.bag.total(TALISMANS) > before]).toEqual([0, true]);
    expect(uim.getUI(UIType.RechargeCardPop)?.opd.data).toBe(12);
});
