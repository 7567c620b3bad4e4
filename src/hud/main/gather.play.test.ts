import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { playGame } from '../../../tests/harness/game';
import { MainUICtrlB } from '../widgets/MainUICtrlB';

const BOOK = 4620;
const game = await playGame();
uim.hide(UIType.GameMemoryDialog); // what greets the player

it('walks up to a chest before it is opened, and offers the next one by a button', () => {
    game.role.role.level = 10;
    game.role.bag.give(BOOK, 1, true);
    game.server.bagChanged(game.role, 0);
    game.play(300);
    gd.bag.sendReqUseItem(1, BOOK);
    game.play(4000);
    const root = uim.getUI(UIType.MainUICtrlB);
    const [chest] = game.server.world.fieldOf(game.role).monsters.values();
    if (!chest || !(root instanceof MainUICtrlB)) return expect.fail('There is nothing to gather');
    game.travel(game.role.role.map, chest.x + 5, chest.y);
    const [x, y] = game.at(chest.x, chest.y);
    game.screen.tap(x, y - 30);
    game.until(() => root.caijiPro?.typeStr === '采集中');
    game.until(() => gd.cangbaotu.bookDugIndexs.length === 1);
    game.play(1500);
    expect(root.caijiPro?.visible).toBe(false); // nothing is left here

    const [next] = game.server.world.fieldOf(game.role).monsters.values();
    if (!next || !root.caijiPro) return expect.fail('There is one chest only');
    game.role.role.coins = { 20: 100 };
    game.travel(game.role.role.map, next.x, next.y + 2);
    game.until(() => root.caijiPro?.visible === true);
    game.tapOn(root.caijiPro.img_bg);
    game.until(() => gd.cangbaotu.bookDugIndexs.length === 2);
});
