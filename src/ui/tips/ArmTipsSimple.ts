import { CallBack3 } from '#core/CallBack3';
import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { late, uim } from '#core/late';
import { ResKind, ResUrl } from '#core/ResUrl';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import type { Control } from '#kit/Control';
import { MovieClip } from '#kit/MovieClip';
import { skinned } from '#kit/skins/skinned';
import type { ControlEvent } from '#kit/touch';
import { BourseModel } from '#net/messages/groups/BourseModel';
import { clock } from '#platform/clock';
import { input } from '#platform/input';
import { removeTweens, tween } from '#platform/tween';
import { AlertDialog } from '../alerts/AlertDialog';
import { gameArea } from '../gameArea';
import { UISceneEffectAnimation } from '../previews/UISceneEffectAnimation';
import { TipBase } from '../TipBase';
import { besideFinger } from './besideFinger';
import { ArrowsFactory } from './equipment/ArrowsFactory';
import type { Entry } from './equipment/Content';
import { forging, signatureOf, strengthOf } from './equipment/grownSections';
import { infusedEffect } from './equipment/inlaidSections';
import { fateLevel } from './equipment/ownSections';
import { Origin, type Piece, type PieceRecord, pieceOf } from './equipment/Piece';
import { sectionsOf } from './equipment/sections';
import { TipBody } from './equipment/TipBody';
import { titleClip, typeLines } from './equipment/typeLines';
import { wornCounterpart } from './equipment/wornCounterpart';
import { countsPaired, hasPaired } from './suits/pairedSuits';
import { SuitPanel } from './suits/SuitPanel';
import { wornPieces } from './suits/SuitText';
import { suitsOf } from './suits/suitsOf';
import { TipKind, TipsManager } from './TipsManager';

const WIDTH = 354;
const MARGIN = 20;
/** Where the lines under the name end at most, before they push down what is below. */
const HEAD = 105;
/** Highest body before it scrolls. */
const HIGHEST = { touch: 333, mouse: 433 };
const CHAOS_GLOW = 1004;
const INSURANCE = 41718;
const DISCARD_ALERT = 6;
const TEAM_CHANNEL = 3;
const [WHEEL_STEP, FIRST_WHEEL_MS] = [30, 100];

interface Disposable {
    dispose(): void;
}

/** The tip of a piece of equipment: what it is, all that it gives, its suits, and beside it the worn piece. */
export class ArmTipsSimple extends skinned(TipBase, 'ArmTipsSimpleSkin') {
    /** The signature that it shows. */
    qianMingId = 0;
    /** When the wheel was last turned; 0: the content rests. */
    lastT = 0;
    private body = new TipBody(this);
    private suits: readonly SuitPanel[] = [];
    private readonly effects: Disposable[] = [];
    private stopWheel = (): void => {};

    override initBase(): void {
        super.initBase();
        this.s1.bars = 'on'; // only there does one see that there is more
        this.body = new TipBody(this.preGro);
        this.suits = [
            new SuitPanel(this.suitGro, this.suit_bg, this.txt_suit1, this.img_suit_line, this.txt_suit2),
            new SuitPanel(this.suitGro2, this.suit_bg2, this.txt_suit3, this.img_suit_line2, this.txt_suit4),
        ];
        const { btn_puton, btn_show, btn_takeoff, btn_niepan, btn_giveup, btn_upgrade, btn_xiajia, btn_paiputon } =
            this;
        this.tapBtns([btn_puton, btn_show, btn_takeoff, btn_niepan, btn_giveup, btn_upgrade, btn_xiajia, btn_paiputon]);
    }

    tapBtns(buttons: readonly Control[]): void {
        for (const button of buttons) button.onTap(event => this.clickHandler(event));
    }

    override show(data: unknown, from?: number, x = 0, y = 0): void {
        this.stopWheel();
        this.stopWheel = input.on('wheel', ({ delta }) => this.wheelHandler(delta));
        super.show(data, from, x, y);
        const { record, row } = this;
        this.release();
        this.visible = row !== undefined;
        if (!record || !row) return;
        const piece = pieceOf(record, row, from ?? Origin.shown);
        this.btnGro.visible = this.gro_qlb.visible = false;
        this.showHead(piece);
        this.showMarks(piece);
        this.showBody(piece);
        this.showPanels(piece);
        const { width, height } = gameArea();
        this.onResize(width, height);
        if (piece.from === Origin.bag || piece.from === Origin.list) this.compare(piece);
    }

    override onResize(width: number, height: number): void {
        this.updatePosition(width, height);
        super.onResize(width, height);
    }

    /** Where the caller wants it, else in the middle; never off the stage. */
    updatePosition(width: number, height: number): void {
        const { _showX, _showY, width: ownWidth, height: ownHeight } = this;
        const isPlaced = _showX !== 0 || _showY !== 0;
        const x = isPlaced ? _showX : Math.floor((width - ownWidth) / 2);
        const y = isPlaced ? _showY : Math.floor((height - ownHeight) / 2);
        this.x = x + ownWidth > width ? width - MARGIN - ownWidth : x;
        this.y = Math.min(Math.max(y, MARGIN), height - ownHeight - MARGIN);
        if (this.y + ownHeight > height || this.y < 0) this.y = 0;
    }

    protected override placeNear(x: number, y: number, width: number, height: number): void {
        super.placeNear(...besideFinger(x, y, this.width, width), width, height);
    }

    override clear(): void {
        super.clear();
        this.stopWheel();
        this.release();
    }

    /** While it is on the stage it keeps what closes it by a tap beside it, also with the worn piece next to it. */
    override destroyRect(): void {
        if (!this.parent) super.destroyRect();
    }

    /** Adds a block to the body and answers where the next one begins. */
    addBaseTxt(y: number, entries: readonly Entry[], marker = 0): number {
        return this.body.addBlock(y, entries, marker);
    }

    addQualityEff(effectId: number): void {
        if (cm.effect[effectId]) this.playEffect(effectId, this.effGroup);
    }

    /** 1: what is worn in a slot, or in the other one of its pair, counts for a paired suit. */
    checkPosSpecialYiBao(from: number, slot: number, threshold: number): number {
        return countsPaired(wornPieces({ from }), slot, threshold) ? 1 : 0;
    }

    /** The same for one slot alone. */
    returnHave(from: number, slot: number, threshold: number): number {
        return hasPaired(wornPieces({ from }), slot, threshold) ? 1 : 0;
    }

    /** Turning the wheel anywhere scrolls the body: with a mouse, the tip itself takes no touches. */
    wheelHandler(delta: number): void {
        const { s1 } = this;
        const range = s1.endY;
        if (range <= 0 || this.touchChildren) return;
        const target = Math.min(range, Math.max(0, s1.scrollY + Math.sign(delta) * WHEEL_STEP));
        const ms = this.lastT ? clock.now - this.lastT : FIRST_WHEEL_MS;
        this.lastT = target === s1.scrollY ? 0 : clock.now;
        if (!this.lastT) return;
        removeTweens(s1);
        tween(s1)
            .to({ scrollY: target }, ms)
            .call(() => {
                this.lastT = 0;
            });
    }

    clickHandler({ control }: ControlEvent): void {
        const { record, row } = this;
        if (record && row) {
            if (control === this.btn_puton && record.lid) gd.bag.wearEquip(row, record.lid);
            else if (control === this.btn_show) this.showInChat(record);
            else if (control === this.btn_giveup) this.discard(record);
            else if (control === this.btn_paiputon) uim.show(UIType.PaimaiPutOnAlert2, new UIData(record));
            else if (control === this.btn_xiajia && record.lid) BourseModel.ins().send16(record.lid);
        }
        this.clearHandler();
    }

    /** The player has answered whether the piece may go. */
    disCardCB(record: PieceRecord, answer: number): void {
        if (answer === AlertDialog.AGREE_SELECT) gd.bag.showDiscardAlert = false;
        if (!AlertDialog.isAgreed(answer)) return;
        if (record.lid) gd.bag.sendReqGiveUpItem(record.itemId, record.lid, record.count ?? 1);
    }

    private get record(): PieceRecord | null {
        return (this.data as PieceRecord | null | undefined) ?? null; // callers say so by the kind of the tip
    }

    private get row(): Row<'item'> | undefined {
        return this.record?.config ?? cm.item[this.record?.itemId ?? 0];
    }

    private showInChat(record: PieceRecord): void {
        if (gd.chat.lastEnterChannel === TEAM_CHANNEL) gd.chat.lastEnterChannel = 1;
        uim.show(Capability.mobileUI ? UIType.H5ChatmaxCtrl : UIType.ChatMaxCtrl, new UIData(record, 0));
    }

    private discard(record: PieceRecord): void {
        if (!record.bind || !gd.bag.showDiscardAlert) this.disCardCB(record, AlertDialog.AGREE);
        else late.AlertDialog.showAlertById(DISCARD_ALERT, new CallBack3(this.disCardCB, this, [record]));
    }

    private showHead(piece: Piece): void {
        const { record, row, from } = piece;
        const level = strengthOf(piece);
        const name = fateLevel(piece)?.name || row[ITEM.name];
        const colour = Logic.getCol(row[ITEM.nameStyle]);
        Object.assign(this.txt_name, { text: level > 0 ? `${name}+${level}` : name, color: colour });
        this.txt_lv.runs = Html.toEle(typeLines(piece));
        Object.assign(this.txt_itemId, { text: row[ITEM.id], visible: Boolean(js_gameVars.debug) });
        this.img_quality.tint = this.img_frame.tint = colour;
        this.hasWear.visible = from === Origin.worn;

        const glow = record.hunDunGemId ? CHAOS_GLOW : row[ITEM.glow];
        if (glow && record.showeff && !record.hideGridEff) this.addQualityEff(glow);
        const moving = row[ITEM.iconEffect];
        this.icon.source = moving ? '' : ResUrl.url(row[ITEM.icon], ResKind.item);
        if (moving) this.playEffect(moving, this.iconGro, 30, 30);
        const border = cm.effect[row[ITEM.borderEffect]];
        this.borderGro.alpha = 1;
        if (border) this.playEffect(row[ITEM.borderEffect], this.borderGro, 200 + border.x, 250 + border.y, 118);
        const clip = titleClip(piece);
        if (clip) this.playClip(clip, this.mainGro, 236, 44, 0.6);
        const infused = infusedEffect(piece);
        if (infused) this.playEffect(infused, this.effGroup, -15, 17, 50);
    }

    private showMarks({ record, row }: Piece): void {
        const corner = row[ITEM.levelCorner];
        this.jiaobiaoBg.visible = this.jiaobiaoBitmap.visible = corner !== '';
        if (corner) {
            const [font, level = 0, background] = readNumbers(corner);
            this.jiaobiaoBg.source = `tips_bg_label_${background}`;
            const text = `${level < 10 ? ' ' : ''}${level}\nl`; // the font draws an "l" as the word for level
            Object.assign(this.jiaobiaoBitmap, { font: `tipslevel_${font}_fnt`, text });
        }
        this.jiaobiaotxt.visible = row[ITEM.cornerText] !== '';
        this.jiaobiaotxt.runs = Html.toEle(row[ITEM.cornerText]);
        const canInsure = cm.cover[record.itemId] && Number(record.lid ?? 0) > 0;
        this.img_toubao.visible = Boolean(canInsure) && Logic.checkCondition(globalText(INSURANCE));
        this.img_toubao.source = gd.insure.insureEquip[String(record.lid)] ? 'bg_label_2' : 'bg_label_3';
    }

    private showBody(piece: Piece): void {
        const { s1, titleimgGro, gro_qstar, gro_bailianStar } = this;
        const stars = piece.record.itemStarBean?.level ?? 0;
        const { level: forged } = forging(piece);
        const hasStars = stars > 0 || forged > 0;
        gro_qstar.visible = stars > 0 && forged <= 0;
        gro_bailianStar.visible = forged > 0;
        if (stars > 0) gro_qstar.setData(stars);
        if (forged > 0) gro_bailianStar.setData(forged, 1);
        const lower = Math.max(0, this.txt_lv.y + this.txt_lv.height - HEAD);
        this.img_quality.height = lower + (forged > 0 ? 150 : hasStars ? 152 : 100);
        gro_qstar.y = gro_bailianStar.y = lower + 116;
        s1.y = lower + (hasStars ? 154 : HEAD);
        this.img_toubao.y = lower + (forged > 0 ? 165 : 115);

        const bottom = this.body.fill(sectionsOf(piece), 12);
        const highest = Capability.mobileUI ? HIGHEST.touch : HIGHEST.mouse;
        s1.height = Math.min(bottom, highest);
        s1.scrollY = 0;
        titleimgGro.y = s1.y + s1.height + (bottom > highest ? 8 : 0);
        const signature = signatureOf(piece);
        this.qianMingId = signature?.id ?? 0;
        if (signature) this.playEffect(signature.effect, titleimgGro, 116, 60);
        else this.playClip('resource/assets/eff/title/tipsEff', titleimgGro, -50, -50);
        this.tips_bg.height = titleimgGro.y + titleimgGro.height + 8;
    }

    /** What stands to the right of it: suits, one below the other where both find room so, or an effect. */
    private showPanels({ row, ...piece }: Piece): void {
        const texts = suitsOf({ row, ...piece });
        const room = gameArea().height - 2 * MARGIN;
        let [x, y, width, height] = [WIDTH + 1, 0, WIDTH, this.tips_bg.height];
        this.suits.forEach((panel, at) => {
            const size = panel.show(texts[at] ?? null, room);
            if (!size) return;
            if (y + size.height > room) [x, y] = [width + 1, 0];
            panel.place(x, y);
            [width, height] = [Math.max(width, x + size.width), Math.max(height, y + size.height)];
            y += size.height + 5;
        });
        const effect = row[ITEM.tipEffect];
        this.effGro.visible = effect > 0;
        if (effect) {
            this.playEffect(effect, this.effGro, -16, -10);
            width += this.effGro.width;
        }
        Object.assign(this, { width, height });
    }

    private compare(piece: Piece): void {
        const worn = wornCounterpart(piece);
        const wornRow = worn && (worn.config ?? cm.item[worn.itemId]);
        if (!worn || !wornRow) return;
        TipsManager.Instance.showTips(TipKind.equipment, worn, Origin.worn, 0, 0, 2);
        const { basic } = this.body;
        const { career } = gd.player;
        const isForMe = (piece.row[ITEM.career] || career) === career;
        if (basic && isForMe)
            ArrowsFactory.ins.compare(basic.shown, basic.text, [piece.record, piece.row], [worn, wornRow]);
    }

    private playEffect(...[effectId, group, x = 0, y = 0, scale = 0]: EffectPlace): void {
        const effect = Object.assign(new UISceneEffectAnimation(), { x, y });
        effect.init(group, effectId, scale);
        this.effects.push(effect);
    }

    private playClip(source: string, group: EffectPlace[1], x: number, y: number, scale = 1): void {
        const place = { x, y, scaleX: scale, scaleY: scale, includeInLayout: false };
        const clip = Object.assign(new MovieClip(source), place, { blendMode: 'add' });
        group.addChild(clip).play();
        this.effects.push(clip);
    }

    /** Ends what the last piece needed. */
    private release(): void {
        ArrowsFactory.ins.dispose();
        for (const effect of this.effects.splice(0)) effect.dispose();
        this.body.clear();
        removeTweens(this.s1);
        this.lastT = 0;
    }
}

type EffectPlace = [effectId: number, group: ArmTipsSimple['mainGro'], x?: number, y?: number, scale?: number];
