import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { afterAll, expect, it } from 'vitest';
import { refusal } from './content';

const content = mkdtempSync(path.join(tmpdir(), 'content-'));
for (const name of [
    ...[0, 1, 2, 3, 4, 5].map(file => `data/${file}config1.4.0.json`),
    'data/map1.4.0',
    'data/0config1.5.0.json',
    'default.res.json',
    'qufu_resource1/default.res.json',
]) {
    mkdirSync(path.dirname(path.join(content, 'resource', name)), { recursive: true });
    writeFileSync(path.join(content, 'resource', name), '{}');
}
afterAll(() => rmSync(content, { recursive: true }));

it.each([
    { what: 'a whole game', version: '1.4.0', says: /^$/ },
    { what: 'a misspelled folder', version: '1.4.0', folder: `${content}x`, says: /^There is no folder .*x\/resource/ },
    {
        what: 'tables of other versions',
        version: '1.3.0',
        says: /0config1\.3\.0.*map1\.3\.0.*version 1\.4\.0, 1\.5\.0/s,
    },
    { what: 'half of the tables', version: '1.5.0', says: /lacks:\n {2}resource\/data\/1config1\.5\.0\.json\n/ },
    { what: 'a version that is a path', version: '../1', says: /^Name a version/ },
])('publishes a whole game only, and says what lacks: $what', ({ version, folder = content, says }) => {
    expect(refusal(version, folder)).toMatch(says);
});
