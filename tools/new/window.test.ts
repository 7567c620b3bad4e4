import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { expect, it } from 'vitest';
import { compileSkins } from '../skins/compile';
import { windowFiles } from './window';

const nothing = (): boolean => false;

it.each([
    { what: 'a window', files: windowFiles('Brand', 7777, nothing) },
    { what: 'a page', files: windowFiles('BrandPage', 0, nothing) },
    { what: 'a page that raises something', files: windowFiles('Raising', 0, nothing, '../', 'growth/any') },
    { what: "an activity's page", files: windowFiles('ActivityZhiGou', 0, nothing, '../../') },
])('writes skins that compile and have all parts that the class uses, for $what', ({ files }) => {
    mkdirSync('.cache', { recursive: true });
    const folder = mkdtempSync('.cache/new-');
    try {
        for (const [file, text] of Object.entries(files))
            if (file.endsWith('.xml')) writeFileSync(path.join(folder, file), text);
        const skins = compileSkins({ root: process.cwd(), folders: [folder, 'src/kit', 'src/ui'], write: false });
        const made = skins.filter(({ name }) => `${name}.xml` in files).flatMap(({ parts }) => [...parts.keys()]);
        const text = Object.entries(files).find(([file]) => /^\w+\.ts$/.test(file))?.[1] ?? '';
        const used = [...text.matchAll(/this\.([a-z]+_\w+|roleGro)/g)].map(([, id]) => id);
        expect(made).toEqual(expect.arrayContaining(used));
    } finally {
        rmSync(folder, { recursive: true });
    }
});

it('opens windows by their type, pages by themselves, and activities as the game does', () => {
    const scene = (name: string, uiType = 0): string => windowFiles(name, uiType, nothing)[`${name}.scene.ts`] ?? '';
    expect(scene('StorePop')).toContain('uim.show(UIType.StorePop)');
    expect(scene('Brand', 7777)).toContain('uim.show(7777)');
    expect(scene('BrandPage')).toContain('inWindow(() => new BrandPage())');
    expect(scene('ActivityZhiGou')).toContain('openActivity(100, {');
});
