import { readdirSync, rmSync } from 'node:fs';
import path from 'node:path';
import { writeChanged } from '../../tools/files';

const PLACE = '.cache/windows';
/** A crowd takes a minute to paint without a graphics card. */
const SLOW = 'Crowd';
/** So many scenes go into one file at most. */
const SHARE = 12;
/** Tests that open all windows by their numbers -> the function that takes a share, and how many files have one. */
const SHARED = { taps: ['tapShare', 4], news: ['newsShare', 3] } as const;

/** Writes test files that share out the scenes of each feature, so that several workers open them; answers their names. */
export function writeWindowTests(): string[] {
    const files = readdirSync('src').flatMap(feature => {
        const scenes = readdirSync(path.join('src', feature), { recursive: true, encoding: 'utf8' })
            .filter(file => file.endsWith('.scene.ts'))
            .sort()
            .map(file => path.basename(file, '.scene.ts'))
            .filter(name => name !== SLOW);
        return Array.from({ length: Math.ceil(scenes.length / SHARE) }, (_, at) => {
            // named so that "tests/windows.test.ts" finds them all
            const file = path.posix.join(PLACE, `${feature}${at + 1}`, 'tests/windows.test.ts');
            const names = JSON.stringify(scenes.slice(at * SHARE, (at + 1) * SHARE));
            writeChanged(file, `import { openAll } from '../../../../tests/windows';\n\nopenAll(${names});\n`);
            return file;
        });
    });
    for (const [test, [share, count]] of Object.entries(SHARED))
        for (let at = 0; at < count; at++) {
            const file = path.posix.join(PLACE, `${test}${at + 1}`, `tests/${test}.test.ts`);
            const call = `await ${share}(${at}, ${count});`;
            writeChanged(file, `import { ${share} } from '../../../../tests/${test}';\n\n${call}\n`);
            files.push(file);
        }
    for (const name of readdirSync(PLACE))
        if (!files.some(file => file.startsWith(`${PLACE}/${name}/`)))
            rmSync(path.join(PLACE, name), { recursive: true, force: true });
    return files;
}
