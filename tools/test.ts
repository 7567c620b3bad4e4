import { spawnSync } from 'node:child_process';
import { readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { wrongDirections } from './directions';
import { prepare } from './prepare';

/**
 * Types, lint, import directions and tests; ends with "N passed, N failed".
 * With --quick the browser's journeys stay out; further arguments go to vitest.
 */
const args = process.argv.slice(2);
const quick = args.includes('--quick');
const report = path.join(tmpdir(), `tests-${process.pid}.json`); // others may test this checkout, too
let broken = 0;

function run(title: string, command: string, rest: string[]): void {
    const { status } = spawnSync(`node_modules/.bin/${command}`, rest, { stdio: 'inherit' });
    if (status === 0) return;
    broken++;
    console.error(`${title}: failed`);
}

await prepare();
run('types', 'tsc', []);
run('lint', 'biome', ['check', '--error-on-warnings', '.']);
const wrong = wrongDirections('src');
if (wrong.length) {
    broken++;
    console.error(`import directions: failed\n${wrong.join('\n')}`);
}
const projects = quick ? ['--project', 'node'] : [];
const { status } = spawnSync(
    'node_modules/.bin/vitest',
    [
        'run',
        '--reporter=dot',
        '--reporter=json',
        `--outputFile.json=${report}`,
        ...projects,
        ...args.filter(arg => arg !== '--quick'),
    ],
    { stdio: 'inherit' },
);
let [passed, failed] = [0, 0];
try {
    const counts = JSON.parse(readFileSync(report, 'utf8')) as Record<string, number>;
    passed = counts.numPassedTests ?? 0;
    failed = counts.numFailedTests ?? 0;
} catch {
    broken++;
}
rmSync(report, { force: true });
if (status !== 0 && failed === 0) broken++; // a file that did not load has no test of its own to fail
console.log(`${passed} passed, ${failed + broken} failed`);
process.exit(failed + broken ? 1 : 0);
