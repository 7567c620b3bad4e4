import type { Long } from '#net/messages/Long';
import type { Manifest } from '#platform/content';

/** What the operator's page and the front hand to the client. Settings that the page leaves out are absent. */
export interface GameVars {
    /** Resource name -> hash and size, from the content server's manifest. */
    allManifast?: Manifest;
    /** Mini-game hosts: resource name -> the folder of its current version. */
    resourceVersion?: Record<string, string>;
    cdn_version?: string;
    /** The role that was chosen last, in the front or here; whoever connects again asks for it. */
    acceptedUid?: Long;
    cdnServer?: string;
    /** Ends the addresses of table files: "?v=" and the version. */
    timestampVer?: string;
    noCache?: boolean;
    /** Largest height of the game area; 0: as high as the stage. */
    gameHeight?: number;
    gameWidth?: number;
    /** "top:bottom:left:right" in place of what the device says. */
    safeTop?: string;
    /** Width of the notch in mini-game hosts. */
    adaptationBang?: number;
    /** How far the menu button of a mini-game host reaches in from the right edge. */
    adaptationMenuBtn?: number;
    lowPerformance?: boolean;
    miniModel?: boolean;
    mobileUI?: boolean;
    isAdroid?: boolean;
    isIOS?: boolean;
    iosGs?: boolean;
    /** Runs in a mini-game host. */
    isWX?: boolean;
    WXGS?: boolean;
    zipFilePath?: string;
    targetPath?: string;
    wxVersionTxt?: string;
    cfgTotalCount?: number;
    platform?: number | string;
    qudao?: number | string;
    username?: string;
    serverHost?: string;
    serverName?: string;
    server_id?: number | string;
    appid?: string;
    gameId?: number | string;
    token?: string;
    mylog?: boolean;
    ssl?: boolean | number;
    forwardWs?: boolean | string;
    disableChat?: boolean;
    didableUnionNoticeInput?: boolean;
    disableUnionNameInput?: boolean;
    pVipLv?: number;
    pExt?: string;
    envtype?: number;
    qufuList?: string;
    /** The operator's web service for gifts and rebates, and the key that it shares with this client. */
    API_LIBAO?: string;
    rebateKey?: string;
    API_HTAPI?: string;
    [other: string]: unknown;
}

/** The front's own settings. */
export interface Qufu {
    /** Folder of the skin templates; empty: the client's own skins. */
    uitemplate?: string;
    [other: string]: unknown;
}

const page = globalThis as { js_gameVars?: GameVars; qufu?: Qufu };
page.js_gameVars ??= {};
page.qufu ??= {};

export const js_gameVars: GameVars = page.js_gameVars;
export const qufu: Qufu = page.qufu;

/** Whether the client runs in a mini-game host. */
export const isMiniGame = (): boolean => Boolean(js_gameVars.isWX);

/** Where the desktop program is downloaded; empty: there is none. */
export const programAddress = (): string => String(js_gameVars.weiduanUrl ?? '');
