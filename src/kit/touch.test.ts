/*
 * Plays fingers on a stage and checks what the controls make of them: who hears a tap, when a
 * press counts as a tap, and how buttons, toggles, radio buttons, sliders, text inputs and links
 * answer. The screen is opened once for the file, while the stage, the root group and the list of
 * what was heard are new for each test. Time passes only as far as a test asks for with
 * screen.frame, which is what the long press and the double tap are measured by.
 */
import { beforeEach, expect, it } from 'vitest';
import { stage } from '#platform/stage';
import { openScreen } from '../../tests/harness/screen';
import { Button } from './Button';
import type { Control } from './Control';
import { Group } from './Group';
import { Label } from './Label';
import { RadioButton } from './RadioButton';
import { RadioGroup } from './RadioGroup';
import { Rect } from './Rect';
import { Slider } from './Slider';
import { TextInput } from './TextInput';
import { ToggleButton } from './ToggleButton';
import { takeTouch } from './touch';

const screen = await openScreen();
let root: Group;
let heard: string[];

beforeEach(() => {
    // Controls of the test before would otherwise still lie under the finger.
    stage.root.removeChildren();
    heard = [];
    root = Object.assign(new Group(), { width: 1280, height: 720 });
    stage.root.addChild(root.view);
});

/**
 * Sets place and size before adding; a control without a size given is 100 by 60.
 */
const put = <T extends Control>(control: T, x: number, y: number, width = 100, height = 60): T =>
    root.addChild(Object.assign(control, { x, y, width, height }));
/**
 * Returns what ends the listening.
 */
const hear = (control: Control, name: string): (() => void) => control.onTap(() => heard.push(name));

it('brings a tap to the control under the finger, then to those around it, until one stops it', () => {
    const window = put(new Group(), 100, 100, 400, 300);
    const inner = window.addChild(Object.assign(new Group(), { x: 50, y: 50, width: 100, height: 100 }));
    const stop = hear(inner, 'inner');
    hear(window, 'window');
    screen.tap(200, 200);
    // Both listeners of the inner group hear the second tap; stop() only keeps it from the window.
    // Once both are removed, the third tap reaches the window alone, and the one at x 99 misses it
    // by one unit.
    const stopAgain = inner.onTap(event => {
        heard.push(`${event.x},${event.y} ${event.control === inner}`);
        event.stop();
    });
    screen.tap(200, 200);
    stop();
    stopAgain();
    screen.tap(200, 200);
    screen.tap(99, 200);
    expect(heard).toEqual(['inner', 'window', 'inner', '200,200 true', 'window']);
});

it('lets taps through what only decorates, and stops them at what covers', () => {
    hear(put(new Group(), 0, 0), 'button');
    // A Rect takes no touches by itself, so the first tap goes through to the group below. With
    // touchEnabled it swallows the second tap, though nobody listens to it.
    const cover = put(new Rect(0, 0), 0, 0);
    screen.tap(20, 20);
    cover.touchEnabled = true;
    screen.tap(20, 20);
    cover.removeFromParent();
    screen.tap(20, 20);
    expect(heard).toEqual(['button', 'button']);
});

it('turns off the touches of a control and of its children apart', () => {
    hear(put(new Group(), 0, 0), 'behind');
    const window = put(new Group(), 0, 0);
    const child = window.addChild(Object.assign(new Group(), { width: 50, height: 60 }));
    hear(window, 'window');
    hear(child, 'child');
    // The tap at x 20 hits the child, which is 50 wide; the one at x 80 hits only the window.
    const tapBoth = (): string => {
        heard.length = 0;
        screen.tap(20, 20);
        screen.tap(80, 20);
        return heard.join(' ');
    };
    expect(tapBoth()).toBe('child window window');
    // The window then hears nothing, not even the taps of its child, and its bare area lets them
    // through to what lies behind. With touchChildren off instead, the window takes the taps meant
    // for the child.
    window.touchEnabled = false;
    expect(tapBoth()).toBe('child behind');
    Object.assign(window, { touchEnabled: true, touchChildren: false });
    expect(tapBoth()).toBe('window window');
});

it('makes no tap of a long press, of a scrolling finger or of one that the device took', () => {
    const button = put(new Group(), 0, 0);
    hear(button, 'tap');
    button.onLongPress(() => heard.push('long'), 800);
    screen.frame();
    screen.press(20, 20);
    // 700 ms are short of the 800, so this is still a tap. The second press lasts 801 ms: the long
    // press takes the touch away, and its release is no tap.
    screen.frame(700);
    screen.release(20, 20);
    screen.press(20, 20);
    screen.frame(801);
    screen.release(20, 20);
    screen.press(20, 20);
    // The harness presses with touch id 1. Taking it lets go of the button, which cancels the
    // timer, and also keeps the release from being a tap. The next press clears that mark.
    takeTouch(1);
    screen.frame(801);
    screen.release(20, 20);
    screen.press(20, 20);
    screen.cancel(20, 20);
    expect(heard).toEqual(['tap', 'long']);
});

it('hears two quick taps as a double tap', () => {
    put(new Group(), 0, 0).onDoubleTap(() => heard.push('double'), 400);
    // The taps come at 0, 500, 800, 1100 and 1400 ms. 500 is too late after 0 and starts a new
    // pair, which 800 completes. A completed pair is forgotten, so 1100 starts afresh and 1400
    // makes the second double tap.
    for (const wait of [0, 500, 300, 300, 300]) {
        screen.frame(wait);
        screen.tap(20, 20);
    }
    expect(heard).toHaveLength(2);
});

it('shows a button pressed at once and until the finger leaves it for good', () => {
    const button = put(new Button('', '确定'), 100, 100, 30, 30);
    hear(button, 'tap');
    // White is the tint of a background that is not pressed.
    const isDown = (): boolean => button.background.tint !== 0xffffff;
    screen.frame();
    // The point is 8 units outside the button of 30 by 30, which still has to react.
    screen.press(92, 92); // smaller than a finger
    const states = [isDown()];
    // Lifting the finger far away ends the pressed look but makes no tap.
    screen.release(600, 600);
    states.push(isDown());
    screen.tap(92, 92);
    button.enabled = false;
    screen.tap(115, 115);
    expect([states, heard]).toEqual([[true, false], ['tap']]);
});

it('turns a toggle before others hear of the tap', () => {
    const toggle = put(new ToggleButton(), 0, 0);
    // The listener reads the toggle itself and must already find the new state there.
    toggle.onTap(() => heard.push(`tap ${toggle.selected}`));
    toggle.onChange(selected => heard.push(`change ${selected}`));
    screen.tap(20, 20);
    screen.tap(20, 20);
    expect(heard).toEqual(['change true', 'tap true', 'change false', 'tap false']);
});

it('selects one radio button of a group and tells only what the player chose', () => {
    const group = new RadioGroup();
    const buttons = ['魏', '蜀', '吴'].map((label, value) => {
        const button = put(new RadioButton(label), value * 100, 0);
        return Object.assign(button, { value, group });
    });
    group.onChange(value => heard.push(String(value)));
    // Set by code, so the listener is not told. Of the two taps on the middle button only the
    // first changes anything, which leaves a single "1".
    group.selectedValue = 2;
    screen.tap(150, 30);
    screen.tap(150, 30);
    expect([heard, group.selectedValue, buttons.map(({ selected }) => selected)]).toEqual([
        ['1'],
        1,
        [false, true, false],
    ]);
});

it('writes on a tab, but beside a dot, and gives a tab its colour back when another one is chosen', () => {
    const radio = Object.assign(put(new RadioButton('魏'), 0, 0, 100, 40), { source: 'tab_off' });
    radio.caption.color = 0xe8bc62;
    // The caption is put in its place with the next frame, hence one here and another after the
    // source has changed.
    screen.frame();
    const middleOf = ({ x, width }: Label): number => x + width / 2;
    const onTab = [middleOf(radio.caption), radio.caption.align];
    const { color } = radio.caption;
    radio.selected = true;
    const chosen = radio.caption.color;
    radio.selected = false;
    expect([onTab, chosen !== color, radio.caption.color]).toEqual([[50, 'center'], true, color]);
    radio.source = 'radio_off';
    screen.frame();
    expect([radio.caption.x, radio.caption.align]).toEqual([36, 'left']);
});

it('moves a slider to the tapped place and with the finger, in steps', () => {
    const slider = Object.assign(put(new Slider(), 100, 0, 100, 30), { minimum: 10, maximum: 20, step: 2 });
    slider.onChange(value => heard.push(String(value)));
    screen.frame();
    // Over the full width 145 stands for 14.5 and goes to the step 14, 179 for 17.9 and goes to
    // 18, and 900 is held at the maximum of 20. The height of 400 does not matter while the finger
    // is down, and the move after the release changes nothing.
    screen.press(145, 15);
    screen.move(179, 400);
    screen.move(900, 400);
    screen.release(900, 400);
    screen.move(100, 15);
    expect([heard, slider.value]).toEqual([['14', '18', '20'], 20]);
});

it('takes no more than the allowed characters, and tells of each change once', () => {
    const input = Object.assign(new TextInput(), { maxLength: 3, prompt: '数量' });
    input.onChange(text => heard.push(text));
    // The emoji counts as one character, although it takes two units of a string.
    input.write('曹操😀孟德');
    input.digitsOnly = true;
    input.write('1a2');
    // Without the letter this is the same 12 as before, so nothing is told. The 7 set by code is
    // not told either.
    input.write('12b');
    input.text = '7';
    expect([heard, input.text, input.promptLabel.alpha]).toEqual([['曹操😀', '12'], '7', 0]);
});

it('tells the link of the tapped run, and leaves other taps to what lies around', () => {
    const row = put(new Group(), 0, 0, 300, 30);
    hear(row, 'row');
    const label = row.addChild(new Label());
    label.runs = [{ text: '恭喜' }, { text: '赵云', link: 'player|7', underline: true }, { text: '升级' }];
    label.onLink(link => heard.push(link));
    // 10 lies in the first run, 50 and 79 in the link, 90 in the last run. A tap on the link does
    // not reach the row.
    for (const x of [10, 50, 79, 90]) screen.tap(x, 10);
    expect(heard).toEqual(['row', 'player|7', 'player|7', 'row']);
});
