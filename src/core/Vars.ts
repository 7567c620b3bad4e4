import { js_gameVars } from './settings';

/** The settings of this run: who plays, where, and on which platform. The page's settings replace the defaults. */
export const Vars = {
    userIp: '192.168.1.1',
    banshu: false,
    /** Warnings on the screen that players don't see. */
    debug: false,
    modelScale: false,
    middleVersion: 0,
    /** Draw maps from cell files where they name one. */
    newmap: false,
    serverid: 0,
    mergedServerid: 0,
    client: 1,
    /** The desktop app. */
    weiduan: false,
    loginType: 1,
    /** Before every address of the content server. */
    cdnServer: '',
    createRoleName: '',
    appid: '',
    /** The operator's level of the player, on some channels. */
    otherneedmsg: '',
    is_adult: 0,
    is_bindMobile: 0,
    isTxdt: false,
    token: '',
    qufuType: 4,
    testPay: false,
    $focus: 0,
    $focusbonus: 0,
    $sharebonus: 0,
    $showdesktop: 0,
    $showforum: 0,
    $changelogin: 0,
    $verify: 0,
    $verifybonus: 0,
    $switchUserBtn: 0,
    /** Who invited the player. */
    $fuid: '',
    $channel: null as number | null,
    ios: false,
    usektx: false,
    erweiurlType: 0,
    /** 1: payments open the operator's page; 2: they are ordered from the game server. */
    payType: 0,

    platform: 0,
    qudao: 0,
    username: '',
    serverHost: '',
    /** The role's id, once the server has sent the role. */
    roleid: '',
};

/** Settings that the page gives under another name, too; their own name comes first. */
const ALSO: Readonly<Record<string, string>> = { userIp: 'ip', $channel: 'channel', ios: 'isIOS' };

/** Switches of the page that everybody asks for as they stand; some pages write "0" for off. */
const SWITCHES = [
    'isWX',
    'WXGS',
    'isAdroid',
    'isIOS',
    'iosGs',
    'lowPerformance',
    'wxGoodEquipment',
    'miniModel',
    'mobileUI',
    'noCache',
    'forwardWs',
    'debug',
    'mylog',
    'banshu',
    'guide',
    'disableChat',
    'disableChangeNameCard',
    'disableUnionNameInput',
    'didableUnionNoticeInput',
] as const;
const OFF: readonly unknown[] = ['0', 'false'];

/** Takes over what the page has set; called once before anything reads `Vars`. */
export function readPageSettings(): void {
    for (const key of SWITCHES) if (OFF.includes(js_gameVars[key])) js_gameVars[key] = false;
    const vars: Record<string, unknown> = Vars;
    for (const [key, preset] of Object.entries(Vars)) {
        const given = js_gameVars[key] ?? (js_gameVars[ALSO[key] ?? ''] || undefined);
        if (given === undefined) continue;
        if (typeof preset === 'number' || key === '$channel') vars[key] = Number(given) || 0;
        else if (typeof preset === 'boolean') vars[key] = given !== '0' && given !== 'false' && Boolean(given);
        else vars[key] = String(given);
    }
}
