/*
 * Shows the companion's current and next attributes, its stars and figure, and the price of the
 * next level, and sends the request to rise. Both draw methods look the row up anew from
 * gd.chongWu.cfgId, so they follow a change of the companion. updateInfo() draws everything and
 * ends in updateCost(); a change in the bag runs updateCost() alone, which also fills costIds for
 * the tips.
 */
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { readCost } from '#core/text/lists';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { ChongwuModel } from '#net/messages/groups/ChongwuModel';
import { hasWindow } from '#ui/hasWindow';
import { NpcFigure } from '#ui/npc/NpcFigure';
import { tipOn } from '#ui/tips/hoverTips';
import { showItemTip } from '#ui/tips/itemTips';
import { UIBase } from '#ui/UIBase';
import { attributesIn, NEXT, NOW } from '../shared/attributes';
import { showStars, starsOf } from '../shared/stars';

const SHORT = 49;
/** The goal privilege that makes companions stronger, and the way to it. */
const [PRIVILEGE, WAY] = [7, '237#1#6'];
/** The picture of a star without a tier. */
const UNLIT = 6;
const COSTS = [0, 1];
const SCALE = 3;

/** Raises the companion, level by level. */
export class ChongWuLevelUpPanel extends skinned(UIBase, 'ChongWuLevelUpPanelSkin') {
    private readonly figure = new NpcFigure();
    /**
     * Item ids of the costs on show, by slot; the tips bound in myCreated() read them when they
     * open, so they follow the present row.
     */
    private costIds: number[] = [];

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => ChongwuModel.ins().send2(), this.btn_up);
        this.addAutoEventListener(() => Logic.checkLinkOpen(WAY), this.txt_link);
        for (const at of COSTS)
            tipOn(this.part(Image, `img_cost${at}`), ({ x, y }) => {
                const id = this.costIds[at];
                // A slot without a cost has no id and opens no tip.
                if (id) showItemTip(GridFactory.createItemGridVo(id, null, 0), x, y);
            });
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.chongWu, gd.goalVipData, gd.bag);
        this.updateInfo();
    }

    override update(id: number): void {
        // updateInfo() already includes the cost, hence the else.
        if (id === Notif.petChanged || id === Notif.goalVipChanged) this.redraw(this.updateInfo);
        else if (id === Notif.bagChanged) this.redraw(this.updateCost);
    }

    override closed(): void {
        super.closed();
        this.figure.dispose();
    }

    private updateInfo(): void {
        const row = cm.chongWu[gd.chongWu.cfgId];
        const next = cm.chongWu[row?.nextId ?? 0];
        this.img_title.visible = this.grp_stars.visible = Boolean(row?.type);
        this.txt_name.text = row?.name || Lang.get('当前没有侠侣');
        // Without a row the title picture, figure and stars are left as they were, while the name
        // and the attributes are still set.
        if (row) {
            this.img_title.source = row.type ? `word_upgrade_${row.type}` : '';
            this.figure.init(this.grp_model, row.model, SCALE);
            // Tier 0 takes picture 6, so an unlit star is icon_upgrade_6 and one of tier 2 is
            // icon_upgrade_2.
            showStars(starsOf(this, 'img_star', 0), row.level, tier => `icon_upgrade_${tier || UNLIT}`);
        }
        this.txt_attr.runs = Html.toEle(attributesIn(row?.attr, NOW));
        this.txt_next.runs = Html.toEle(attributesIn(next?.attr, NEXT));
        this.label_JQQD.visible = !next;
        const isActive = gd.goalVipData.lv >= PRIVILEGE;
        this.txt_privilege.runs = Html.toEle(
            Lang.get('法器特权：侠侣基础属性提升') +
                (isActive
                    ? Html.str(Lang.get('10%(已激活)'), Logic.getCol(TextStyle.good))
                    : Html.str('10%', Logic.getCol(TextStyle.good)) +
                      Html.str(Lang.get('(未激活)'), Logic.getCol(SHORT))),
        );
        // The link leads to the privilege, so it goes once level 7 is reached, and it stays hidden
        // where hasWindow() denies that window.
        this.txt_link.visible = !isActive && hasWindow(UIType.MengZhuLingPop);
        this.updateCost();
    }

    private updateCost(): void {
        const row = cm.chongWu[gd.chongWu.cfgId];
        // A price needs both a cost in the present row and an existing next row; otherwise costs
        // is empty, which hides the button group and both slots.
        const isOpen = Boolean(row?.costitem && cm.chongWu[row.nextId]);
        const costs = isOpen ? readCost(row?.costitem ?? '') : [];
        this.grp_up.visible = isOpen;
        this.costIds = costs.map(({ id }) => id);
        // Runs over the two slots, not over the costs, so that a slot left from an earlier row is
        // hidden; a third cost would not be shown.
        for (const at of COSTS) {
            const cost = costs[at];
            const [icon, count] = [this.part(Image, `img_cost${at}`), this.part(Label, `txt_cost${at}`)];
            icon.visible = count.visible = cost !== undefined;
            if (!cost) continue;
            icon.source = CommonUtils.getMoneyIcon(cost.id);
            count.style = gd.bag.getCount(cost.id, true) >= cost.count ? TextStyle.good : SHORT;
            count.text = String(cost.count);
        }
        this.img_red.visible = gd.chongWu.getLevelUpHint();
    }
}
