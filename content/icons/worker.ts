import type { Canvas } from '@napi-rs/canvas';
import { type Job, serveJobs } from '../interface/threads';
import { gearIcon, gearIcons } from './gear';
import { itemIcon, skillIcon } from './icons';
import { itemIcons } from './items';
import { peopleJobs } from './people';
import { skillIcons } from './skills';

const icon =
    (file: string, draw: () => Canvas): Job =>
    async write =>
        write(`assets/icon/${file}.png`, await draw().encode('png'));

serveJobs([
    ...peopleJobs,
    ...Object.entries(itemIcons).map(([id, entry]) => icon(`item/${id}`, () => itemIcon(entry))),
    ...gearIcons.map(([id, gear]) => icon(`item/${id}`, () => gearIcon(gear))),
    ...Object.entries(skillIcons).map(([name, entry]) => icon(`skill/${name}`, () => skillIcon(entry))),
]);
