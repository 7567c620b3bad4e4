import { existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { afterAll, expect, it } from 'vitest';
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
const VERSION = '1.4.0';
const release = mkdtempSync(path.join(tmpdir(), 'release-'));

afterAll(async () => {
    await closeBrowsers();
    rmSync(release, { recursive: true });
});

it('plays what an operator uploads: from the login to a step on the first map', async () => {
    await publish(VERSION, release);
    const config = readFileSync(path.join(release, 'resource/qufu_resource1/default.res.json'), 'utf8');
    const { resources } = JSON.parse(config) as ResourceConfig;
    expect(Object.values(resources).filter(({ url }) => !existsSync(path.join(release, url)))).toEqual([]);
    const folders = [release, path.join(release, 'resource')]; // nothing else: what lacks here lacks on the operator's server
    const world = await startPractice({ port: 0, socketPort: 0, version: VERSION, folders });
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
    expect(asked).toContain(`/main${VERSION}.js`);
    expect(asked.some(name => /^\/resource\/[\da-f]{2}\/[\da-f]{8}_\d+\.json$/.test(name))).toBe(true);
    expect(player.errors).toEqual([]);
    await player.close();
    await world.close();
});
