import { expect, it } from 'vitest';
import { stage } from '#platform/stage';
import { openScreen } from '../../../tests/harness/screen';
import { glyphs } from './glyphs';
import { TextLayout } from './TextLayout';
import { PLAIN, type TextRun } from './TextRun';
import { TextView } from './TextView';

const lay = (runs: TextRun[], room?: number, look = {}): TextLayout =>
    new TextLayout(runs, { ...PLAIN, size: 20, lineSpacing: 6, ...look }, room);
const linesOf = ({ lines, characters }: TextLayout): string[] =>
    lines.map(({ start, end }) => characters.slice(start, end).join(''));

it.each([
    { rule: 'between Chinese characters', text: '三国演义', room: 60, lines: ['三国演', '义'] },
    { rule: 'never before a comma', text: '攻击，防御', room: 40, lines: ['攻', '击，', '防御'] },
    { rule: 'never after a bracket', text: '吕布（神将）', room: 60, lines: ['吕布', '（神', '将）'] },
    { rule: 'between words', text: 'Guan Yu and Liu', room: 80, lines: ['Guan Yu ', 'and Liu'] },
    { rule: 'in a word that is too long', text: 'aaaaaaaaaa', room: 60, lines: ['aaaaa', 'aaaaa'] },
    {
        rule: 'before a number with a fraction, never inside',
        text: '攻击 12.5-99.5',
        room: 110,
        lines: ['攻击 ', '12.5-99.5'],
    },
    { rule: 'at line breaks, empty lines too', text: '一\n\n二', room: 60, lines: ['一', '', '二'] },
    { rule: 'not at a firm space', text: '战力 9\u00a09', room: 50, lines: ['战力 ', '9\u00a09'] },
])('breaks lines $rule', ({ text, room, lines }) => {
    expect(linesOf(lay([{ text }], room))).toEqual(lines);
});

it('measures lines of several sizes, and the place of each character', () => {
    const layout = lay([
        { text: '一二' },
        { text: '三', size: 30 },
        { text: '\n四五' },
        { text: '', picture: 'face', size: 24 },
    ]);
    expect(layout.lines.map(({ y, width, height }) => [y, width, height])).toEqual([
        [0, 70, 30],
        [36, 64, 24],
    ]);
    expect([layout.width, layout.height]).toEqual([70, 60]);
    expect([2, 5, 6, 7].map(index => layout.placeOf(index))).toEqual([
        { x: 40, line: 0 },
        { x: 20, line: 1 },
        { x: 40, line: 1 },
        null,
    ]);
});

it('finds the run under a finger in aligned text', () => {
    const layout = lay([{ text: '一二三\n' }, { text: '四', link: 'a' }], undefined, { align: 'right' });
    layout.place(100, 10);
    const at = (x: number, y: number) => layout.runAt(x, y)?.link;
    expect([at(90, 40), at(79, 40), at(90, 12), at(90, 80)]).toEqual(['a', undefined, undefined, undefined]);
});

it('paints the same picture after all characters were forgotten', async () => {
    const screen = await openScreen(200, 60);
    const view = stage.root.addChild(new TextView());
    view.write(lay([{ text: '赤壁' }, { text: '之战', color: 0xff0000, underline: true }]));
    const before = screen.png();
    const lit = [...Array(80).keys()].filter(x => screen.pixel(x, 10)[0] > 128).length;
    glyphs.reset();
    expect(screen.png().equals(before)).toBe(true);
    expect(lit).toBeGreaterThan(10);
    expect(screen.pixel(60, 21)).toEqual([255, 0, 0]);
});

it('underlines with a whole pixel where the stage is shown at half its size', async () => {
    const screen = await openScreen(200, 60);
    stage.resize(200, 60, undefined, 0.5);
    stage.root.addChild(new TextView()).write(lay([{ text: '一', color: 0xff0000, underline: true }]));
    screen.frame();
    const below = [10, 11, 12].map(y => screen.pixel(5, y)[0]);
    stage.resize(200, 60);
    expect(below.reduce((sum, red) => sum + red)).toBeGreaterThan(250);
});
