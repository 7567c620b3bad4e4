/*
 * Lists every picture of skills, gear, items, heads and figures as a `Thing` that is drawn only
 * when its `make` is called. All of them carry the same `mark` and the same `need`.
 */
import type { Canvas } from '@napi-rs/canvas';
import { encode } from '../interface/sheets/pack';
import type { Thing } from '../workshop/things';
import { NEED } from '../workshop/Workshop';
import { gearIcon, gearIcons, gearLook } from './gear';
import { itemIcon, skillIcon } from './icons';
import { itemIcons } from './items';
import { figures, heads } from './people';
import { skillIcons } from './skills';

/** Small pictures of things, skills and people. */
export function iconThings(mark: string): Thing[] {
    // `file` has no ending; `make` adds `.png` when it writes.
    const picture = (file: string, draw: () => Canvas, isFlat = false): Thing => ({
        file: `assets/${file}`,
        need: NEED.later,
        mark,
        make: async write => write(`assets/${file}.png`, await encode(draw(), isFlat)),
    });
    // Gear and items share the folder `icon/item`, so their numbers must not overlap, or two
    // things would claim one file. Only the figures are encoded as flat.
    return [
        ...Object.entries(skillIcons).map(([name, entry]) => picture(`icon/skill/${name}`, () => skillIcon(entry))),
        ...gearIcons.map(([id, gear]) => picture(`icon/item/${id}`, () => gearIcon(gear))),
        ...Object.entries(itemIcons).map(([id, entry]) => picture(`icon/item/${id}`, () => itemIcon(entry))),
        ...gearIcons.map(([id, gear]) => picture(`look/${id}`, () => gearLook(gear))),
        ...Object.entries(heads).map(([id, draw]) => picture(`icon/head/${id}`, draw)),
        ...Object.entries(figures).map(([name, draw]) => picture(`ui/single/${name}`, draw, true)),
    ];
}
