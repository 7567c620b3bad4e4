import { expect, it } from 'vitest';
import { Graphics } from '#platform/display';
import { input } from '#platform/input';
import { keyNumber } from '#platform/keys';
import { page } from '#platform/page';
import { stage } from '#platform/stage';
import { openScreen } from '../../tests/harness/screen';

const screen = await openScreen();
const seen: string[] = [];
for (const name of ['begin', 'move', 'end', 'cancel'] as const)
    input.on(name, ({ id, x, y }) => seen.push(`${name} ${id} ${x},${y}`));
for (const name of ['keyDown', 'keyUp'] as const) input.on(name, key => seen.push(`${name} ${key}`));
const take = (): string[] => seen.splice(0);

it('follows each finger by itself', () => {
    screen.press(10, 20, { id: 5 });
    screen.press(300, 20, { id: 6, button: 2 });
    screen.move(15, 25, { id: 5 });
    screen.release(300, 20, { id: 6 });
    screen.move(400, 40);
    expect(take()).toEqual(['begin 5 10,20', 'begin 6 300,20', 'move 5 15,25', 'end 6 300,20']);
    expect([stage.pointer, input.touches.size]).toEqual([{ x: 400, y: 40, button: 2 }, 1]);
    screen.release(15, 25, { id: 5 });
    take();
});

it.each([
    { why: 'the device takes the touch away', end: () => screen.cancel(50, 50, { id: 7 }) },
    { why: 'the window loses the focus', end: () => window.dispatchEvent(new Event('blur')) },
    { why: 'the page is hidden', end: () => page.show(false) },
])('ends what is held without a tap when $why', ({ end }) => {
    page.show(true);
    const heard: string[] = [];
    const button = new Graphics().rect(0, 0, 100, 100).fill(0xffffff);
    button.eventMode = 'static';
    for (const name of ['pointerdown', 'pointerup', 'pointerupoutside', 'pointertap'])
        button.on(name, () => heard.push(name));
    screen.root.addChild(button);
    screen.frame();
    screen.press(50, 50, { id: 7 });
    end();
    screen.release(50, 50, { id: 7 });
    button.destroy();
    expect(heard).toEqual(['pointerdown', 'pointerupoutside', 'pointerup']);
    expect(take()).toEqual(['begin 7 50,50', 'cancel 7 50,50']);
});

it('reports physical keys once and lets them go with the focus', () => {
    screen.key('keydown', 'KeyQ');
    screen.key('keydown', 'KeyQ');
    screen.key('keydown', 'ArrowUp');
    window.dispatchEvent(new Event('blur'));
    screen.key('keyup', 'KeyQ');
    expect(take()).toEqual(['keyDown 81', 'keyUp 81']);
});

it.each([
    ['KeyQ', 81],
    ['ShiftRight', 16],
    ['ShiftLeft', 16],
    ['Quote', 222],
    ['F12', 123],
    ['Digit0', 48],
    ['ArrowUp', 0],
    ['Numpad1', 0],
    ['BracketLeft', 0],
])('key %s is number %i', (code, number) => expect(keyNumber(code)).toBe(number));
