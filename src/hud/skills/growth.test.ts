/*
 * Plays awakening and inscribing through the window against the server of the test harness, then
 * checks the suit texts and the choice of attributes by career. One game serves the whole file, so
 * the cases share its role, its bag and the client's gd. Before each case the role's awakenings
 * and inscriptions are cleared, and own sets the bag where counts matter. The helpers let the game
 * run on after each act, so that answers and redraws are in before anything is read.
 */
import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import type { Control } from '#kit/Control';
import { receive } from '#main/gallery';
import { AudioManager } from '#ui/sound/AudioManager';
import { playGame } from '../../../tests/harness/game';
import { awakeningSuitText } from './awakeningSuit';
import { H5SkillJueXinPanel } from './H5SkillJueXinPanel';
import { H5SkillMinWen } from './H5SkillMinWen';
import type { H5SkillPop } from './H5SkillPop';
import { inscriptionSuitTexts } from './inscriptionSuit';
import { SkillPopRadio } from './SkillPopRadio';

const [BOOK, STONE, GOLD] = [1151, 1152, 499];
const [PIERCE, SWEEP] = [11031, 11041];
const MOST_ATTACK = 5;

js_gameVars.mobileUI = true;
const game = await playGame();
AudioManager.Instance.isSoundMute = true;
game.role.role.level = 10;
game.role.role.skills[PIERCE] = 1;
// Level and skill were written into the role after the game had started, so the role enters once
// more with them.
game.server.enter(game.role.session, game.role.role);

/** The player has so many of each thing, and nothing else. */
function own(things: Record<number, number>): void {
    const { bag } = game.role;
    // Paying the full total empties these three kinds; other things stay in the bag.
    for (const id of [BOOK, STONE, GOLD]) bag.pay(id, bag.total(id));
    for (const [id, count] of Object.entries(things)) bag.give(Number(id), count, true);
    // Giving and paying alter the role of the server; this tells the client.
    game.server.bagChanged(game.role, 1);
    game.play(200);
}

function open(tab: number): H5SkillPop['page'] {
    const window = uim.show(UIType.H5SkillPop, new UIData(undefined, tab)) as H5SkillPop;
    game.play(500);
    return window.page;
}

function tap(control: Control): void {
    const { x, y } = control.toStage(control.width / 2, control.height / 2);
    game.screen.tap(x, y);
    game.play(200);
}

/**
 * Breaks become line ends before the other tags go, so that patterns can match line by line.
 */
const text = (markup: string): string => markup.replace(/<br>/g, '\n').replace(/<[^>]*>/g, '');

beforeEach(() => Object.assign(game.role.role, { awakenings: {}, inscriptions: {} }));

it('awakens a skill for what it costs: the next level is shown, and the player hits harder', () => {
    Object.assign(game.role.role, { awakenings: { [PIERCE]: 5 } });
    own({ [BOOK]: 3, [GOLD]: 100 });
    const page = open(SkillPopRadio.juexin) as H5SkillJueXinPanel;
    expect(page).toBeInstanceOf(H5SkillJueXinPanel);
    // An attribute the player does not have counts as 0, so the comparison further down still
    // works.
    const { [MOST_ATTACK]: before = 0 } = gd.player.attribute;
    expect([page.cfg?.lv, page.txt_cost0.text, page.txt_cost1.text, page.img_red.visible]).toEqual([
        5,
        '2',
        '40',
        true,
    ]);
    tap(page.btn_upgrade);
    // Level 5 costs 2 books and 40 gold: 3 - 2 leaves 1 book, 100 - 40 leaves 60 gold. One book no
    // longer pays for the next level, so the red hint goes out.
    expect([page.cfg?.lv, gd.bag.getCount(BOOK, true), gd.bag.getCount(GOLD, true)]).toEqual([6, 1, 60]);
    expect([page.img_red.visible, (gd.player.attribute[MOST_ATTACK] ?? 0) > before]).toEqual([false, true]);
    tap(page.btn_upgrade); // one book is not enough, and no gold goes either
    expect([page.cfg?.lv, gd.bag.getCount(GOLD, true)]).toEqual([6, 60]);
});

it('asks for nothing where a skill is not learnt or at its highest level', () => {
    own({ [BOOK]: 99 });
    const page = open(SkillPopRadio.juexin) as H5SkillJueXinPanel;
    receive(9009, [
        { skill: PIERCE, lv: 25 },
        { skill: SWEEP, lv: 0 },
    ]);
    game.play(100);
    // Emptied after the set-up, so that only requests caused by the taps below are counted.
    game.sent.length = 0;
    expect(page.group_jx.visible).toBe(false);
    tap(page.btn_upgrade);
    // The second cell holds the skill that is not learnt.
    tap(page.list_skill.getCell(1) as Control);
    expect(page.cfg?.skillInfo).toMatchObject({ skillId: SWEEP, level: 0 });
    tap(page.btn_upgrade);
    expect(game.sent.filter(([id]) => id === 9010)).toEqual([]);
});

it('inscribes the chosen type, and asks for nothing that cannot be paid', () => {
    own({ [STONE]: 1 });
    const page = open(SkillPopRadio.minwen) as H5SkillMinWen;
    expect(page).toBeInstanceOf(H5SkillMinWen);
    tap(page.btn_3);
    tap(page.btn_up);
    expect([gd.skill.getLvByType(3), gd.bag.getCount(STONE, true), page.btn_3.txt_lv.text]).toEqual([1, 0, 'Lv1']);
    // The single stone is spent by now, so the second tap has to end at the check of the bag.
    game.sent.length = 0;
    tap(page.btn_up);
    expect(game.sent.filter(([id]) => id === 9011)).toEqual([]);
});

// The sums lie below the first need, between two needs, exactly on one, which counts as reached,
// and beyond the last.
it.each([
    { sum: 0, shows: ['Lv.5  未激活'] },
    { sum: 7, shows: ['Lv.5  已激活', 'Lv.15  未激活'] },
    { sum: 15, shows: ['Lv.15  已激活', 'Lv.30  未激活'] },
    { sum: 999, shows: ['Lv.100  已激活'] },
])('tells what $sum awakenings give together', ({ sum, shows }) => {
    const headings = text(awakeningSuitText(sum)).match(/Lv.*$/gm);
    expect(headings).toEqual(shows);
});

// The lowest level decides: one 2 among nines stays below the need of 3, while [3, 5, 5, 4]
// reaches 3 and has 6 ahead.
it.each([
    { levels: [2, 9, 9, 9], shows: ['3 (未激活)'] },
    { levels: [3, 5, 5, 4], shows: ['3 (已激活)', '6 (未激活)'] },
    { levels: [20, 20, 20, 20], shows: ['20 (已激活)'] },
])('tells what inscriptions of levels $levels give together', ({ levels, shows }) => {
    receive(
        9013,
        levels.map((level, at) => ({ type: at + 1, level })),
    );
    // Headings and attributes are separate parts; a part without a heading matches nothing and
    // adds no entry.
    const headings = inscriptionSuitTexts().flatMap(part => text(part).match(/(?<=铭文相通 Lv\.).*/) ?? []);
    expect(headings.map(String)).toEqual(shows);
});

it('shows the attributes of the own career', () => {
    // The empty message below leaves type 1 at level 0, so this row is the one the page shows as
    // present.
    cm.skilljinjie[1] = { 0: row('skilljinjie', { attribute: '1#11&1#22&1#33' }) };
    receive(9013, []);
    const page = open(SkillPopRadio.minwen) as H5SkillMinWen;
    const shown = [1, 2, 3].map(career => {
        // The career is set directly, so the page has to be refreshed by hand.
        gd.player.career = career;
        page.refAttr();
        return page.att1.text.trim();
    });
    expect(shown).toEqual(['生　　命  11', '生　　命  22', '生　　命  33']);
});
