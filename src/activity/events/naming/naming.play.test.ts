/*
 * Plays the naming contest from start to end against a practice server: another player leads, the
 * player pays until he is first, proposes a name and then waits for approval. The game server and
 * the operator's web service are both simulated, and `answered` has to run after each step that
 * waits for either of them.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { UIData } from '#core/UIData';
import type { PopCommon } from '#ui/PopCommon';
import { features } from '../../../../practice/game/features';
import { playGame } from '../../../../tests/harness/game';
import type { ActivityQufuConfirm } from './ActivityQufuConfirm';
import type { ActivityQufuName } from './ActivityQufuName';

const [NAMING, THIRTY_YUAN] = [1, 2];
const game = await playGame({ hasNeighbours: true });
game.role.role.level = gd.player.level = 6;

js_gameVars.API_LIBAO = 'http://operator/api/';
// Stands in for the web service. `get_title.php` is asked for under the path `/api/get_title.php`,
// which picks the page from the practice features; a path that none of them serves gets a 404.
globalThis.fetch = async address => {
    const { pathname, searchParams } = new URL(String(address));
    const [page] = features().flatMap(({ pages }) => pages?.[pathname] ?? []);
    return new Response(page?.(game.server, searchParams), { status: page ? 200 : 404 });
};

/** Lets the operator's web service answer. */
async function answered(): Promise<void> {
    game.playUnseen(300);
    // Replies pass through several promises, which game time alone does not settle. These turns of
    // the event loop let them finish, and the play after them lets the page take up the result.
    for (let turn = 0; turn < 5; turn++) await new Promise(resolve => setImmediate(resolve));
    game.playUnseen(300);
}

it('lets the player name the server once he has recharged more than all others', async () => {
    uim.show(UIType.KaiFuHuoDongActivityPop, new UIData(undefined, NAMING, 0, NAMING));
    await answered();
    const page = (uim.getUI(UIType.KaiFuHuoDongActivityPop) as PopCommon).page as ActivityQufuName;
    // While somebody else leads, the player has no right to name, so the button is hidden.
    expect([page.txt_first.text, page.btn_guanming.visible]).toEqual(['徐庶', false]);
    for (let times = 0; times < 5; times++) game.pay(THIRTY_YUAN);
    await answered();
    expect([page.txt_first.text, page.btn_guanming.visible]).toEqual(['赵子龙', true]);

    game.tapOn(page.btn_guanming);
    const { text_name, btn_tj } = uim.getUI(UIType.ActivityQufuConfirm) as ActivityQufuConfirm;
    text_name.write('桃园');
    game.tapOn(btn_tj);
    await answered();
    expect(uim.getUI(UIType.ActivityQufuConfirm)).toBeUndefined();
    // The proposal now waits for approval. The page was not opened again: the window's
    // notification made it ask for the title once more.
    expect([page.btn_guanming.visible, page.txt_guanming.visible]).toEqual([false, true]);
});
