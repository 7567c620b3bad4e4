/*
 * Builds the login screen and guards the way into the game. Taps on the server's name and on the
 * start button pass through `whenAllowed`, which lets `checkLoginState` settle the login and the
 * recent servers before it looks at the QR address and the agreement box. After that a signal asks
 * for the server list, or the game is entered. The server comes from the shared `qufu` object, so
 * a late reply is drawn by calling `updateRerState` again. Replies to login and file requests
 * check `isDisposed` before they touch the view.
 */
import { fetchFirstFiles } from '#front/loading/firstFiles';
import { EnterGameInstance } from '#front/login/EnterGameInstance';
import { QFPlatformManager } from '#front/login/QFPlatformManager';
import { isShown, qufu } from '#front/qufu';
import { isOn, js_gameVars, numberOf } from '#front/settings';
import { cover } from '#front/shared/cover';
import { publicationNotice, richText, showAge } from '#front/shared/texts';
import { Image } from '#kit/Image';
import { Signal } from '#kit/Signal';
import { Component } from '#kit/skins/Component';
import { skinned } from '#kit/skins/skinned';
import { clock, type Timer } from '#platform/clock';
import { http } from '#platform/http';
import { log } from '#platform/log';
import { qrTexture } from '#platform/qr';
import { stage } from '#platform/stage';
import type { TextRun } from '#platform/text/TextRun';
import { type NServerData, ServerState } from './NServerData';
import { askLatelyList, takeLatelyList } from './recentServers';
import { serverLabel, stateIcon } from './serverLook';

/**
 * Each key serves twice: in `qufu` it finds the title of the link, in the fetched file the text.
 * The order here is that of the links.
 */
const DOCUMENTS = ['Agreement', 'Childrenprivacy', 'Privacy', 'Thirdparty'] as const;
const [PLAIN, LINK, WRONG] = [0xe1dac0, 0x28ef01, 0xce2110];
const QR = { size: 200, level: 'L', type: 12 } as const;

/** The first screen: who plays, on which server, and whether the player agrees to the operator's documents. */
export class BgView extends skinned(Component, 'BgViewSkin') {
    readonly openSelect = new Signal();
    readonly openNotice = new Signal();
    private timekey: Timer | null = null;
    /** The player's own tick outlasts what arrives later. */
    private hasTicked = false;

    override createChildren(): void {
        super.createChildren();
        // Fitted once more after loading, as a resize may have come before the picture had its
        // size.
        this.bgImg.onLoaded(() => this.onResize(stage.width, stage.height));
        this.logoimg.source = js_gameVars.logoUrl || 'logo';
        this.txtcopyright.text = publicationNotice();
        this.txtcopyright.visible = this.txtcopyright.text !== '';
        if (this.txtcopyright.visible) this.grp_bottom.bottom = 6;
        this.btn_deleteAccount.visible = isShown(qufu.cancellation);
        this.grp_err.visible = false;
        this.eff_start.play();
        showAge(this.img_age);
        this.showDocuments();
        this.wire();
        // Draws what is known already; `checkLoginState` draws again if it has to fetch the recent
        // servers.
        this.updateRerState();
        this.checkLoginState();
        // Sent while the children are being built, so a listener has to be added before that.
        if (numberOf(js_gameVars.isMobile) === 1 && isOn(qufu.isshow)) this.openNotice.send();
    }

    /** Makes sure that the player is logged in and that the recent servers are known, then goes on. */
    checkLoginState(next: () => void = () => {}): void {
        // Also runs after a login; if that left no `username`, `next` is not called. With the
        // recent servers known, `next` runs at once, within the caller's own turn.
        const ready = (): void => {
            if (this.isDisposed || !js_gameVars.username) return;
            if (qufu.initLastlogin) next();
            else
                askLatelyList(reply => {
                    // A truthy result from `takeLatelyList` stops here: nothing is redrawn and
                    // `next` is not called.
                    if (this.isDisposed || takeLatelyList(reply)) return;
                    this.updateRerState();
                    next();
                });
        };
        if (js_gameVars.username) {
            ready();
            return;
        }
        log.info('未获取到登录态 执行登录流程....');
        QFPlatformManager.Instance.login(ready, this, () => {
            if (!this.isDisposed) this.errtips('暂时无法登录，请稍后再试', 2);
        });
    }

    /** Draws the server that will be entered. */
    updateRerState(): void {
        const server = this.server;
        fetchFirstFiles(server);
        this.txt_server1.label = server ? serverLabel(server) : '选择服务器';
        // No server gives 0, which lies outside 1 to 5, so the icons stay as they are. State 1 is
        // drawn with the icon of 2, while 3 keeps its own.
        const state = server?.show_state ?? 0;
        if (state >= ServerState.new && state <= ServerState.none) {
            this.bit_state1.source = stateIcon(state === ServerState.new ? ServerState.good : state); // new ones are good, too
            this.bit_state2.source = '';
        }
        // The default is a tick if there are recent servers and `defaultCheck` is 1. It is worked
        // out anew on each call, as the list may arrive later, but no longer once the player has
        // touched the box.
        if (!this.hasTicked)
            this.checkbox_agemt.selected = (qufu.lastLoginList?.length ?? 0) > 0 && String(qufu.defaultCheck) === '1';
    }

    showTips(title: string, text: string): void {
        this.kf_text.text = title;
        this.scr_tip.scrollTo({ y: 0 });
        this.txt_tip.runs = richText(text);
        this.tip_gro.visible = true;
    }

    closeTip(): void {
        this.tip_gro.visible = false;
    }

    /** Shows a line for a while. `kind` 1: as other texts; else in red. */
    errtips(text: string, kind = 1, duration = 1500): void {
        this.txt_err.text = text;
        this.txt_err.color = kind === 1 ? PLAIN : WRONG;
        this.grp_err.visible = true;
        // The earlier timer would hide the new line too soon: with 1500 each, a line shown 1000
        // after the first would vanish after 500.
        clock.cancel(this.timekey);
        this.timekey = clock.after(duration, () => {
            this.grp_err.visible = false;
        });
    }

    showH5UrlQrCode(): void {
        // Clears the code of an earlier tap, so that codes don't pile up.
        this.code_grp.disposeChildren();
        const code = this.code_grp.addChild(new Image());
        code.texture = qrTexture(js_gameVars.h5_url ?? '', QR.size, QR.level, QR.type);
        Object.assign(code, { horizontalCenter: 0, verticalCenter: 0 });
        this.qr_gro.visible = true;
    }

    onResize(width: number, height: number): void {
        cover(this.bgImg, width, height);
        Object.assign(this.grp_safe, { left: stage.safe.left, right: stage.safe.right });
    }

    override dispose(): void {
        // A timer still running would reach for the group of a disposed view.
        clock.cancel(this.timekey);
        super.dispose();
    }

    /** The one visited last, else the recommended one. */
    private get server(): NServerData | null {
        // The recommended server counts only with a `qufu_id` other than 0, since 0 stands for no
        // server.
        return qufu.lastLoginList?.[0] ?? (qufu.refer.qufu_id ? qufu.refer : null);
    }

    private wire(): void {
        this.checkbox_agemt.onChange(() => {
            this.hasTicked = true;
        });
        this.btn_notice.onTap(() => this.openNotice.send());
        this.btn_deleteAccount.onTap(() => {
            if (!QFPlatformManager.Instance.deleteAccount()) this.errtips('请联系客服');
        });
        this.btn_close.onTap(() => this.closeTip());
        this.close_qr.onTap(() => {
            this.qr_gro.visible = false;
        });
        this.img_age.onTap(() => {
            if (qufu.agetips.next8) this.showTips('适龄提示', qufu.agetips.next8);
        });
        this.txt_agemt.onTap(({ x, y }) => {
            const link = this.txt_agemt.linkAt(x, y);
            // A tap on a link opens the document and leaves the box alone; a tap elsewhere in the
            // line turns the box over.
            if (link) return this.readDocument(link);
            // The box is set from code here, so the player's choice is noted without counting on
            // `onChange`.
            this.hasTicked = true;
            this.checkbox_agemt.selected = !this.checkbox_agemt.selected;
        });
        this.txt_server1.onTap(() => this.whenAllowed(() => this.openSelect.send()));
        this.btn_start.onTap(() =>
            this.whenAllowed(() => {
                // Read after the checks, not at the tap, because the recent servers may have
                // arrived in between and changed it.
                if (this.server) EnterGameInstance.Instance.enterGame(this.server);
                else this.openSelect.send();
            }),
        );
    }

    /**
     * The order matters: with an `h5_url` the QR code takes the place of `next` altogether,
     * whether or not the box is ticked. The box is asked for only if the line of documents is
     * visible, as a player can't tick what isn't shown.
     */
    private whenAllowed(next: () => void): void {
        this.checkLoginState(() => {
            if (js_gameVars.h5_url) this.showH5UrlQrCode();
            else if (this.grp_agemt.visible && !this.checkbox_agemt.selected) this.errtips('请先阅读并勾选协议!');
            else next();
        });
    }

    /** The line with a link for each document that the operator names. */
    private showDocuments(): void {
        // `link` carries title and key in one string, which `readDocument` splits at the bar: a
        // title "Rules" under `Privacy` becomes "Rules|Privacy". A title must therefore hold no
        // bar itself.
        const links = DOCUMENTS.filter(key => qufu[key]).map(
            (key): TextRun => ({ text: qufu[key], color: LINK, underline: true, link: `${qufu[key]}|${key}` }),
        );
        this.grp_agemt.visible = links.length > 0;
        this.txt_agemt.runs = [
            { text: '我已仔细阅读并同意', color: PLAIN },
            ...links.flatMap((link, index) => (index ? [{ text: '和', color: PLAIN }, link] : [link])),
        ];
    }

    private readDocument(link: string): void {
        const [title = '', key = ''] = link.split('|');
        const address = `${js_gameVars.qufuList}agreement/agreement_${js_gameVars.appid}.txt?v=${clock.date}`;
        http.json<Record<string, string>>(address, documents => {
            // If the file or its entry for this key is missing, no panel opens.
            const text = documents?.[key];
            if (text && !this.isDisposed) this.showTips(title, text);
        });
    }
}
