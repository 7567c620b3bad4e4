import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { expect, it } from 'vitest';
import { compileSkins } from '../skins/compile';
import views from './views.json';
import { windowFiles } from './window';

it('writes a skin that compiles and has all parts, for every window', () => {
    mkdirSync('.cache', { recursive: true });
    const folder = mkdtempSync('.cache/new-');
    try {
        const wanted = new Map<string, string[]>();
        for (const [name, plan] of Object.entries(views)) {
            const files = windowFiles(name, 0, skin => wanted.has(skin));
            for (const [file, text] of Object.entries(files))
                if (file.endsWith('.xml')) writeFileSync(path.join(folder, file), text);
            const skin = `${'skin' in plan ? plan.skin : `${name}Skin`}.xml`;
            if (!files[skin]) continue;
            const parts = 'parts' in plan ? Object.values(plan.parts).flatMap(ids => ids.split(' ')) : [];
            wanted.set(path.basename(skin, '.xml'), parts);
        }
        const raising = windowFiles('Raising', 0, () => false, '../', 'growth/any');
        writeFileSync(path.join(folder, 'RaisingSkin.xml'), raising['RaisingSkin.xml'] ?? '');
        const used = [...(raising['Raising.ts'] ?? '').matchAll(/this\.([a-z]+_\w+|roleGro)/g)].map(
            ([, id]) => id ?? '',
        );
        wanted.set('RaisingSkin', used);
        const skins = compileSkins({ root: process.cwd(), folders: [folder, 'src/kit', 'src/ui'], write: false });
        const made = new Map(skins.map(({ name, parts }) => [name, parts]));
        for (const [name, parts] of wanted)
            expect([...(made.get(name)?.keys() ?? [])]).toEqual(expect.arrayContaining(parts));
        expect(wanted.size).toBeGreaterThan(600);
    } finally {
        rmSync(folder, { recursive: true });
    }
});

it('opens windows by their number and shows pages by themselves', () => {
    const scene = (name: string, uiType: number): string =>
        windowFiles(name, uiType, () => true)[`${name}.scene.ts`] ?? '';
    expect(scene('StorePop', 0)).toContain('uim.show(UIType.StorePop)');
    expect(scene('Brand', 7777)).toContain('uim.show(7777)');
    expect(scene('Store', 0)).toContain('inWindow(() => new Store())');
    expect(windowFiles('MapPanel', 0, () => false)['MapPanel.ts']).toContain("extends skinned(UIBase, 'mapSkin')");
});

it('gives pages of activities a cell for their list, and opens them as the game does', () => {
    const files = windowFiles('ActivityZhiGou', 0, () => false, '../../');
    expect(Object.keys(files)).toEqual([
        'ActivityZhiGou.ts',
        'ActivityZhiGouSkin.xml',
        'ActivityZhiGouRenderSkin.xml',
        'ActivityZhiGou.scene.ts',
    ]);
    expect(files['ActivityZhiGou.ts']).toContain("from '../../ActivityPage'");
    expect(files['ActivityZhiGou.scene.ts']).toContain('openActivity(100, {');
});
