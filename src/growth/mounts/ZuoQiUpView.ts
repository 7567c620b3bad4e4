/*
 * Shows the player's best mount beside its next star, lets the player leaf through the looks of
 * the stages, and sends the request to raise it. showMount reads the tables and the owned titles
 * anew, stores the mount and the first look of each stage, then calls browse and showCost, which
 * work from those fields. News about the mount redraws all of this, while a change in the bag
 * redraws just the cost and the hint.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { CompoundModel } from '#net/messages/groups/CompoundModel';
import { hasWindow } from '#ui/hasWindow';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { UIBase } from '#ui/UIBase';
import { attributesIn, NEXT, NOW } from '../shared/attributes';
import { starsOf } from '../shared/stars';

type Mount = Row<'equipDuanzao'>;

/** The line of mounts among what is forged. */
const LINE = 0;
const STARS = 5;
const IDLE = 40071;
const SCALE = 0.9;
const MOUNT_NEWS: readonly number[] = [Notif.titleWorn, Notif.mountChanged, Notif.equipChanged];

/** Raises the mount star by star; each stage has a look of its own. */
export class ZuoQiUpView extends skinned(UIBase, 'ZuoQiUpSkin') {
    /** The first look of each stage. */
    private models: Mount[] = [];
    /**
     * Undefined as long as the player owns no mount; curGroup then falls back to stage 1.
     */
    private curZuoqiCfg: Mount | undefined;
    /**
     * Index into models, counted from 0, whereas stages count from 1: stage 2 is at index 1.
     */
    private curIdx = 0;
    private figure: UIPlayerAnimation | null = null;

    /** The stage of the player's mount. */
    private get curGroup(): number {
        return this.curZuoqiCfg?.group ?? 1;
    }

    override myCreated(): void {
        super.myCreated();
        this.figure = new UIPlayerAnimation(this.grp_model);
        this.addAutoEventListener(this.upgrade, this.btn_up);
        this.addAutoEventListener(() => this.browse(-1), this.btn_left);
        this.addAutoEventListener(() => this.browse(1), this.btn_right);
        this.addAutoEventListener(() => uim.show(UIType.ChongWuSuitPop), this.btn_suit);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player, gd.fame, gd.zuoqi, gd.bag);
        this.btn_suit.visible = hasWindow(UIType.ChongWuSuitPop) && gd.chongWu.checkSuitShow();
        this.showMount();
    }

    override update(id: number): void {
        // Redrawing the mount includes the cost, so one notification needs just one of the two
        // branches.
        if (MOUNT_NEWS.includes(id)) this.redraw(this.showMount);
        else if (id === Notif.bagChanged) this.redraw(this.showCost);
    }

    override dispose(): void {
        this.figure?.dispose();
        super.dispose();
    }

    private showMount(): void {
        const line = cm.equipDuanzao[LINE] ?? [];
        // One row per stage, the one with the first star. Since browse takes index = stage - 1,
        // the table has to list the stages in order, from 1 and without gaps.
        this.models = line.filter(({ tarrating }) => tarrating === 1);
        this.curZuoqiCfg = currentMount();
        const { curZuoqiCfg: mount } = this;
        const next = line.find(({ id }) => id === mount?.nextLv);
        // Titles share their ids with the mount rows; a missing row looks up id 0.
        const [now, later] = [mount, next].map(row => cm.title[row?.id ?? 0]?.describe);
        this.grp_none.visible = !mount;
        this.grp_browse.visible = mount !== undefined;
        this.txt_level.text = mount ? Lang.get('{0}级', mount.level) : '';
        this.txt_no.visible = mount !== undefined && !now;
        const notice = (text: string, style: number): string => Html.str(Lang.get(text), getCol(style));
        // A mount without attributes of its own shows those of the next star instead, in the IDLE
        // colour, and txt_no appears.
        this.cur_attr.runs = Html.toEle(mount ? attributesIn(now || later, now ? NEXT : IDLE) : notice('无', NOW));
        this.next_attr.runs = Html.toEle(
            mount ? (next ? attributesIn(later, NEXT) : notice('已满级', 4012)) : notice('没有可升级的时装', NOW),
        );
        this.grp_up.visible = next !== undefined;
        // Returns to the player's own stage before browse(0) draws it; curGroup already reads the
        // mount stored above.
        this.curIdx = this.curGroup - 1;
        this.browse(0);
        this.showCost();
    }

    private showCost(): void {
        // At the last star nextLv is empty, so no cost is passed on.
        this.addCost(this.gp_cost, this.curZuoqiCfg?.nextLv ? this.curZuoqiCfg.needCost : '');
        this.updateHint(this.btn_up, gd.fame.checkZqUp());
    }

    /** Leafs through the first looks of the stages, up to that of the next one; 0: back to the player's own mount. */
    private browse(step: number): void {
        const { models, curZuoqiCfg: mount } = this;
        // Stays within the list. With no models the upper bound is -1, Math.max lifts it to 0, and
        // the missing row ends the method below.
        this.curIdx = Math.max(0, Math.min(this.curIdx + step, models.length - 1));
        // Step 0 draws the exact row that the player owns. A real step, or having no mount, draws
        // the first look of the stage instead.
        const shown = step || !mount ? models[this.curIdx] : mount;
        this.btn_left.visible = this.curIdx > 0;
        // Because stages count from 1, curGroup is also the index of the stage after the player's
        // own. At stage 2 the own look is at index 1, the next at index 2, and there the right
        // button disappears.
        this.btn_right.visible = this.curIdx !== this.curGroup && this.curIdx < models.length - 1;
        if (!shown) return;
        const title = cm.title[shown.id];
        this.img_name.source = shown.imgstr;
        // A title without a usable model number gives 0, and one without a zoom takes SCALE.
        this.figure?.init3(gd.player.sex, 0, Number(title?.model) || 0, 0, title?.zoom || SCALE);
        this.grp_stars.visible = !mount || shown.group !== 1;
        // Stages above the player's show no lit star, those below show all five, and the player's
        // own shows the stars reached, even after leafing back to it.
        const lit = !mount || shown.group > mount.group ? 0 : shown.group < mount.group ? STARS : mount.tarrating;
        for (const [at, star] of starsOf(this, 'img_star', 1, STARS).entries())
            star.source = `zq_tool_icon_stars_${at < lit ? 1 : 0}`;
    }

    private upgrade(): void {
        const { curZuoqiCfg: mount } = this;
        if (!mount) return;
        // selectableCost lists alternatives separated by |, and the first is the one checked; if
        // it is empty, selectableCost2 is used.
        const cost = mount.selectableCost ? mount.selectableCost.split('|')[0] : mount.selectableCost2;
        if (Logic.checkCostItems(cost ?? '', true)) CompoundModel.ins().send19(mount.id, 1);
        else ncm.err(Lang.get('道具不足'));
    }
}

/** The best mount that the player owns; of two equal ones the later one. */
function currentMount(): Mount | undefined {
    let best: Mount | undefined;
    // Comparing with >= lets a later row of equal level replace the earlier one.
    for (const row of cm.equipDuanzao[LINE] ?? [])
        if (gd.fame.titleDic[row.id] && row.level >= (best?.level ?? 0)) best = row;
    return best;
}
