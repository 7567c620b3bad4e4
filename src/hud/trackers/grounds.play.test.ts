/*
 * Plays the special grounds on the practice server: hoard, trial, prison, maze, masked hunts and
 * duel. Each test brings the role in, changes the field or the run directly on the server, lets
 * time pass and reads what the tracker then shows. All share one game and one role, so a test may
 * find him where the one before has left him. Monsters are felled by hand, as the tests are about
 * what follows a death and not about the fight.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { DuplicateModel } from '#net/messages/groups/DuplicateModel';
import { AlertDialog } from '#ui/alerts/AlertDialog';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import type { PopCommon } from '#ui/PopCommon';
import { registry } from '#world/ai/registry';
import { NonePlayer } from '#world/entities/NonePlayer';
import type { Player } from '#world/entities/Player';
import { ITEM } from '../../../content/tables/items/ids';
import { FIELD } from '../../../content/tables/places';
import { TRIAL } from '../../../practice/features/ascensionTrial/content';
import { DUEL } from '../../../practice/features/duel/content';
import { HOARD } from '../../../practice/features/hoards/content';
import { BEASTS, ZOMBIES } from '../../../practice/features/maskedHunts/content';
import { MAZE } from '../../../practice/features/maze/content';
import { PRISON, RANSOM } from '../../../practice/features/seal/content';
import type { Monster } from '../../../practice/game/field/Monster';
import { Client } from '../../../practice/game/testing/Client';
import { playGame } from '../../../tests/harness/game';
import type { BossMiZangView } from '../../boss/challenge/BossMiZangView';
import type { H5RightActiveCtrl } from '../side/H5RightActiveCtrl';
import type { H5FireMonkeyCtrl } from './H5FireMonkeyCtrl';
import type { H5MiZangCtrl } from './H5MiZangCtrl';
import type { H5SealMapCtrl } from './H5SealMapCtrl';
import type { H5YuHuaShiLianCtrl } from './H5YuHuaShiLianCtrl';

const WELFARE = 1;
const game = await playGame();
const { role, server } = game;
role.role.level = gd.player.level = 10;
game.play(7000); // what greets the player

const panel = (): H5RightActiveCtrl => uim.getUI(UIType.H5RightActiveCtrl) as H5RightActiveCtrl;
const place = (): number[] => [role.role.map, role.x, role.y];

/**
 * The first monster of the field where the role stands now; it is looked up anew each time, so he
 * must already be on the right map.
 */
function boss(): Monster {
    const [first] = server.world.fieldOf(role).monsters.values();
    return first ?? expect.fail('There is no boss');
}

/**
 * Setting the health to 0 is not enough: reporting the fall, with the role as slayer, sets off
 * what follows a death. No time passes here, so several can fall at once.
 */
function strikeDown(monster: Monster): void {
    monster.hp = 0;
    server.world.fights.deaths.fell(server.world.fieldOf(role), monster, role);
}

/**
 * Adds a second of play, so that the client has heard of the death before its labels are read.
 */
function fell(monster: Monster): void {
    strikeDown(monster);
    game.play(1000);
}

it('leads to a hoard by the list of bosses, tells whose its keeper is and when he is back, and out again', () => {
    game.travel(FIELD, 36, 20);
    const outside = place();
    uim.show(UIType.BossChallengePop, new UIData(undefined, WELFARE, 1, 2011));
    game.play(500);
    game.tapOn(((uim.getUI(UIType.BossChallengePop) as PopCommon).page as BossMiZangView).btn_gojisha, 1500);
    expect(gd.map.curMapId).toBe(HOARD);
    const ui = panel().ui as H5MiZangCtrl;
    const shown = (): string[] => [ui.txt_name, ui.txt_info, ui.txt_time, ui.txt_num].map(({ text }) => text);
    expect(shown()).toEqual(['何曼', '当前无归属', 'BOSS已复活', '归属次数: 5次']);
    game.travel(HOARD, 22, 24);
    // The run is told of the blow and the health lowered by the same 1 point; the keeper survives,
    // but now belongs to the player.
    server.world.fieldOf(role).run?.struck(role, boss(), 1);
    boss().hp--;
    game.play(1500);
    expect(shown()[1]).toBe(`${role.name}  归属者`);
    fell(boss());
    // The death uses one of the five claims, and the name of the owner stays while the time until
    // the return is shown.
    expect(shown()).toEqual(['何曼', `${role.name}  归属者`, expect.stringMatching(/^剩余复活：/), '归属次数: 4次']);
    panel().exCall(AlertDialog.AGREE);
    game.play(1500);
    expect([place(), panel().ui]).toEqual([outside, null]);
});

it('counts the wardens of a trial, and what they still leave', () => {
    game.travel(TRIAL, 22, 37);
    game.play(1500);
    const ui = panel().ui as H5YuHuaShiLianCtrl;
    const shown = (): string[] => [ui.txt_name, ui.txt_count, ui.txt_left].map(({ text }) => text);
    expect(shown()).toEqual(['试炼黄巾使', '剩余BOSS：4/4', '归属次数：3']);
    fell(boss());
    // One death moves both numbers: the wardens left go from 4 to 3, the claims from 3 to 2.
    expect(shown()).toEqual(['试炼黄巾使', '剩余BOSS：3/4', '归属次数：2']);
});

it('seals in whoever slays the innocent, until the time is up or paid for', () => {
    const victim = new Client(server).enter('tester2');
    const { deaths } = server.world.fights;
    // Puts the role and his victim side by side and kills three times, which is what gets him
    // sealed in; the play afterwards gives the client time to arrive in the prison.
    const sin = (): void => {
        game.travel(FIELD, 32, 13); // on safe ground: elsewhere a monster may take his place meanwhile
        victim.stand(FIELD, 33, 13);
        for (let at = 0; at < 3; at++) deaths.fell(server.world.fieldOf(role), victim.player, role);
        game.play(1500);
    };
    sin();
    const outside = [FIELD, 32, 13];
    const ui = panel().ui as H5SealMapCtrl;
    // Only the beginning of the time is compared. About 1.5 seconds of the three minutes are gone
    // by now, so the last digit is left open.
    expect([gd.map.curMapId, ui.txt_lang.text]).toEqual([PRISON, expect.stringContaining('封印剩余时间：00:02:5')]);
    server.instances.leave(role);
    role.session.request(72001, 151);
    // Neither leaving the instance nor this request gets him out before the time is up.
    expect(role.role.map).toBe(PRISON);
    // The full 180 seconds, although a little has already run, so that the sentence is certainly
    // over.
    game.playUnseen(180_000);
    expect([place(), panel().ui]).toEqual([outside, null]);
    sin();
    const talismans = role.bag.total(ITEM.lingfu);
    // Given exactly the ransom on top of what he had, so an unchanged total at the end proves that
    // this sum was taken, no more and no less.
    role.bag.give(ITEM.lingfu, RANSOM, true);
    game.tapOn((panel().ui as H5SealMapCtrl).btn_buy);
    // Here it is the button named `btn_cancel` that goes through with the payment.
    game.tapOn(AlertDlgManager.ins.all[0]?.btn_cancel ?? expect.fail('Nobody is asked'), 1500);
    expect([place(), role.bag.total(ITEM.lingfu)]).toEqual([outside, talismans]);
});

it('leads through the maze, where one phantom carries a clue that its holder has to defend', () => {
    DuplicateModel.ins().send2(MAZE);
    game.play(2500);
    const ui = panel().ui as H5FireMonkeyCtrl;
    const run = server.instances.of(role) ?? expect.fail('It is closed');
    role.hp = role.maxHp = 1e9;
    const shown = (): string[] => [ui.txt_bo, ui.txt_hou].map(({ text }) => text);
    expect(shown()).toEqual(['当前波次：1/6', '真·幻象死士尚未被击杀']);
    // Strikes down the whole wave before any time passes, then gives the client half a second to
    // learn of it.
    const clear = (): void => {
        for (const foe of run.foes) strikeDown(foe);
        game.play(500);
    };
    clear();
    game.play(1000);
    expect([shown()[1], gd.boss.fireMonkeyInfo?.skillOwner]).toEqual(['下一波幻象死士刷新时间：', role.name]);
    // Starts at 2 because the first wave has been cleared above. Each round waits until foes have
    // come, as clearing an empty field would skip a wave.
    for (let wave = 2; wave <= 6; wave++) {
        game.until(() => run.foes.size > 0);
        clear();
    }
    game.play(1500);
    expect([run.isOver, ...shown()]).toEqual([true, '当前波次：6/6', '真·幻象死士已被击杀']);
});

it.each([
    { id: BEASTS, shows: 'H5JianJiCtrl' },
    { id: ZOMBIES, shows: 'H5DuplicateCtrl' },
])('hunts with strangers in $id, of whom nobody knows who they are', ({ id, shows }) => {
    const gold = role.bag.total(ITEM.boundGold);
    DuplicateModel.ins().send2(id);
    game.play(2500);
    role.hp = role.maxHp = 1e9;
    const run = server.instances.of(role) ?? expect.fail('It is closed');
    const others = Object.values(registry.players()).filter(player => player !== registry.own);
    // A stranger counts as masked either by his class or by the common name that hides his own;
    // the role himself is left out above.
    const isMasked = (player: Player): boolean =>
        player instanceof NonePlayer || player.fighterObject.name === '神秘玩家';
    expect([panel().ui?.constructor.name, others.filter(isMasked).length]).toEqual([shows, 3]);
    // The condition does the work: each time it is asked it fells whoever is there, so later waves
    // fall too, until the run is over.
    game.until(() => {
        for (const foe of run.foes) strikeDown(foe);
        return run.isOver;
    });
    expect(role.bag.total(ITEM.boundGold)).toBeGreaterThan(gold);
    DuplicateModel.ins().send3();
    game.play(1500);
});

it('fights a duel until one falls, who stands outside alive', () => {
    DuplicateModel.ins().send2(DUEL);
    game.play(1500);
    const run = server.instances.of(role) ?? expect.fail('It is closed');
    // `Object.assign` sets the health to 0 and returns the same role, so he is passed on as
    // already fallen.
    server.world.fights.deaths.fell(run.field, Object.assign(role, { hp: 0 }), role);
    game.play(2000);
    // The duel is over, but the loser is still on its map; only after the 31 seconds below does he
    // stand outside, alive again.
    expect([run.isOver, gd.map.curMapId]).toEqual([true, DUEL]);
    game.playUnseen(31_000);
    expect([role.hp > 0, gd.map.curMapId === DUEL]).toEqual([true, false]);
});
