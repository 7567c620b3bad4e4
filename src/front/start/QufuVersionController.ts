/*
 * Builds addresses from the page's settings and the chosen template, leaving full web addresses as
 * they are.
 */
import { qufu } from '#front/qufu';
import { js_gameVars } from '#front/settings';
import type { VersionController } from '#platform/loader';

const FOLDER = 'qufu_resource1/';

/** Turns the name of one of the front's files into its address. */
export class QufuVersionController implements VersionController {
    getVirtualUrl(address: string): string {
        if (/^https?:\/\//.test(address)) return address;
        const { qufu_version = '', qufuResVer = '', cdnServer = '' } = js_gameVars;
        // With version 'v2/', template 'blue' and resource version 7,
        // 'qufu_resource1/assets/a.png' becomes 'v2/qufu_resource1/blue/assets/a.png?v=7'.
        let path = address.includes(FOLDER) ? qufu_version + address : address;
        if (qufu.uitemplate) path = path.replace(`${FOLDER}assets/`, `${FOLDER}${qufu.uitemplate}/assets/`);
        return `${cdnServer}${path}?v=${qufuResVer}`;
    }
}
