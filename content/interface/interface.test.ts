/*
 * Checks the recipes as a whole and the packing of sheets. The first tests look for a recipe
 * behind each name that a text file lists or that a pattern finds in the source, then for room
 * between the nine-slice edges; they share one table of recipes keyed the way the names are asked
 * for. The others give `arrange` and `packSheet` made-up boxes and squares. File paths are
 * relative, so the tests must run from the folder that holds both `content` and `src`.
 */
import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { describe, expect, it } from 'vitest';
import { frontSheet } from './front';
import { namedPictures } from './game';
import { FIGURES } from './named/figures';
import { ownSheets } from './named/own-sheets';
import { photos } from './named/photos';
import { fonts } from './sheets/fonts';
import { arrange, LARGEST, packSheet } from './sheets/pack';

/**
 * Photos are keyed by their path and pictures of `ownSheets` as "sheet.name". Where two groups
 * share a name the later one replaces the earlier, so only that recipe is checked.
 */
const everything = {
    ...namedPictures,
    ...frontSheet,
    ...Object.fromEntries(Object.entries(photos).map(([file, recipe]) => [`resource/assets/jpg/${file}`, recipe])),
    ...Object.fromEntries(
        Object.entries(ownSheets).flatMap(([sheet, pictures]) =>
            Object.entries(pictures).map(([name, recipe]) => [`${sheet}.${name}`, recipe]),
        ),
    ),
};

it('draws every picture and font that the client names; a star stands for a number or key', () => {
    const names = [...Object.keys(everything), ...Object.keys(fonts)];
    const known = new Set(names);
    // One name a line. Without the trim, a line break at the end would add an empty name and
    // report it as missing.
    const asked = readFileSync('content/interface/shown-names.txt', 'utf8').trim().split('\n');
    const missing = asked.filter(name =>
        name.endsWith('*') ? !names.some(known => known.startsWith(name.slice(0, -1))) : !known.has(name),
    );
    expect(missing).toEqual([]);
});

/** A picture's name in code, by its beginning or because it is shown; a number or key may complete it. */
const IN_CODE =
    /(?:(?<!part\(Image, )['`](?=(?:art|card|com|fig|icon|light|rank|socket|word)_)|\.source = ['`])([a-z]\w*)(['`]|\$\{)/g;

it('draws every picture that code names, as far as it can be told', () => {
    const names = [...Object.keys(everything), ...FIGURES];
    // Leaves out tests, scenes and benches, and paths where "front" is followed by something other
    // than a word character, such as a folder of that name.
    const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter(
        file => /(?<!\.(test|scene|bench))\.ts$/.test(file) && !/^front\W/.test(file),
    );
    const missing = files.flatMap(file =>
        [...readFileSync(path.join('src', file), 'utf8').matchAll(IN_CODE)].flatMap(([, name = '', end]) => {
            // `card_${id}` gives "card_" with the end "${", so one known name that begins so is
            // enough. A name in plain quotes must match exactly, unless it ends in "_" and is
            // completed elsewhere.
            const isBeginning = end === '${' || name.endsWith('_');
            const isKnown = names.some(known => (isBeginning ? known.startsWith(name) : known === name));
            return isKnown ? [] : [`${file}: ${name}`];
        }),
    );
    expect(missing).toEqual([]);
});

// Edges that just meet count as wrong: with w = 20, left = 10 and right = 10, no column is left to
// stretch. A picture without a grid passes as long as it has a size.
it('keeps room between the nine-slice edges of every picture', () => {
    const wrong = Object.entries(everything).filter(
        ([, { w, h, grid: [left, top, right, bottom] = [0, 0, 0, 0] }]) => left + right >= w || top + bottom >= h,
    );
    expect(wrong.map(([name]) => name)).toEqual([]);
});

describe('a sheet', () => {
    it('lays its frames apart from each other and inside the page', () => {
        // The remainders give 300 mixed boxes that are the same on every run, 5 to 144 wide and 4
        // to 93 high.
        const boxes = Array.from({ length: 300 }, (_, i) => ({ w: 5 + ((i * 37) % 140), h: 4 + ((i * 53) % 90) }));
        const { places, w, h } = arrange(boxes);
        places.forEach((a, i) => {
            expect({ w: a.w, h: a.h }).toEqual(boxes[i]);
            expect(a.x > 0 && a.y > 0 && a.x + a.w < w && a.y + a.h < h && w <= LARGEST && h <= LARGEST).toBe(true);
            // The comparisons include equality, so two frames that merely share an edge count as
            // touching; a gap is required, not just no overlap.
            const touching = places.filter(
                b => b !== a && a.x <= b.x + b.w && b.x <= a.x + a.w && a.y <= b.y + b.h && b.y <= a.y + a.h,
            );
            expect(touching).toEqual([]);
        });
    });

    it('refuses more than one page holds', () => {
        expect(() => arrange(Array(5).fill({ w: 1500, h: 1000 }))).toThrow('page');
    });

    it('gives equal pictures one frame and others their own', () => {
        const square = (colour: string) => ({
            w: 8,
            h: 8,
            draw: (g: Parameters<(typeof frontSheet)[string]['draw']>[0]) => {
                g.fillStyle = colour;
                g.fillRect(0, 0, 8, 8);
            },
        });
        // `a` and `c` are separate recipes with separate functions, so sharing a frame cannot rest
        // on their being the same object.
        const { frames, page } = packSheet('', { a: square('#ff0000'), b: square('#0000ff'), c: square('#ff0000') });
        expect(frames.c).toEqual(frames.a);
        const { x = 0, y = 0 } = frames.b ?? {};
        // The pixel at 7, 7 is the last one of the 8 x 8 square, so a frame that is shifted or cut
        // short would show another colour.
        expect([...page.getContext('2d').getImageData(x + 7, y + 7, 1, 1).data]).toEqual([0, 0, 255, 255]);
    });
});
