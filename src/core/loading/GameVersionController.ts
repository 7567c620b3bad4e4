import type { VersionController } from '#platform/loader';
import { isRemotePath } from '../logic/addresses';
import { ResUrl } from '../ResUrl';
import { isMiniGame, js_gameVars, qufu } from '../settings';
import { Vars } from '../Vars';

const VERSIONED = /resource\/assets\/|qufu_resource1\/assets\/|img\//;

/** Turns a resource's name into the address of its current version. */
export class GameVersionController implements VersionController {
    init(): void {}

    getVirtualUrl(name: string): string {
        return isMiniGame() ? this.miniGameUrl(name) : this.pageUrl(name);
    }

    /** The content server keeps each listed file under its hash and size, so no cache holds an old one. */
    private pageUrl(name: string): string {
        const file = js_gameVars.allManifast?.[name];
        if (!file) return isRemotePath(name) ? name : Vars.cdnServer + name;
        const [extension = ''] = /\.[^./]*$/.exec(name) ?? []; // map packs have none
        return `${Vars.cdnServer}resource/${file.v.slice(0, 2)}/${file.v}_${file.s}${extension}`;
    }

    private miniGameUrl(name: string): string {
        const folder = js_gameVars.resourceVersion?.[name];
        const path = folder ? `${folder}/${name}` : ResUrl.NoCache ? `${name}?v=${Math.random()}` : name;
        if (isRemotePath(path)) return path;
        const listed = ['default.res.json', 'gameUi.json', `${qufu.uitemplate ?? ''}defaultmobile.res.json`];
        const isVersioned = VERSIONED.test(path) || listed.some(file => path === `resource/${file}`);
        return Vars.cdnServer + (isVersioned ? `${js_gameVars.cdn_version}/` : '') + path;
    }
}
