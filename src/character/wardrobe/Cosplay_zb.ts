import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { ResKind, ResUrl } from '#core/ResUrl';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { RadioButton } from '#kit/RadioButton';
import { RadioGroup } from '#kit/RadioGroup';
import { skinned } from '#kit/skins/skinned';
import { TitleModel } from '#net/messages/groups/TitleModel';
import { makeNamed } from '#ui/classes';
import { hasWindow } from '#ui/hasWindow';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { UIBase } from '#ui/UIBase';
import { title_type } from '../model/titleTypes';
import { OWN_LOOK_NEWS } from '../window/ownFigure';
import { type Category, SUIT_PAGE, SUITS, shownCategories } from './categories';
import { FashionItem } from './FashionItem';
import { suitOfGenerals } from './generals';
import { LookPreview } from './LookPreview';
import { allAttributes, attributesOf, canRise, isOpen, type Look, looksOf } from './looks';

const [MOUNT_EQUIPMENT, MOUNT_RAISING] = [43381, 43429];
const [NAMES, VALUES] = [TextStyle.plain, TextStyle.good];
/** Width of an attribute, of which two stand side by side. */
const HALF = 152;
const [STEP, ROOM] = [50, 568];
const CAPTION = 0xfff3c4;
const BUTTON = { width: 112, height: 44 };
const TITLE_MIDDLE = { x: 100, y: 40 };
/** News of what is owned and worn; what comes or ends without being worn is told by the server alone. */
const LOOK_NEWS: readonly number[] = [33003, 33004, ...OWN_LOOK_NEWS, Notif.mountChanged, Notif.titleLevelsChanged];

/** Everything that the player can put on for its looks: by category, with what it gives and how long it lasts. */
export class Cosplay_zb extends skinned(UIBase, 'Cosplay_zbSkin') {
    private categories: Category[] = [];
    private currentType = -1;
    private chosen: Look | null = null;
    private radios = new RadioGroup();
    suitPage: UIBase | null = null;
    private preview: LookPreview | null = null;
    private readonly titleEffect = Object.assign(new UISceneEffectAnimation(), TITLE_MIDDLE);
    private stopTime = (): void => {};

    private get looks(): List<{ config: Look }> {
        return this.list_render as List<{ config: Look }>;
    }

    override myCreated(): void {
        super.myCreated();
        this.preview = new LookPreview(this.gro_model);
        this.hold(this.looks.onItemTap(({ config }) => this.onClickdatagroup(config)));
        this.hold(this.check.onChange(isOn => this.clip(isOn)));
        this.addAutoEventListener(() => this.showAllAttributes(true), this.btn_all_attr);
        this.addAutoEventListener(() => this.showAllAttributes(false), this.grp_close);
        this.addAutoEventListener(() => this.showSuit(true), this.btn_suit);
        this.addAutoEventListener(() => this.showSuit(false), this.grp_mj_suit_close);
        this.addAutoEventListener(() => uim.showOrHide(UIType.ZuoQiZhuangBeiPop), this.btn_zuoqiEquip);
        this.addAutoEventListener(
            () => uim.show(UIType.CosplayUpDialog, new UIData(this.chosen?.id)),
            this.btn_mingjiang,
        );
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player, gd.fame, gd.zuoqi, gd.bag, TitleModel.ins());
        this.categories = shownCategories();
        this.currentType = this.firstCategory();
        TitleModel.ins().send21();
        this.initInfo();
        this.updateMingjiangHint();
        this.onChangeRadio(this.currentType);
    }

    override update(id: number): void {
        if (LOOK_NEWS.includes(id)) this.redraw(this.updateInfo);
        if (id === Notif.titleLevelsChanged || id === Notif.bagChanged) this.redraw(this.updateMingjiangHint);
    }

    override closed(): void {
        super.closed();
        this.hideView();
    }

    override dispose(): void {
        this.preview?.dispose();
        this.titleEffect.dispose();
        super.dispose();
    }

    /** A button for each category. */
    initInfo(): void {
        this.grp_radio.disposeChildren();
        this.radios = new RadioGroup();
        this.radios.onChange(value => this.onChangeRadio(Number(value)));
        const step = Math.min(STEP, ROOM / this.categories.length);
        for (const [at, { type, name }] of this.categories.entries()) {
            const button = Object.assign(new RadioButton(Lang.get(name), 'btn_bronze'), { onSource: 'btn_red' });
            Object.assign(button.caption, { size: 20, color: CAPTION, stroke: 2 });
            Object.assign(button, {
                ...BUTTON,
                height: Math.min(BUTTON.height, step - 2),
                y: step * at,
                value: type,
                group: this.radios,
            });
            this.grp_radio.addChild(button);
        }
        this.radios.selectedValue = this.currentType;
    }

    onChangeRadio(type: number): void {
        this.hideView();
        this.currentType = type;
        const isSuits = type === SUITS;
        this.grp_list.visible = this.grp_detail.visible = !isSuits;
        this.grp_view.visible = isSuits;
        if (!isSuits) return this.updateInfo();
        this.clearDetail();
        this.suitPage = makeNamed(SUIT_PAGE, UIBase);
        if (!this.suitPage) return;
        this.grp_view.addChild(this.suitPage);
        this.suitPage.show();
    }

    /** Lists what is owned of the category, and chooses the first. */
    updateInfo(): void {
        if (this.currentType === SUITS) return;
        const looks = looksOf(this.currentType);
        this.looks.items = looks.map(config => ({ config }));
        this.looks.selectedIndex = looks.length ? 0 : -1;
        this.grp_empty.visible = !looks.length;
        this.selectByIndex(looks[0] ?? null);
    }

    onClickdatagroup(look: Look): void {
        if (look !== this.chosen || this.currentType === title_type.pet) this.selectByIndex(look);
    }

    /** Shows a look; `null`: only what is worn of the category. */
    selectByIndex(look: Look | null): void {
        this.clearDetail();
        this.chosen = look;
        this.preview?.show(this.currentType, look ?? undefined);
        if (!look) return;
        this.txt_name.text = look.type === title_type.title ? '' : look.name; // a title shows itself
        this.txt_from.runs = Html.toEle(look.showText);
        if (look.shield !== 1) this.showAttributes(attributesOf(look));
        if (look.type === title_type.title) this.showTitle(look);
        this.showButtons(look);
        const { timeout = 0 } = gd.fame.titleDic[look.id] ?? {};
        if (timeout) this.updateTime(timeout);
    }

    /** Red dots on the categories, on the looks in view and on the way to raise the chosen one. */
    updateMingjiangHint(): void {
        for (const button of this.radios.buttons) {
            const category = this.categories.find(({ type }) => type === button.value);
            this.updateHint(button, category?.hint?.() === true, 0, -2);
        }
        for (const cell of this.looks.cells) if (cell instanceof FashionItem) cell.showHint();
        this.updateHint(this.btn_mingjiang, this.chosen !== null && canRise(this.chosen));
    }

    /** Ends the page of the suits. */
    hideView(): void {
        this.suitPage?.preDis();
        this.suitPage = null;
    }

    /** Where the player begins: on what the window was opened for, else on the first category. */
    private firstCategory(): number {
        const { data, args } = this.opd;
        const look = cm.title[Number(data)];
        const isGeneral = look?.fashiondistinction === title_type.mingjiang;
        const wanted = isGeneral ? title_type.mingjiang : data ? Number(args[0]) : Number.NaN;
        return (this.categories.find(({ type }) => type === wanted) ?? this.categories[0])?.type ?? title_type.cloth;
    }

    /** Side by side where they are short enough. */
    private showAttributes(attributes: readonly string[]): void {
        for (const attribute of attributes) {
            const text = CommonUtils.getAttrByDisplay3(attribute, true, Logic.getCol(NAMES), Logic.getCol(VALUES));
            const label = Object.assign(new Label(), { size: 18, minWidth: HALF, wrap: false });
            this.grp_attr.addChild(label).runs = Html.toEle(text);
        }
    }

    private clearDetail(): void {
        this.stopTime();
        this.titleEffect.dispose();
        this.img_title.source = '';
        this.grp_attr.disposeChildren();
        this.txt_name.text = this.txt_time.text = this.txt_from.text = '';
        for (const button of [this.btn_mingjiang, this.btn_zuoqiEquip, this.btn_suit]) button.visible = false;
        this.showAllAttributes(false);
        this.showSuit(false);
    }

    private showTitle({ specially, model }: Look): void {
        if (specially) this.titleEffect.init(this.grp_title, specially);
        else if (model) this.img_title.source = ResUrl.url(model, ResKind.look);
    }

    private showButtons(look: Look): void {
        const type = this.currentType;
        const isGeneral = type === title_type.mingjiang;
        const isMount = type === title_type.zuoqi;
        const hasLevels = cm.titlelevel[look.id] !== undefined && (!isMount || isOpen(MOUNT_RAISING));
        const canHaveLevels = isGeneral || type === title_type.pet || hasLevels;
        const isModel = type === title_type.zuji || type === title_type.huan_hua;
        this.btn_mingjiang.visible = canHaveLevels && !isModel && hasWindow(UIType.CosplayUpDialog);
        this.updateHint(this.btn_mingjiang, canRise(look));
        this.btn_zuoqiEquip.visible = isMount && isOpen(MOUNT_EQUIPMENT) && hasWindow(UIType.ZuoQiZhuangBeiPop);
        this.btn_suit.visible = isGeneral;
    }

    private updateTime(endTime: number): void {
        const write = (left: number): void => {
            this.txt_time.text = left > 0 ? DateUtil.getLeftTimeStr3(left) : Lang.get('已过期');
        };
        this.stopTime = this.countDown(endTime, write);
    }

    showAllAttributes(isShown: boolean): void {
        this.grp_close.visible = this.grp_all.visible = isShown;
        if (!isShown) return;
        const text = CommonUtils.getAttrByDisplay3(allAttributes(), true, Logic.getCol(NAMES), Logic.getCol(VALUES));
        this.txt_all.runs = Html.toEle(text || Lang.get('无属性'));
    }

    private showSuit(isShown: boolean): void {
        this.grp_mj_suit_close.visible = this.grp_suit.visible = isShown;
        if (isShown) this.txt_suit.runs = Html.toEle(suitOfGenerals());
    }

    /** Large looks reach over the edge of the stage unless they are cut off there. */
    private clip(isOn: boolean): void {
        this.rect_model.visible = isOn;
        this.gro_model.mask = isOn ? this.rect_model : null;
    }
}
