import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { ResKind, ResUrl } from '#core/ResUrl';
import type { Row } from '#core/tables/Row';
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
/** Looks that a figure wears; all others are models or effects of their own. */
const ON_FIGURE: readonly number[] = [title_type.cloth, title_type.weapon, title_type.douli, title_type.title];
const [NAMES, VALUES, FULL] = [4007, 4013, 4012];
const FEET = { x: 200, y: 380 };
/** Where titles stand. */
const ABOVE = 64;
/** Raising this title refreshes a button of its store. */
const STORE_TITLE = 5000;

/** Raises a look of the wardrobe, level by level. It is opened with the look's id; without one it shows the worn clothes. */
export class CosplayUpDialog extends skinned(PopUpBase, 'CosplayUpDialogSkin') {
    private titleId = 0;
    /** What else of its kind can be raised or is worn. */
    private others: Look[] = [];
    private figure: UIPlayerAnimation | null = null;
    private readonly model = Object.assign(new UISceneEffectAnimation(), FEET);

    override myCreated(): void {
        super.myCreated();
        this.figure = Object.assign(new UIPlayerAnimation(this.gro_model), FEET);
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
            this.addUseConsumption1(new UseConsumptionOb(next.cost, '', null, true, true), this.grp_up_attr);
            this.updateHint(this.btn_up, Logic.checkCostItems(next.cost));
        } else this.txt_condition.runs = Html.toEle(Logic.getConditionListShow(next.condition));
    }

    private updateEffInfo(): void {
        this.figure?.dispose();
        this.model.dispose();
        Object.assign(this.model, FEET);
        this.img_title.source = '';
        const look = cm.title[this.titleId];
        if (!look) return;
        this.txt_title.text = Lang.get(TITLES[look.type] ?? '升级');
        this.txt_name.text = look.name;
        const { player } = gd;
        if (!ON_FIGURE.includes(look.type)) {
            if (Number(look.model)) this.model.init1(this.gro_model, Number(look.model));
            return;
        }
        const { sex, equipInfo, fashionId, weaponId, douliId } = player;
        const field = (WORN_FIELD as Readonly<Record<number, WornField>>)[look.type];
        this.figure?.init({ sex, equipInfo, fashionId, weaponId, douliId, ...(field && { [field]: look.id }) }, 1.2);
        if (look.type !== title_type.title) return;
        if (look.specially) Object.assign(this.model, { y: ABOVE }).init(this.gro_model, look.specially);
        else this.img_title.source = look.model ? ResUrl.url(look.model, ResKind.look) : '';
    }
}

const attributesOf = (row: Row<'titlelevel'> | undefined): string =>
    CommonUtils.getAttrByDisplay3(row?.attribute, true, Logic.getCol(NAMES), Logic.getCol(VALUES));
