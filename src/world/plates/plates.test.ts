import { beforeAll, beforeEach, expect, it } from 'vitest';
import { gd } from '#core/gd';
import { Setting } from '#core/registries/Setting';
import { flushLayout } from '#kit/Box';
import { Long } from '#net/messages/Long';
import { clock } from '#platform/clock';
import { Container } from '#platform/display';
import { loader } from '#platform/loader';
import { files } from '../../../tests/harness/files';
import { openScreen } from '../../../tests/harness/screen';
import { openScene, picture } from '../../../tests/harness/world';
import { BloadBmps } from './BloadBmps';
import { EntityInfo } from './EntityInfo';
import { EntityInfoType } from './EntityInfoType';
import { HurtNumbers } from './HurtNumbers';
import { PlateBars } from './PlateBars';

const { NICKNAME, UNIONNAME, MONSTERNAME, JUNXIANNAME } = EntityInfoType;
const numbers = HurtNumbers.Instance;
let plate: EntityInfo;

beforeAll(async () => {
    const glyphs = [...'0123456789-ZWE.'].map((sign, at) => [`zbload${sign}`, { x: at * 10, y: 0, w: 10, h: 12 }]);
    const bars = ['red_blood', 'empty_blood', 'public_target_nl'].map((name, at) => [
        name,
        { x: 220, y: at * 6, w: 60, h: 6 },
    ]);
    files.set('ui/plates.png', picture(300, 20, 'white'));
    files.set(
        'ui/plates.json',
        JSON.stringify({ image: 'plates.png', frames: Object.fromEntries([...glyphs, ...bars]) }),
    );
    loader.addConfig({
        groups: { plates: ['plate-sheet_json'] },
        resources: { 'plate-sheet_json': { type: 'sheet', url: 'ui/plates.json' } },
    });
    await openScreen();
    await loader.load('plates');
});

beforeEach(() => {
    openScene();
    gd.player.getSetState = () => true;
    plate = new EntityInfo('5');
});

it.each([
    { text: 'Jin', shown: 'Jin', lines: 1 },
    { text: '黄巾\\n渠帅', shown: '黄巾\n渠帅', lines: 2 },
    { text: 'Ann\nBen', shown: 'Ann\nBen', lines: 2 },
    { text: 'a\\b', shown: 'a\\b', lines: 1 },
    { text: '龘'.repeat(99), shown: `${'龘'.repeat(19)}…`, lines: 1 },
    { text: '张\n飞\n翼\n德\n', shown: '张\n飞\n翼', lines: 3 },
])('shows "$text" as it is meant', ({ text, shown, lines }) => {
    plate.setTexts(MONSTERNAME, text, true);
    const line = plate.getText(MONSTERNAME);
    expect([line?.text, Math.floor((line?.height ?? 0) / 20)]).toEqual([shown, lines]);
});

it('stacks its lines over the bar, higher over a rider, and closes gaps', () => {
    plate.setTexts(UNIONNAME, '常山义从', true);
    plate.setTexts(NICKNAME, '赵子龙', true);
    plate.setTexts(JUNXIANNAME, '虎威将军', true);
    const tops = (): (number | undefined)[] =>
        [NICKNAME, JUNXIANNAME, UNIONNAME].map(kind => plate.getText(kind)?.view.y);
    expect(tops()).toEqual([-117, -137, -157]);
    plate.hideText(JUNXIANNAME);
    expect(tops()[2]).toBe(-137);
    plate.setNameY(plate._nameY2);
    plate.setBloodY(plate._bloodY2);
    expect(tops()[0]).toBe(-167);
});

it('stands over another plate that it would cover, and comes down again', () => {
    const other = new EntityInfo('6');
    for (const [one, x, y] of [
        [plate, 110, 180],
        [other, 100, 200],
    ] as const) {
        one.setTexts(NICKNAME, '赵子龙', true);
        one.setPositionX(x);
        one.setPositionY(y);
    }
    const after = (ms: number): number => {
        plate.makeWay(other, ms);
        return plate.view.y;
    };
    const lowerEdge = 72;
    const otherTop = 200 - 117;
    expect([after(75), after(150)]).toEqual([180 - 12, otherTop + lowerEdge]);
    plate.setPositionX(200);
    expect(after(150)).toBe(180);
});

const barsOf = (): PlateBars | undefined => plate.view.children.find(child => child instanceof PlateBars);

it('shows how hurt somebody is whose bar comes later', () => {
    plate.setBlood(30, 100);
    expect(barsOf()).toBeUndefined();
    plate.showBlood();
    expect(barsOf()?.blood.part).toBe(0.3);
});

it('fills its bar, never beyond the end, and shows a shield only when there is one', () => {
    plate.setBlood(150, 100, true);
    const bars = barsOf();
    expect([bars?.width, bars?.getLocalBounds().y, bars?.blood.part]).toEqual([60, -78, 1]);
    plate.setshield(Long.createLongFromNumber(1), Long.createLongFromNumber(1), true);
    expect(bars?.shield.isShown).toBe(false);
    plate.setshield(Long.createLongFromNumber(1), Long.createLongFromNumber(2), true);
    expect([bars?.shield.isShown, bars?.shield.part, bars?.shield.height]).toEqual([true, 0.5, 70]);
    plate.hideBlood();
    expect(bars?.width).toBe(0);
});

it('shows the shields of newcomers only to a player who wants to see bars', () => {
    gd.player.getSetState = id => id !== Setting.bars;
    plate.setBlood(100, 100, true);
    plate.setshield(Long.createLongFromNumber(1), Long.createLongFromNumber(2), true);
    const isShown = (): (boolean | undefined)[] => [barsOf()?.blood.isShown, barsOf()?.shield.isShown];
    expect(isShown()).toEqual([false, false]);
    plate.showBlood();
    expect(isShown()).toEqual([true, true]);
});

it('tells the hit points of now when the player wants to see digits again, or for the first time', () => {
    const wide = (): number =>
        plate.view.children.find(child => child instanceof BloadBmps && child.visible)?.width ?? 0;
    gd.player.getSetState = id => id !== Setting.hitPoints;
    plate.setBlood(100, 100, true, false, true);
    const before = wide();
    plate.showBloadValue(true);
    const first = wide();
    plate.showBloadValue(false);
    plate.setBlood(5, 100, true, false, true);
    plate.showBloadValue(true);
    expect([before, first, wide()]).toEqual([0, 7 * 9 + 1, 5 * 9 + 1]);
});

it.each([
    { hp: 12345, max: 67890, width: 99 },
    { hp: 123_400, max: 2e9, width: 10 * 9 }, // 12.34W/20E
    { hp: 5, max: 5, career: 1, extra: 12, width: 7 * 9 }, // 5/5/Z12
])('writes $hp of $max in painted digits', ({ hp, max, career, extra = 0, width }) => {
    const digits = new BloadBmps();
    digits.setBload(String(hp), String(max), String(extra), career !== undefined, career);
    expect(digits.bmpWidth).toBe(width);
});

it('lets numbers jump out, rise and vanish beside the names, the own ones on the left, and not too many', () => {
    const layer = new Container();
    const hit = (owner: string, isOwn = false): void => numbers.show(layer, owner, 100, 200, -50, 0, isOwn);
    const step = (ms: number): void => {
        clock.advance(ms);
        numbers.update();
    };
    hit('5');
    const [number] = layer.children;
    expect([number?.y, number?.scale.x]).toEqual([248, 1.4]);
    step(40);
    expect(number?.scale.x).toBeCloseTo(1.2);
    step(40);
    expect(number?.scale.x).toBe(1);
    hit('5');
    hit('6', true);
    const [first = 0, second = 0, own = 0] = layer.children.map(({ x }) => x - 100);
    const width = number?.width ?? 0;
    expect([first - width / 2 > 40, second - first > width, own < -46]).toEqual([true, true, true]);
    step(619);
    expect(Math.round(number?.y ?? 0)).toBe(188);
    step(1);
    expect(numbers.size).toBe(2);
    for (let i = 0; i < 40; i++) hit(String(i));
    expect([numbers.size, layer.children.length]).toEqual([30, 30]);
    step(700);
    expect([numbers.size, layer.children.length]).toEqual([0, 0]);
});

it('shows how far a stronghold is taken, and no bar while nobody takes it', () => {
    const { length } = plate.view.children;
    plate.set5v5ProgressBar(0, 6000);
    expect(plate.view.children.length).toBe(length);
    const filled = (progress: number, target: number): number => {
        plate.set5v5ProgressBar(progress, target);
        const mask = plate.view.children.at(-1)?.children.find(part => part.mask)?.mask;
        flushLayout();
        return Math.round(mask instanceof Container ? mask.width : -1);
    };
    expect([filled(1500, 6000), filled(3000, 0), filled(9000, 6000)]).toEqual([46, 46, 182]);
    plate.set5v5ProgressBar(0, 6000);
    expect(plate.view.children.at(-1)?.visible).toBe(false);
});
