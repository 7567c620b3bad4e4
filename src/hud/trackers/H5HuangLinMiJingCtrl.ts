/*
 * Follows a treasure hunt on the current map and picks one of three layouts by the kind of hunt:
 * two filling meters, a set of pearls, or a title with text. The hunt comes from gd.xunbao, and
 * the one last drawn is remembered so that a notice can tell whether the player has changed hunts.
 * A change redraws the whole panel, while other notices touch only the meters or the pearls. The
 * prize cell and the pearls are built once and then given new data.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { Label } from '#kit/Label';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { MovieClip } from '#kit/MovieClip';
import type { Rect } from '#kit/Rect';
import { skinned } from '#kit/skins/skinned';
import { HuntModel } from '#net/messages/groups/HuntModel';
import { PlayModel } from '#net/messages/groups/PlayModel';
import { makeNamed } from '#ui/classes';
import { BagEquipRender52 } from '#ui/slots/BagEquipRender52';
import { UIBase } from '#ui/UIBase';

/** Kinds of hunts: both meters fill, or pearls are gathered. */
const METERS = 12;
const PEARLS: readonly number[] = [13, 17];
/**
 * Serve both as keys into shenjiaData and as the request kind of the goals in cm.fortreasures.
 */
const [OWN, OF_ALL] = [1, 2];
const WITH_WINDOW: readonly number[] = [22051111, 22051121];
const WINDOW_GROUP = 36;
/** Map -> its title and its text. */
const TEXTS: Readonly<Record<number, readonly [title: string, text: number]>> = {
    121314: ['龙脉宝地', 2658],
    160017: ['始皇宝库', 2793],
};
const BOX = 2;
const NAME = TextStyle.bad;
const EFFECTS = { all: 'resource/assets/eff/shenjia/shenjiahongEff', own: 'resource/assets/eff/shenjia/shenjialanEff' };
const SOON = 1000;
/** Personal goals begin above this. */
const GREAT_GOAL = 500;
const PEARL_COUNT = 7;
/** Pearls are drawn so much smaller than on their page, but for the text. */
const [SMALL, READABLE] = [0.6, 16];
/** How high the text is. */
const TEXT = { alone: 110, overButton: 62 };
/** How high both meters are. */
const METER = 60;

/** Follows the hunt for the treasures of a map. */
export class H5HuangLinMiJingCtrl extends skinned(UIBase, 'H5HuangLinMiJingCtrlSkin') {
    /**
     * The goals at which the two meters are full; they outlive a single draw because showServer
     * and showOwn fall back on the earlier value.
     */
    serverNum = 0;
    personalNum = 0;
    private shown: Row<'activitys'> | null = null;
    private prize: BagEquipRender52 | null = null;
    private readonly pearls: ItemRenderer<unknown>[] = [];

    override myCreated(): void {
        super.myCreated();
        // The effects are larger than what should be seen: each rectangle is the window through
        // which its glow shows, and fill changes the window, not the effect.
        this.Grop_eff.mask = this.rect_all;
        this.Grop_eff1.mask = this.rect_own;
        this.addAutoEventListener(() => PlayModel.ins().send24(), this.btn_return);
        this.hold(
            this.btn_reward.onTap(event => {
                // Stops the tap from going further, so that it is not also handled by something
                // around the button.
                event.stop();
                uim.showOrHide(UIType.H5HuangLingMiJingAlert);
            }),
        );
        this.addAutoEventListener(() => uim.showOrHide(UIType.XunBaoPopWarehouse), this.btn_ck);
        // Builds a tap handler. The hunt is read at the moment of the tap, so one handler serves
        // whichever hunt is on then; without a group given, the hunt's own is used.
        const open = (group?: number) => (): void => {
            const { activity } = this;
            if (activity)
                uim.showOrHide(UIType.ActivityPop, new UIData(undefined, group ?? activity.group, activity.id));
        };
        this.addAutoEventListener(open(), this.lzgp);
        this.addAutoEventListener(open(WINDOW_GROUP), this.btn_show);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.activity, gd.xunbao);
        this.showHunt();
    }

    override update(id: number): void {
        const kind = this.activity?.showType ?? 0;
        // the player has gone to another hunt on the same map; a page that is only looked at changes nothing
        if (this.activity !== this.shown && !uim.getUI(UIType.ActivityPop)) return this.redraw(this.showHunt);
        if (id === Notif.mapHuntProgress && kind === METERS) this.redraw(this.showProgress);
        else if ((id === Notif.pearlRewardsChanged || id === Notif.pearlCountsChanged) && PEARLS.includes(kind))
            this.redraw(this.showPearls);
    }

    override closed(): void {
        super.closed();
        // Passes on whether the dig button is gone; while it is still open the call gets false.
        gd.xunbao.clearXunbaoEntity(!uim.getUI(UIType.DigButtonCtrl));
    }

    private get activity(): Row<'activitys'> | null {
        return gd.xunbao.xunbaoWaAct;
    }

    private showHunt(): void {
        // Comes before the hunt is read, so that the panel draws what gd.xunbao holds after
        // joining for this map.
        gd.xunbao.joinHunt(gd.map.curMapId);
        const { activity } = this;
        this.shown = activity;
        // Hides the parts of every layout first, so nothing of the former hunt remains, even when
        // there is no hunt now.
        for (const part of [this.lzgp, this.group, this.btn_show, this.scroller, this.txt_title]) part.visible = false;
        if (!activity) return;
        const { id, showType } = activity;
        // The dig button is offered just for hunts that have rows in the goal table.
        if (Object.values(cm.fortreasures).some(({ activityId }) => activityId === id))
            uim.offer(UIType.DigButtonCtrl, new UIData(id));
        this.btn_show.visible = WITH_WINDOW.includes(id);
        if (showType === METERS) {
            this.group.visible = true;
            this.showPrize(activity);
            this.showProgress();
            this.later(SOON, () => this.light());
        } else if (PEARLS.includes(showType)) {
            this.lzgp.visible = true;
            this.showPearls();
        } else {
            const [title, text] = TEXTS[gd.map.curMapId] ?? ['', 0];
            this.txt_title.visible = this.scroller.visible = true;
            // The text gives up height when the button is visible, so btn_show has to be settled
            // before this line.
            this.scroller.height = this.btn_show.visible ? TEXT.overButton : TEXT.alone;
            this.txt_title.text = Lang.get(title);
            if (text) this.txt_lang.runs = Html.toEle(Lang.getId(text));
        }
    }

    private showPrize({ param }: Row<'activitys'>): void {
        const [itemId = 0] = readNumbers(String(param ?? ''));
        const row = cm.item[itemId];
        if (!row) return;
        // For a box marked to be shown, the first item inside it is displayed; a box with no
        // content, or a plain item, is displayed as itself.
        const inBox = row[ITEM.useType] === BOX && cm.box[itemId]?.isShow ? BoxUtil.getBoxList(itemId)?.[0] : undefined;
        const prize = inBox?.itemId ?? itemId;
        // The cell is created on the first draw and afterwards only receives new data, so redraws
        // do not pile up cells.
        if (!this.prize) {
            this.prize = this.group.addChild(new BagEquipRender52());
            Object.assign(this.prize, { x: 75, y: 46 });
        }
        this.prize.data = GridFactory.createItemGridVo(prize, null, 1);
        this.txt_des.runs = [
            { text: Lang.get('任意进度满时，寻宝者可得') },
            { text: String(cm.item[prize]?.[ITEM.name] ?? ''), color: getCol(NAME) },
        ];
    }

    /** Both meters glow, and the server is asked for what lies on the map. */
    private light(): void {
        for (const [group, effect] of [
            [this.Grop_eff, EFFECTS.all],
            [this.Grop_eff1, EFFECTS.own],
        ] as const) {
            // Each full redraw comes through here again; clearing first keeps old clips from
            // stacking under the new one.
            group.removeChildren();
            const clip = group.addChild(new MovieClip(effect));
            Object.assign(clip, { x: group.width / 2, y: group.height / 2 });
            clip.play();
        }
        const { activity } = this;
        // Read again because this runs a second after the draw, when the hunt may be over.
        if (!activity) return;
        HuntModel.ins().send35(activity.id);
        HuntModel.ins().send33(activity.id);
        HuntModel.ins().send30(activity.id, gd.map.curMapId);
    }

    private showProgress(): void {
        this.showServer();
        this.showOwn();
    }

    private showServer(): void {
        const count = gd.xunbao.shenjiaData[OF_ALL]?.summaryCount ?? 0;
        // The largest goal is the full meter. With goals 40 and 120 a count of 30 is a quarter, a
        // window 15 high. Without goals the number stays 0, and the share is set to 0 instead of
        // dividing by it.
        this.serverNum = Math.max(this.serverNum, ...this.goals(OF_ALL));
        fill(this.rect_all, this.serverNum ? count / this.serverNum : 0);
    }

    private showOwn(): void {
        const count = gd.xunbao.shenjiaData[OWN]?.personCount ?? 0;
        // Takes the first goal in table order that is above both the count and the threshold. With
        // goals 300, 600 and 1200, a count of 100 aims at 600, since 300 is too small to be a
        // personal goal.
        const goal = this.goals(OWN).find(num => num > count && num > GREAT_GOAL);
        // With no goal left the earlier one stays, so the meter remains full; if there never was
        // one, the count is its own goal.
        this.personalNum = goal ?? (this.personalNum || count);
        const [, step = 0] = readNumbers(String(this.activity?.param ?? ''));
        if (!step) return;
        const left = this.personalNum - count;
        // The first half of a step fills the meter twice as fast as the second. With a step of
        // 600, 300 left gives 600 of 900, or two thirds; 100 left gives 800 of 900; 0 left is
        // full. Both formulas give 600 at the halfway point, so the meter does not jump.
        const done = left >= step / 2 ? 2 * (step - left) : step - left + step / 2;
        fill(this.rect_own, done / (1.5 * step));
    }

    private goals(request: number): number[] {
        return Object.values(cm.fortreasures)
            .filter(row => row.activityId === this.activity?.id && row.request === request)
            .map(({ num }) => num);
    }

    private showPearls(): void {
        const { activity } = this;
        const rows = Object.values(cm.activityLongZhu[activity?.id ?? 0] ?? {});
        rows.slice(0, PEARL_COUNT).forEach((row, at) => {
            // Cells are made once per position. If the named class is not to be had, a bare
            // renderer takes the place; it is never added to the panel but lets the data line
            // work.
            this.pearls[at] ??= this.pearl(at) ?? new ItemRenderer<unknown>();
            this.pearls[at].data = { cfg: row, actData: activity };
        });
    }

    private pearl(at: number): ItemRenderer<unknown> | null {
        const cell = makeNamed<ItemRenderer<unknown>>('ActivityLongZhuCell', ItemRenderer);
        if (!cell) return null;
        // Rows hold four pearls, and the second is shifted by half a column. Pearl 5 is in row 1,
        // column 1, at x 69 and y 60.
        const [row, column] = [Math.floor(at / 4), at % 4];
        Object.assign(cell, { x: 46 * column + 23 * row, y: 60 * row, scaleX: SMALL, scaleY: SMALL });
        this.grp_pearls.addChild(cell);
        const percent = cell.getChildByName('txt_point');
        // Undoes the scale of the cell: a size of about 26.7 drawn at 0.6 looks like 16.
        if (percent instanceof Label) percent.size = READABLE / SMALL;
        return cell;
    }
}

/** Opens the window over a meter from below, never more than all of it. */
function fill(window: Rect, share: number): void {
    // The share is clamped, so a count past the goal gives a full window. A share of 0.25 makes it
    // 15 high at y 45: the bottom edge stays at 60 and the window grows upwards.
    const height = METER * Math.min(1, Math.max(0, share));
    window.height = height;
    window.y = METER - height;
}
