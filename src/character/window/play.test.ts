/*
 * Plays the game against the harness's server and checks that what the server says reaches the
 * window, the figure on the map and the player's data. One game is shared, so what a test changes
 * can last into the next; beforeEach arms the player again, waits for the client to hear of it,
 * opens the window and empties the list of sent messages. Taps go through the screen, and
 * game.play lets time pass for the answers.
 */
import { beforeEach, expect, it } from 'vitest';
import { Capability } from '#core/Capability';
import { gd } from '#core/gd';
import { emIns, uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { UIData } from '#core/UIData';
import type { Control } from '#kit/Control';
import { RoleModel } from '#net/messages/groups/RoleModel';
import type { PopCommon } from '#ui/PopCommon';
import type { Player } from '#world/entities/Player';
import { playGame } from '../../../tests/harness/game';
import { RolePopRadio } from '../model/RolePopRadio';
import type { RolePop } from './RolePop';
import type { RolePop_jn } from './RolePop_jn';
import type { RolePop_zb } from './RolePop_zb';

const SABRE = { itemId: 101110, position: 1, model: 3111 };
const WEAPON_LAYER = 2;
const MOST_ATTACK = 5;
const TAKE_OFF = 13003;

// Set before playGame, so that the game starts with it.
js_gameVars.mobileUI = true;
const game = await playGame();
let page: RolePop_zb;

const tap = (control: Control): void => {
    const { x, y } = control.toStage(control.width / 2, control.height / 2);
    game.screen.tap(x, y);
};
/**
 * A sent message is a list with its id first; in this one the position comes fourth, after two
 * other values.
 */
const takenOff = (): unknown[] => game.sent.filter(([id]) => id === TAKE_OFF).map(([, , , position]) => position);
/** What the server says of the weapon: what the window, the map and the attributes show. */
const seen = () => ({
    inWindow: page.model?.animal?.getDataSet(WEAPON_LAYER)?.model,
    onMap: (emIns.firstPlayer as Player).animal?.getDataSet(WEAPON_LAYER)?.model,
    attack: gd.player.attribute[MOST_ATTACK],
});

beforeEach(() => {
    const { server, role } = game;
    // The test that takes the sabre off leaves it off on the server, so it is put on again here.
    if (!role.role.worn[SABRE.position]) {
        role.bag.give(SABRE.itemId, 1, true);
        const { lid = 0 } = role.bag.things.find(({ itemId }) => itemId === SABRE.itemId) ?? {};
        server.wardrobe.wear(role, lid, SABRE.position);
    }
    // The server's record changes at once, but the client has to wait for the news.
    game.until(() => gd.player.equipInfo[SABRE.position] !== undefined);
    page = (uim.show(UIType.RolePop) as RolePop).page as RolePop_zb;
    game.play(500);
    // Comes last, so that messages from arming and from opening the window do not count.
    game.sent.length = 0;
});

it('takes a piece off by two taps: the character, the figure on the map and the attributes follow at once', () => {
    const armed = seen();
    expect(armed).toEqual({ inWindow: SABRE.model, onMap: SABRE.model, attack: expect.any(Number) });
    tap(page.weaponGro);
    // 200 between the taps is short enough for a double tap; the next test shows that 1000 is not.
    game.play(200);
    tap(page.weaponGro);
    game.play(200);
    expect(takenOff()).toEqual([SABRE.position]);
    const bare = seen();
    expect(bare).toEqual({ inWindow: undefined, onMap: undefined, attack: expect.any(Number) });
    expect(bare.attack).toBeLessThan(armed.attack ?? 0);
});

it('leaves a piece on that is tapped twice, but too slowly', () => {
    tap(page.weaponGro);
    game.play(1000);
    tap(page.weaponGro);
    game.play(1000);
    expect(takenOff()).toEqual([]);
});

it.each([
    { hands: 'fingers', mobileUI: true, level: 1, label: '技能按键', opens: 0 },
    { hands: 'a mouse', mobileUI: false, level: 1, label: null, opens: 1 },
    { hands: 'a mouse', mobileUI: false, level: 2, label: '技能成长', opens: 1 },
])('leads from the skills to what $hands can use at level $level', ({ mobileUI, level, label, opens }) => {
    Capability.mobileUI = mobileUI;
    gd.player.level = level;
    const { page: skills } = uim.show(UIType.RolePop, new UIData(undefined, RolePopRadio.jn)) as RolePop;
    const { btn_link } = skills as RolePop_jn;
    expect(btn_link.visible ? btn_link.label : null).toBe(label);
    expect((uim.show(UIType.H5SkillPop) as PopCommon).currSelectRadioIndex).toBe(opens);
    uim.hide(UIType.H5SkillPop);
    uim.hide(UIType.RolePop);
    // Puts the touch setting back for the tests after this one; beforeEach does not.
    Capability.mobileUI = true;
});

it('lists what the new career can awaken as soon as the player has changed it', () => {
    const awakened = () => gd.skill.skillJueXin.flatMap(entry => (entry ? [entry.skill] : []));
    const before = awakened();
    uim.hide(UIType.RolePop);
    RoleModel.ins().send52(2);
    game.play(1000);
    // The first value guards the second: with an empty list before, no skill could be kept and the
    // check would prove nothing.
    expect([before.length > 0, before.some(skill => awakened().includes(skill))]).toEqual([true, false]);
    expect(awakened()).toHaveLength(before.length);
});
