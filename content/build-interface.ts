import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import type { Canvas } from '@napi-rs/canvas';
import type { ResourceConfig } from '#platform/loader';
import { gearIcon, gearIcons } from './icons/gear';
import { itemIcon, skillIcon } from './icons/icons';
import { itemIcons } from './icons/items';
import { skillIcons } from './icons/skills';
import { type BuildTarget, buildPart, fingerprint, runSteps, type Write } from './interface/cache';
import { frontSheet, START_EFFECT, spinner, startEffect, turnPhone } from './interface/front';
import { kit } from './interface/kit/kit';
import { defaultPictures } from './interface/named/defaults';
import { emojiPictures } from './interface/named/emojis';
import { hud } from './interface/named/hud';
import { hudBottom, hudPhone, hudTop, worldPlates } from './interface/named/numbers';
import { ownSheets } from './interface/named/own-sheets';
import { photos } from './interface/named/photos';
import { places } from './interface/named/places';
import type { Pictures, Recipe } from './interface/named/recipes';
import { slots } from './interface/named/slots';
import { wordPictures } from './interface/named/words';
import { kitPictures } from './interface/names';
import { circlePath, paint } from './interface/paint';
import { gateAtSunset, riverAtDawn } from './interface/scenes/scenes';
import { fonts, writeFont } from './interface/sheets/fonts';
import { encode, writeSheet } from './interface/sheets/pack';

const SOURCES = ['content/interface', 'content/icons', 'content/build-interface.ts'];
/** Equipment is drawn from what figures wear. */
const ICON_SOURCES = [
    'content/icons',
    'content/interface/paint.ts',
    'content/art/figures',
    'content/art/render',
    'content/art/data',
];
const UI = 'assets/ui';
const FRONT = 'qufu_resource1';
/** Where pages find a file that lies below the build's folder. */
const addressOf = (file: string): string => `resource/${file}`;
/** Larger pictures get a file of their own and are loaded when they are shown. */
const LARGE = 12_000;
const QUALITY = 84;

const kitRecipes: Pictures = Object.fromEntries(
    Object.entries(kit).map(([name, draw]) => [name, { ...kitPictures[name as keyof typeof kit], draw }]),
);
/** A skill as round keys show it, under "S_" and its icon's name. */
const skillPictures: Pictures = Object.fromEntries(
    Object.entries(skillIcons).map(([name, entry]): [string, Recipe] => [
        `S_${name}`,
        {
            w: 60,
            h: 60,
            draw(g) {
                circlePath(g, 30, 30, 29.5);
                g.clip();
                g.drawImage(skillIcon(entry, 60), 0, 0);
            },
        },
    ]),
);

/** Sheets that the game loads with its views, so that their pictures are found by their plain names. */
const gameSheets: Record<string, { pictures: Pictures; flat?: boolean }> = {
    'common-sheet_json': { pictures: { ...kitRecipes, ...slots, ...hud, ...places, ...emojiPictures } },
    'word-sheet_json': { pictures: wordPictures, flat: true },
    home_up_json: { pictures: hudTop, flat: true },
    home_down_json: { pictures: hudBottom, flat: true },
    m_home_down_json: { pictures: hudPhone, flat: true },
    'skill-sheet_json': { pictures: skillPictures },
    'plate-sheet_json': { pictures: worldPlates, flat: true },
};

/** Every picture that is found by its plain name. */
export const namedPictures: Pictures = Object.assign({}, ...Object.values(gameSheets).map(({ pictures }) => pictures));

const isLarge = (name: string, { w, h }: Recipe): boolean => w * h > LARGE && !(name in kit);
const fileOf = (resource: string): string => `${UI}/${resource.replace(/_json$/, '')}`;

/** Names that skins show and nothing draws yet. */
function missingNames(): string[] {
    const found = new Set<string>();
    for (const file of readdirSync('src', { recursive: true, encoding: 'utf8' }))
        if (file.endsWith('.xml'))
            for (const [, name = ''] of readFileSync(path.join('src', file), 'utf8').matchAll(/\bsource="([a-z]\w*)"/g))
                if (!(name in namedPictures)) found.add(name);
    return [...found].sort();
}

async function buildFront(write: Write): Promise<void> {
    await writeSheet(`${FRONT}/front-sheet`, frontSheet, write);
    const image = async (name: string, recipe: Recipe): Promise<void> =>
        write(name, await paint(recipe.w, recipe.h, recipe.draw).encode('jpeg', QUALITY));
    await image(`${FRONT}/bg_zd_1.jpg`, { w: 1280, h: 720, draw: gateAtSunset });
    await image(`${FRONT}/bg_loading_01.jpg`, { w: 1280, h: 720, draw: riverAtDawn });
    await image(`${FRONT}/turn_phone.jpg`, { w: 480, h: 640, draw: turnPhone });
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
        groups: { preload: ['front-sheet_json', 'bg_zd_1_jpg'] },
        resources: {
            'front-sheet_json': { type: 'sheet', url: addressOf(`${FRONT}/front-sheet.json`) },
            bg_zd_1_jpg: { type: 'image', url: addressOf(`${FRONT}/bg_zd_1.jpg`) },
            bg_loading_01_jpg: { type: 'image', url: addressOf(`${FRONT}/bg_loading_01.jpg`) },
            bg_healthy_play_advice_1_png: { type: 'image', url: addressOf(`${FRONT}/bg_zd_1.jpg`) },
            turn_phone: { type: 'image', url: addressOf(`${FRONT}/turn_phone.jpg`) },
        },
    };
    write(`${FRONT}/default.res.json`, JSON.stringify(config));
}

async function buildGame(write: Write, missing: readonly string[], progress: BuildTarget['progress']): Promise<void> {
    const config: ResourceConfig = { groups: { game: Object.keys(gameSheets) }, resources: {} };
    const steps: (() => Promise<void>)[] = [];
    const sheet = (name: string, pictures: Pictures, flat = false): void => {
        config.resources[name] = { type: 'sheet', url: addressOf(`${fileOf(name)}.json`) };
        steps.push(() => writeSheet(fileOf(name), pictures, write, flat));
    };
    const single = (file: string, { w, h, draw }: Recipe): void => {
        steps.push(async () => {
            const picture = paint(w, h, draw);
            write(file, await (file.endsWith('.jpg') ? picture.encode('jpeg', QUALITY) : encode(picture, true)));
        });
    };
    const extra = defaultPictures(missing, line => console.warn(line));
    for (const [name, { pictures, flat }] of Object.entries(gameSheets)) {
        const small: Pictures = name === 'common-sheet_json' ? { ...extra } : {};
        for (const [key, recipe] of Object.entries(pictures))
            if (isLarge(key, recipe)) {
                const file = `${UI}/single/${key}.png`;
                config.resources[key] = { type: 'image', url: addressOf(file) };
                single(file, recipe);
            } else small[key] = recipe;
        sheet(name, small, flat);
    }
    config.resources.common_json = { type: 'sheet', url: addressOf(`${fileOf('common-sheet_json')}.json`) }; // also called so
    for (const [name, pictures] of Object.entries(ownSheets)) sheet(name, pictures, true);
    for (const [name, recipe] of Object.entries(photos)) single(`assets/jpg/${name}`, recipe);
    for (const [name, style] of Object.entries(fonts)) {
        const file = `assets/font/${name.replace(/_fnt$/, '')}`;
        config.resources[name] = { type: 'font', url: addressOf(`${file}.json`) };
        steps.push(() => writeFont(file, style, write));
    }
    await runSteps(steps, progress);
    write('default.res.json', JSON.stringify(config));
}

async function buildIcons(write: Write): Promise<void> {
    const icon = (file: string, draw: () => Canvas) => async (): Promise<void> =>
        write(`assets/icon/${file}.png`, await draw().encode('png'));
    await runSteps([
        ...Object.entries(itemIcons).map(([id, entry]) => icon(`item/${id}`, () => itemIcon(entry))),
        ...gearIcons.map(([id, gear]) => icon(`item/${id}`, () => gearIcon(gear))),
        ...Object.entries(skillIcons).map(([name, entry]) => icon(`skill/${name}`, () => skillIcon(entry))),
    ]);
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
    const missing = missingNames();
    await buildPart('interface', fingerprint([], mark, ...missing), out, write => buildGame(write, missing, progress));
    await buildPart('icons', fingerprint(ICON_SOURCES), out, buildIcons);
}
