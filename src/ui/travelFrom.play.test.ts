import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { playFar } from '../../tests/harness/tapAll';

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
])('leads from a page to $place, and out of the window around it', ({ uiType, tabs }) => {
    uim.show(uiType, new UIData(undefined, ...tabs));
    game.play(500);
    game.tapOn(Reflect.get(pageIn(uim.getUI(uiType) ?? {}), 'btn_go'));
    expect(uim.getUI(uiType)).toBeUndefined();
});
