/*
 * Shows the prizes of the weekend's hunt with two bars, one for the player's own hunts and one for
 * those of the whole server. refr requests the counts and draws at once with what gd.xunbao
 * already holds; the answers arrive as news and redraw the bars. The milestones come from
 * cm.fortreasures and belong to the hunt that is current in gd.xunbao.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { HuntModel } from '#net/messages/groups/HuntModel';
import { lookAtHunt } from '../../hunts/lookAtHunt';
import { WeekendHuntPage } from './WeekendHuntPage';
import { WeekenMasterItem } from './WeekenMasterItem';

/**
 * These numbers pick the milestones by their request and the counts in shenjiaData alike.
 */
const [OWN, OF_ALL] = [1, 2];
const BAR = 195;
/** Own milestones up to this one are not shown. */
const SMALL = 500;

/** How far the player is on the way to `next`: the first half of a step fills two thirds. */
export function ownShare(count: number, next: number, step: number): number {
    // Without a step there is nothing to measure, and the division below would fail.
    if (!step) return 0;
    const left = next - count;
    // With a step of 1000 towards 1000, a count of 250 gives 500 / 1500, a third; 500 gives two
    // thirds by either formula, so the bar does not jump; 750 gives 1250 / 1500.
    const done = left >= step / 2 ? 2 * (step - left) : step - left + step / 2;
    return Math.min(1, Math.max(0, done / (1.5 * step)));
}

/** The weekend's hunt: what it brings, and how far the player and the server are. */
export class ActivityWeekenMaster1 extends skinned(WeekendHuntPage, 'ActivityWeekenMasterSkin1') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = WeekenMasterItem;
        this.addAutoEventListener(this.go, this.btn_go);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.xunbao);
        this.showTimeLeft(this.txt_time, { prefixStyle: null, over: '已结束' });
        const model = HuntModel.ins();
        model.send35(this.actMsg.id);
        const [hunt = 0] = this.link;
        // The link may name a hunt of its own, whose state is then looked up and requested too.
        if (hunt) {
            lookAtHunt(this, cm.activitys[hunt] ?? null);
            model.send33(hunt);
            model.send13(hunt);
        }
        this.txt_desc.runs = Html.toEle(this.actMsg.description);
        this.showHunt();
    }

    override update(id: number): void {
        if (id === Notif.mapHuntProgress || id === Notif.mapHuntCountsChanged) this.redraw(this.showHunt);
    }

    private showHunt(): void {
        this.list_item.items = this.rewards('common_grid_gray');
        const { xunbaoWaAct, shenjiaData, Xunbao8888Info } = gd.xunbao;
        const steps = (request: number): number[] =>
            Object.values(cm.fortreasures)
                .filter(row => row.activityId === xunbaoWaAct?.id && row.request === request)
                .map(({ num }) => num);
        // The 0 keeps an empty list from giving -Infinity.
        const top = Math.max(0, ...steps(OF_ALL));
        // The told sum counts only if it is about the current hunt, and only where shenjiaData has
        // none.
        const told = Xunbao8888Info?.activityId === xunbaoWaAct?.id ? Xunbao8888Info?.summaryCount : undefined;
        const total = shenjiaData[OF_ALL]?.summaryCount ?? told ?? 0;
        const count = shenjiaData[OWN]?.personCount ?? 0;
        // Takes the first match in table order, so the rows have to ascend. With none left, next
        // equals the count and the bar is full.
        const next = steps(OWN).find(num => num > count && num > SMALL) ?? count;
        const [, step = 0] = readNumbers(String(this.actMsg.param));
        const own = xunbaoWaAct ? ownShare(count, next, step) : 0;
        const all = xunbaoWaAct && top ? Math.min(1, total / top) : 0;
        // Moves the mask from -195 at nothing to 0 when full; half way it stands at -97.5.
        this.rect_mask_geren.x = BAR * (own - 1);
        this.rect_mask_quanfu.x = BAR * (all - 1);
        this.txt_geren.text = `${Lang.get('个人进度：')}${Math.floor(100 * own)}%`;
        this.txt_quanfu.text = `${Lang.get('全服进度：')}${Math.floor(100 * all)}%`;
    }
}
