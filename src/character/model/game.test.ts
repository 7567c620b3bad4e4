/*
 * Plays a real session against the practice server and judges the player's side by the requests
 * that went out and by what gd.player holds. Both tests share one game, started once, so the
 * second begins with whatever the first left behind. Time moves when a test calls play or until.
 */
import { beforeAll, expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UserModel } from '#net/messages/groups/UserModel';
import { log } from '#platform/log';
import { ITEM } from '../../../content/tables/items/ids';
import { hitPoints } from '../../../practice/game/World';
import { playGame } from '../../../tests/harness/game';

const USE = 10004;
let game: Awaited<ReturnType<typeof playGame>>;

beforeAll(async () => {
    game = await playGame();
    uim.hideAllUI();
});

it('drinks by itself until the player is well, at the pace that the server allows', () => {
    const { role, server } = game;
    role.bag.give(ITEM.smallPotion, 20, true);
    server.bagChanged(role, 1);
    Object.assign(role, { maxHp: 400, hp: 20 });
    server.world.tell(server.world.fieldOf(role), role, 69004, hitPoints(role));
    game.play(200);
    // What went out before this point is not counted.
    game.sent.length = 0;
    game.until(() => role.hp >= 200);
    // The count covers the climb from 20 to 200 hp and these five seconds after it; two to four
    // potions pass.
    game.play(5000);
    const drunk = game.sent.filter(([id]) => id === USE).length;
    expect([drunk > 1, drunk < 5]).toEqual([true, true]);
});

it('knows everything again when a role that was left comes back', () => {
    const of = () => {
        const { uid, roleName, level, attribute, equipInfo, settingDic, mSkillHandDic, handyKeys } = gd.player;
        const looks = Object.values(equipInfo).map(({ itemId }) => itemId);
        return { uid, roleName, level, attribute, looks, settingDic, mSkillHandDic, handyKeys };
    };
    const before = of();
    // Marks the end of the log, so errors from before the role was left do not count.
    const line = log.lines.length;
    UserModel.ins().send7();
    game.play(500);
    expect(gd.player.havePlayer).toBe(false);
    UserModel.ins().send28(before.uid);
    game.play(3000);
    expect([of(), gd.player.havePlayer]).toEqual([before, true]);
    expect(log.lines.slice(line).filter(text => /Error/.test(text))).toEqual([]);
});
