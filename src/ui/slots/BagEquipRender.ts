import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { FilterUtil } from '#core/FilterUtil';
import { gd } from '#core/gd';
import { BagEquipGridData } from '#core/grids/BagEquipGridData';
import type { GridData } from '#core/grids/GridData';
import { ItemGridData } from '#core/grids/ItemGridData';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { ResKind, ResUrl } from '#core/ResUrl';
import { js_gameVars } from '#core/settings';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import type { Label } from '#kit/Label';
import { type ControlEvent, whilePressed } from '#kit/touch';
import { removeTweens, tween } from '#platform/tween';
import { UISceneEffectAnimation } from '../previews/UISceneEffectAnimation';
import { TipsManager } from '../tips/TipsManager';
import { itemTipOf } from './itemTipOf';
import { saleMark, secondSaleMark, TYPE_MARKS } from './marks';
import { SLOT, type SlotPart, SlotParts } from './SlotParts';

/** Resources of small marks on icons. */
const MARKS = 66;
/** Parts that only some items show. */
const OCCASIONAL = [
    'bgImg0',
    'qualityImg',
    'img_soullv',
    'jiaobiaoBg',
    'jiaobiaoBitmap',
    'jiaobiaotxt',
    'img_type',
    'powerChange',
    'img_toubao',
    'img_qStar1',
    'img_qStar2',
    'txt_qStar',
    'img_feng',
    'img_xy',
    'img_xy1',
    'select',
    'count',
    'zuoshangjiao_icon',
    'fuhun_icon',
    'xiaobiao_icon',
    'jiaobiaoImg',
    'rect',
    'hint',
] as const satisfies readonly SlotPart[];
/** Names in this colour say nothing of an item's quality. */
const PLAIN = 0xffffff;
/** Where the mark of a category stands so that the count can be read. */
const ABOVE_COUNT = 20;
/** Size of an empty frame. */
const BARE = 62;
const CHAOS_GLOW = 1004;
const ALWAYS_HINTED = 20445514;
const RAISED_ICON = 927;
const SOUL_FRAMES = ['', 'ngrid_1', 'ngrid_3', 'ngrid_4', 'ngrid_5'];
/** Places that show a cell and handle its taps themselves on touch screens. */
const OWN_TAPS: readonly number[] = [1, 2, 3, 9, 22, 23, 24, 25, 27, 28, 33, 38, 39];

/** How a kind of slot differs from the usual one. */
export interface SlotShape {
    size?: readonly [width: number, height: number];
    /** Of the picture and of what takes the pointer; the count keeps its size. */
    scale?: number;
    count?: Partial<Label>;
    /** A frame in place of the usual one; '': none. */
    frame?: string;
    frameSize?: readonly [width: number, height: number];
}

/**
 * The item slot of the whole client, 60 x 60: frame, icon, count, and all the marks that an item can have. The mouse over it,
 * or a tap, opens its tip. Other slots derive from it: they run its `createChildren` and `dataChanged` first.
 */
export class BagEquipRender extends SlotParts {
    /** False: it opens no tip. */
    isShowTips = true;
    sceneEffect: UISceneEffectAnimation | null = null;
    qualityEffect: UISceneEffectAnimation | null = null;
    fuhun_iconEffect: UISceneEffectAnimation | null = null;
    protected readonly shape: SlotShape = {};
    private isBlinking = false;
    /** What moves in it now. */
    private moving = '';

    override createChildren(): void {
        super.createChildren();
        const { touchGroup } = this;
        this.takeShape();
        if (Capability.mobileUI) touchGroup.onTap(event => this.doMobileTouch(event));
        else {
            touchGroup.handCursor = true;
            touchGroup.on('rollOver', event => this.overs(event));
            touchGroup.on('rollOut', () => this.outs());
        }
        whilePressed(touchGroup, isPressed => {
            this.mainGroup.alpha = isPressed && this.data?.config ? 0.7 : 1;
        });
    }

    override dispose(): void {
        if (this.isDisposed) return;
        this.clearAllEff();
        this.clearAnimations();
        super.dispose();
    }

    /** A tap on a touch screen. */
    doMobileTouch(event: ControlEvent): void {
        const { data } = this;
        if (data && !data.isNull && !OWN_TAPS.includes(data.from)) this.overs(event);
    }

    /** In a cell that is chosen by a tap: one on the slot only opens the tip. A mouse opens it without a tap. */
    keepTaps(): void {
        if (!Capability.mobileUI) return;
        this.onTap(event => {
            event.stop();
            this.overs(event);
        });
    }

    overs({ x, y }: ControlEvent): void {
        TipsManager.Instance.closeTip();
        this.showTips(x, y);
    }

    outs(): void {
        TipsManager.Instance.closeTip();
    }

    showTips(x = 0, y = 0): void {
        const { data } = this;
        if (!data?.config || !this.isShowTips) return;
        const [kind, from] = itemTipOf(data, data.config);
        const cell = data instanceof BagEquipGridData ? data : Object.assign(new BagEquipGridData(), data);
        TipsManager.Instance.showTips(kind, Logic.getEquipCopy(cell, x, y), from);
    }

    addQualityEff(effectId: number): void {
        this.qualityEffect ??= new UISceneEffectAnimation();
        const row = cm.effect[effectId];
        if (!row) return;
        this.qualityEffect.init(this.effGroup, effectId);
        Object.assign(this.qualityEffect, { x: row.x, y: row.y });
    }

    /** For slots with effects of their own: ends them. */
    clearEff(): void {}

    clearAllEff(): void {
        this.clearEff();
        if (this.isBlinking) removeTweens(this.hint);
        this.isBlinking = false;
    }

    private takeShape(): void {
        const { scale = 1, size = [SLOT * scale, SLOT * scale], count } = this.shape;
        [this.width, this.height] = size;
        for (const group of [this.mainGroup, this.touchGroup]) group.scaleX = group.scaleY = scale;
        if (count) Object.assign(this.count, count);
    }

    protected override dataChanged(): void {
        super.dataChanged();
        const { data } = this;
        const row = data?.config;
        this.clearAllEff();
        this.hideParts(...OCCASIONAL);
        this.animate(data);
        this.drawFrame(data);
        this.picture('icon', row && !row[ITEM.iconEffect] ? iconOf(row) : '');
        if (!data) {
            this.filters = null;
            return;
        }
        if (row) this.drawItem(data, row);
        this.drawMarks(data);
        this.drawStars(data.itemStarBean?.level ?? 0);
        this.drawGem(cm.item[data.gemId ?? 0]);
        if (data instanceof ItemGridData || data instanceof BagEquipGridData)
            this.filters = data.noHave ? [FilterUtil.FILTER_GRAY] : null;
    }

    private drawFrame(data: GridData | null): void {
        const { bgImg } = this;
        const isBare = Boolean(data?.isNull && data.showgird);
        const size = isBare ? BARE : SLOT;
        const { frame = frameOf(data), frameSize: [width, height] = [size, size] } = this.shape;
        Object.assign(bgImg, { source: frame, width, height, visible: !data?.hidebg });
        if (!data || data.config || data.isNull || !Logic.isLingEquip(data.index)) return;
        Object.assign(this.bgImg0, { source: `grid_${Logic.changeSubType(data.index)}`, visible: true });
    }

    private drawItem(data: GridData, row: Row<'item'>): void {
        const quality = Logic.getCol(row[ITEM.nameStyle]);
        if (isShown(data) && quality !== PLAIN)
            Object.assign(this.qualityImg, { source: 'quality_1', tint: quality, visible: true });
        if (data.count > 1) Object.assign(this.count, { text: Html.numToWan3(data.count), visible: true });
        if (data.showRed && (data.itemId === ALWAYS_HINTED || Logic.check_item_can_be_use(row, data.lid))) this.blink();
        const mark = TYPE_MARKS[row[ITEM.category]];
        if (mark)
            Object.assign(this.img_type, { source: mark, bottom: data.count > 1 ? ABOVE_COUNT : 1, visible: true });
        if (cm.cover[data.itemId] && gd.insure.insureEquip[String(data.lid)]) this.img_toubao.visible = true;
        if (row[ITEM.levelCorner]) this.drawLevel(row[ITEM.levelCorner]);
        if (row[ITEM.cornerText])
            Object.assign(this.jiaobiaotxt, { runs: Html.toEle(row[ITEM.cornerText]), visible: true });
        if (row[ITEM.cornerMark]) this.picture('xiaobiao_icon', ResUrl.url(row[ITEM.cornerMark], MARKS));
        if (row[ITEM.cornerPicture]) this.picture('jiaobiaoImg', ResUrl.url(row[ITEM.cornerPicture], MARKS));
    }

    private drawMarks(data: GridData): void {
        const soul = data.isNull ? '' : SOUL_FRAMES[data.refineSoulLevel ?? 0];
        if (soul) this.picture('img_soullv', soul);
        const sale = saleMark(data);
        if (sale) this.picture('img_xy', sale);
        const second = secondSaleMark(data);
        if (second)
            Object.assign(this.img_xy1, { source: second, x: this.mainGroup.width, rotation: 90, visible: true });
        if (data.selected) this.select.visible = true;
        if (data.showRect) this.rect.visible = true;
        if (data.fengyin) this.img_feng.visible = true;
        if (data.isShowZuoShangJiaoIcon) this.zuoshangjiao_icon.visible = true;
    }

    /** "font#level#background" */
    private drawLevel(corner: string): void {
        const [font, level = 0, background] = readNumbers(corner);
        this.picture('jiaobiaoBg', `tips_bg_label_${background}`);
        const text = `${level <= 9 ? ' ' : ''}${level}\nl`; // the font draws an "l" as the word for level
        Object.assign(this.jiaobiaoBitmap, { font: `tipslevel_${font}_fnt`, text, visible: true });
    }

    /** Ten levels for each kind of star. */
    private drawStars(level: number): void {
        if (level <= 0) return;
        const tier = Math.floor((level - 1) / 10);
        this.picture('img_qStar1', `icon_star_0${tier}_1`);
        this.picture('img_qStar2', `icon_star_0${tier}`);
        Object.assign(this.txt_qStar, {
            text: level % 10 || 10,
            color: Logic.getQStarLevelColor(level),
            visible: true,
        });
    }

    /** The gem that is set into the piece. */
    private drawGem(gem: Row<'item'> | undefined): void {
        if (gem && !gemEffectOf(gem)) this.picture('fuhun_icon', iconOf(gem));
    }

    /** Icon, glow and gem may move. They go on as long as the slot shows the same ones, however often it is drawn. */
    private animate(data: GridData | null): void {
        const icon = data?.config?.[ITEM.iconEffect] ?? 0;
        const glow = glowOf(data);
        const gem = gemEffectOf(cm.item[data?.gemId ?? 0]);
        const y = data?.itemId === RAISED_ICON ? 27 : 30;
        const moving = String([icon, y, glow, gem]);
        if (moving === this.moving) return;
        this.moving = moving;
        this.clearAnimations();
        if (icon) {
            this.sceneEffect = Object.assign(new UISceneEffectAnimation(), { x: 30, y });
            this.sceneEffect.init(this.effGroup, icon);
        }
        if (glow) this.addQualityEff(glow);
        if (gem) {
            this.fuhun_iconEffect = Object.assign(new UISceneEffectAnimation(), { x: -15, y: 17 });
            this.fuhun_iconEffect.init(this.effGroup2, gem, 50);
        }
    }

    /** Something can be done with it now. */
    private blink(): void {
        const { hint } = this;
        Object.assign(hint, { alpha: 1, visible: true });
        tween(hint).to({ alpha: 0.5 }, 500).to({ alpha: 1 }, 500).loop();
        this.isBlinking = true;
    }

    private clearAnimations(): void {
        for (const effect of [this.sceneEffect, this.qualityEffect, this.fuhun_iconEffect]) effect?.dispose();
        this.sceneEffect = this.qualityEffect = this.fuhun_iconEffect = null;
    }
}

const isShown = (data: GridData): boolean => !data.isNull && !data.storageSuo;

function glowOf(data: GridData | null): number {
    if (!data?.config || !isShown(data) || data.hideGridEff || !data.showeff) return 0;
    return data.hunDunGemId ? CHAOS_GLOW : data.config[ITEM.glow];
}

/** 0: the gem's picture stands still. */
const gemEffectOf = (gem: Row<'item'> | undefined): number =>
    gem && !(js_gameVars.lowPerformance && gem[ITEM.stillIcon]) ? gem[ITEM.iconEffect] : 0;

const iconOf = (row: Row<'item'>): string => (row[ITEM.icon] ? ResUrl.url(row[ITEM.icon], ResKind.item) : '');

function frameOf(data: GridData | null): string {
    if (!data) return '';
    if (data.iconBg) return data.iconBg;
    if (data.isNull) return data.showgird ? 'equip_grid1' : '';
    if (data.storageSuo) return 'storageLock';
    return data.config || Logic.isLingEquip(data.index) ? 'common_grid' : '';
}
