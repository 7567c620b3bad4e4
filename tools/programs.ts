import { execPath } from 'node:process';

const SCRIPTS = {
    biome: '@biomejs/biome/bin/biome',
    tsc: 'typescript/bin/tsc',
    vitest: 'vitest/vitest.mjs',
} as const;

export type Program = keyof typeof SCRIPTS;

/** What starts the program of a package, for `spawn`: what lies in `node_modules/.bin` can't be started on Windows. */
export const program = (name: Program, ...args: string[]): [string, string[]] => [
    execPath,
    [`node_modules/${SCRIPTS[name]}`, ...args],
];
