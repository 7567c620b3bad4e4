/*
 * Draws a reward pass in which a token count is measured against ordered steps. Table rows for the
 * activity become list cells, while the highest step is taken out and drawn in the page's own
 * slots. Cells and page share one helper that works out the state of a prize from the tokens, the
 * claimed ids and the unlocked track. Page and helper read the counts afresh from
 * `gd.longHunZhanLing`, so a change notice leads to a complete redraw through `updateInfo`.
 * Subclasses supply the cell class, the unlock text and the paying.
 */
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import type { Button } from '#kit/Button';
import type { Control } from '#kit/Control';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import type { RendererClass } from '#kit/lists/ItemRenderer';
import type { List } from '#kit/lists/List';
import type { Scroller } from '#kit/lists/Scroller';
import { needs } from '#kit/skins/skinned';
import { LonghunzhanlingModel } from '#net/messages/groups/LonghunzhanlingModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { moneyTipOn } from '#ui/tips/itemTips';
import { ActivityPage } from '../../ActivityPage';
import { type ActivityLongHunZhanLingItemRender, Prize } from './ActivityLongHunZhanLingItemRender';

type Tier = Row<'milin'>;

interface StepParts {
    label_count: Label;
    item_0: ActivityLongHunZhanLingItemRender;
    item_1: ActivityLongHunZhanLingItemRender;
}

/** Puts the things of a step into the slots of its tracks, the free one first. */
function showTier(activityId: number, tier: Tier, slots: readonly ActivityLongHunZhanLingItemRender[]): void {
    // `reward1` to `reward3` list the ids of the steps already claimed, one list per track, in the
    // same order as the slots.
    const { zlCount, reward1, reward2, reward3 } = gd.longHunZhanLing.getData(activityId);
    const open = gd.longHunZhanLing.getUnlockState(activityId);
    const taken = [reward1, reward2, reward3];
    for (const [track, slot] of slots.entries()) {
        // A slot has room for one thing, so further entries of the reward text are not drawn; a
        // track without a reward gets an empty slot.
        const [thing] = readCost([tier.reward, tier.reward2, tier.reward3][track] ?? '');
        const reached = taken[track]?.includes(tier.id) ? Prize.taken : Prize.ready;
        // With 30 tokens a step that asks for 50 stays `open`; with 50 or more it is `ready`, or
        // `taken` once its id is in the track's list.
        const earned = zlCount >= tier.count ? reached : Prize.open;
        const itemData = thing ? GridFactory.createItemGridVo(thing.id, null, thing.count) : null;
        // The lock outranks the rest: with `open` at 0, track 0 shows its earned state and track 1
        // is locked, however many tokens there are.
        slot.data = { itemData, state: track > open ? Prize.locked : earned };
    }
}

/** A step of a pass. */
export abstract class TokenStep extends needs<StepParts>()(
    ItemRendererBase<{ activityId: number; tier: Tier; open: number }>,
) {
    /**
     * The position in this array is the track number in `showTier`, which knows three tracks; an
     * override that adds a slot must keep the order.
     */
    protected get slots(): readonly ActivityLongHunZhanLingItemRender[] {
        return [this.item_0, this.item_1];
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { activityId, tier } = this.data;
        this.label_count.text = tier.count;
        showTier(activityId, tier, this.slots);
    }
}

interface Parts extends StepParts {
    label_lingPai: Label;
    img_bar: Image;
    /** Lets so much of the bar be seen as there are tokens. */
    rect: Control;
    btn_unlock: Button;
    label_tip1: Label;
    list: List;
    scroller: Scroller;
    arrow_left: Control;
    arrow_right: Control;
    btn_getAll: Button;
    img_hint: Control;
    icon_money: Control;
    label_time: Label;
}

const TOKEN = 87;
const MOVES = 300;

/** A pass whose steps ask for tokens; paying opens further tracks of rewards. */
export abstract class TokenPass extends needs<Parts>()(ActivityPage) {
    /**
     * Read in `myCreated`; a subclass that sets it as a field has it only after the base
     * constructor is through.
     */
    protected abstract readonly cell: RendererClass;

    protected get slots(): readonly ActivityLongHunZhanLingItemRender[] {
        return [this.item_0, this.item_1];
    }

    override myCreated(): void {
        super.myCreated();
        this.list.itemRenderer = this.cell;
        this.img_bar.mask = this.rect;
        this.addAutoEventListener(this.unlock, this.btn_unlock);
        this.addAutoEventListener(this.claimAll, this.btn_getAll);
        this.addAutoEventListener(() => this.turn(-1), this.arrow_left);
        this.addAutoEventListener(() => this.turn(1), this.arrow_right);
        // The arrows depend on the position and on `endX`. The layout can change the latter
        // without a scroll, hence the second listener.
        this.hold(this.scroller.onScroll(() => this.showArrows()));
        this.hold(this.scroller.onLayout(() => this.showArrows()));
        moneyTipOn(this.icon_money, () => TOKEN);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.longHunZhanLing);
        this.showTimeLeft(this.label_time);
        this.updateInfo();
    }

    override update(id: number): void {
        if (id === Notif.dragonPassChanged) this.redraw(this.updateInfo);
    }

    /**
     * Draws everything that depends on tokens, claims or unlocked tracks, so it can be run again
     * at any time.
     */
    updateInfo(): void {
        const { id } = this.actMsg;
        const { zlCount } = gd.longHunZhanLing.getData(id);
        const open = gd.longHunZhanLing.getUnlockState(id);
        // Sorts a copy, because `sort` and the later `pop` change their array and would otherwise
        // reorder and shorten the shared table.
        const tiers = [...(cm.milin[id] ?? [])].sort((a, b) => a.index - b.index);
        // The leading 0 keeps the result at 0 for a pass without steps, where `Math.max` of
        // nothing would be -Infinity.
        const most = Math.max(0, ...tiers.map(({ count }) => count));
        this.label_lingPai.text = Lang.get('当前令牌 {0}/{1}', zlCount, most);
        // 150 tokens of 200 show three quarters of the bar, 250 of 200 the whole of it; without
        // steps the width is 0 instead of a division by zero.
        this.rect.width = this.img_bar.width * (most ? Math.min(1, zlCount / most) : 0);
        this.img_hint.visible = gd.longHunZhanLing.getRedHint(id);
        this.showUnlock(open);
        // Has to come after `most` was worked out, since it removes the step with the highest
        // index from the list; that step is drawn in the page's own slots below.
        const last = tiers.pop();
        this.list.items = tiers.map(tier => ({ activityId: id, tier, open }));
        if (!last) return;
        this.label_count.text = last.count;
        showTier(id, last, this.slots);
    }

    /** Says how the next track opens; `open`: the last one that is open, from 0. */
    protected abstract showUnlock(open: number): void;
    protected abstract unlock(): void;

    protected claimAll(): void {
        LonghunzhanlingModel.ins().send3(this.actMsg.id);
    }

    /**
     * Moves by one visible width and stops at the ends: from 500 with a width of 400 and an `endX`
     * of 700 it goes to 700, not 900.
     */
    private turn(by: number): void {
        const { scrollX, endX, width } = this.scroller;
        this.scroller.scrollTo({ x: Math.max(0, Math.min(scrollX + by * width, endX)) }, MOVES);
    }

    /**
     * Content that fits has an `endX` of 0, which hides both arrows.
     */
    private showArrows(): void {
        const { scrollX, endX } = this.scroller;
        this.arrow_left.visible = scrollX > 0;
        this.arrow_right.visible = scrollX < endX;
    }
}
