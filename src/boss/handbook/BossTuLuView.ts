/*
 * Lists the sky coffin bosses whose condition is met, shows the details of the chosen one and asks
 * to enter its instance. refr builds the list, which in turn chooses a row; choose fills the
 * details and sends a request for that row's instance. Later notices redraw as little as they can:
 * new challenge counts touch the count alone, while a new level filters the list again.
 */
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { DuplicateModel } from '#net/messages/groups/DuplicateModel';
import { UIMonsterAnimation } from '#ui/previews/UIMonsterAnimation';
import { UIBase } from '#ui/UIBase';
import { standIn } from '../lists/monsterStage';
import { AWAY, HERE } from '../lists/respawn';
import { rewardSlots } from '../lists/rewards';
import { type BossRow, Category, rowsOf } from '../model/bossRows';
import { firstNumber } from '../model/monsters';

/** Sky coffins: bosses in instances that can be entered a few times a day. */
export class BossTuLuView extends skinned(UIBase, 'BossTuLuSkin') {
    cfgBoss: readonly BossRow[] | null = null;
    /** The chosen one. */
    private chosen: BossRow | null = null;
    /**
     * One animation serves whichever boss is chosen; the view owns it and must dispose of it.
     */
    private readonly animation = new UIMonsterAnimation();

    override myCreated(): void {
        super.myCreated();
        this.hold(
            this.list_boss.onItemTap(row => {
                // Choosing the same row again would repeat the request to the server for nothing.
                if (row !== this.chosen) this.choose(row as BossRow);
            }),
        );
        this.addAutoEventListener(this.go, this.btn_go);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.boss, gd.player);
        this.listBosses();
    }

    override update(id: number): void {
        if (id === Notif.challengeCountsChanged) this.redraw(this.showCount);
        else if (id === Notif.levelChanged) this.redraw(this.listBosses);
    }

    override dispose(): void {
        super.dispose();
        this.animation.dispose();
    }

    private listBosses(): void {
        this.cfgBoss = rowsOf(Category.skyCoffin).filter(({ condition }) => Logic.checkCondition(condition));
        this.list_boss.items = this.cfgBoss;
        // A rebuilt list keeps the player's choice as long as that very row is still in it, else
        // the first row is taken.
        const chosen = this.cfgBoss.find(row => row === this.chosen) ?? this.cfgBoss[0];
        if (chosen) this.choose(chosen);
    }

    private choose(row: BossRow): void {
        this.chosen = row;
        this.list_boss.selectedIndex = this.list_boss.items.getItemIndex(row);
        DuplicateModel.ins().send44(row.duplicateid);
        // The name follows the picture after a #: a typeName of a#b shows b, and one without #
        // shows nothing.
        this.txt_name.text = row.typeName.split('#')[1] ?? '';
        this.txt_condition.runs = Html.toEle(Logic.getConditionListShow(row.openCondition));
        this.list_rewards.items = rewardSlots(row.showReward);
        standIn(this.grp_model, this.animation, firstNumber(row.showid));
        this.showCount();
    }

    private get entries(): number {
        // An instance without a known count has 0 entries, so go refuses it until a count is
        // there.
        return gd.boss.dupCountData[this.chosen?.duplicateid ?? 0] ?? 0;
    }

    private showCount(): void {
        const count = Html.str(this.entries, getCol(this.entries > 0 ? HERE : AWAY));
        this.txt_time.runs = Html.toEle(Lang.get('剩余挑战次数：{0}', count));
    }

    private go(): void {
        if (!this.chosen) return;
        if (this.entries <= 0) {
            ncm.err(Lang.get('剩余挑战次数不足'));
            return;
        }
        // The handbook around this view closes at once, without waiting for an answer.
        DuplicateModel.ins().send2(this.chosen.duplicateid);
        uim.hide(UIType.HandBookPop);
    }
}
