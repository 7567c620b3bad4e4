import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome', 'chrome'];

function onPath(): string | undefined {
    for (const folder of (process.env.PATH ?? '').split(':')) {
        for (const name of NAMES) if (existsSync(`${folder}/${name}`)) return `${folder}/${name}`;
    }
    return undefined;
}

/** The browser for tests: the setting CHROMIUM, one on the PATH, or (as root on Debian) one installed now. */
export function findChromium(): string {
    const set = process.env.CHROMIUM;
    if (set) {
        if (existsSync(set)) return set;
        throw new Error(`CHROMIUM names ${set}, which does not exist.`);
    }
    const found = onPath();
    if (found) return found;
    if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
        console.log('Installing Chromium for the browser tests …');
        const options = { stdio: 'ignore', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } } as const;
        execFileSync('apt-get', ['update'], options);
        execFileSync('apt-get', ['install', '-y', '--no-install-recommends', 'chromium'], options);
        const installed = onPath();
        if (installed) return installed;
    }
    throw new Error(
        'The browser tests need Chromium: install it (Debian: apt install chromium) or name it in CHROMIUM.',
    );
}
