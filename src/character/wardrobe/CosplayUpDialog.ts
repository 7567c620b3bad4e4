import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { ResKind, ResUrl } from '#core/ResUrl';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { TitleModel } from '#net/messages/groups/TitleModel';
import { UseConsumptionOb } from '#ui/costs/UseConsumptionOb';
import { PopUpBase } from '#ui/PopUpBase';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { title_type, WORN_FIELD, type WornField } from '../model/titleTypes';
import { isWorn, type Look, slotLevel } from './looks';

const TITLES: Readonly<Record<number, string>> = {
    [title_type.zuoqi]: '坐骑升级',
    [title_type.weapon]: '武器升级',
    [title_type.title]: '称号升级',
    [title_type.fazhen]: '魂环升级',
    [title_type.pet]: '宠物升级',
};
const [NAMES, VALUES, FULL] = [TextStyle.plain, TextStyle.good, TextStyle.bad];
/** Where, and how large, the player's figure shows a look that is only a part of it. */
const ON_FIGURE: Readonly<Record<number, { x: number; y: number; scale: number }>> = {
    [title_type.weapon]: { x: 205, y: 215, scale: 0.8 },
    [title_type.douli]: { x: 205, y: 215, scale: 0.8 },
    [title_type.title]: { x: 205, y: 215, scale: 0.55 },
};
/** Where the looks of each kind stand; each row moves its own from there. */
const PLACES: Readonly<Record<number, readonly [x: number, y: number]>> = {
    [title_type.cloth]: [140, 70],
    [title_type.zuoqi]: [250, 180],
    [title_type.title]: [205, 180],
    [title_type.fazhen]: [140, 0],
    [title_type.pet]: [240, 200],
    [title_type.douqi]: [215, 190],
};
/** Raising this title refreshes a button of its store. */
const STORE_TITLE = 5000;

/** Raises a look of the wardrobe, level by level. It is opened with the look's id; without one it shows the worn clothes. */
export class CosplayUpDialog extends skinned(PopUpBase, 'CosplayUpDialogSkin') {
    private titleId = 0;
    /** What else of its kind can be raised or is worn. */
    private others: Look[] = [];
    private figure: UIPlayerAnimation | null = null;
    private readonly model = new UISceneEffectAnimation();

    override myCreated(): void {
        super.myCreated();
        this.figure = new UIPlayerAnimation(this.gro_model);
        this.addAutoEventListener(() => TitleModel.ins().send23(this.titleId), this.btn_up);
        this.addAutoEventListener(() => this.step(-1), this.btn_left);
        this.addAutoEventListener(() => this.step(1), this.btn_right);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.fame, gd.bag);
        this.titleId = Number(this.opd.data) || gd.player.fashionId;
        this.showAll();
    }

    override update(id: number): void {
        if (id === Notif.titleLevelsChanged) {
            this.redraw(this.showAll);
            if (this.titleId === STORE_TITLE) gd.store.sendNotif(Notif.titleShopButtonRefresh);
        } else if (id === Notif.bagChanged) this.redraw(this.updateInfo);
    }

    override closed(): void {
        super.closed();
        this.figure?.dispose();
        this.model.dispose();
    }

    private showAll(): void {
        this.updateSort();
        this.updateInfo();
        this.updateEffInfo();
    }

    private updateSort(): void {
        const shown = cm.title[this.titleId];
        if (!shown) return;
        const isMeant = (look: Look): boolean =>
            look.type === shown.type &&
            look.fashiondistinction === shown.fashiondistinction &&
            (look.id === shown.id || isWorn(look) || gd.fame.checkMingjiangHint(look.id));
        this.others = Object.keys(gd.fame.titleDic)
            .flatMap(id => cm.title[id] ?? [])
            .filter(isMeant)
            .sort((a, b) => Number(isWorn(b)) - Number(isWorn(a)) || a.index - b.index);
        this.btn_left.visible = this.btn_right.visible = this.others.length > 1;
    }

    private step(by: number): void {
        const { length } = this.others;
        const at = this.others.findIndex(({ id }) => id === this.titleId);
        this.titleId = this.others[(at + by + length) % length]?.id ?? this.titleId;
        this.updateInfo();
        this.updateEffInfo();
    }

    private updateInfo(): void {
        const levels = cm.titlelevel[this.titleId] ?? [];
        const level = slotLevel(this.titleId);
        const [now, next] = [levels[level - 1], levels[level]];
        this.txt_level.text = now ? `Lv:${now.level}` : '';
        this.txt_cur_attr.runs = Html.toEle(attributesOf(now) || Lang.get('无属性'));
        this.btn_up.visible = false;
        this.txt_condition.text = '';
        this.addUseConsumption1(null, this.grp_up_attr);
        this.updateHint(this.btn_up, false);
        if (!next || !Logic.checkCondition(next.condition2)) {
            this.txt_level.text = 'Max';
            this.txt_next_attr.runs = Html.getHTML(Lang.get('已满级'), Logic.getCol(FULL));
            return;
        }
        this.txt_next_attr.runs = Html.toEle(attributesOf(next));
        if (Logic.checkCondition(next.condition)) {
            this.btn_up.visible = true;
            this.addUseConsumption1(new UseConsumptionOb(next.cost, '', null, true, true, false), this.grp_up_attr);
            this.updateHint(this.btn_up, Logic.checkCostItems(next.cost));
        } else this.txt_condition.runs = Html.toEle(Logic.getConditionListShow(next.condition));
    }

    private updateEffInfo(): void {
        const { figure, model, gro_model } = this;
        figure?.dispose();
        model.dispose();
        this.img_title.source = '';
        const look = cm.title[this.titleId];
        if (!look || !figure) return;
        this.txt_title.text = Lang.get(TITLES[look.type] ?? '升级');
        this.txt_name.text = look.name;
        const [x, y] = PLACES[look.type] ?? [0, 0];
        const [dx = 0, dy = 0] = readNumbers(look.position);
        const place = { x: x + dx, y: y + dy, scale: look.zoom || 1 };
        const worn = ON_FIGURE[look.type] ?? (look.type === title_type.cloth ? place : null);
        const { sex, equipInfo, fashionId, weaponId, douliId } = gd.player;
        const own = Logic.getModleBySex(sex, look.model);
        Object.assign(model, { x: place.x, y: place.y });
        if (worn) {
            Object.assign(figure, { x: worn.x, y: worn.y });
            const field = (WORN_FIELD as Readonly<Record<number, WornField>>)[look.type];
            const looks = { sex, equipInfo, fashionId, weaponId, douliId, ...(field && { [field]: look.id }) };
            figure.init(looks, worn.scale);
        } else if (own) model.init1(gro_model, own, undefined, undefined, place.scale * 100);
        if (look.type !== title_type.title) return;
        if (look.specially) model.init(gro_model, look.specially, look.zoom * 100);
        else this.img_title.source = look.model ? ResUrl.url(look.model, ResKind.look) : '';
    }
}

const attributesOf = (row: Row<'titlelevel'> | undefined): string =>
    CommonUtils.getAttrByDisplay3(row?.attribute, true, Logic.getCol(NAMES), Logic.getCol(VALUES));
