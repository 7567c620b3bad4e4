import { beforeEach, expect, it } from 'vitest';
import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { EquipGridData } from '#core/grids/EquipGridData';
import { uim } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { UILayer, UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import { row } from '#core/tables/Row';
import type { Button } from '#kit/Button';
import { decodeRequest } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';
import { wire } from '#net/messages/wire';
import { attributes, item } from '../../../tests/harness/items';
import { openViews } from '../../../tests/harness/views';
import { AlertDialog } from '../alerts/AlertDialog';
import { UIBase } from '../UIBase';
import { ArmTipsSimple } from './ArmTipsSimple';
import { TipKind, TipsManager } from './TipsManager';
import { ToolTipsSimple } from './ToolTipsSimple';

/** Takes the piece that is shown in the chat. */
class H5ChatmaxCtrl extends UIBase {}

const screen = await openViews({ ArmTipsSimple, ToolTipsSimple, H5ChatmaxCtrl, AlertDialog });
const tips = TipsManager.Instance;
const layer = baseLayer.getLayerByUIType(UILayer.tips);

beforeEach(() => {
    tips.closeTip();
    Capability.mobileUI = false;
    attributes();
    Object.assign(gd.player, { career: 1, level: 1, equipInfo: {} });
    for (const [id, slot, power] of PIECES) item(id, { kind: 2, slot, power, attributes: `1#${power}|8#5` });
});

/** Id, slot and power: weapons, and rings. */
const PIECES = [
    [1, 1, 10],
    [2, 1, 20],
    [11, 2, 10],
    [12, 2, 20],
    [13, 2, 30],
] as const;

const piece = (itemId: number, more = {}): EquipGridData =>
    Object.assign(new EquipGridData(), { itemId, lid: Long.from(itemId), count: 1, ...more });
const wear = (worn: Partial<Record<number, number>>): void => {
    for (const [slot, itemId] of Object.entries(worn))
        if (itemId) gd.player.equipInfo[slot] = piece(itemId, { index: Number(slot) });
};
function open(itemId: number, from = 1, more = {}): ArmTipsSimple {
    tips.showTips(TipKind.equipment, piece(itemId, more), from);
    if (!(tips._curTip instanceof ArmTipsSimple)) throw new Error('No tip');
    return tips._curTip;
}
const shownItems = (): unknown[] =>
    layer.children.flatMap(tip => (tip instanceof ArmTipsSimple ? [(tip.data as EquipGridData).itemId] : []));

it.each([
    { what: 'the worn weapon', worn: { 1: 1 }, shown: 2, with: [1] },
    { what: 'nothing in an empty slot', worn: {}, shown: 2, with: [] },
    { what: 'the weaker ring', worn: { 2: 13, 9: 11 }, shown: 12, with: [11] },
    { what: 'the first of equal rings', worn: { 2: 11, 9: 11 }, shown: 12, with: [11] },
    { what: 'no ring while a hand is free', worn: { 2: 11 }, shown: 12, with: [] },
    { what: 'nothing in a shop', worn: { 1: 1 }, shown: 2, from: 3, with: [] },
    { what: 'nothing when it is worn', worn: { 1: 1 }, shown: 1, from: 2, with: [] },
])('compares with $what', ({ worn, shown, from, with: others }) => {
    wear(worn);
    open(shown, from);
    expect(shownItems()).toEqual([shown, ...others]);
    expect(tips._curTip && (tips._curTip as ArmTipsSimple).hasWear.visible).toBe(from === 2);
    tips.closeTip();
    expect(layer.children).toEqual([]);
});

it.each([
    { shown: 2, worn: 1, arrows: ['arrow_better'] },
    { shown: 1, worn: 2, arrows: ['arrow_worse'] },
    { shown: 1, worn: 1, arrows: [] },
    { shown: 2, worn: 1, career: 2, arrows: [] },
])('marks what differs from the worn piece: $arrows', ({ shown, worn, career = 0, arrows }) => {
    Object.assign(cm.item[shown] ?? {}, { [ITEM.career]: career });
    wear({ 1: worn });
    const { preGro } = open(shown);
    const signs = preGro.children.flatMap(part => ('_lineSpacing' in part && 'children' in part ? part.children : []));
    const found = (signs as { source?: string }[]).map(({ source }) => source).filter(source => source);
    expect(found).toEqual(arrows);
});

it.each([
    { isTouch: true, lines: 60, height: 333 },
    { isTouch: false, lines: 60, height: 433 },
])('scrolls a long text: $height', ({ isTouch, lines, height }) => {
    Capability.mobileUI = isTouch;
    item(3, { kind: 2, slot: 1, description: '一<br>'.repeat(lines) });
    const { s1, tips_bg, y } = open(3, 3, { xx: 1270, yy: 700 });
    expect([s1.height, s1.endY > 0, y + tips_bg.height <= 720]).toEqual([height, true, true]);
});

it('keeps long lines under the name clear of what is below', () => {
    item(3, { kind: 2, slot: 1, typeText: '专属兵器'.repeat(20), description: '一' });
    const { txt_lv, gro_qstar, s1 } = open(3, 3, { itemStarBean: { level: 7 } });
    const end = txt_lv.y + txt_lv.height;
    expect([end > 105, gro_qstar.y >= end, s1.y > gro_qstar.y]).toEqual([true, true, true]);
});

it('scrolls by the wheel in steps that follow its speed, and stops at both ends', () => {
    item(3, { kind: 2, slot: 1, description: '一<br>'.repeat(60) });
    const tip = open(3, 3);
    const turn = (delta: number, ms: number): number => {
        tip.wheelHandler(delta);
        screen.frame(ms);
        return Math.round(tip.s1.scrollY);
    };
    expect([turn(-100, 100), turn(100, 50), turn(0, 50), turn(-100, 100), turn(-100, 100)]).toEqual([0, 15, 30, 0, 0]);
});

it('closes by a tap beside it, also with the worn piece next to it', () => {
    Capability.mobileUI = true;
    wear({ 1: 1 });
    open(2);
    expect(shownItems()).toEqual([2, 1]);
    screen.tap(20, 700);
    expect(layer.children).toEqual([]);
});

it.each([
    { x: 0, y: 50, at: [0, 50] },
    { x: 1200, y: 0, at: [906, 20] },
    { x: 0, y: 0, at: [463, undefined] },
])('stands where the caller wants it: $x, $y', ({ x, y, at }) => {
    tips.showTips(TipKind.equipment, piece(1), 3, x, y);
    const tip = tips._curTip;
    expect([tip?.x, at[1] === undefined ? undefined : tip?.y]).toEqual(at);
});

it('keeps its suits on the stage and apart, however much they say', () => {
    const slots = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10].join('#');
    cm.xialvShenYuanSuit[7] = row('xialvShenYuanSuit', { subType: slots, param: 10, desc: '攻击提升'.repeat(40) });
    for (const id of [3, 4]) item(id, { kind: 2, slot: 1, equipClass: 2, useParameter: '7' });
    const { x, y, suitGro, suitGro2 } = open(3, 3, { gemId: 4 });
    const isApart = suitGro2.x >= suitGro.x + suitGro.width || suitGro2.y >= suitGro.y + suitGro.height;
    const ends = [suitGro, suitGro2].map(panel => [x + panel.x + panel.width, y + panel.y + panel.height]);
    const isOnStage = ends.every(([right = 0, bottom = 0]) => right <= 1280 && bottom <= 720);
    expect([suitGro.visible, suitGro2.visible, isApart, isOnStage]).toEqual([true, true, true, true]);
});

/** Taps a button of the tip as if its owner had shown the buttons. */
function press(button: (tip: ArmTipsSimple) => Button, more = {}): void {
    Capability.mobileUI = true;
    const tip = open(1, 3, more);
    expect(tip.btnGro.visible).toBe(false);
    tip.btnGro.visible = true;
    tip.btnGro.y = 300;
    screen.tapOn(button(tip));
    expect(tips._curTip).toBeNull();
}

it('does what its buttons say, and closes', () => {
    const asked: unknown[] = [];
    const note =
        (name: string) =>
        (...args: unknown[]) =>
            void asked.push([name, ...args.map(String)]);
    Object.assign(gd.bag, { wearEquip: note('wear'), sendReqGiveUpItem: note('drop'), showDiscardAlert: true });
    wire.send = (id, bytes) =>
        void (id === 103016 && asked.push(['take off sale', ...decodeRequest(103016, bytes)].map(String)));
    press(tip => tip.btn_puton);
    press(tip => tip.btn_xiajia);
    press(tip => tip.btn_upgrade);
    press(tip => tip.btn_giveup);
    expect(asked).toEqual([
        ['wear', String(cm.item[1]), '1'],
        ['take off sale', '1'],
        ['drop', '1', '1', '1'],
    ]);
});

it.each([
    { answer: AlertDialog.AGREE, dropped: true, asksAgain: true },
    { answer: AlertDialog.AGREE_SELECT, dropped: true, asksAgain: false },
    { answer: AlertDialog.CANCEL, dropped: false, asksAgain: true },
])('asks before a bound piece is dropped: $answer', ({ answer, dropped, asksAgain }) => {
    const gone: number[] = [];
    Object.assign(gd.bag, { sendReqGiveUpItem: (itemId: number) => gone.push(itemId), showDiscardAlert: true });
    open(1).disCardCB(piece(1, { bind: 1 }), answer);
    expect([gone, gd.bag.showDiscardAlert]).toEqual([dropped ? [1] : [], asksAgain]);
});

it('takes the piece along into the chat, but not to the team alone', () => {
    gd.chat.lastEnterChannel = 3;
    press(tip => tip.btn_show);
    const shown = uim.getUI(UIType.H5ChatmaxCtrl)?.opd.data as EquipGridData | undefined;
    expect([gd.chat.lastEnterChannel, shown?.itemId]).toEqual([1, 1]);
    uim.hideAllUI();
});
