/*
 * Draws two tabs, the ranking of the siege and the player's own reward progress, together with the
 * holder of the castle. The refresh binds to the three data sources, restores the chosen tab and
 * then fills the three parts; afterwards a notice redraws just the part it concerns. The reward
 * picked while drawing the score stays in curCfg, which the claim link reads when it is tapped.
 * Both tab groups are filled whichever is visible, so switching tabs changes visibility and the
 * heading and fetches nothing.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { RadioGroup } from '#kit/RadioGroup';
import { skinned } from '#kit/skins/skinned';
import { ShobakModel } from '#net/messages/groups/ShobakModel';
import { filters } from '#platform/filters';
import { hasView } from '#ui/hasView';
import { placeSign } from '#ui/results/placeSign';
import { UIBase } from '#ui/UIBase';
import { H5HomeSbkItem, placeName, placeText } from './H5HomeSbkItem';

const [RANKING, OWN] = [1, 2];
const RULES = 151;
const SHOWN = 3;

/** Follows the siege of the own server's castle: who leads, and what the player's own score brings. */
export class H5HomeSbkCtrl extends skinned(UIBase, 'H5HomeSbkSkin') {
    rankType = RANKING;
    /** The reward that is shown. */
    curCfg: Row<'sbkRewardpoint'> | null = null;
    private readonly tabs = new RadioGroup();

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = H5HomeSbkItem;
        Object.assign(this.btn0, { group: this.tabs, value: RANKING });
        Object.assign(this.btn1, { group: this.tabs, value: OWN });
        this.tabs.selectedValue = RANKING;
        // Listening starts after the first value has been set. The opening state does not depend
        // on this event, because refr calls turnTo itself.
        this.hold(this.tabs.onChange(value => this.turnTo(Number(value))));
        // Sends the id of the row shown at the moment of the tap, so it follows curCfg as
        // showMyScore moves it on. Before a row has been chosen the tap does nothing.
        this.addAutoEventListener(() => this.curCfg && ShobakModel.ins().send8(this.curCfg.id), this.txt_get);
        this.addAutoEventListener(() => uim.showOrHide(UIType.SbkRewardDialog), this.btn_reward);
        this.addAutoEventListener(() => uim.showOrHide(UIType.HelpDescPop, new UIData(RULES)), this.btn_help);
        this.btn_reward.visible = hasView(UIType.SbkRewardDialog);
        this.txt_get.runs = [{ text: Lang.get('可领取'), underline: true }];
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.arpgInst, gd.union, gd.inst);
        this.turnTo(this.rankType);
        // Without a running instance the tab is still set, but the lists and the score stay as
        // they are.
        if (!gd.arpgInst.cfgId) return;
        this.showRankList();
        this.showMyScore();
        this.showWarlordUnion();
    }

    override update(id: number): void {
        if (id === Notif.siegeRanksArrived) this.redraw(this.showRankList);
        else if (id === Notif.siegeScoreChanged) this.redraw(this.showMyScore);
        else if (id === Notif.castleHolderArrived) this.redraw(this.showWarlordUnion);
    }

    /** Whoever has no place yet comes last. */
    showRankList(): void {
        const { uid, roleName } = gd.player;
        // flatMap drops empty entries and also builds a new array, so the sort below does not
        // reorder the shared list in gd.union.
        const places = gd.union.sbkAllPersonList.flatMap(place => place ?? []);
        const order = (rank: number): number => rank || Number.POSITIVE_INFINITY;
        // A rank of 0 counts as infinity: ranks 0, 2, 1 become 1, 2, 0. Two unranked places give
        // infinity minus infinity, which is NaN, and the final 0 turns that into a tie.
        places.sort((a, b) => order(a.rank) - order(b.rank) || 0);
        this.list_item.items = places;
        const own = places.find(({ rid }) => rid.equals(uid));
        const rank = own?.rank ?? 0;
        this.img_rank.source = placeSign(rank);
        this.txt_myrank.text = placeText(rank);
        this.txt_myname.text = own?.roleName ?? roleName;
        this.txt_myscore.text = own?.score ?? 0;
        // Must follow the score text, since the room for the name is worked out from the width of
        // the score.
        placeName(this.txt_myname, rank, this.txt_myscore);
    }

    /** The first reward that the player has not taken yet. */
    showMyScore(): void {
        const { sbkScore } = gd.inst;
        if (!sbkScore) return;
        const rows = Object.values(cm.sbkRewardpoint);
        const next = rows.find(({ id }) => !sbkScore.hasReward.includes(id));
        // Once every reward has been taken the last row stays on show, and next is undefined,
        // which keeps the link grey. With points 100 and 200, the first one taken and a score of
        // 150, the row of 200 is shown as 150/200 and cannot be claimed yet.
        this.curCfg = next ?? rows[rows.length - 1] ?? null;
        if (!this.curCfg) return;
        const canTake = next !== undefined && sbkScore.personScore >= next.point;
        this.txt_get.filters = canTake ? null : [filters.gray];
        this.txt_get.touchEnabled = canTake;
        this.txt_jifen.text = `${sbkScore.personScore}/${this.curCfg.point}`;
        this.list_reward.items = BoxUtil.getItemOrBox(this.curCfg.reward).slice(0, SHOWN);
    }

    /** Who holds the castle. */
    showWarlordUnion(): void {
        const { warlordUnion } = gd.union;
        this.txt_holder.text = Lang.get('占领：{0}', warlordUnion?.unionName || Lang.get('无'));
    }

    private turnTo(kind: number): void {
        this.rankType = kind;
        this.grp0.visible = kind === RANKING;
        this.grp1.visible = kind === OWN;
        this.txt_name.text = Lang.get(kind === RANKING ? '积分排行' : '个人积分');
    }
}
