import { qufu } from '#front/qufu';
import { js_gameVars } from '#front/settings';
import { host } from '#platform/host';
import { log } from '#platform/log';

/*
 * A mini-game host keeps downloaded files in folders of its own. "version.txt" says what they hold:
 * version query, content version, front version and template, joined by "#".
 */
const pathOf = (name: string): string => `${host.files.root}/${name}`;

function removeFolder(...names: string[]): void {
    for (const name of names) if (host.files.exists(pathOf(name))) host.files.remove(pathOf(name));
}

/** The four values; `null`: there is no such file. */
export function readVersionFile(): string[] | null {
    const path = pathOf('version.txt');
    return host.files.exists(path) ? host.files.readText(path).split('#') : null;
}

export const writeVersionFile = (text: string): void => host.files.write(pathOf('version.txt'), text);

export function versionText(query: string, content: string): string {
    const { uitemplate } = qufu;
    return [query, content, js_gameVars.qufu_version ?? '', ...(uitemplate ? [uitemplate] : [])].join('#');
}

/** Removes files of another front version or template, then goes on, whatever happens. */
export function clearCache(next: () => void): void {
    try {
        const [query = '', content = '', front, template = ''] = readVersionFile() ?? [];
        if (front !== (js_gameVars.qufu_version ?? '')) removeFolder('temp_qufu', 'temp_img');
        if (front !== undefined && template !== qufu.uitemplate) removeFolder('temp_qufu', 'temp_img', 'temp_local');
        if (front !== undefined) writeVersionFile(versionText(query, content));
    } catch (error) {
        log.error(error);
    }
    next();
}

export function clearLocalCacheFile(next: () => void, local: boolean, root: boolean): void {
    try {
        if (local) removeFolder('temp_local');
        if (root) removeFolder('temp_root');
    } catch (error) {
        log.error(error);
    }
    next();
}
