/*
 * Checks the path from a screen's size to what is seen and touched. The tables run the size rules
 * alone, as plain arithmetic. The later tests open the harness screen and use the one shared
 * `stage`, whose size carries over from one `openScreen` to the next.
 */
import { expect, it } from 'vitest';
import { Container, Graphics, NineSliceSprite, Sprite, Texture } from '#platform/display';
import { contentSize, ScreenAdapter } from '#platform/screen';
import { stage } from '#platform/stage';
import { openScreen } from '../../tests/harness/screen';

// Sizes are stage width and height, then display width and height, all made even. For 1366 x 657
// the height decides: 657 / 720 = 0.9125 pixels per unit, 1366 / 0.9125 gives 1497 and so 1498,
// and 657 becomes 658.
it.each([
    { device: 'phone', screen: [1920, 1080], size: [1280, 720, 1920, 1080] },
    { device: 'long phone', screen: [2400, 1080], size: [1600, 720, 2400, 1080] },
    { device: 'square tablet', screen: [1024, 768], size: [1280, 960, 1024, 768] },
    { device: 'desktop page', screen: [1366, 657], size: [1498, 720, 1366, 658], isPhone: false },
    { device: 'larger desktop page', screen: [1600, 900], size: [1600, 900, 1600, 900], isPhone: false },
    { device: 'large desktop page', screen: [1920, 1080], size: [1920, 1080, 1920, 1080], isPhone: false },
    { device: 'huge desktop page', screen: [3840, 2160], size: [1920, 1080, 3840, 2160], isPhone: false },
    { device: 'tall window', screen: [700, 900], size: [1280, 1646, 700, 900], isPhone: false },
])('fits the stage to a $device', ({ screen: [width = 0, height = 0], size, isPhone = true }) => {
    const content = contentSize(isPhone, width, height);
    expect(Object.values(new ScreenAdapter().calculateStageSize('fixedWide', width, height, ...content))).toEqual(size);
});

// With `showAll` the width decides: 1000 / 1280 = 0.78125, and 720 times that is 562.5, rounded to
// 563 and made even as 564.
it.each([
    ['exactFit', [1280, 720, 1000, 1000]],
    ['fixedHeight', [720, 720, 1000, 1000]],
    ['fixedWidth', [1280, 1280, 1000, 1000]],
    ['noBorder', [1280, 720, 1778, 1000]],
    ['showAll', [1280, 720, 1000, 564]],
    ['fixedNarrow', [1280, 1280, 1000, 1000]],
    ['noScale', [1000, 1000, 1000, 1000]],
] as const)('scale mode %s on a square', (mode, size) => {
    expect(Object.values(new ScreenAdapter().calculateStageSize(mode, 1000, 1000, 1280, 720))).toEqual(size);
});

it('paints, takes taps at their place and tells of a new size', async () => {
    const screen = await openScreen();
    const sizes: number[][] = [];
    // The new inset is already in `stage.safe` when listeners are called. Opening the same size
    // twice must tell them once, and after `stop` the way back adds nothing.
    const stop = stage.onResize((width, height) => sizes.push([width, height, stage.safe.left]));
    await openScreen(1600, 720, { left: 44, right: 0, top: 0, bottom: 0 });
    await openScreen(1600, 720, { left: 44, right: 0, top: 0, bottom: 0 });
    stop();
    await openScreen();
    expect(sizes).toEqual([[1600, 720, 44]]);

    const box = new Graphics().rect(0, 0, 100, 50).fill(0xff0000);
    box.position.set(200, 100);
    box.eventMode = 'static';
    let taps = 0;
    box.on('pointertap', () => taps++);
    screen.root.addChild(new Container()).addChild(box);
    screen.tap(250, 120);
    screen.tap(320, 120);
    expect(taps).toBe(1);
    expect([...screen.pixel(250, 120), ...screen.pixel(320, 120)]).toEqual([255, 0, 0, 0, 0, 0]);
});

// Green adds to red up to x = 40 and gives yellow. Blue starts at 60 and must cover red; if the
// adding stayed on, x = 80 would be magenta.
it('lets only those glow who should, where there is no WebGL', async () => {
    const screen = await openScreen();
    const plain = { texture: Texture.WHITE, width: 100, height: 100 };
    const frame = new NineSliceSprite({ ...plain, leftWidth: 0, rightWidth: 0, topHeight: 0, bottomHeight: 0 });
    screen.root.addChild(
        new Sprite({ ...plain, tint: 0xff0000 }),
        new Sprite({ ...plain, tint: 0x00ff00, blendMode: 'add', width: 40 }),
        Object.assign(frame, { x: 200 }),
        new Sprite({ ...plain, tint: 0x0000ff, x: 60 }),
    );
    // The second picture begins with the blend mode that the first one left behind.
    screen.frame();
    screen.frame();
    const glows = screen.pixel(20, 50);
    expect([glows, screen.pixel(50, 50), screen.pixel(80, 50)]).toEqual([
        [255, 255, 0],
        [255, 0, 0],
        [0, 0, 255],
    ]);
});
