import { expect, it } from 'vitest';
import { Capability } from '#core/Capability';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { Long } from '#net/messages/Long';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import type { PopCommon } from '#ui/PopCommon';
import { actionsOn } from '#ui/people/personActions';
import { isEnemy } from '#world/ai/enemies';
import { registry } from '#world/ai/registry';
import type { Player } from '#world/entities/Player';
import { EntityInfoType } from '#world/plates/EntityInfoType';
import { Client } from '../../practice/game/testing/Client';
import { playGame } from '../../tests/harness/game';

const [TOWN, FIELD] = [10010, 103];
const [EVERYBODY, GUILD, ALLIANCE] = [4, 2, 7];
const long = Long.createLongFromNumber;

const game = await playGame();
const { server, role } = game;
const other = new Client(server).enter('tester9');
uim.hideAllUI();
for (const { player } of [{ player: role }, other])
    for (const { itemId, count } of server.data.guilds.price) player.bag.give(itemId, count, true);

/** The other one goes away and comes back: what is known of him then comes from the server anew. */
function meet(): Player {
    server.world.moveTo(other.player, TOWN, 25, 30);
    game.play(500);
    server.world.moveTo(other.player, FIELD, 48, 21);
    game.play(500);
    return registry.players()[other.player.lid] ?? expect.fail('He is not in sight');
}

const colour = (player: Player): number | undefined => player._entityInfo?.getText(EntityInfoType.NICKNAME)?.color;

/** Against whom the player fights in each mode. */
const foeIn = (player: Player): boolean[] =>
    [EVERYBODY, GUILD, ALLIANCE].map(mode => {
        role.session.request(67029, mode);
        game.play(200);
        return isEnemy(player);
    });

it('knows its friends: allies and members of the guild, also when they come back into view', () => {
    game.travel(FIELD, 47, 21);
    expect([colour(meet()), foeIn(meet())]).toEqual([Html.New166, [true, true, true]]);
    server.guilds.found(role, '桃园义社', true, 1);
    server.guilds.found(other.player, '常山义从', true, 1);
    const [own = Long.Zero, theirs = Long.Zero] = [role, other.player].map(({ role: one }) =>
        long(server.guilds.of(one)?.id ?? 0),
    );
    role.session.request(23121, theirs, 2);
    other.ask(23123, own, 1);
    expect(foeIn(meet())).toEqual([true, true, false]);
    other.ask(23059);
    server.guilds.life(other.player.role).barredUntil = 0;
    other.ask(23001, own);
    game.play(300);
    const friend = registry.players()[other.player.lid] ?? expect.fail('He is not in sight');
    expect([colour(friend), colour(meet()), foeIn(meet())]).toEqual([Html.New101, Html.New101, [true, false, false]]);
    expect(gd.player.unionid).toEqual(own);
});

it('leaves the list of friends for the chat, which it would cover on a desktop page', () => {
    uim.show(UIType.FriendPop, new UIData(undefined, 1));
    game.play(500);
    const { page } = uim.getUI(UIType.FriendPop) as PopCommon;
    const person = { uid: long(other.player.lid), name: other.player.name };
    const [[, talk] = []] = page ? actionsOn(person, ['私聊'], page) : [];
    Capability.mobileUI = false;
    talk?.();
    Capability.mobileUI = true;
    expect([uim.getUI(UIType.FriendPop) === undefined, gd.chat.talkToName]).toEqual([true, person.name]);
});

it('says why it has lost the line when the role is played on another page', () => {
    new Client(server).enter('tester1');
    game.until(() => AlertDlgManager.ins.all.length > 0);
    expect(AlertDlgManager.ins.all[0]?.txt_decs.text).toBe('您的角色已在其他页面登录');
});
