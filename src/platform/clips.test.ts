/*
 * Plays a clip of three frames, drawn and described in the test itself, from loading to the
 * release of its picture.
 */
import { expect, it } from 'vitest';
import { Clip } from '#platform/clips';
import { pictures } from '#platform/pictures';
import { files } from '../../tests/harness/files';
import { openScreen } from '../../tests/harness/screen';

const screen = await openScreen();

it('plays the frames at their rate, on their anchors, and ends once', async () => {
    const canvas = document.createElement('canvas') as HTMLCanvasElement & { toBuffer(type: string): Buffer };
    [canvas.width, canvas.height] = [60, 20];
    files.set('eff/hit.png', canvas.toBuffer('image/png'));
    const frames = [0, 1, 2].map(n => ({ x: n * 20, y: 0, w: 20, h: 20, sx: 10, sy: 20, ox: n, oy: 0 }));
    files.set('eff/hit.json', JSON.stringify({ rate: 10, frames }));
    const clip = new Clip();
    let ends = 0;
    clip.load('eff/hit', () => clip.play(2, () => ends++));
    screen.root.addChild(clip.view);
    await screen.loaded();
    // Starts anew, so that the first change is due exactly 100 ms from here; the callback given
    // before is replaced.
    clip.play(2, () => ends++);
    const seen = [99, 1, 100, 100, 100, 100, 100].map(ms => {
        screen.frame(ms);
        return clip.currentFrame;
    });
    // Frame 1 comes at 100 ms, the second turn at 300, and the end at 600, where the last frame
    // stays.
    expect(seen).toEqual([0, 1, 2, 0, 1, 2, 2]);
    // The last frame has `ox` 2: (10 - 2) / 20 = 0.4.
    expect([ends, clip.view.anchor.x, clip.view.anchor.y]).toEqual([1, 0.4, 1]);
    screen.root.removeChildren()[0]?.destroy();
    pictures.trim();
    expect(pictures.get('eff/hit.png')).toBeNull();
});
