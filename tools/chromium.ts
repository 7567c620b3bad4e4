import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import path from 'node:path';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome', 'chrome'];
/** Where macOS and Windows keep a browser that is not on the PATH. */
const PLACES = [
    '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
    '/Applications/Chromium.app/Contents/MacOS/Chromium',
    ...['PROGRAMFILES', 'PROGRAMFILES(X86)', 'LOCALAPPDATA'].map(
        name => `${process.env[name]}/Google/Chrome/Application/chrome.exe`,
    ),
];

function installed(): string | undefined {
    const folders = (process.env.PATH ?? '').split(path.delimiter);
    const files = folders.flatMap(folder => NAMES.map(name => path.join(folder, name)));
    return [...files, ...PLACES].find(file => existsSync(file));
}

/** Waits while somebody else installs something; throws what the package manager says when it fails. */
function aptGet(...args: string[]): void {
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
    for (let tries = 1; ; tries++) {
        try {
            execFileSync('apt-get', ['-qq', ...args], { env, stdio: ['ignore', 'ignore', 'pipe'] });
            return;
        } catch (error) {
            if (tries === 60 || !String(error).includes('Could not get lock')) throw error;
            Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 5000);
        }
    }
}

/** The browser for tests: the setting CHROMIUM, one on the PATH, or (as root on Debian) one installed now. */
export function findChromium(): string {
    const set = process.env.CHROMIUM;
    if (set) {
        if (existsSync(set)) return set;
        throw new Error(`CHROMIUM names ${set}, which does not exist.`);
    }
    const found = installed();
    if (found) return found;
    if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
        console.log('No Chromium on the PATH: installing it for the browser tests, which takes a minute …');
        aptGet('update');
        aptGet('install', '-y', '--no-install-recommends', 'chromium');
        const added = installed();
        if (added) return added;
    }
    throw new Error(
        'The browser tests need Chromium: install it (Debian: apt install chromium) or name it in CHROMIUM.',
    );
}
