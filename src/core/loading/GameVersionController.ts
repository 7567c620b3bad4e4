import { contentAddress, isRemotePath } from '#platform/content';
import type { VersionController } from '#platform/loader';
import { ResUrl } from '../ResUrl';
import { isMiniGame, js_gameVars, qufu } from '../settings';
import { Vars } from '../Vars';

const VERSIONED = /resource\/assets\/|qufu_resource1\/assets\/|img\//;

/** Turns a resource's name into the address of its current version. */
export class GameVersionController implements VersionController {
    init(): void {}

    getVirtualUrl(name: string): string {
        return isMiniGame() ? this.miniGameUrl(name) : contentAddress(name, Vars.cdnServer, js_gameVars.allManifast);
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
