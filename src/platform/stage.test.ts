import { expect, it } from 'vitest';
import { Container, Graphics, Text } from '#platform/display';
import { openScreen } from '../../tests/harness/screen';

it('paints and takes taps', async () => {
    const screen = await openScreen(1280, 720);
    const box = new Graphics().rect(0, 0, 100, 50).fill(0xff0000);
    box.position.set(200, 100);
    box.eventMode = 'static';
    let taps = 0;
    box.on('pointertap', () => taps++);
    screen.root.addChild(new Container()).addChild(box);
    screen.root.addChild(new Text({ text: '三国 abc', style: { fill: 0xffffff, fontSize: 40 } }));
    screen.tap(250, 120);
    screen.tap(320, 120);
    expect(taps).toBe(1);
    expect(screen.png('/tmp/t.png').length).toBeGreaterThan(1000);
});
