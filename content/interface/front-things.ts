/*
 * Lists what has to be made for the screens before the game, and says how each thing is written: a
 * sheet, pictures, films, and the table by which resources are found. frontThings pairs names with
 * make functions; the drawing and encoding wait until such a function is called. The addresses in
 * the table repeat the paths that the make functions write to, so a file that is renamed must be
 * renamed in both.
 */
import type { ResourceConfig } from '#platform/loader';
import { DOWN } from '../art/figures/actions';
import { painter } from '../art/figures/paint';
import { encode as encodePicture } from '../art/sheet';
import type { Thing } from '../workshop/things';
import { NEED } from '../workshop/Workshop';
import { addressOf } from './cache';
import { frontSheet, START_EFFECT, spinner, startEffect, turnPhone } from './front';
import { HEROES, heroFilms, writeFilm } from './front-heroes';
import { heroTerrace, title } from './front-scenes';
import type { Recipe } from './named/recipes';
import { paint } from './paint';
import { gateAtSunset, riverAtDawn } from './scenes/scenes';
import { encode, writeSheet } from './sheets/pack';

const FRONT = 'qufu_resource1';
/** Of the scenes behind the login screens. */
const SCENE_QUALITY = 85;

/** What stands before the game, the soonest shown first. */
export function frontThings(mark: string): Thing[] {
    const thing = (file: string, make: Thing['make']): Thing => ({ file, need: NEED.first, mark, make });
    // `file` has no ending: it names the thing, and the ending is added for the file that is
    // written. Unlike `scene`, this takes the whole path.
    const flat = (file: string, recipe: Recipe): Thing =>
        thing(file, async write => write(`${file}.png`, await encode(paint(recipe.w, recipe.h, recipe.draw), true)));
    const scene = (name: string, recipe: Recipe): Thing =>
        thing(`${FRONT}/${name}`, async write =>
            write(`${FRONT}/${name}.webp`, await paint(recipe.w, recipe.h, recipe.draw).encode('webp', SCENE_QUALITY)),
        );
    return [
        thing(`${FRONT}/default.res`, write => write(`${FRONT}/default.res.json`, JSON.stringify(config()))),
        thing(`${FRONT}/front-sheet`, write => writeSheet(`${FRONT}/front-sheet`, frontSheet, write)),
        scene('bg_zd_1', { w: 1280, h: 720, draw: gateAtSunset }),
        flat(`${FRONT}/logo`, { w: 640, h: 240, draw: title }),
        flat('img/bg_load_1', { w: 70, h: 70, draw: spinner }),
        thing('img/startbtn_eff', writeStartEffect),
        scene('turn_phone', { w: 480, h: 640, draw: turnPhone }),
        scene('bg_role', { w: 1280, h: 720, draw: heroTerrace }),
        ...Object.entries(heroFilms).map(([name, film]) =>
            thing(`img/${name}`, write => writeFilm(write, `img/${name}`, film())),
        ),
        ...HEROES.map(([key, { who }]) => {
            // Has to agree with the address in `config`: the key 1_2 gives img_carrer1_2 in both
            // places.
            const file = `assets/ui/single/img_carrer${key}`;
            const draw = painter({ person: who });
            // Only this drawing and encoding wait for make; the painter is set up while the list
            // is built.
            return thing(file, async write => write(`${file}.png`, await encodePicture(draw('preview', 0, DOWN))));
        }),
        scene('bg_loading_01', { w: 1280, h: 720, draw: riverAtDawn }),
    ];
}

/**
 * Being constants, this and `config` exist only once the module has run to its end, so frontThings
 * must not be called at the top level above them.
 */
const writeStartEffect: Thing['make'] = async write => {
    const { w, h, moments } = START_EFFECT;
    // All moments stand below each other in one picture: 12 of 90 pixels make a strip 1080 high.
    const strip = paint(w, h * moments, g => {
        for (let i = 0; i < moments; i++) {
            // Without going back each time the shifts would add up, and the third moment would
            // land at 270 instead of 180.
            g.save();
            g.translate(0, i * h);
            startEffect(g, i);
            g.restore();
        }
    });
    // These must repeat the places used for the strip: moment 3 is cut out at y 270.
    const frames = Array.from({ length: moments }, (_, i) => ({
        x: 0,
        y: i * h,
        w,
        h,
        sx: w / 2,
        sy: h / 2,
        ox: 0,
        oy: 0,
    }));
    write('img/startbtn_eff.json', JSON.stringify({ rate: 12, show: 100, frames }));
    write('img/startbtn_eff.png', await encode(strip, true));
};

/**
 * Groups refer to resources by key, so each name in a group needs an entry below. A key may end in
 * _jpg while its file is a WebP; the address alone says which file is meant.
 */
const config = (): ResourceConfig => ({
    groups: { preload: ['front-sheet_json', 'bg_zd_1_jpg', 'logo'], later: ['bg_role_jpg', 'bg_loading_01_jpg'] },
    resources: {
        'front-sheet_json': { type: 'sheet', url: addressOf(`${FRONT}/front-sheet.json`) },
        bg_zd_1_jpg: { type: 'image', url: addressOf(`${FRONT}/bg_zd_1.webp`) },
        logo: { type: 'image', url: addressOf(`${FRONT}/logo.png`) },
        bg_role_jpg: { type: 'image', url: addressOf(`${FRONT}/bg_role.webp`) },
        music_1003: { type: 'sound', url: addressOf('assets/sound/music.wav') },
        bg_loading_01_jpg: { type: 'image', url: addressOf(`${FRONT}/bg_loading_01.webp`) },
        bg_healthy_play_advice_1_png: { type: 'image', url: addressOf(`${FRONT}/bg_zd_1.webp`) },
        ...Object.fromEntries(
            HEROES.map(([key]) => {
                const name = `img_carrer${key}`;
                return [name, { type: 'image', url: addressOf(`assets/ui/single/${name}.png`) }];
            }),
        ),
        turn_phone: { type: 'image', url: addressOf(`${FRONT}/turn_phone.webp`) },
    },
});
