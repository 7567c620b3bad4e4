import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { Long } from '#net/messages/Long';
import { artifactAt } from '../../../practice/features/artifacts/content';
import { playGame } from '../../../tests/harness/game';
import type { BagPop } from '../window/BagPop';
import type { BagShenqiDialog } from './BagShenqiDialog';
import type { BagShenqiSet } from './BagShenqiSet';

const game = await playGame({ prepare: role => void Object.assign(role, { level: 80 }) });
game.play(6000);

it('leaves the bag in sight beside the artifacts that are dragged out of it', () => {
    const bag = uim.show(UIType.BagPop) as BagPop;
    game.play(500);
    game.tapOn(bag.btn_shenqi);
    const artifacts = uim.getUI(UIType.BagShenqiDialog) as BagShenqiDialog;
    expect(artifacts.x + artifacts.width).toBeLessThanOrEqual(bag.x);
    game.tapOn(artifacts.btn_set);
    const settings = uim.getUI(UIType.BagShenqiSet) as BagShenqiSet;
    expect(settings.x + settings.width).toBeLessThanOrEqual(bag.x);
});

it('lays an artifact at hand also where it is let go between two cells', () => {
    const artifact = artifactAt(155);
    game.role.bag.give(artifact, 1, true);
    game.server.bagChanged(game.role, 0);
    game.until(() => gd.player.equipInfo[155]?.itemId === artifact); // a prompt puts it on
    const { list_equip, list_bag } = uim.show(UIType.BagShenqiSet) as BagShenqiSet;
    game.play(500);
    const [from, to] = [list_equip.toStage(30, 30), list_bag.toStage(75, 30)];
    game.screen.press(from.x, from.y);
    game.screen.move(to.x, to.y);
    game.screen.release(to.x, to.y);
    expect(game.sent.at(-1)).toEqual([13078, Long.create(0, 155)]);
});
