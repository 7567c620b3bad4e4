import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UnionModel } from '#net/messages/groups/UnionModel';
import { ROAD } from '../../../practice/features/guildEscort/content';
import { playFar } from '../../../tests/harness/tapAll';
import type { H5RightActiveCtrl } from '../side/H5RightActiveCtrl';
import type { H5HomeUnionYaBiao } from './H5HomeUnionYaBiao';

it('says that the escort is over once the treasure is lost', async () => {
    const game = await playFar(); // he leads a guild
    game.travel(ROAD, 14, 16);
    UnionModel.ins().send133(1);
    game.play(2000);
    const field = game.server.world.fields.get(ROAD) ?? expect.fail('There is no road');
    const cart = [...field.monsters.values()].find(({ isCart }) => isCart) ?? expect.fail('There is no treasure');
    cart.hp = 0;
    game.server.world.fights.deaths.fell(field, cart, game.role);
    game.play(1000);
    const { ui } = uim.getUI(UIType.H5RightActiveCtrl) as H5RightActiveCtrl;
    expect((ui as H5HomeUnionYaBiao).txt_state.text).toBe('当前状态：已结束');
});
