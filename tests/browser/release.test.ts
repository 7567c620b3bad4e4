import { cpSync, existsSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { afterAll, beforeAll, expect, it } from 'vitest';
import type { ResourceConfig } from '#platform/loader';
import { startPractice } from '../../practice/main';
import { publish } from '../../tools/publish';
import { closeBrowsers, Player } from './Player';

const [AGREE, START, SUBMIT, SQUARE] = [
    [-186, -54],
    [0, -130],
    [330, 548],
    [-100, 500],
] as const;
const RUN = 68002;
const [VERSION, OLDER] = ['1.4.0', '1.3.0'];
const release = mkdtempSync(path.join(tmpdir(), 'release-'));

const read = (name: string): string => readFileSync(path.join(release, name), 'utf8');

/** Puts a client beside the new one that shares no script with the page. */
function keepOlder(): void {
    cpSync(path.join(release, 'js'), path.join(release, 'older'), { recursive: true });
    writeFileSync(path.join(release, `main${OLDER}.js`), read(`main${VERSION}.js`).replaceAll('./js/', './older/'));
    writeFileSync(
        path.join(release, `allmanifest${OLDER}.json`),
        read(`allmanifest${VERSION}.json`).replaceAll(VERSION, OLDER),
    );
    const data = path.join(release, 'resource/data');
    for (const name of readdirSync(data)) cpSync(path.join(data, name), path.join(data, name.replace(VERSION, OLDER)));
}

beforeAll(async () => {
    await publish(VERSION, release);
    keepOlder();
});

afterAll(async () => {
    await closeBrowsers();
    rmSync(release, { recursive: true });
});

it('publishes all that the front names', () => {
    const { resources } = JSON.parse(read('resource/qufu_resource1/default.res.json')) as ResourceConfig;
    expect(Object.values(resources).filter(({ url }) => !existsSync(path.join(release, url)))).toEqual([]);
});

it.each([
    { client: 'the new client', version: VERSION },
    { client: 'an older client, which the server still wants', version: OLDER },
])('plays what an operator uploads, with $client: from the login to a step on the first map', async ({ version }) => {
    const folders = [release, path.join(release, 'resource')]; // nothing else: what lacks here lacks on the operator's server
    const world = await startPractice({ port: 0, socketPort: 0, version, folders });
    const player = await Player.open(`http://127.0.0.1:${world.port}/?user=operator&publish=1`);
    const asked: string[] = [];
    player.page.on('request', request => asked.push(new URL(request.url()).pathname));
    await player.waitForLogin();
    await player.tap(...AGREE);
    await player.tap(...START);
    await player.hears(1002);
    await player.settle();
    await player.tap(...SUBMIT);
    await player.hears(1006);
    await player.until(async () => {
        await player.tap(...SQUARE);
        await player.page.waitForTimeout(300);
        return player.sockets[0]?.sent.includes(RUN) ?? false;
    }, 'a step');
    expect(asked).toContain(`/main${version}.js`);
    expect(asked.some(name => /^\/resource\/[\da-f]{2}\/[\da-f]{8}_\d+\.json$/.test(name))).toBe(true);
    expect(player.errors).toEqual([]);
    await player.close();
    await world.close();
});
