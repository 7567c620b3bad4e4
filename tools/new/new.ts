import { spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { isWindow } from '#ui/manager/ranges';
import { program } from '../programs';
import { compileSkins } from '../skins/compile';
import { missingLine, windowFiles } from './window';

/** npm run new -- window store/StorePop 520: writes the class, the skin and the scene of a window; for an activity's page the cells of its list, too. */
const [what, target = '', uiType = '0'] = process.argv.slice(2);
const name = path.basename(target);
if (what !== 'window' || !/^[A-Za-z]\w*$/.test(name) || !/^\d+$/.test(uiType)) {
    console.error('npm run new -- window folder/ClassName [ui type]');
    process.exit(1);
}
if (Number(uiType) && !isWindow(Number(uiType))) {
    console.error(`A window can't have the number ${uiType}: src/ui/manager/ranges.ts says which are theirs.`);
    process.exit(1);
}

const folder = path.join('src', path.dirname(target));
const sources = new Set(readdirSync('src', { recursive: true, encoding: 'utf8' }).map(file => path.parse(file).name));
const up = `${path.posix.relative(path.posix.dirname(target), 'activity') || '.'}/`;
const files = windowFiles(name, Number(uiType), other => sources.has(other), up, path.dirname(target));
const taken = Object.keys(files).find(file => existsSync(path.join(folder, file)));
if (taken) {
    console.error(`${path.join(folder, taken)} is there already.`);
    process.exit(1);
}
mkdirSync(folder, { recursive: true });
for (const [file, text] of Object.entries(files)) {
    writeFileSync(path.join(folder, file), text);
    console.log(path.join(folder, file));
}
spawnSync(...program('biome', 'check', '--write', folder));
compileSkins({ root: process.cwd() });
const advice = missingLine(name, Number(uiType), path.dirname(target));
if (advice) console.log(`\n${advice}`);
