/*
 * Offers the same kinds of pictures as jobs for a thread, handing the whole list to `serveJobs` as
 * soon as the module is loaded.
 */
import type { Canvas } from '@napi-rs/canvas';
import { type Job, serveJobs } from '../interface/threads';
import { gearIcon, gearIcons, gearLook } from './gear';
import { itemIcon, skillIcon } from './icons';
import { itemIcons } from './items';
import { peopleJobs } from './people';
import { skillIcons } from './skills';

/**
 * Drawing waits until the job is run with its `write`, so building the list costs little.
 */
const picture =
    (file: string, draw: () => Canvas): Job =>
    async write =>
        write(`assets/${file}.png`, await draw().encode('png'));

serveJobs([
    ...peopleJobs,
    ...Object.entries(itemIcons).map(([id, entry]) => picture(`icon/item/${id}`, () => itemIcon(entry))),
    ...gearIcons.map(([id, gear]) => picture(`icon/item/${id}`, () => gearIcon(gear))),
    ...gearIcons.map(([id, gear]) => picture(`look/${id}`, () => gearLook(gear))),
    ...Object.entries(skillIcons).map(([name, entry]) => picture(`icon/skill/${name}`, () => skillIcon(entry))),
]);
