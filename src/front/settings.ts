import type { RoleList } from '#front/role/roles';
import type { Long } from '#net/messages/Long';
import type { Manifest } from '#platform/content';

type Flag = boolean | number | string;
type Value = number | string;

/**
 * What the operator's page says before the front starts; what the front adds is read by the client.
 * `docs/deploy.md` says of each what it does.
 */
export interface GameVars {
    /** 1 and 2: server list and login screen; 3: straight into one server; 4: the server of a file. */
    qufuType?: Value;
    /** Where the operator's lists and agreements lie. */
    qufuList?: string;
    /** Asks for an account's recent servers; ends where the first key begins. */
    APIlocation?: string;
    platform?: Value;
    /** The channel. */
    qudao?: Value;
    client?: Value;
    channel?: Value;
    appid?: Value;
    username?: string;
    token?: string;
    v1?: string;
    v2?: string;
    v3?: string;
    ip?: string;
    is_adult?: Value;
    /** May enter servers in maintenance. */
    superLogin?: Flag;
    superLoginKey?: string;
    superLoginTime?: string;
    serverid?: Value;
    sNum?: Value;
    serverHost?: string;
    serverPort?: Value;
    server_id?: Value;
    serverName?: string;
    /** Name of the entered server. */
    qufunameshow?: string;
    createRoleMsg?: RoleList;
    /** The role that the server let in; whoever connects again before the game has begun asks for it. */
    acceptedUid?: Long;

    isMobile?: Flag;
    mobileUI?: Flag;
    /** Runs in the phone app. */
    isAdroid?: Flag;
    isWX?: Flag;
    isQQ?: Flag;
    iosGs?: Flag;
    debug?: Flag;
    devEnv?: Flag;
    mylog?: Flag;
    ssl?: Flag;
    forwardWs?: string;
    qufuTest?: Flag;
    isTxdt?: Flag;
    WXGS?: Flag;

    /** A published build: the client lies under its version. */
    publish?: Flag;
    cdn_version?: string;
    cdnServer?: string;
    resUrl?: string;
    /** The front's own folder and the query of its files. */
    qufu_version?: string;
    qufuResVer?: Value;
    resver?: string;
    timestampVer?: string;
    resVersion?: string;
    allManifast?: Manifest | null;

    gameWidth?: Value;
    gameHeight?: Value;
    /** Width of the notch: first in pixels of the screen, then in units of the stage. */
    adaptationBang?: number;
    adaptationMenuBtn?: number;
    menuBtnBottom?: number;
    wxSystemInfo?: { screenWidth: number };
    wxVersionTxt?: string;
    newCfgZip?: Flag;

    logoUrl?: string;
    bgImg?: string;
    /** Nothing can be played here: the login screen only leads to this address. */
    h5_url?: string;
    disableRoleNameInput?: Flag;
    pVipLv?: number;
    pExt?: string;
    gameId?: Value;
    loginType?: number;
    timestamp?: string;
    sign?: string;
    [other: string]: unknown;
}

const page = globalThis as { js_gameVars?: GameVars; js_copyright?: unknown };
page.js_gameVars ??= {};

export const js_gameVars: GameVars = page.js_gameVars;

/** Pages write numbers and switches as numbers or as texts. */
export const isOn = (flag: unknown): boolean => Boolean(flag) && flag !== '0' && flag !== 'false';
export const numberOf = (value: unknown): number => Number(value) || 0;

/** The page's own publication notice. */
export const copyright = (): string => (typeof page.js_copyright === 'string' ? page.js_copyright : '');

/** Whether the front runs in a mini-game host. */
export const isMiniGame = (): boolean => isOn(js_gameVars.isWX) || isOn(js_gameVars.isQQ);
