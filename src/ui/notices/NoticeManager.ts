import type { NoticeManagerContract } from '#core/contracts/NoticeManagerContract';
import { GameEvent, GameEventCenter, type GameEventHandler } from '#core/GameEventCenter';
import { Html } from '#core/Html';
import { baseLayer } from '#core/MainLayer';
import { UILayer } from '#core/registries/UIType';
import { Image } from '#kit/Image';
import { gameArea } from '../gameArea';
import { openWindows } from '../manager/openWindows';
import { AnnounceSpecial } from './AnnounceSpecial';
import { BiqiRemindNotice } from './BiqiRemindNotice';
import { ErrorNotice } from './ErrorNotice';
import { KuafuYJNoticeAlert } from './KuafuYJNoticeAlert';
import { Notice } from './Notice';
import { Notice3 } from './Notice3';
import { Notice6 } from './Notice6';
import { Notice7 } from './Notice7';
import { Notice8 } from './Notice8';

const REFUSED = Html.New106;
const COUNTED = Html.New126;
const WHITE = 0xffffff;
const withoutFigures = (text: string): string => text.replace(/\d+/g, '');

const makeNotices = () => {
    const gains = baseLayer.getLayerByUIType(UILayer.gains);
    const errors = baseLayer.getLayerByUIType(UILayer.errors);
    return {
        gains: gains.addChild(new Notice()),
        special: new AnnounceSpecial(gains),
        camps: new BiqiRemindNotice(gains),
        ruins: new KuafuYJNoticeAlert(gains),
        large: new Notice3(errors),
        refusals: errors.addChild(new ErrorNotice()),
        atPointer: new Notice6(errors),
        rolling: new Notice7(errors),
        suits: new Notice8(errors),
    };
};

/** Short texts that float over the game; reached as `ncm`. Before `init` nothing is shown. */
export class NoticeManager implements NoticeManagerContract, GameEventHandler {
    private notices: ReturnType<typeof makeNotices> | null = null;
    private readonly _centerImages = new Map<number, Image>();
    private lastImage = 0;
    private lastCount = '';
    private isCounting = true;

    init(): void {
        this.notices ??= makeNotices();
        const { special, rolling, large } = this.notices;
        special.changed = () => {
            const { width, height } = gameArea();
            const end = rolling.makeRoom(special.parent ? special.y + special.height : 0);
            large.initPosition(width, height, end);
        };
        GameEventCenter.Instance.addListener(GameEvent.stageResized, this);
        const { width, height } = gameArea();
        this.onResize(width, height);
    }

    /** Tells why something was refused. */
    err(text: string, colour = REFUSED): void {
        this.showAnnounce5(text, colour);
    }

    /** Tells how far a task has come, in place of its last count; a window that opens takes it off. */
    count(text: string): void {
        if (withoutFigures(text) === withoutFigures(this.lastCount)) this.notices?.refusals.takeBack(this.lastCount);
        this.lastCount = text;
        if (this.isCounting) this.showAnnounce5(text, COUNTED);
    }

    showAnnounce5(text: string, colour = 0): void {
        this.notices?.refusals.addAMsg(text, colour || WHITE);
    }

    /** The same at the mouse. */
    mouseErr(text: string): void {
        this.notices?.atPointer.show(text, REFUSED);
    }

    /** Rolls through the top of the screen. */
    showAnnouce(text: string): void {
        this.notices?.rolling.show(text);
    }

    showAnnounce3(text: string): void {
        this.notices?.large.show(text);
    }

    showSpecialAnnouce(text: string): void {
        this.notices?.special.show(text);
    }

    /** Lists gains and losses. */
    show(texts: string[], colour?: number): void {
        this.notices?.gains.add(texts, colour);
    }

    /** `endTime`: in ms of the server. */
    showBiqiTime(endTime: number): void {
        this.notices?.camps.showAnnouce(endTime);
    }

    hideBiqiTime(): void {
        this.notices?.camps.clear();
    }

    showkfyjTime(): void {
        this.notices?.ruins.show();
    }

    hidekfyjTime(): void {
        this.notices?.ruins.clear();
    }

    showEquipSuitUp(up: boolean): void {
        this.notices?.suits.show(up);
    }

    /** Hides gains and the counts of tasks while the player looks at something in their place. */
    setNoticeVisible(visible: boolean): void {
        this.notices?.gains.setVisible(visible);
        this.isCounting = visible;
        if (!visible) this.notices?.refusals.takeBack(this.lastCount);
    }

    /** A window has opened or closed: gains and finished tasks wait while one lies over them, announcements roll below it. */
    makeRoom(): void {
        this.notices?.special.changed();
        this.notices?.gains.makeRoom();
        this.notices?.large.makeRoom();
        if (openWindows().length) this.notices?.refusals.takeBack(this.lastCount);
    }

    /** Shows a picture over the map, but below the windows, until `hideImage` gets the number that this answers. */
    showImage(image: string, y: number): number {
        const picture = Object.assign(new Image(image), { horizontalCenter: 0, top: y });
        this._centerImages.set(++this.lastImage, picture);
        baseLayer.getLayerByUIType(UILayer.offers).addChild(picture);
        return this.lastImage;
    }

    hideImage(id: number): void {
        this._centerImages.get(id)?.dispose();
        this._centerImages.delete(id);
    }

    /** Ends whatever is shown. */
    clear(): void {
        for (const notice of Object.values(this.notices ?? {})) notice.clear();
        for (const id of [...this._centerImages.keys()]) this.hideImage(id);
    }

    centerEventHandler(id: number): void {
        const { width, height } = gameArea();
        if (id === GameEvent.stageResized) this.onResize(width, height);
    }

    onResize(width: number, height: number): void {
        if (!this.notices) return;
        const { gains, special, ruins, large, refusals, rolling, suits } = this.notices;
        for (const notice of [gains, special, ruins, large, refusals, rolling, suits])
            notice.initPosition(width, height);
        special.changed();
    }
}
