import { DateUtil } from '#core/DateUtil';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { escapeText } from '#core/text/richText';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { UIBase } from '#ui/UIBase';

/** Colours of text: what runs, and what does not. */
export const [GOOD, SHORT] = [TextStyle.good, TextStyle.bad];
const SCALE = 1.44;

/** Somebody who holds the castle. */
interface Holder {
    name: string;
    unionName: string;
    sex: number;
    weapon: number;
    cloth: number;
    dunPai: number;
    douLi: number;
    fashionWing: number;
    fashionCloth: number;
    fashionWeapon: number;
    douLiFashionId: number;
}

/** A castle: when it is fought for next, who holds it, and what that brings. */
export abstract class CastlePage extends skinned(UIBase, 'ActivitySBKSkin') {
    private figures: UIPlayerAnimation[] = [];
    private stopSpoils = (): void => {};
    private stopStart = (): void => {};

    override myCreated(): void {
        super.myCreated();
        this.figures = [this.modelgrp1, this.modelgrp2, this.modelgrp3].map(group => new UIPlayerAnimation(group));
    }

    override refr(): void {
        super.refr();
        this.hold(() => {
            for (const window of [UIType.ActivitySBKRewardShow, UIType.SbkRewardShowPop]) uim.hide(window);
        });
    }

    override dispose(): void {
        for (const figure of this.figures) figure.dispose();
        super.dispose();
    }

    /** `start` and `end` in ms: sieges begin at eight in the evening. `renew` runs as soon as that has changed. */
    protected showStart(start: number, end: number, renew: () => void): void {
        const now = DateUtil.serverNow();
        const isRunning = start <= now && now <= end;
        this.stopStart();
        if (now <= end) this.stopStart = this.later((isRunning ? end + 1 : start) - now, () => renew.call(this));
        const date = new Date(start);
        const day = [date.getFullYear(), date.getMonth() + 1, date.getDate()].join('-');
        this.txt_time.runs = Html.toEle(Html.str(`${day}  20:00:00`, getCol(isRunning ? GOOD : SHORT)));
    }

    protected showHolders(...holders: readonly (Holder | null)[]): void {
        const [leader] = holders;
        const guild = Html.str(leader ? escapeText(leader.unionName) : Lang.get('虚位以待'), getCol(GOOD));
        this.txt_belong.runs = Html.toEle(Lang.get('占领行会：') + guild);
        const places = [
            { vacant: [this.p_bg1, this.img_rm1], name: this.txt_name1 },
            { vacant: [this.p_bg2, this.img_rm2], name: this.txt_name2 },
            { vacant: [this.p_bg3, this.img_rm3], name: this.txt_name3 },
        ];
        for (const [at, { vacant, name }] of places.entries()) {
            const holder = holders[at] ?? null;
            for (const part of vacant) part.visible = !holder;
            name.text = holder?.name ?? '';
            this.dress(at, holder);
        }
    }

    /** Until when the spoils are shared out, in seconds; nothing: they are not. */
    protected showSpoils(end: number | null, style?: number): void {
        this.stopSpoils();
        this.btn_fp.visible = end !== null;
        this.txt_time1.text = '';
        if (end === null) return;
        this.stopSpoils = this.countDown(end, left => {
            const time = DateUtil.getTimeStrHMS(left);
            this.txt_time1.runs = left ? Html.toEle(style ? Html.str(time, getCol(style)) : time) : null;
            if (!left) this.txt_time1.text = '';
            this.btn_fp.visible = left > 0;
        });
    }

    protected toggle(window: number, data: unknown): void {
        uim.showOrHide(window, new UIData(data));
    }

    private dress(at: number, holder: Holder | null): void {
        const figure = this.figures[at];
        if (!holder) return figure?.dispose();
        const { sex, weapon, cloth, dunPai, douLi, fashionWing, fashionCloth, fashionWeapon, douLiFashionId } = holder;
        figure?.init2(
            ...([sex, weapon, cloth, dunPai, douLi, fashionWing, 0] as const),
            ...([fashionCloth, fashionWeapon, douLiFashionId, SCALE] as const),
        );
    }
}
