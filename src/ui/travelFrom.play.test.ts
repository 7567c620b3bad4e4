import { expect, it } from 'vitest';
import { GridFactory } from '#core/GridFactory';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { ITEM as COLUMN } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { ITEM } from '../../content/tables/items/ids';
import { playFar } from '../../tests/harness/tapAll';
import { showItemTip } from './tips/itemTips';
import { TipsManager } from './tips/TipsManager';
import type { ToolTipsSimple } from './tips/ToolTipsSimple';

const game = await playFar();
const guild = game.server.guilds.of(game.role.role) ?? expect.fail('The player has no guild');
game.server.guilds.changed(Object.assign(guild, { level: 2 })); // high enough for treasures
game.play(500);

/** The innermost page of a window. */
function pageIn(view: object): object {
    const page = Reflect.get(view, 'page');
    return page ? pageIn(page) : view;
}

it.each([
    { place: 'a realm of several servers', uiType: UIType.KuafuPop, tabs: [1, 0] },
    { place: 'the treasure of the guild', uiType: UIType.UnionPop, tabs: [2, 4] },
])('leads from a page to $place, and out of all windows but one that still waits for its turn', ({ uiType, tabs }) => {
    uim.show(UIType.SystemSetPop);
    uim.show(uiType, new UIData(undefined, ...tabs));
    uim.offer(UIType.RankPop);
    game.play(500);
    game.tapOn(Reflect.get(pageIn(uim.getUI(uiType) ?? {}), 'btn_go'));
    expect([UIType.SystemSetPop, uiType, UIType.RankPop].filter(type => uim.getUI(type))).toEqual([UIType.RankPop]);
    uim.hide(UIType.RankPop);
});

it('leads from a link in the tip of an item out of the window behind it', () => {
    uim.show(UIType.BagPop);
    game.play(500);
    const { x, y } = uim.getUI(UIType.BagPop)?.toStage(200, 300) ?? { x: 0, y: 0 };
    const potion = GridFactory.createItemGridVo(ITEM.smallPotion, null, 1);
    const config = { ...potion.config, [COLUMN.description]: '<a href="event:deliver|1">回城</a>' } as Row<'item'>;
    showItemTip(Object.assign(potion, { config }), x, y);
    game.play(100);
    const { txt_desc } = TipsManager.Instance._curTip as ToolTipsSimple;
    const link = txt_desc.toStage(10, 10);
    game.screen.tap(link.x, link.y);
    game.play(500);
    expect([uim.getUI(UIType.BagPop), TipsManager.Instance._curTip]).toEqual([undefined, null]);
});
