import { type ChildProcess, spawn } from 'node:child_process';
import { readFileSync, rmSync } from 'node:fs';
import { constants, setPriority, tmpdir } from 'node:os';
import path from 'node:path';
import { buildWindows } from './art';
import { findChromium } from './chromium';
import { wrongDirections } from './directions';
import { prepare } from './prepare';
import { type Program, program } from './programs';

/**
 * Types, lint, import directions, tests and a browser's journeys, all at once; ends with "N passed, N failed".
 * With --quick the journeys stay out; further arguments go to vitest.
 */
interface Outcome {
    text: string;
    passed: number;
    failed: number;
}

const args = process.argv.slice(2).filter(arg => arg !== '--quick');
const isQuick = process.argv.includes('--quick');
const running = new Set<ChildProcess>();
for (const signal of ['SIGINT', 'SIGTERM'] as const)
    process.once(signal, () => {
        for (const child of running) child.kill(signal);
        process.exit(1);
    });

/** Runs a program of a package; answers what it printed and whether all was well. */
function run(command: Program, rest: string[], priority = 0): Promise<{ text: string; isWell: boolean }> {
    const env = { ...process.env, ...(process.stdout.isTTY ? { FORCE_COLOR: '1' } : { NO_COLOR: '1' }) };
    const child = spawn(...program(command, ...rest), { env, stdio: ['ignore', 'pipe', 'pipe'] });
    if (child.pid) setPriority(child.pid, priority);
    running.add(child);
    const parts: Buffer[] = [];
    for (const stream of [child.stdout, child.stderr]) stream.on('data', part => parts.push(part));
    return new Promise((resolve, reject) => {
        child.on('error', reject);
        child.on('close', code => {
            running.delete(child);
            resolve({ text: Buffer.concat(parts).toString().trim(), isWell: code === 0 });
        });
    });
}

async function check(command: Program, ...rest: string[]): Promise<Outcome> {
    const { text, isWell } = await run(command, rest);
    return { text: isWell ? '' : text, passed: 0, failed: isWell ? 0 : 1 };
}

function directions(): Outcome {
    const wrong = wrongDirections('src');
    return { text: wrong.join('\n'), passed: 0, failed: wrong.length ? 1 : 0 };
}

async function test(config: string, priority = 0, ...options: string[]): Promise<Outcome> {
    const report = path.join(tmpdir(), `tests-${process.pid}-${path.basename(path.dirname(config))}.json`);
    const reporters = ['--reporter=minimal', '--reporter=json', `--outputFile.json=${report}`];
    const { text, isWell } = await run(
        'vitest',
        ['run', '--config', config, ...reporters, ...options, ...args],
        priority,
    );
    let [passed, failed] = [0, 0];
    try {
        const counts = JSON.parse(readFileSync(report, 'utf8')) as Record<string, number>;
        passed = counts.numPassedTests ?? 0;
        failed = counts.numFailedTests ?? 0;
    } catch {} // it did not come so far
    rmSync(report, { force: true });
    // a file that did not load has no test of its own to fail
    return {
        text: isWell ? '' : text.replace(/\n*JSON report.*/, ''),
        passed,
        failed: isWell ? 0 : Math.max(1, failed),
    };
}

/** One process for many files is worth its preparation only when all are run. */
const wholeRun = args.length ? [] : ['--isolate=false'];

if (!isQuick)
    try {
        findChromium(); // once: journeys that start side by side would each install it
    } catch (error) {
        console.error(error instanceof Error ? error.message : error);
        process.exit(1);
    }
await prepare();
const parts: Record<string, Promise<Outcome>> = {
    types: check('tsc'),
    lint: check('biome', 'check', '--error-on-warnings', '.'),
    'import directions': Promise.resolve(directions()),
    // journeys happen in real time, so the others leave them the machine
    tests: buildWindows().then(() =>
        test('vitest.config.ts', isQuick ? 0 : constants.priority.PRIORITY_BELOW_NORMAL, ...wholeRun),
    ),
    ...(!isQuick && { journeys: test('tests/browser/vitest.config.ts') }),
};
const sum = { passed: 0, failed: 0 };
for (const [title, part] of Object.entries(parts)) {
    const { text, passed, failed } = await part;
    if (text) console.log(`\n${text}\n`);
    console.log(`${title}: ${passed ? `${passed} passed, ${failed} failed` : failed ? 'failed' : 'passed'}`);
    sum.passed += passed;
    sum.failed += failed;
}
console.log(`${sum.passed} passed, ${sum.failed} failed`);
process.exit(sum.failed ? 1 : 0);
