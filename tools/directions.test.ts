import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { expect, it } from 'vitest';
import { wrongDirections } from './directions';

it.each([
    { what: 'a feature its base', file: 'bag/Bag.ts', from: '#ui/UIBase' },
    { what: 'a feature another one', file: 'bag/Bag.ts', from: '#store/Store', says: 'may not import store/Store' },
    { what: 'a lower layer a higher one', file: 'core/gd.ts', from: '../ui/UIBase', says: 'may not import ui/UIBase' },
    { what: 'a feature a library', file: 'bag/Bag.ts', from: 'pixi.js', says: 'only platform may' },
    { what: 'the front the client', file: 'front/main.ts', from: '#core/gd', says: 'the front may not know core/gd' },
    {
        what: 'the client a test',
        file: 'bag/Bag.ts',
        from: '../../tests/rows',
        says: 'tests/rows, which is never released',
    },
    { what: 'the client what tests share', file: 'bag/Bag.ts', from: './testItems', says: 'never released' },
    { what: 'what tests share a test', file: 'bag/testItems.ts', from: '../../tests/rows' },
    { what: 'a scene the practice world', file: 'bag/Bag.scene.ts', from: '../../practice/main' },
])('knows whether this may import that: $what', ({ file, from, says }) => {
    const folder = mkdtempSync(path.join(tmpdir(), 'src-'));
    mkdirSync(path.dirname(path.join(folder, file)), { recursive: true });
    const found = [`import { thing } from '${from}';\n`, `const open = () => import('${from}');\n`].map(text => {
        writeFileSync(path.join(folder, file), text);
        return wrongDirections(folder);
    });
    rmSync(folder, { recursive: true });
    const expected = says ? [expect.stringContaining(says)] : [];
    expect(found).toEqual([expected, expected]);
});
