/*
 * Draws one row of activebuttons as a sign with a caption and a red dot. The row is fixed at
 * construction and decides the picture, the tip, the caption and what a tap does. The dot is set
 * from outside through showAnglerVisible, while updateText renews the caption and keeps at most
 * one countdown for it.
 */
import { quickGetItem } from '#core/costs/quickGetItem';
import { DateUtil } from '#core/DateUtil';
import { checkLinkOpen } from '#core/gating/links';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { PlatformManager } from '#core/PlatformManager';
import { ResKind, ResUrl } from '#core/ResUrl';
import type { Row } from '#core/tables/Row';
import { Button } from '#kit/Button';
import { Image } from '#kit/Image';
import { UserModel } from '#net/messages/groups/UserModel';
import { host } from '#platform/host';
import { Holdings } from '#ui/life/Holdings';
import { normalTips } from '#ui/tips/hoverTips';
import { ActivityRemindManager } from './ActivityRemindManager';
import { buttonEnd } from './buttonTimes';
import { Special, serviceOfHost } from './isButtonShown';

const USUAL = 'actbtn_up_5361';
const SIZE = 64;
const GOLD = 0xfff3c4;
/** How the name stands below the sign. */
export const CAPTION = {
    size: 18,
    color: GOLD,
    stroke: 3,
    left: -11,
    right: -11,
    bottom: -8,
    verticalCenter: Number.NaN,
};
const DREAMLAND_TICKET = 8244;
const COMMUNITY = 4;

/** One of the activity buttons of the main screen. */
export class ActiveButton extends Button {
    /** The red dot. */
    private readonly dot = this.addChild(new Image('actbtn_hint'));
    private readonly time = new Holdings();

    constructor(readonly btnMsg: Row<'activebuttons'>) {
        super(pictureOf(btnMsg));
        Object.assign(this, { width: SIZE, height: SIZE });
        // When the row's picture yields no texture, the usual sign takes its place.
        this.background.onLoaded(texture => {
            if (!texture) this.source = USUAL;
        });
        Object.assign(this.caption, CAPTION);
        Object.assign(this.dot, { x: 46, y: 0, visible: false });
        this.onTap(() => this.onClickHandler());
        // The countdown belongs to the button and must end with it, or it would go on writing to a
        // disposed label.
        this.onDispose(() => this.time.release());
        if (btnMsg.tips) normalTips(this, btnMsg.tips);
        this.updateText();
    }

    /** Whether it has its red dot. */
    get calls(): boolean {
        return this.dot.visible;
    }

    showAnglerVisible(show: boolean): void {
        this.dot.visible = show;
    }

    /** The name below the sign, or how long there is still time. */
    updateText(): void {
        if (this.btnMsg.id === Special.reminder) return; // the reminder writes there
        // The text is renewed on news while a countdown may still run; without the release, two
        // would write the same label.
        this.time.release();
        const end = buttonEnd(this.btnMsg);
        // Without an end, a row that has a timer shows nothing; the name is for rows without one.
        if (end === null) this.label = this.btnMsg.timer ? '' : this.btnMsg.text;
        else
            this.time.countDown(end, left => {
                this.label = left > 0 ? DateUtil.getTimeLeft(left) : '';
            });
    }

    private onClickHandler(): void {
        const { id, clickLink, data } = this.btnMsg;
        if (gd.honourbattle.isWzzbMap || gd.honourbattle.is5v5) return ncm.err(Lang.get('当前场景不能操作'));
        // The first match wins: a link in the row goes before the special ids, and data is used
        // only when none of them applies.
        if (clickLink) host.openPage(clickLink);
        else if (id === Special.service) {
            const openService = serviceOfHost();
            if (openService) openService();
            else PlatformManager.Instance.sendReqToNative('ReqOpenKeFu');
        } else if (id === Special.community) {
            UserModel.ins().send17();
            PlatformManager.Instance.openWindowsUrl(COMMUNITY);
        } else if (id === Special.reminder) ActivityRemindManager.instance.openAdvance();
        else if (id === Special.dreamland) quickGetItem(DREAMLAND_TICKET);
        else checkLinkOpen(data);
    }
}

/** Those of operators lie on the content server. */
function pictureOf({ icon, oper, wechatoper, h5Oper, channel }: Row<'activebuttons'>): string {
    // Icon 12 gives actbtn_up_12; a single operator field that is set, or a channel above 0, is
    // enough to load it by URL.
    const name = `actbtn_up_${icon}`;
    return oper || wechatoper || h5Oper || channel > 0 ? ResUrl.url(name, ResKind.activityButton) : name;
}
