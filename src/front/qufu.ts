import { NServerData } from '#front/servers/NServerData';
import type { Group } from '#kit/Group';
import type { Image } from '#kit/Image';
import type { Rect } from '#kit/Rect';

/** A switch of the operator's. */
export interface Shown {
    /** "1": on. */
    show?: string | number;
}

/** The front's settings for one run: most come from the server list, and the client reads them after the hand-over. */
export class Qufu {
    /** The recommended server. */
    refer = new NServerData();
    servers: NServerData[] = [];
    /** Where the account was lately, newest first; `null`: not known. */
    lastLoginList: NServerData[] | null = null;
    /** The account's recent servers have been asked for. */
    initLastlogin = false;
    /** Phones show the notices at once. */
    isshow: string | number = 0;
    /** May enter servers in maintenance. */
    isInWhiteList = false;
    /** A mini-game host shows that it connects. */
    connectLoadingFlag = false;
    /** New roles need an invitation code. */
    needInvitateCode = 0;
    initedAdaptationBang = false;
    initedAdaptationMenuBtn = false;
    /** The relay that secure sockets may have to take. */
    wxSocketConnect = '';
    /** Ends the addresses of the client's files: "?v=" and the version. */
    timestampVer = '';
    /** Part of the game servers' host names. */
    domain = '';

    uitemplate = '';
    tasktemplate = '';
    fubentemplate = '';
    /** Lines of the publication notice, separated by ",". */
    edition = '';
    /** Titles of the documents that players agree to. */
    Agreement = '';
    Childrenprivacy = '';
    Privacy = '';
    Thirdparty = '';
    /** "1": the agreement starts ticked for who was here before. */
    defaultCheck: string | number = '';
    /** `nExt7`: the age class; `next8`: what it means. */
    agetips: { nExt7?: string | number; next8?: string } = {};
    cancellation: Shown = {};
    noticeurl = '';
    splash_show: Shown & { cdn_url?: string; image?: string } = {};
    cancelaccount: Shown = {};
    personal: Shown = {};
    good: Shown = {};
    huawei: Shown = {};
    vipkefu: object = {};

    /** What turns while a mini-game starts. */
    wxFirstImg: Image | null = null;
    /** Where scenes stand beside a mini-game screen's notch, and the black band over the notch. */
    qufuContainer: Group | null = null;
    qufuLeftRet: Rect | null = null;
}

const page = globalThis as { qufu?: Partial<Qufu> };

/** What the page has set stays; the client reads the same object. */
export const qufu: Qufu = Object.assign(page.qufu ?? new Qufu(), { ...new Qufu(), ...page.qufu });
page.qufu = qufu;

export const isShown = (shown: Shown | undefined): boolean => String(shown?.show ?? '') === '1';
