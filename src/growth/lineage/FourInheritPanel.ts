/*
 * Lists the four blessings with the text of their joint effect, and links to the store and to the
 * tower. Opening requests the present state and draws what is already known; a change in the bag
 * or the lineage draws it again. The id of the union in use picks both the effect text and, in
 * `towerLink`, the goal whose link is followed.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { LineageModel } from '#net/messages/groups/LineageModel';
import { followFrom } from '#ui/travelFrom';
import { UIBase } from '#ui/UIBase';
import { centre } from '../shared/centre';
import { FourInheritRender } from './FourInheritRender';

/**
 * The list gets only these type numbers, so levels aren't part of its items.
 */
const TYPES = [1, 2, 3, 4];
/** The text of the first union's effect is the next one. */
const EFFECTS = 2728;
/** The store's tab with talismans. */
const TALISMANS = 1;

/** The blessings of the four beasts of heaven, and what they bring together. */
export class FourInheritPanel extends skinned(UIBase, 'FourInheritPanelSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = FourInheritRender;
        this.txt_store.runs = Html.getHTML(Lang.get('灵符商店'), undefined, true);
        this.txt_tower.runs = Html.getHTML(Lang.get('轮回塔'), undefined, true);
        this.addAutoEventListener(() => uim.show(UIType.StorePop, new UIData(undefined, TALISMANS)), this.txt_store);
        // The link is worked out at the tap, so its conditions are tested against the state of
        // that moment.
        this.addAutoEventListener(() => followFrom(this, towerLink()), this.txt_tower);
        this.addAutoEventListener(this.closeUI, this.btn_close);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.inherit, gd.bag);
        LineageModel.ins().send2();
        this.showBlessings();
    }

    override update(id: number): void {
        if (id === Notif.bagChanged || id === Notif.lineageChanged) this.redraw(this.showBlessings);
    }

    override onResize(width: number, height: number): void {
        super.onResize(width, height);
        centre(this, width, height);
    }

    private showBlessings(): void {
        this.list_item.items = TYPES;
        // The items are the same array on each call although the levels behind them may differ, so
        // the refresh is asked for explicitly.
        this.list_item.items.refresh();
        // Id 0 shows text 2728 and id 3 shows text 2731, so the texts must have consecutive
        // numbers.
        this.txt_desc.runs = Html.toEle(Lang.getId(EFFECTS + gd.inherit.getUseBuffCfgId()));
    }
}

/** The last of several ways whose condition holds. */
function towerLink(): string | undefined {
    const goal = cm.goals[cm.lineageUnionDic[gd.inherit.getUseBuffCfgId()]?.goals_id ?? 0];
    // Without conditions the link is a single one and is returned whole; without a goal the result
    // is undefined.
    if (!goal?.linkCondition) return goal?.link;
    const held = goal.linkCondition.split('|').map(condition => Logic.checkCondition(condition));
    // Conditions and links are matched by their order. If the first two of three conditions hold,
    // the last true index is 1 and the second link is taken. If none holds, -1 is raised to 0,
    // which gives the first link.
    return goal.link.split('|')[Math.max(0, held.lastIndexOf(true))];
}
