/*
 * Builds labelled contact sheets by painting groups of recipes and icons and saving one PNG per
 * group. The groups are functions, so a group is painted only when the loop at the end reaches it.
 * Recipes pass through draw, which paints each at its own size, while item and skill icons arrive
 * as ready canvases. contactSheet then lays out both kinds in rows.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import type { Canvas } from '@napi-rs/canvas';
import { itemIcon, skillIcon } from '../icons/icons';
import { itemIcons } from '../icons/items';
import { skillIcons } from '../icons/skills';
import { frontSheet } from './front';
import { namedPictures } from './game';
import { kit } from './kit/kit';
import { ownSheets } from './named/own-sheets';
import { photos } from './named/photos';
import type { Pictures } from './named/recipes';
import { paint } from './paint';
import { font } from './text';

/** Writes sheets with every picture and its name into the cache, for the eye: node tools/run.mjs content/interface/preview.ts */
const FOLDER = '.cache/art';

/** Pictures with their names in rows. */
function contactSheet(pictures: readonly (readonly [name: string, picture: Canvas])[], width = 1500): Canvas {
    // Places come first and painting second, because the sheet's height is known only when the
    // last row is filled.
    const places: { x: number; y: number; name: string; picture: Canvas }[] = [];
    let [x, y, row] = [10, 10, 0];
    for (const [name, picture] of pictures) {
        // A caption counts as 6 a letter and 14 separates neighbours: a picture 30 wide named
        // check_off takes max(30, 54) + 14 = 68.
        const w = Math.max(picture.width, name.length * 6) + 14;
        if (x + w > width) [x, y, row] = [10, y + row + 26, 0];
        places.push({ x, y, name, picture });
        x += w;
        row = Math.max(row, picture.height);
    }
    return paint(width, y + row + 30, (g, w, h) => {
        g.fillStyle = '#4a5a44';
        g.fillRect(0, 0, w, h);
        for (const { x, y, name, picture } of places) {
            g.drawImage(picture, x, y);
            g.font = font(10);
            g.fillStyle = '#fff';
            g.fillText(name, x, y + picture.height + 13);
        }
    });
}

const draw = (pictures: Pictures): [string, Canvas][] => {
    // Names that share one recipe object collapse to one entry, which keeps the first one's place
    // but shows the last one's name.
    const first = new Map(Object.entries(pictures).map(([name, recipe]) => [recipe, name])); // one of each
    return [...first].map(([{ w, h, draw }, name]) => [name, paint(w, h, draw)]);
};
const named = Object.entries(namedPictures);
const groups: Record<string, () => [string, Canvas][]> = {
    kit: () => draw(Object.fromEntries(named.filter(([name]) => name in kit))),
    // Does not leave out kit names, so one that contains word or title is on both sheets.
    words: () => draw(Object.fromEntries(named.filter(([name]) => /word|title/.test(name)))),
    named: () => draw(Object.fromEntries(named.filter(([name]) => !(name in kit) && !/word|title/.test(name)))),
    front: () => draw(frontSheet),
    photos: () => draw(photos),
    own: () => Object.values(ownSheets).flatMap(draw),
    items: () => Object.entries(itemIcons).map(([id, entry]) => [id, itemIcon(entry)]),
    skills: () => Object.entries(skillIcons).map(([name, entry]) => [name, skillIcon(entry)]),
};
mkdirSync(FOLDER, { recursive: true });
for (const [name, pictures] of Object.entries(groups))
    writeFileSync(`${FOLDER}/${name}.png`, contactSheet(pictures(), 1600).toBuffer('image/png'));
