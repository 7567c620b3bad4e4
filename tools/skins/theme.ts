import { writeFileSync } from 'node:fs';
import path from 'node:path';
import { compileSkins } from './compile';

/** Writes the theme file that gives players the skins of a folder in place of the client's own. */
const [folder, target] = process.argv.slice(2);
if (!folder || !target) {
    console.error('node tools/run.mjs tools/skins/theme.ts folder/of/skins theme.json');
    process.exit(1);
}
const own = `${path.relative('', folder).split(path.sep).join('/')}/`;
const all = compileSkins({ root: process.cwd(), folders: [own.slice(0, -1), 'src'], write: false });
const skins = all.filter(({ files: [file = ''] }) => file.startsWith(own));
if (!skins.length) {
    console.error(`There is no skin in ${folder}.`);
    process.exit(1);
}
writeFileSync(target, JSON.stringify({ skins: Object.fromEntries(skins.map(({ name, tree }) => [name, tree])) }));
console.log(`${target}: ${skins.length} skins`);
