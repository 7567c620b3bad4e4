import { cm } from '#core/cm';
import type { ShortcutKey } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { ResKind, ResUrl } from '#core/ResUrl';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import { BitmapLabel } from '#kit/BitmapLabel';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { MovieClip } from '#kit/MovieClip';
import { clock } from '#platform/clock';
import { Easing, removeTweens, tween } from '#platform/tween';
import { Holdings } from '#ui/life/Holdings';
import { registry } from '#world/ai/registry';

const [SKILL, ITEM_KEY] = [1, 2];
const DOUBLE_TAP = 400;
const COUNT_DOWN = 100;
/** A rest this short comes with every blow: numbers would flicker on all keys. */
const BLOW = 1000;
/** A clip for a key of 72 units: how far outside its corner it begins, and its scale. */
export interface KeyClip {
    path: string;
    outside: number;
    scale: number;
}
const SWEEP = { path: 'resource/assets/eff/gameui/H5SkillCdEff', outside: -3, scale: 0.825 };
const CLICK = { path: 'resource/assets/eff/gameui/h5ShortCut_eff2', outside: 14, scale: 1 };
const CHOSEN = { path: 'resource/assets/eff/gameui/h5ShortCut_eff3', outside: 18, scale: 1 };
/** The cover of a resting key runs off in so many pictures. */
const SWEEP_FRAMES = 36;
/** How small a pressed key gets, and how fast it grows back. */
const PRESSED = { scale: 0.88, back: 120 };
/** Icons of items are square, and smaller in the round key; a key with nothing on it is hardly seen. */
const [SQUARE, EMPTY] = [0.7, 0.3];
/** One picture for each career. */
const BASIC_ATTACK = 10101;

/** A round key of the touch screen: casts a skill or uses an item, and shows how long that has to rest. */
export class H5Shortcutkey extends Group {
    readonly WIDTH: number = 72;
    readonly HEIGHT: number = 72;
    readonly bgSource: string = 'main_skill_bg';
    readonly iconW: number = 60;
    readonly iconH: number = 60;
    readonly iconHC = 0;
    readonly itemScale: number = SQUARE;
    /** Runs off while it rests. */
    protected readonly cover: KeyClip = SWEEP;
    /** How much of an empty key is seen. */
    protected readonly emptyAlpha: number = EMPTY;
    /** An empty key has been tapped once. */
    isFirstClick = false;
    firstClickT: (() => void) | null = null;
    txtCDTimer: (() => void) | null = null;
    /** 0: none. */
    skillId = 0;
    mdata: ShortcutKey | null = null;
    showingcd = false;
    /** On the millisecond clock. */
    endcdTime = 0;
    txt_null: Image | null = null;
    readonly bitl_cdTime = new BitmapLabel();
    selectMc: MovieClip | null = null;
    private readonly back = this.addChild(new Image());
    private readonly icon = this.addChild(new Image());
    private sweep: MovieClip | null = null;
    private readonly holdings = new Holdings();

    /** `selfParent`: the group that holds the key. */
    constructor(readonly selfParent: Group) {
        super();
        this.onDispose(() => {
            this.holdings.release();
            removeTweens(this);
        });
    }

    /** For the size that the class gives it. */
    initSize(): this {
        const { WIDTH: width, HEIGHT: height, iconW, iconH, iconHC } = this;
        Object.assign(this, { width, height, anchorX: 0.5, anchorY: 0.5 });
        Object.assign(this.back, { source: this.bgSource, width, height });
        Object.assign(this.icon, { width: iconW, height: iconH, horizontalCenter: iconHC, verticalCenter: 0 });
        this.icon.anchorX = this.icon.anchorY = 0.5;
        Object.assign(this.bitl_cdTime, { prefix: 'm_home_down_json.h_bitl_', letterSpacing: -2, visible: false });
        this.addChild(Object.assign(this.bitl_cdTime, { horizontalCenter: 0, verticalCenter: 0 }));
        this.selfParent.addChild(this);
        return this;
    }

    /** Puts a skill, an item or nothing on the key. */
    setInfo(record: ShortcutKey): void {
        const { type, param } = record;
        this.mdata = record;
        this.name = `${type}${param}`;
        const skillId = type === SKILL ? param : 0;
        if (skillId !== this.skillId) this.stopCD();
        this.skillId = skillId;
        this.icon.source = pictureOf(type, param);
        this.icon.scaleX = this.icon.scaleY = type === ITEM_KEY ? this.itemScale : 1;
        this.back.alpha = param ? 1 : this.emptyAlpha;
        if (param) {
            this.txt_null?.dispose();
            this.txt_null = null;
        } else this.showNullTxt();
        this.updateSelectEff();
    }

    showNullTxt(): void {
        if (!this.txt_null) {
            const look = { alpha: 0.2, width: 24, height: 24, horizontalCenter: 0, verticalCenter: 0 };
            this.txt_null = this.addChild(Object.assign(new Image('btn_add'), look));
        }
    }

    /** Whether it is seen while it is empty; it takes touches all the same. */
    showEmpty(isSeen: boolean): void {
        if (!this.txt_null) return;
        this.txt_null.visible = isSeen;
        this.back.alpha = isSeen ? this.emptyAlpha : 0;
    }

    /** The ring has been turned: the key stays upright. */
    updateByChangePos(): void {
        this.rotation = -this.getRotation();
    }

    getRotation(): number {
        return this.selfParent.rotation;
    }

    /** A finger is on it. */
    onBegin(): void {
        removeTweens(this);
        Object.assign(this, { scaleX: PRESSED.scale, scaleY: PRESSED.scale });
    }

    onEnd(): void {
        tween<Group>(this).to({ scaleX: 1, scaleY: 1 }, PRESSED.back, Easing.Back.Out);
    }

    /** Uses what lies on the key; two taps on an empty one lead to the skills. */
    onClick(): void {
        if (!this.txt_null) {
            this.showClickEff();
            if (this.mdata) gd.player.usehandyKey(this.mdata.index);
            return;
        }
        this.firstClickT?.();
        if (this.isFirstClick) {
            this.isFirstClick = false;
            uim.show(UIType.H5SkillPop);
        } else {
            this.isFirstClick = true;
            this.firstClickT = this.holdings.later(DOUBLE_TAP, () => {
                this.isFirstClick = false;
            });
        }
    }

    showClickEff(): void {
        const clip = this.addClip(CLICK);
        clip.play(1, () => clip.dispose());
    }

    /** The skill of this key has been cast. */
    startOwnCD(): void {
        const isLonger = (gd.skill.skillCDs[this.skillId] ?? 0) > this.endcdTime; // than that of the skill before
        const isShorter = this.restsUntil < this.endcdTime; // than by the server's clock before it was set
        if (this.skillId && (!this.showingcd || isLonger || isShorter)) this.startCD(this.restsUntil);
    }

    /** Another skill has been cast. */
    startShareCD(): void {
        if (cm.skill[this.skillId]?.commonCd === 1 && registry.own) this.startCD(this.restsUntil);
    }

    startCD(end: number): void {
        if (this.showingcd && end === this.endcdTime) return; // its cover runs on
        const length = end - clock.now;
        this.stopCD();
        if (length <= 0) return;
        this.showingcd = true;
        this.endcdTime = end;
        this.sweep = this.addClip(this.cover);
        this.sweep.rate = (SWEEP_FRAMES * 1000) / length;
        this.sweep.play(1);
        this.addChild(this.bitl_cdTime);
        if (length > BLOW) this.setCdTxt();
        else this.txtCDTimer = this.holdings.later(length, () => this.stopCD());
    }

    stopCD(): void {
        this.showingcd = false;
        this.clearTxtCDTimer();
        this.bitl_cdTime.visible = false;
        this.sweep?.dispose();
        this.sweep = null;
    }

    setCdTxt(): void {
        this.clearTxtCDTimer();
        this.txtCDTimer = this.holdings.every(COUNT_DOWN, () => this.setTxt(clock.now));
        this.setTxt(clock.now);
    }

    setTxt(now: number): void {
        if (now >= this.endcdTime) return this.stopCD();
        this.bitl_cdTime.text = ((this.endcdTime - now) / 1000).toFixed(1);
        this.bitl_cdTime.visible = true;
    }

    clearTxtCDTimer(): void {
        this.txtCDTimer?.();
        this.txtCDTimer = null;
    }

    /** Its skill is the one that is cast next. */
    showSelectEff(): void {
        this.selectMc ??= this.addClip(CHOSEN);
        this.selectMc.play();
    }

    hideSelectEff(): void {
        this.selectMc?.dispose();
        this.selectMc = null;
    }

    updateSelectEff(): void {
        if (this.skillId && gd.skill.usingSkillid === this.skillId) this.showSelectEff();
        else this.hideSelectEff();
    }

    /** When its skill can be cast again, at the earliest after one more blow. */
    private get restsUntil(): number {
        return Math.max(gd.skill.skillCDs[this.skillId] ?? 0, clock.now + gd.player.attIntval);
    }

    private addClip({ path, outside, scale }: KeyClip): MovieClip {
        const size = this.WIDTH / 72;
        const place = { x: -outside * size, y: -outside * size, scaleX: scale * size, scaleY: scale * size };
        return this.addChild(Object.assign(new MovieClip(path), place));
    }
}

function pictureOf(type: number, param: number): string {
    if (type === ITEM_KEY) return ResUrl.url(cm.item[param]?.[ITEM.icon] || param, ResKind.item);
    const icons = cm.skill[param]?.icon.split('#') ?? [];
    const icon = param === BASIC_ATTACK ? icons[gd.player.career - 1] : icons[0];
    return type === SKILL && icon ? `S_${icon}` : '';
}
