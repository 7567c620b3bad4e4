/*
 * Shows the finds of the hunt, the prices of five tiers and the progress of the summoning, and
 * sends the requests for both. A tap on a tier asks once or, with MingGeTick on, starts a timer
 * that keeps asking at the newest tier. Answers arrive through gd.mingge, whose notification leads
 * to showHunt. That method also sets moneyId and hasCount, by which the automatic hunt decides
 * whether it can pay, so it has to run before any hunting.
 */
import { CallBack3 } from '#core/CallBack3';
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { checkCostItems } from '#core/costs/costs';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { ItemGridData } from '#core/grids/ItemGridData';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { readCost } from '#core/text/lists';
import { Button } from '#kit/Button';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { BirthchartModel } from '#net/messages/groups/BirthchartModel';
import { AlertDialog } from '#ui/alerts/AlertDialog';
import { ShouJueEquipRender } from '#ui/slots/ShouJueEquipRender';
import { tipOn } from '#ui/tips/hoverTips';
import { showItemTip } from '#ui/tips/itemTips';
import { UIBase } from '#ui/UIBase';

const TIERS = [1, 2, 3, 4, 5];
/**
 * Both the number of cells drawn and the number of finds at which hunting stops.
 */
const ROOM = 20;
const FULL = 10_000;
const RULES = 2842;
const FROM_COST = 5;
const AGREED = 1;
/** The automatic hunt: ms between two requests, and the money that it leaves alone. */
const [EVERY, RESERVE] = [280, 50];

/**
 * Only the first entry of a cost counts. A tier without a row or a cost gives undefined, which the
 * callers read as a price of 0.
 */
const priceOf = (tier: number) => readCost(cm.lieming[tier]?.cost ?? '')[0];

/** Hunts for fate stones, at one of the tiers that are open. */
export class MingGePanel extends skinned(UIBase, 'MingGePanelSkin') {
    private moneyId = 0;
    private hasCount = 0;
    /**
     * Set while the automatic hunt runs; calling it ends the timer.
     */
    private stopHunting: (() => void) | null = null;

    override myCreated(): void {
        super.myCreated();
        this.itemContainer.itemRenderer = ShouJueEquipRender;
        // Tiers count from 1 and the parts of the skin from 0: btn_get0 hunts at tier 1.
        for (const tier of TIERS)
            this.addAutoEventListener(() => this.hunt(tier), this.part(Button, `btn_get${tier - 1}`));
        this.addAutoEventListener(() => BirthchartModel.ins().send6(), this.btn_up);
        this.addAutoEventListener(this.summon, this.uiImage);
        this.addAutoEventListener(() => uim.show(UIType.LieMingYuLangPop), this.img);
        this.addAutoEventListener(() => uim.show(UIType.MingGeStoreLog), this.stopImg);
        this.addHelp(this.btn_help, RULES);
        this.hold(
            this.check_skip.onChange(isOn => {
                // Kept in the shared data, so refr can restore the tick, and a running hunt
                // notices at its next turn that it was taken away.
                gd.mingge.MingGeTick = isOn;
            }),
        );
        // moneyId is read when a tip opens, not now, while it is still 0.
        for (const icon of this.icons)
            this.hold(
                tipOn(icon, ({ x, y }) =>
                    showItemTip(GridFactory.createItemGridVo(this.moneyId, null, 0), x, y, FROM_COST),
                ),
            );
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.mingge);
        BirthchartModel.ins().send1();
        this.check_skip.selected = gd.mingge.MingGeTick;
        this.showHunt();
    }

    override update(id: number): void {
        if (id === Notif.bagChanged || id === Notif.fateHuntChanged) this.redraw(this.showHunt);
    }

    private get icons(): Image[] {
        return [0, ...TIERS].map(at => this.part(Image, `icon${at}`));
    }

    private showHunt(): void {
        const { cfgData, eventList, progress } = gd.mingge;
        // The money of the first tier stands for all of them: it is what is counted, drawn in the
        // icons and checked before an automatic hunt.
        this.moneyId = priceOf(1)?.id ?? 0;
        this.hasCount = gd.bag.getCount(this.moneyId, true);
        this.cout.text = String(this.hasCount);
        for (const icon of this.icons) icon.source = CommonUtils.getMoneyIcon(this.moneyId);
        for (const tier of TIERS) {
            const { count = 0 } = priceOf(tier) ?? {};
            const label = this.part(Label, `cout${tier - 1}`);
            label.text = String(count);
            label.color = getCol(this.hasCount >= count ? TextStyle.good : TextStyle.bad);
            // The first tier is drawn lit in any case, the others only while eventList has them. A
            // closed tier 2 gets the picture that ends in "_2_1".
            const isLit = tier === 1 || eventList.includes(tier);
            this.part(Image, `img${tier - 1}`).source = `minggesss_json.mgicon_reward_${tier}${isLit ? '' : '_1'}`;
        }
        const found = cfgData.flatMap(entry =>
            entry ? [GridFactory.createItemGridVo(entry.key, null, entry.value)] : [],
        );
        // The row of cells keeps its length: 3 finds are followed by 17 empty cells, and finds
        // beyond the twentieth are not drawn.
        this.itemContainer.items = Array.from(
            { length: ROOM },
            (_, at) => found[at] ?? Object.assign(new ItemGridData(), { isNull: true, selectedHover: true }),
        );
        // Progress may run past the end: 6250 shows as 62.5%, and 12000 is cut to 100%.
        const reached = Math.min(progress, FULL);
        this.numLaber.text = `${reached / 100}%`;
        Object.assign(this.proImg, { maximum: FULL, value: reached });
    }

    private get isFull(): boolean {
        return gd.mingge.cfgData.length >= ROOM;
    }

    private hunt(tier: number): void {
        if (this.isFull) return ncm.err(Lang.get('临时武魂栏已满'));
        if (!gd.mingge.eventList.includes(tier)) return ncm.err(Lang.get('未激活'));
        if (!gd.mingge.MingGeTick) return BirthchartModel.ins().send3(tier);
        if (!checkCostItems(`${this.moneyId}#${this.price}`, true, true, true)) return;
        // A timer from an earlier tap is ended first, or two would run side by side and send twice
        // as often.
        this.stopHunting?.();
        // The tapped tier only had to be open; from here on huntOn picks the newest one at each
        // turn.
        this.stopHunting = this.every(EVERY, () => this.huntOn());
    }

    /** The automatic hunt goes to the newest tier. */
    private get newest(): number {
        // The last entry of eventList; 0 when no tier is open, which ends the automatic hunt.
        return gd.mingge.eventList.at(-1) ?? 0;
    }

    /** What it must find in the purse. */
    private get price(): number {
        // A tier that costs 20 still asks for 50 in the purse, and one that costs 80 asks for 80.
        return Math.max(RESERVE, priceOf(this.newest)?.count ?? 0);
    }

    /** Goes on as long as there is room and money for it. */
    private huntOn(): void {
        const { newest } = this;
        // Checked anew at each turn, as the tick, the tiers, the room and the money can all change
        // between two requests. hasCount is the amount from the last showHunt, not a fresh count.
        if (gd.mingge.MingGeTick && newest && !this.isFull && this.hasCount >= this.price)
            return BirthchartModel.ins().send3(newest);
        this.stopHunting?.();
        this.stopHunting = null;
    }

    private summon(): void {
        const answer = new CallBack3(choice => {
            // AGREED is the index of the confirming label in the list below, so the order of the
            // two labels matters. Any other choice sends nothing.
            if (choice === AGREED) BirthchartModel.ins().send5(5);
        });
        const labels = [Lang.get('取 消'), Lang.get('确 定')];
        AlertDialog.showAlert(Lang.get('是否花费10000灵符召唤？'), Lang.get('提示'), labels, answer);
    }
}
