import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { playGame } from '../../../tests/harness/game';
import type { BagPop } from '../window/BagPop';

it('leaves the bag in sight beside the artifacts that are dragged out of it', async () => {
    const game = await playGame({ prepare: role => void Object.assign(role, { level: 80 }) });
    game.play(6000);
    const bag = uim.show(UIType.BagPop) as BagPop;
    game.play(500);
    game.tapOn(bag.btn_shenqi);
    const artifacts = uim.getUI(UIType.BagShenqiDialog) ?? expect.fail('There is no window');
    expect(artifacts.x + artifacts.width).toBeLessThanOrEqual(bag.x);
});
