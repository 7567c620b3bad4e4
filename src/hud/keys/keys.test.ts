import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Group } from '#kit/Group';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { clock } from '#platform/clock';
import { openScreen } from '../../../tests/harness/screen';
import type { H5HomeUIDownCtrl } from '../bars/H5HomeUIDownCtrl';

const [FIREBALL, LIGHTNING] = [12011, 12041];
const [ATTACK, FIRST, SECOND] = [20, 21, 22];
const screen = await openScreen();
const scene = await loadScene('KeyPad');
const pressed: number[] = [];
let place: Group | null = null;
let bar: H5HomeUIDownCtrl;

beforeEach(async () => {
    place?.dispose();
    place = await showScene(scene, 'closed');
    bar = uim.getUI(UIType.H5HomeUIDownCtrl) as H5HomeUIDownCtrl;
    pressed.length = 0;
    gd.player.usehandyKey = index => pressed.push(index);
    gd.player.attIntval = 800;
    screen.frame();
});

const keyAt = (index: number) => bar.skillKeys.skillBtnsDic.get(index) ?? expect.fail(`There is no key ${index}`);
const middle = (index: number): [x: number, y: number] => {
    const { x, y } = keyAt(index).view.getGlobalPosition();
    return [x, y];
};

it('gives a touch to the nearest key within 60 units, whatever is drawn under it', () => {
    const [x, y] = middle(FIRST); // the lowest of the ring: nothing is left of it
    for (const distance of [0, 59, 61]) screen.tap(x - distance, y);
    expect(pressed).toEqual([FIRST, FIRST]);
    const [otherX, otherY] = middle(SECOND);
    const between = (part: number): [number, number] => [x + (otherX - x) * part, y + (otherY - y) * part];
    screen.tap(...between(0.45));
    screen.tap(...between(0.55));
    expect(pressed.slice(2)).toEqual([FIRST, SECOND]);
});

it('strikes on while the large key is held, and no more once the finger swipes or is taken away', () => {
    const [x, y] = middle(ATTACK);
    screen.press(x, y, { id: 2 });
    screen.frame(1000);
    const blows = pressed.length;
    expect(blows).toBeGreaterThan(1);
    screen.move(x, y - 60, { id: 2 });
    screen.frame(1000);
    expect(pressed.length).toBe(blows);
    screen.cancel(x, y, { id: 2 });
    screen.press(x, y, { id: 3 });
    screen.cancel(x, y, { id: 3 });
    screen.frame(1000);
    expect(pressed.length).toBe(blows);
});

it('lets two fingers work at once, and forgets one that the device takes away', () => {
    const [first, attack] = [middle(FIRST), middle(ATTACK)];
    screen.press(...attack, { id: 2 });
    screen.press(...first, { id: 3 });
    expect([keyAt(ATTACK).scaleX, keyAt(FIRST).scaleX]).toEqual([0.88, 0.88]); // at once
    screen.release(...first, { id: 3 });
    screen.cancel(...attack, { id: 2 });
    screen.frame(200);
    expect([pressed, keyAt(ATTACK).scaleX, keyAt(FIRST).scaleX]).toEqual([[FIRST], 1, 1]);
});

it.each([
    { rule: 'at least until the next blow', ends: 300, rests: 800 },
    { rule: 'as long as the skill', ends: 5000, rests: 5000 },
])('rests a key, $rule', ({ ends, rests }) => {
    gd.skill.skillCDs[FIREBALL] = clock.now + ends;
    const now = clock.now;
    gd.player.sendNotif(Notif.cooldownStarted, { type: 1, param: FIREBALL });
    expect(keyAt(FIRST).endcdTime).toBe(now + rests);
    screen.frame(rests - 1);
    expect(keyAt(FIRST).showingcd).toBe(true);
    screen.frame(101);
    expect(keyAt(FIRST).showingcd).toBe(false);
});

it('rests the others only if they share the cool-down, and counts tenths of seconds', () => {
    const [fire, lightning] = [cm.skill[FIREBALL], cm.skill[LIGHTNING]];
    Object.assign(fire ?? {}, { commonCd: 0 });
    Object.assign(lightning ?? {}, { commonCd: 1 });
    const [other, shared] = [keyAt(FIRST), keyAt(SECOND)];
    gd.skill.skillCDs[LIGHTNING] = clock.now + 2400;
    gd.player.sendNotif(Notif.cooldownStarted, { type: 1, param: 10101 });
    expect([other.showingcd, shared.showingcd, shared.bitl_cdTime.text]).toEqual([false, true, '2.4']);
    gd.player.sendNotif(Notif.systemButtonsFold, true); // the windows' buttons are shown now
    shared.stopCD();
    gd.player.sendNotif(Notif.cooldownStarted, { type: 1, param: 10101 });
    expect(shared.showingcd).toBe(false);
    gd.player.sendNotif(Notif.systemButtonsFold, false); // the keys are back
    screen.frame(250);
    screen.frame();
    expect(shared.showingcd).toBe(true);
});

it('rests a key as long as its own skill, though the blow before still rests it', () => {
    Object.assign(cm.skill[FIREBALL] ?? {}, { commonCd: 1 });
    const key = keyAt(FIRST);
    gd.player.sendNotif(Notif.cooldownStarted, { type: 1, param: 10101 });
    expect(key.endcdTime).toBe(clock.now + 800);
    screen.frame(700);
    gd.skill.skillCDs[FIREBALL] = clock.now + 6000;
    gd.player.sendNotif(Notif.cooldownStarted, { type: 1, param: FIREBALL });
    expect(key.endcdTime).toBe(clock.now + 6000);
    gd.skill.skillCDs = {}; // the server has set its clock
    gd.player.sendNotif(Notif.cooldownStarted, { type: 1, param: FIREBALL });
    expect(key.endcdTime).toBe(clock.now + 800);
});

it('leads from an empty key to the skills when it is tapped twice within 400 ms', () => {
    const opened: number[] = [];
    uim.show = uiType => {
        opened.push(uiType);
        return bar;
    };
    const empty = middle(28);
    screen.tap(...empty);
    screen.frame(500);
    screen.tap(...empty);
    expect(opened).toEqual([]);
    screen.frame(300);
    screen.tap(...empty);
    expect([opened, pressed]).toEqual([[UIType.H5SkillPop], []]);
});
