import { frame } from '#platform/frame';
import { loader } from '#platform/loader';
import { log } from '#platform/log';
import '#platform/pictures';
import { stage } from '#platform/stage';
import { font } from '#platform/text/font';
import type { Group } from '../Group';
import '../Label'; // the renderer must know before it starts how texts are drawn
import '../skins/theme';
import { type Choice, Menu } from './Menu';
import { loadScene, sceneNames } from './scenes';
import { showScene } from './showScene';

/*
 * The gallery: every scene in each of its states, on stages of several sizes. Arrow keys lead on, up and down to other
 * scenes, left and right to other states; S changes the size.
 * `?scene=Buttons&state=off&size=1600x720` shows the stage alone, for pictures: `data-ready` on the page says when it stands.
 */

/** Stage -> the part of its width that a notch covers at the left. */
const SIZES: Record<string, number> = { '1280x720': 0, '1600x720': 0.045, '1280x960': 0, '1920x1080': 0 };

/** Frames without news after which a picture stands: parts of the font are drawn together a little after they arrive. */
const QUIET = 20;

const sizes = Object.keys(SIZES);
const asked = new URLSearchParams(location.search);
const isPicture = asked.has('scene');
const [scene = '', state = '', size = ''] = decodeURIComponent(location.hash.slice(1)).split('/');
let choice: Choice = isPicture
    ? { scene: asked.get('scene') ?? '', state: asked.get('state') ?? '', size: asked.get('size') ?? '' }
    : { scene, state, size };

const host = document.createElement('div');
const menu = isPicture ? null : new Menu(sceneNames, sizes, next => lead(next));
let place: Group | null = null;
let states: string[] = [];
let opening = Promise.resolve();

/** While somebody leafs through, what is unknown becomes the first of its kind; a picture of something else would mislead. */
const pick = (all: readonly string[], wanted: string): string =>
    all.includes(wanted) || (isPicture && wanted) ? wanted : (all[0] ?? '');

/** Shows what was chosen. */
async function open(next: Choice): Promise<void> {
    document.documentElement.removeAttribute('data-ready');
    place?.dispose();
    place = null;
    const name = pick(sceneNames, next.scene);
    try {
        const found = await loadScene(name);
        states = Object.keys(found.states);
        choice = { scene: name, state: pick(states, next.state), size: pick(sizes, next.size) };
        resize(choice.size);
        menu?.show(choice, states);
        if (!isPicture) history.replaceState(null, '', `#${choice.scene}/${choice.state}/${choice.size}`);
        place = await showScene(found, choice.state);
        await settled();
        document.documentElement.dataset.ready = `${choice.scene}/${choice.state}`;
    } catch (error) {
        log.error(error);
        document.documentElement.dataset.ready = 'failed';
    }
}

function resize(size: string): void {
    const [width = 0, height = 0] = size.split('x').map(Number);
    const notch = SIZES[size] ?? 0;
    window.Android = { getSafeArea: () => `${notch},0,0,0` };
    Object.assign(host.style, { flex: 'none', width: `${width}px`, height: `${height}px` });
    window.dispatchEvent(new Event('resize'));
}

/** Waits until everything that is shown has been loaded and drawn. */
function settled(): Promise<void> {
    return new Promise(resolve => {
        let quiet = 0;
        const stop = frame.add('draw', () => {
            quiet = loader.pending || document.fonts.status === 'loading' ? 0 : quiet + 1;
            if (quiet < QUIET) return;
            stop();
            resolve();
        });
    });
}

/** One after the other, however fast somebody leafs through. */
function lead(next: Choice): void {
    opening = opening.then(() => open(next));
}

/** The next one in a round. */
const step = (all: readonly string[], now: string, by: number): string =>
    all[(all.indexOf(now) + by + all.length) % all.length] ?? '';

/** What a key leads to; the game itself knows only one of the arrow keys. */
const KEYS: Record<string, () => Partial<Choice>> = {
    ArrowUp: () => ({ scene: step(sceneNames, choice.scene, -1) }),
    ArrowDown: () => ({ scene: step(sceneNames, choice.scene, 1) }),
    ArrowLeft: () => ({ state: step(states, choice.state, -1) }),
    ArrowRight: () => ({ state: step(states, choice.state, 1) }),
    KeyS: () => ({ size: step(sizes, choice.size, 1) }),
};
window.addEventListener('keydown', ({ code }) => {
    const next = KEYS[code]?.();
    if (next) lead({ ...choice, ...next });
});

async function start(): Promise<void> {
    document.body.style.cssText =
        'margin:0;overflow:auto;background:#2a2622;color:#eee;font:14px sans-serif;display:flex;height:100vh';
    document.body.replaceChildren(...(menu ? [menu.element] : []), host);
    resize(pick(sizes, choice.size));
    await stage.start(host);
    await font.choose();
    await loader.config('resource/default.res.json');
    await loader.load('game');
    lead(choice);
}

void start();
