import { slotsOf } from '#front/role/roles';
import type { NServerData } from '#front/servers/NServerData';
import { isMiniGame, isOn, js_gameVars } from '#front/settings';
import { ahead, savesData } from '#platform/ahead';
import { clock } from '#platform/clock';
import { contentAddress, type Manifest, TABLE_FILES, tableFile } from '#platform/content';
import { loader, type ResourceConfig } from '#platform/loader';
import { log } from '#platform/log';
import type { SheetFile } from '#platform/pictures';
import { compileScript, isVersion, type ScriptList, scriptAddress } from './clientScript';

/** More at once would delay what the screen itself needs. */
const AT_ONCE = 4;
const BREATH = 30;
const CONFIG = 'resource/default.res.json';
/** Groups of the client's resources: what it loads before the first map, and what new players see there. */
const [GAME, BIRTHPLACE] = ['game', 'birthplace'];

/**
 * Fetches what the client of a version needs before the first map, whenever the screen that the player looks at needs nothing
 * itself. Nothing of it runs.
 */
class FirstFiles {
    /** The player waits for them. */
    isUrgent = false;
    isOver = false;
    /** Ends when there is nothing left to try. */
    readonly whole: Promise<void>;
    private running = 0;

    constructor(readonly version: string) {
        this.whole = this.fetch().catch(error => log.info(`Not fetched ahead: ${error}`));
    }

    private async fetch(): Promise<void> {
        const { version } = this;
        const { cdnServer = '', noCache, publish, timestampVer } = js_gameVars;
        const ownName = (name: string): string => loader.version.getVirtualUrl(name);
        if (isOn(publish) && !isVersion(version)) return;
        const list = isOn(publish) ? null : await this.json<ScriptList>(ownName('manifest.json'));
        const scripts = this.compile(list?.game?.[0] ?? `main${version}.js`).catch(error => log.info(String(error)));

        const manifest = list ? {} : await this.json<Manifest>(ownName(`allmanifest${version}.json`));
        const read = (name: string, isFixed?: boolean): Promise<Uint8Array> =>
            this.read(contentAddress(name, cdnServer, manifest), isFixed);
        const config = parse<ResourceConfig>(await read(CONFIG));
        const load = async (resource: string): Promise<void> => {
            const { type = '', url = '', late = false } = config.resources[resource] ?? {};
            const file = await read(url);
            if (late || !['sheet', 'font'].includes(type)) return;
            await scripts; // wanted first
            await read(url.slice(0, url.lastIndexOf('/') + 1) + parse<SheetFile>(file).image);
        };
        const suffix = isOn(noCache) ? '' : version;
        const sheets = Promise.allSettled((config.groups[GAME] ?? []).map(load));
        await scripts;
        await Promise.allSettled([
            ...Array.from({ length: TABLE_FILES }, (_, file) => read(tableFile(file, suffix, timestampVer), false)),
            read(`resource/data/map${suffix}`),
            sheets,
        ]);
        while (!js_gameVars.createRoleMsg) await this.pause();
        if (!slotsOf(js_gameVars.createRoleMsg).length)
            await Promise.allSettled((config.groups[BIRTHPLACE] ?? []).map(load));
    }

    private async compile(name: string): Promise<void> {
        const address = scriptAddress(name);
        const isHere = (script: string): boolean => performance.getEntriesByName(script).some(isRun);
        const read = async (script: string): Promise<Uint8Array> =>
            isHere(script) ? new Uint8Array() : this.read(script, false);
        if (address) await compileScript(address, read);
    }

    private async json<T>(address: string): Promise<T> {
        return parse<T>(await this.read(address));
    }

    /** Throws when the file can't be had, or somebody else has asked for it. `isFixed` as for `ahead`. */
    private async read(address: string, isFixed?: boolean): Promise<Uint8Array> {
        while (this.running >= AT_ONCE || (loader.pending && !this.isUrgent)) await this.pause();
        if (this.isOver) throw new Error('it is over');
        this.running++;
        const bytes = await ahead.fetch(address, isFixed);
        this.running--;
        if (!bytes) throw new Error(address);
        return bytes;
    }

    private async pause(): Promise<void> {
        await new Promise<void>(resolve => clock.after(BREATH, resolve));
        if (this.isOver) throw new Error('it is over');
    }
}

/** Whether the page runs a script, too. What was only read may have been broken off. */
const isRun = (entry: PerformanceEntry): boolean => 'initiatorType' in entry && entry.initiatorType !== 'fetch';

let current: FirstFiles | null = null;

const parse = <T>(bytes: Uint8Array): T => JSON.parse(new TextDecoder().decode(bytes)) as T;

/** `server`: the one that the player will enter, as far as is known. */
export function fetchFirstFiles(server: NServerData | null): void {
    const isForeign = isMiniGame() || isOn(js_gameVars.isAdroid) || Boolean(js_gameVars.h5_url); // has files of its own, or needs none
    if (!server || isForeign || savesData()) return;
    const version = js_gameVars.cdn_version || server.cdn_version;
    if (version !== current?.version) {
        endFirstFiles(true);
        current = new FirstFiles(version);
    }
    if (current) current.isUrgent = false;
}

/** The player waits for the game. */
export function hurryFirstFiles(): void {
    if (current) current.isUrgent = true;
}

/** Waits until there is nothing left to fetch ahead. */
export const firstFilesTried = async (): Promise<void> => current?.whole;

/** `isWrong`: nobody will need what is under way. */
export function endFirstFiles(isWrong = false): void {
    if (!current) return;
    current.isOver = true;
    current = null;
    ahead.forget(isWrong);
}
