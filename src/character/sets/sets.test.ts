import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { row } from '#core/tables/Row';
import type { Control } from '#kit/Control';
import { Long } from '#net/messages/Long';
import { AudioManager } from '#ui/sound/AudioManager';
import { setPiece } from '../../../content/tables/items/sets';
import { Client } from '../../../practice/game/testing/Client';
import { playGame } from '../../../tests/harness/game';
import type { OtherRolePop_sq } from '../others/OtherRolePop_sq';
import { glorySuitTexts } from './glorySuit';
import type { RoleJiuzizhenyanPop } from './RoleJiuzizhenyanPop';
import type { RoleShenBingPop } from './RoleShenBingPop';

const [FAN, SPEAR] = [159, 331];
const TAKE_OFF = 13003;
const FROM_MENU = 1;

js_gameVars.mobileUI = true;
const game = await playGame();
AudioManager.Instance.isSoundMute = true;

function wear(player: typeof game.role, ...positions: number[]): void {
    for (const position of positions) {
        player.role.level = 10;
        player.bag.give(setPiece(position), 1, true);
        const { lid = 0 } = player.bag.things.find(({ itemId }) => itemId === setPiece(position)) ?? {};
        game.server.wardrobe.wear(player, lid, position);
    }
}

function tap(control: Control | null | undefined): void {
    const { x, y } = control?.toStage(30, 30) ?? { x: 0, y: 0 };
    game.screen.tap(x, y);
    game.play(100);
}

beforeEach(() => {
    uim.hideAllUI();
    game.play(100);
});

it('shows the chosen weapon, in grey where it is missing, and takes it off by two taps', () => {
    wear(game.role, SPEAR);
    const window = uim.show(UIType.RoleShenBingPop) as RoleShenBingPop;
    game.play(500);
    expect([window.img_name.source, window.img_noHave.visible]).toEqual(['sgp_word_title_wl_330', true]);
    const spear = window.list_equip.getCell(1);
    tap(spear);
    expect([window.img_name.source, window.img_noHave.visible]).toEqual(['sgp_word_title_wl_331', false]);
    game.sent.length = 0;
    tap(spear);
    game.play(300);
    expect(game.sent.filter(([id]) => id === TAKE_OFF).map(([, , , position]) => position)).toEqual([SPEAR]);
    expect([gd.player.equipInfo[SPEAR], window.img_noHave.visible]).toEqual([undefined, true]);
});

it.each([
    { setting: '', shown: 0, canScroll: false },
    { setting: '12#0|24#99999', shown: 23, canScroll: true },
    { setting: '12#0|24#0', shown: 24, canScroll: true },
    { setting: '13#99999|24#0', shown: 12, canScroll: false },
])('opens $shown positions for weapons by "$setting"', ({ setting, shown, canScroll }) => {
    const { 43416: before } = cm.global;
    cm.global[43416] = row('global', { value: setting });
    const window = uim.show(UIType.RoleShenBingPop) as RoleShenBingPop;
    expect([window.list_equip.items.length, window.btn_arrow.visible]).toEqual([shown, canScroll]);
    if (before) cm.global[43416] = before;
});

it.each([
    { whose: 'own', character: UIType.RolePop, sets: [UIType.RoleShenQiPop, UIType.RoleShenBingPop] },
    {
        whose: "other's in the rankings",
        character: UIType.OtherRolePopByRank,
        sets: [UIType.OtherRolePop_sq, UIType.OtherRoleShenBingPop],
    },
])('has one set at a time beside the $whose character', ({ character, sets: [first = 0, second = 0] }) => {
    uim.show(character);
    for (const set of [first, second]) uim.show(set);
    const [window, set] = [uim.getUI(character), uim.getUI(second)];
    expect(uim.getUI(first)).toBeUndefined();
    expect((window?.x ?? 0) + (window?.width ?? 0)).toBeLessThanOrEqual(set?.x ?? 0);
    uim.hide(character);
    expect(uim.getUI(second)).toBeUndefined();
});

it('wakes a truth with its three words', () => {
    const window = uim.show(UIType.RoleJiuzizhenyanPop) as RoleJiuzizhenyanPop;
    const states = () => {
        game.play(300);
        return (window.list_render.items.source as { btnstate: number }[]).map(({ btnstate }) => btnstate);
    };
    wear(game.role, 920, 921);
    expect(states()).toEqual([0, 0, 0]);
    wear(game.role, 922);
    expect([...states(), window.btn_activation.visible]).toEqual([2, 0, 0, true]);
    wear(game.role, 923, 924, 925, 926, 927, 928);
    expect([...states(), window.btn_activation.visible]).toEqual([2, 2, 2, false]);
});

it("shows another player's set and leaves it alone", () => {
    const { player } = new Client(game.server).enter('tester2');
    wear(player, FAN);
    gd.chat.sendGetPlayerInfo(Long.createLongFromNumber(player.lid), FROM_MENU);
    game.until(() => uim.getUI(UIType.OtherRolePop) !== undefined);
    const window = uim.show(UIType.OtherRolePop_sq) as OtherRolePop_sq;
    game.play(500);
    expect(window.img_noHave.visible).toBe(false);
    game.sent.length = 0;
    for (let taps = 0; taps < 2; taps++) tap(window.list_equip.getCell(0));
    game.play(500);
    expect(game.sent.filter(([id]) => id === TAKE_OFF)).toEqual([]);
});

it.each([
    { levels: 0, shows: ['0/8'] },
    { levels: 1, shows: ['8/8', '8/24'] },
    { levels: 9, shows: ['72/24'] },
])('tells what crystals of level $levels give together', ({ levels, shows }) => {
    const suit = (allLevel: number, attribute: string, nextId = 0) =>
        row('rongyaosuitCfg', { type: 2, allLevel, attribute, nextId });
    cm.rongyaosuitCfg = { 1: suit(0, '', 2), 2: suit(8, '1#10', 3), 3: suit(24, '1#30') };
    for (let position = 501; position <= 508; position++)
        gd.player.equipInfo[position] = Object.assign(gd.player.equipInfo[position] ?? { ...gd.player.equipInfo[1] }, {
            chaoticPowerLevel: levels,
        }) as NonNullable<(typeof gd.player.equipInfo)[number]>;
    expect(
        glorySuitTexts()
            .flatMap(text => text.match(/\d+\/\d+/) ?? [])
            .map(String),
    ).toEqual(shows);
});
