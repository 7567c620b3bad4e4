import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import type { ResourceConfig } from '#platform/loader';
import { addressOf, type BuildTarget, buildPart, fingerprint, type Write } from './interface/cache';
import { frontSheet, START_EFFECT, spinner, startEffect, turnPhone } from './interface/front';
import { heroTerrace, title } from './interface/front-scenes';
import type { Recipe } from './interface/named/recipes';
import { paint } from './interface/paint';
import { gateAtSunset, riverAtDawn } from './interface/scenes/scenes';
import { brushLetters, writeBrush } from './interface/sheets/brush';
import { encode, writeSheet } from './interface/sheets/pack';
import { runJobs } from './interface/threads';
import { tables } from './tables/tables';

const SOURCES = ['content/interface', 'content/icons', 'content/build-interface.ts'];
/** Equipment is drawn from what figures wear. */
const ICON_SOURCES = [
    'content/icons',
    'content/interface/paint.ts',
    'content/interface/front-heroes.ts',
    'content/interface/named/figures.ts',
    'content/art/effects',
    'content/art/figures',
    'content/art/render',
    'content/art/data',
    'content/art/sheet.ts',
];
const FONT_SOURCES = ['content/interface/sheets', 'content/interface/text.ts'];
const FRONT = 'qufu_resource1';
/** Of the scenes behind the login screens. */
const SCENE_QUALITY = 85;

/** The names of pictures that the game's skins in a folder show; the front has a sheet of its own. */
function shownNames(folder: string): string[] {
    const names = readdirSync(folder, { recursive: true, encoding: 'utf8' })
        .filter(file => file.endsWith('.xml') && !/^front\W/.test(file))
        .flatMap(file => [...readFileSync(path.join(folder, file), 'utf8').matchAll(/\bsource="([a-z]\w*)"/g)])
        .map(([, name = '']) => name);
    return [...new Set(names)].sort();
}

async function buildFront(write: Write): Promise<void> {
    await writeSheet(`${FRONT}/front-sheet`, frontSheet, write);
    const image = async (name: string, recipe: Recipe): Promise<void> =>
        write(name, await paint(recipe.w, recipe.h, recipe.draw).encode('webp', SCENE_QUALITY));
    await image(`${FRONT}/bg_zd_1.webp`, { w: 1280, h: 720, draw: gateAtSunset });
    await image(`${FRONT}/bg_loading_01.webp`, { w: 1280, h: 720, draw: riverAtDawn });
    await image(`${FRONT}/bg_role.webp`, { w: 1280, h: 720, draw: heroTerrace });
    write(`${FRONT}/logo.png`, await encode(paint(640, 240, title), true));
    await image(`${FRONT}/turn_phone.webp`, { w: 480, h: 640, draw: turnPhone });
    write('img/bg_load_1.png', await encode(paint(70, 70, spinner), true));
    const { w, h, moments } = START_EFFECT;
    const strip = paint(w, h * moments, g => {
        for (let i = 0; i < moments; i++) {
            g.save();
            g.translate(0, i * h);
            startEffect(g, i);
            g.restore();
        }
    });
    write('img/startbtn_eff.png', await encode(strip, true));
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
    const config: ResourceConfig = {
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
                [1, 2, 3].flatMap(career =>
                    [1, 2].map(sex => {
                        const name = `img_carrer${career}_${sex}`;
                        return [name, { type: 'image', url: addressOf(`assets/ui/single/${name}.png`) }];
                    }),
                ),
            ),
            turn_phone: { type: 'image', url: addressOf(`${FRONT}/turn_phone.webp`) },
        },
    };
    write(`${FRONT}/default.res.json`, JSON.stringify(config));
}

/** Draws the interface below `out`; 'front' makes only what stands before the game, in a moment. */
export async function buildInterface({
    out,
    only = 'all',
    progress,
}: BuildTarget & { only?: 'front' | 'all' }): Promise<void> {
    const mark = fingerprint(SOURCES);
    await buildPart('front', mark, out, buildFront);
    if (only === 'front') return;
    const shown = { all: shownNames('src'), atOnce: shownNames('src/hud/bars') };
    const letters = brushLetters([
        ...Object.values(tables.activitys).map(({ name = '' }) => name),
        ...[tables.kuafuzhanchang, tables.yijie].flatMap(rows =>
            Object.values(rows ?? {}).map(({ namebtn = '' }) => namebtn),
        ),
    ]);
    await Promise.all([
        buildPart('interface', fingerprint([], mark, ...shown.all, '', ...shown.atOnce), out, write =>
            runJobs('content/interface/worker.ts', shown, write, progress),
        ),
        buildPart('brush', fingerprint(FONT_SOURCES, letters), out, write => writeBrush(letters, write)),
        buildPart('icons', fingerprint(ICON_SOURCES), out, write => runJobs('content/icons/worker.ts', null, write)),
    ]);
}
