/*
 * Tests the equipment page of the RolePop window and the values that attributeLines writes. One
 * screen and one loaded scene serve the whole run, and beforeEach puts up a new showing of that
 * scene for each test. The page tests fetch the open page through uim, drive it by drag events,
 * pointer input or news, and read what the figure wears from its layers. Time moves by the frames
 * a test asks for, so their lengths matter.
 */
import { beforeEach, expect, it } from 'vitest';
import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import type { Dict } from '#core/Dict';
import { GameEvent, GameEventCenter } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import type { Control } from '#kit/Control';
import type { Group } from '#kit/Group';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { receive } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { DragEventData } from '#ui/drag/DragEventData';
import { DragManager } from '#ui/drag/DragManager';
import { RealBagEquipRender } from '#ui/slots/RealBagEquipRender';
import { AudioManager } from '#ui/sound/AudioManager';
import { openScreen } from '../../../tests/harness/screen';
import { attributeLines } from './attributeLines';
import type { RolePop } from './RolePop';
import type { RolePop_zb } from './RolePop_zb';

const screen = await openScreen();
const scene = await loadScene('RolePop');
AudioManager.Instance.isSoundMute = true;
const [SABRE, ARMOUR, HELMET, RING, BOOTS] = [101110, 102111, 103110, 104010, 107010];
const [BAG, WAREHOUSE] = [1, 2];
const [BODY_LAYER, WEAPON_LAYER, SABRE_MODEL] = [1, 2, 3131];
let place: Group | null = null;

beforeEach(async () => {
    place?.dispose();
    // The mouse test leaves this false, so it is set back before the page is shown again.
    Capability.mobileUI = true;
    place = await showScene(scene, 'equipment');
});

// `worn` lists the positions asked of wearEquip; an empty list means that the drop was turned
// down, for a piece of the wrong kind or one that is not from the bag.
it.each([
    { what: 'a weapon on the weapon', item: SABRE, on: 'weaponGro', worn: [1] },
    { what: 'a helmet on the head', item: HELMET, on: 'headGro', worn: [401] },
    { what: 'armour on the weapon', item: ARMOUR, on: 'weaponGro', worn: [] },
    { what: 'a ring on the head', item: RING, on: 'headGro', worn: [] },
    { what: 'a ring on the slot of the other hand', item: RING, on: 'equipGro', slot: 9, worn: [9] },
    { what: 'boots on a slot of the lower row', item: BOOTS, on: 'equipItems4', slot: 6, worn: [6] },
    { what: 'a weapon from the warehouse', item: SABRE, on: 'weaponGro', from: WAREHOUSE, worn: [] },
] as const)('$what is put on at $worn', ({ item, on, worn, ...more }) => {
    const page = (uim.getUI(UIType.RolePop) as RolePop).page as RolePop_zb;
    const asked: number[] = [];
    // Records the position instead of wearing anything; `void` drops the number that push returns.
    gd.player.wearEquip = (_kind, _roleId, position) => void asked.push(position);
    // The slot is announced before the drop, and the expected position follows it: 9 for the ring,
    // 6 for the boots.
    if ('slot' in more) gd.player.sendNotif(Notif.dragOverWornSlot, more.slot ?? 0);
    const control: Control = page[on];
    const { width, height } = control;
    const record = { type: 2, id: item, lid: Long.from(7), count: 1, index: 3 };
    const { from = BAG } = more as { from?: number };
    const drop = new DragEventData(new RealBagEquipRender(), record, from, control.toStage(width / 2, height / 2));
    // Sent straight to the dispatcher, without pointer input; the page has to answer within this
    // call, as the check follows with no frame between.
    GameEventCenter.Instance.dispatcher(GameEvent.dragReleased, drop);
    expect(asked).toEqual(worn);
});

it('lets a mouse lift a piece: the character stands there without it until it is let go', () => {
    Capability.mobileUI = false;
    const page = (uim.getUI(UIType.RolePop) as RolePop).page as RolePop_zb;
    const weapon = (): unknown => page.model?.animal?.getDataSet(WEAPON_LAYER)?.model;
    const worn = weapon();
    const { x, y } = page.weaponGro.toStage(36, 36);
    screen.tap(x, y);
    // A single tap waits in case a second follows: the piece is still on after 399 and lifted once
    // 2 more have passed.
    screen.frame(399);
    expect([worn, weapon()]).toEqual([SABRE_MODEL, SABRE_MODEL]);
    screen.frame(2);
    expect([weapon(), DragManager.instance.targetData?.index]).toEqual([undefined, 1]);
    screen.tap(5, 5);
    screen.frame();
    expect([weapon(), DragManager.instance.targetData]).toEqual([SABRE_MODEL, null]);
});

it('undresses the character of a piece while a finger carries it', () => {
    const page = (uim.getUI(UIType.RolePop) as RolePop).page as RolePop_zb;
    const weapon = (): unknown => page.model?.animal?.getDataSet(WEAPON_LAYER)?.model;
    const { x, y } = page.weaponGro.toStage(36, 36);
    screen.frame();
    screen.press(x, y);
    expect(weapon()).toBe(SABRE_MODEL);
    for (const way of [20, 30]) screen.move(x + way, y);
    expect(weapon()).toBeUndefined();
    screen.release(5, 5);
    screen.frame(151);
    expect(weapon()).toBe(SABRE_MODEL);
});

it('shows whom the player has become, and one button for the zodiac outfit', () => {
    const page = (uim.getUI(UIType.RolePop) as RolePop).page as RolePop_zb;
    const body = (): unknown => page.model?.animal?.getDataSet(BODY_LAYER)?.model;
    const before = body();
    const { open_level } = cm;
    // Empties the opening levels just while the news arrives; the table is back before the checks,
    // so a failure there cannot leave it empty for later tests.
    cm.open_level = {};
    receive(8041, 2);
    gd.player.sendNotif(Notif.levelChanged);
    screen.frame();
    cm.open_level = open_level;
    expect([before, body()]).toEqual([1131, 1132]);
    expect([page.btn_sx.visible, page.btn_xz.visible]).toEqual([false, true]);
});

// `attribute` goes from attribute id to value. Cuts: (1 + 2500 / 10000) * 1000 = 1250; the share
// of the level: 100 * 50 / 1000 = 5.00%.
it.each<{ of: string; attribute: Dict<number>; shows: string }>([
    { of: 'hit points, away from the map', attribute: { 1: 12_000 }, shows: '0/12000' },
    { of: 'a least and a greatest value', attribute: { 4: 12, 5: 30 }, shows: '12﹣30' },
    { of: 'cuts with their rate', attribute: { 50: 1000, 32: 2500 }, shows: '1250' },
    { of: 'cuts without one', attribute: { 50: 1000 }, shows: '1000' },
    { of: 'a percentage', attribute: { 10: 2750 }, shows: '27.50%' },
    { of: 'a share of the level', attribute: { 11: 50 }, shows: '50(5.00%)' },
    { of: 'one whose condition fails', attribute: { 7: 3, 20: 1, 21: 2 }, shows: '' },
])('writes $of', ({ attribute, shows }) => {
    const { attribute_score: rows, global } = cm;
    cm.attribute_score = { ...rows, 11: row('attribute_score', { ...rows[11], type: 3 }) };
    cm.attribute_score[50] = row('attribute_score', { description: '切割', type: 1, display: 1 });
    // Attribute 4 gets condition 0, which holds, and 20 gets 99999, which fails; the last row
    // expects no line from 7 or 21 either.
    cm.global = { ...global, 43484: row('global', { value: '4#0&20#99999' }) };
    gd.player.attribute = attribute;
    gd.player.levelParam = 1000;
    // Cuts off the three lines of ownLines, which follow the attributes whatever these are.
    const lines = attributeLines().slice(0, -3);
    Object.assign(cm, { attribute_score: rows, global });
    expect(lines.map(({ value }) => value).join()).toBe(shows);
});
