/*
 * Plays the guild through the real windows of a client against the practice server. The tests
 * share one game and one role, so their order matters: the second works with a role that has just
 * left a guild, and the third looks for a treasure that it doesn't start itself. Time moves only
 * through the game's own calls such as play and until, so waits are game time.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { UILayer, UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { Control } from '#kit/Control';
import { Image } from '#kit/Image';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import type { PopCommon } from '#ui/PopCommon';
import type { ArpgFirstPlayerAI } from '#world/ai/ArpgFirstPlayerAI';
import { cellsBetween } from '#world/ai/ranges';
import { MONSTER } from '../../../content/tables/monsters';
import { TOWN } from '../../../content/tables/places';
import { ROAD } from '../../../practice/features/guildEscort/content';
import { Client } from '../../../practice/game/testing/Client';
import { playGame } from '../../../tests/harness/game';
import type { UnionAct } from './activities/UnionAct';
import type { UnionCreateDialog } from './list/UnionCreateDialog';
import type { UnionPopMember } from './members/UnionPopMember';

const [GOLD, OFFERING] = [1, 93000001];
/**
 * CAST is matched against the ids of sent messages, BY_HAND against autoFightType.
 */
const [CAST, BY_HAND] = [69001, 3];
const game = await playGame();

/**
 * Plays on before the tap so that a window just opened is in place, and afterwards so that the
 * answer can arrive. The middle of the control is converted to stage coordinates, as the screen
 * takes those.
 */
function tap(control: Control): void {
    game.play(300);
    const { x, y } = control.toStage(control.width / 2, control.height / 2);
    game.screen.tap(x, y);
    game.play(500);
}
/**
 * Only a cast: the caller has to know which page is open.
 */
const page = <P>(): P => (uim.getUI(UIType.UnionPop) as PopCommon).page as P;

it('founds a guild, raises its level by offerings, and leaves it again', () => {
    const { role, server } = game;
    role.bag.give(GOLD, 2000, false);
    role.bag.give(OFFERING, 12, true);
    // The bag was filled on the server directly, so the client has to be told.
    server.bagChanged(role, 0);
    uim.show(UIType.UnionPop);
    tap(page<{ btn_create: Control }>().btn_create);
    const dialog = uim.getUI(UIType.UnionCreateDialog) as UnionCreateDialog;
    dialog.textinput.write('桃园义社');
    tap(dialog.btn_create);
    // The name must reach both the guild data and the fighter on the map; 20 is the founder's
    // post.
    expect([gd.union.unionName, gd.union.getUnionPosition(), game.own.fighterObject.unionName]).toEqual([
        '桃园义社',
        20,
        '桃园义社',
    ]);

    uim.show(UIType.UnionPop, new UIData(undefined, 2, 1));
    game.play(300);
    // A missing cell would count as grey too, because undefined is not null.
    const isGrey = (): boolean => page<UnionAct>()._list.cells[2]?.filters !== null; // the treasure ground
    const before = isGrey();
    tap((page<UnionAct>().page as unknown as { btn_donate: Control }).btn_donate);
    expect([before, isGrey()]).toEqual([true, false]);
    // Of the 12 offerings 10 are spent on reaching level 2, with no experience over, and 2 remain.
    expect([gd.union.unionLevel, gd.union.unionJuYiExp, gd.bag.getCount(OFFERING, true)]).toEqual([2, 0, 2]);

    uim.show(UIType.UnionPop, new UIData(undefined, 1));
    const members = page<UnionPopMember>();
    expect(members.unionList.items.length).toBe(1);
    tap(members.btn_exit);
    const [question] = AlertDlgManager.ins.all;
    if (question) tap(question.btn_agree);
    expect(gd.union.haveUnion).toBe(false);
});

it('calls those to the treasure who are on its road, and nobody in town', () => {
    const { role, server } = game;
    const leader = new Client(server).enter('tester9');
    leader.player.role.level = 20;
    leader.player.bag.give(GOLD, 2000, false);
    server.guilds.found(leader.player, '桃园', true, 1);
    // The role left its guild in the test before; this lifts the bar on joining another.
    server.guilds.life(role.role).barredUntil = 0;
    server.guilds.apply(role, server.guilds.of(leader.player.role)?.id ?? 0);
    game.play(1000);
    uim.hide(UIType.UnionPop);
    leader.send(72001, 123318);
    game.play(500);
    leader.send(23133, 1);
    const isCalled = (): boolean => {
        const { children } = baseLayer.getLayerByUIType(UILayer.offers);
        // The call is recognised by the start of its picture's source.
        return children.some(notice => notice instanceof Image && notice.source.startsWith('word_shenlonghy'));
    };
    const called = [];
    // Town comes twice, to show that the call also goes away once the role has left the road.
    for (const map of [TOWN, ROAD, TOWN]) {
        game.travel(map, 30, 30);
        game.play(6000);
        called.push(isCalled());
    }
    expect(called).toEqual([false, true, false]);
});

it('leads a member beside the treasure until he fights, or goes away', () => {
    const { role, server } = game;
    const field = server.world.fields.get(ROAD) ?? expect.fail('There is no road');
    const cart = [...field.monsters.values()].find(({ isCart }) => isCart) ?? expect.fail('There is no treasure');
    const mode = (): unknown => gd.arpgInst.autoFightType;
    const isBeside = (): boolean => cellsBetween(game.own, { gridX: cart.x, gridY: cart.y }) < 3;
    // Switches the escort on and plays until the role is fewer than 3 cells from the treasure.
    const follow = (): void => {
        gd.yabiao.isAuto = true;
        gd.yabiao.autoEms();
        game.until(isBeside);
    };
    // Enough health that stray blows don't end the walk.
    role.maxHp = role.hp = 1e6;
    game.travel(ROAD, cart.x + 3, cart.y);
    game.play(4000);
    follow();
    // The treasure is moved away before the role falls. Once risen he is not beside it, and the
    // next until passes only if he walks back by himself, as follow isn't called again.
    field.place(cart, 39, 16);
    role.hp = 0;
    server.world.fights.deaths.fell(field, role, cart);
    game.play(11_000);
    expect([role.hp > 0, isBeside()]).toEqual([true, false]);
    game.until(isBeside);
    role.hp = 1;
    gd.setting.goHome(1);
    for (const map of [TOWN, ROAD]) game.until(() => gd.map.curMapId === map, 40_000); // healed, he comes back
    game.until(isBeside, 40_000);

    // A million health, so that the robber outlasts the fight. It has the treasure's breed but the
    // wolf's id.
    const robber = server.world.spawn(field, { ...cart.breed, id: MONSTER.wolf, hp: 1e6 }, { x: 41, y: 16 });
    game.play(500);
    (game.own._entityAI as ArpgFirstPlayerAI).attack(String(robber?.lid));
    // Emptied so that only casts after the attack order are counted.
    game.sent.length = 0;
    game.play(7000);
    expect([game.sent.filter(([id]) => id === CAST).length > 2, mode()]).toEqual([true, BY_HAND]);

    follow();
    game.travel(TOWN, 30, 30);
    game.play(6000);
    // Unlike the trip home for healing, leaving by his own choice ends the escort: he is still in
    // town after 6000.
    expect([gd.map.curMapId, mode()]).toEqual([TOWN, BY_HAND]);
});
