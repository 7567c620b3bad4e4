import { writeSync } from 'node:fs';
import { it } from 'vitest';
import '#kit/Label'; // the renderer must know before it starts how texts are drawn
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { loader } from '#platform/loader';
import { log } from '#platform/log';
import '#platform/pictures';
import { AudioManager } from '#ui/sound/AudioManager';
import { openScreen } from '../harness/screen';

/** What has just been opened comes in by steps; after so long it stands. */
const SETTLES = 1500;
const FRAME = 50;

it('draws the scenes that were asked for', async () => {
    const { PICTURES = '', PICTURE_SIZE = '1280x720', PICTURE_FOLDER = '.' } = process.env;
    const [width = 1280, height = 720] = PICTURE_SIZE.split('x').map(Number);
    const screen = await openScreen(width, height);
    await loader.config('resource/default.res.json');
    await loader.load('game');
    for (const wanted of PICTURES.split(',')) {
        const [name = '', only] = wanted.split('/');
        const scene = await loadScene(name);
        for (const state of Object.keys(scene.states)) {
            if (only && only !== state) continue;
            const place = await showScene(scene, state);
            AudioManager.Instance.isSoundMute = true;
            for (let ms = 0; ms < SETTLES; ms += FRAME) {
                screen.frame(FRAME);
                await screen.loaded();
            }
            const file = `${PICTURE_FOLDER}/${name}-${state.replace(/\W+/g, '_')}.png`;
            screen.png(file);
            writeSync(1, `${file}\n`);
            place.dispose();
        }
    }
    for (const line of log.lines) if (line.startsWith('Unknown picture')) writeSync(1, `${line}\n`);
});
