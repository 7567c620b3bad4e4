/*
 * Checks typing into a TextInput through the text field that a tap opens over it: what it accepts,
 * which keys end it, and where it is placed. A test taps the input at 150, 120, works on the field
 * and blurs it at the end, so that no open field is left to the next test on the shared screen.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { stage } from '#platform/stage';
import { openScreen } from '../../tests/harness/screen';
import { textFields } from '../../tests/harness/textFields';
import { TextInput } from './TextInput';

const screen = await openScreen();
const field = textFields();
let input: TextInput;

beforeEach(() => {
    stage.root.removeChildren();
    input = Object.assign(new TextInput(), { x: 100, y: 100, width: 200, height: 40 });
    stage.root.addChild(input.view);
});

it('shows the amount that counts, whoever has changed it', () => {
    Object.assign(input, { digitsOnly: true, text: 1 });
    input.onChange(text => {
        // Setting the text by code does not call the listener again, so it may correct the text
        // from within.
        input.text = Math.min(Number(text), 20);
    });
    screen.tap(150, 120);
    // The first 1 replaces the old text instead of making 11. The full-width 5 becomes a plain
    // digit, the x is refused, and 159 is cut to 20 by the listener, which the open field must
    // show.
    const shown = ['1', '５', 'x', '9'].map(key => {
        field()?.type(key);
        return field()?.value;
    });
    input.text = 7;
    expect([...shown, field()?.value]).toEqual(['1', '15', '15', '20', '7']);
    field()?.blur();
    expect(input.text).toBe('7');
});

it('refuses what no longer fits, wherever it is typed', () => {
    Object.assign(input, { maxLength: 4, text: '赵云字子' });
    screen.tap(150, 120);
    // The caret has to stay in the middle after the refusal and not jump to the end.
    field()?.setSelectionRange(2);
    field()?.type('x');
    expect([field()?.value, field()?.selectionStart]).toEqual(['赵云字子', 2]);
    field()?.blur();
});

it('keeps a long draft in one line of its size when the keyboard is away', () => {
    screen.tap(150, 120);
    field()?.type('滚滚长江东逝水，浪花淘尽英雄。是非成败转头空，青山依旧在，几度夕阳红。');
    field()?.blur();
    screen.frame();
    const { lines, height } = input.label.layout;
    // One line of height 18 shows that the text is neither wrapped nor shrunk; the mask cuts off
    // what is too long.
    expect([lines.length, height, input.label.mask]).toEqual([1, 18, expect.anything()]);
});

// Key code 229 means that an input method is handling the key: Enter then confirms a word and must
// not close the field.
it.each([
    { key: 'Enter', state: {}, does: ['left', 'entered'] },
    { key: 'Enter', state: { isComposing: true }, does: [] },
    { key: 'Enter', state: { keyCode: 229 }, does: [] }, // Safari, at the end of a word
    { key: 'Escape', state: {}, does: ['left'] },
    { key: 'Escape', state: { keyCode: 229 }, does: [] },
    { key: 'a', state: {}, does: [] },
])('$key, $state: $does', ({ key, state, does }) => {
    const heard: string[] = [];
    screen.tap(150, 120);
    input.onFocus(isFocused => isFocused || heard.push('left'));
    input.onEnter(() => heard.push('entered'));
    field()?.press(key, state);
    // Compared before the blur below, which would add a "left" of its own.
    expect(heard).toEqual(does);
    field()?.blur();
});

it('keeps the field over its place when that moves', () => {
    screen.tap(150, 120);
    const left = (): number => Number.parseInt(field()?.style.left ?? '', 10);
    const before = left();
    input.x += 60;
    // The field follows with the next frame, not at once.
    screen.frame();
    expect(left() - before).toBe(60);
    field()?.blur();
});

// The field is at 105 when there is room and needs 30 in height. With the visible part ending at
// 120 it moves up to 90; when that part begins at 150, it moves down to there.
it.each([
    { does: 'leaves it free', offsetTop: 0, height: 300, top: 105 },
    { does: 'covers it', offsetTop: 0, height: 120, top: 90 },
    { does: 'covers it and moves the page up', offsetTop: 30, height: 90, top: 90 },
    { does: 'moves the page up beyond it', offsetTop: 150, height: 200, top: 150 },
])('keeps the field in sight when the keyboard $does', ({ offsetTop, height, top }) => {
    vi.stubGlobal('visualViewport', { offsetTop, height });
    screen.tap(150, 120);
    const place = field()?.style.top;
    field()?.blur();
    // Undone before the expectation, which throws when it fails and would leave the stub to the
    // rows after it.
    vi.unstubAllGlobals();
    expect(place).toBe(`${top}px`);
});
