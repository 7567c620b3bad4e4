import { expect, it } from 'vitest';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { openScreen } from '../../../tests/harness/screen';
import { AttrComponent } from './AttrComponent';

await openScreen();

/**
 * The first label holds the whole text, so it is left out.
 */
const beside = (block: AttrComponent): unknown[] =>
    block.children
        .filter((part): part is Label => part instanceof Label)
        .slice(1)
        .map(({ text, x, y, color }) => [text, x, y, color]);

it('spreads short names over the width of long ones', () => {
    const block = new AttrComponent(16);
    // The middle character stands at x = 3 * 16 / 2 + 1 = 25 and takes the colour of its font tag,
    // if any.
    block.setInfo('攻击力：5<br><font color="#00ff00">生命值</font>：90<br>攻魔道 3');
    const [text] = block.children;
    expect(text instanceof Label && text.text).toBe('攻击力：5\n生　　值：90\n攻　　道 3');
    expect(beside(block)).toEqual([
        ['命', 25, 24, 0x00ff00],
        ['魔', 25, 48, 0xffffff],
    ]);
    block.setInfo(`攻击力：${'9'.repeat(40)}<br>生命值：90`); // the first one fills three lines
    expect(beside(block)).toEqual([['命', 25, 72, 0xffffff]]);
    // Two more Chinese characters follow the name, so it isn't spread.
    block.setInfo('生命值上限 90');
    expect(beside(block)).toEqual([]);
});

it('marks every line', () => {
    const block = new AttrComponent(16);
    // Markers sit 7 above their lines: 0, 24 and 48 become -7, 17 and 41.
    block.setInfo('一\n二\n三', 1);
    const marks = block.children.filter((part): part is Image => part instanceof Image);
    expect(marks.map(({ source, x, y }) => [source, x, y])).toEqual([
        ['btn_szjm_01_3', 170, -7],
        ['btn_szjm_01_3', 170, 17],
        ['btn_szjm_01_3', 170, 41],
    ]);
});
